using Pexlor.Rooms;

namespace Pexlor;

/// <summary>The levels among which a search looks for opponents, and the steps by which it widens.</summary>
public readonly record struct LevelWindow(int currentStartRange, int currentEndRange, int decreaseRankBy, int increaseRankBy)
{
    public const int Lowest = 1;
    public const int Highest = 100;

    /// <summary>A player on a winning streak does not look downwards, one on a losing streak not upwards.</summary>
    public static LevelWindow Around(int level, int winStrike)
    {
        var (up, down) = level switch
        {
            <= 10 => (3, 4),
            <= 20 => (4, 4),
            <= 30 => (5, 3),
            <= 40 => (6, 3),
            <= 50 => (7, 2),
            _ => (8, 2),
        };
        level = Math.Clamp(level, Lowest, Highest);
        return new LevelWindow(level, level, winStrike >= 4 ? 0 : down, winStrike <= -3 ? 0 : up).Widened();
    }

    public LevelWindow Widened() => this with
    {
        currentStartRange = Math.Max(Lowest, currentStartRange - decreaseRankBy),
        currentEndRange = Math.Min(Highest, currentEndRange + increaseRankBy),
    };

    public LevelWindow Whole() => this with { currentStartRange = Lowest, currentEndRange = Highest };

    public LevelFilter On(string property) => new(property, currentStartRange, currentEndRange);
}
