namespace Pexlor;

/// <summary>A band of levels with its name, badge, experience multiplier and level-up coins.</summary>
public sealed record League(int Number, string Name, int FirstLevel, float Multiplier, int LevelUpCoins)
{
    public static readonly IReadOnlyList<League> All =
    [
        new(1, "Brass", 1, 1.0f, 10),
        new(2, "Bronze", 5, 1.1f, 15),
        new(3, "Silver", 10, 1.15f, 20),
        new(4, "Gold", 17, 1.2f, 25),
        new(5, "Platinum", 25, 1.25f, 30),
        new(6, "Amethyst", 35, 1.3f, 35),
        new(7, "Sapphire", 45, 1.35f, 40),
        new(8, "Emerald", 55, 1.4f, 45),
        new(9, "Ruby", 75, 1.5f, 50),
        new(10, "Diamond", 100, 1.75f, 55),
    ];

    /// <summary>The name of the badge's picture, "01" to "10".</summary>
    public string Badge => Number.ToString("00");

    public string TextId => "txt_" + Name.ToLowerInvariant();

    /// <summary>The first league whose word the name contains, or else the lowest.</summary>
    public static League Named(string name) => All.FirstOrDefault(league => name.Contains(league.Name, StringComparison.Ordinal)) ?? All[0];

    public static League Of(int level) => All.LastOrDefault(league => level >= league.FirstLevel) ?? All[0];
}
