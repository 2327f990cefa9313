namespace Pexlor.BackEnd;

/// <summary>A league as the operator sees it: where it begins, about what a match brings there, and the coins for its first place.</summary>
internal sealed record WeeklyLeague(string Name, int FirstLevel, int UsualWin, int FirstPrize)
{
    public static IReadOnlyList<WeeklyLeague> All { get; } =
    [
        new("Brass", 1, 100, 500),
        new("Bronze", 5, 300, 1000),
        new("Silver", 10, 500, 1500),
        new("Gold", 17, 1000, 2000),
        new("Platinum", 25, 2000, 3000),
        new("Amethyst", 35, 4000, 4000),
        new("Sapphire", 45, 6000, 5000),
        new("Emerald", 55, 10_000, 6000),
        new("Ruby", 75, 15_000, 8000),
        new("Diamond", 100, 20_000, 10_000),
    ];

    public string Prizes => $"C_{FirstPrize},C_{FirstPrize * 3 / 5},C_{FirstPrize * 2 / 5},T_{4 + FirstPrize / 500}";
}
