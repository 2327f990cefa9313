namespace Pexlor;

/// <summary>The experience points that each level asks for, counted within the level.</summary>
public static class LevelTable
{
    public const int LastLevel = 100;

    public static IReadOnlyList<int> Points { get; } =
    [
        0, 20, 102, 185, 393, 600, 813, 1033, 1477, 1935,
        2406, 2500, 2892, 3392, 5578, 6720, 7897, 9108, 10357, 10631,
        10913, 11203, 11499, 11803, 12117, 12978, 13323, 13676, 14037, 14410,
        14791, 15183, 15586, 15999, 16422, 16858, 17305, 17763, 18233, 18717,
        19213, 19722, 20245, 20781, 21332, 22893, 23500, 24123, 24761, 25418,
        26091, 46870, 46870, 49385, 50696, 52038, 53419, 54835, 56285, 58256,
        59309, 78275, 80350, 82478, 84668, 89159, 89213, 91575, 94003, 96494,
        99050, 124273, 127564, 130944, 134415, 137979, 141628, 152309, 156346, 163240,
        164739, 215226, 220931, 226786, 232796, 238963, 245298, 252462, 258472, 265318,
        272349, 359442, 368969, 378747, 388782, 399087, 409635, 420516, 431663, 443106,
        454842,
    ];

    /// <summary>The points that lead from this level to the next; levels past the table's end ask as much as the last.</summary>
    public static int XpToLeave(int level) => Points[Math.Clamp(level, 0, LastLevel)];
}
