namespace Pexlor;

/// <summary>What the choice of a computer opponent needs to know of the level tournaments.</summary>
public readonly record struct LevelEventStanding(bool IsEligible, bool RunsSevenLevels, bool RunsFifteenLevels)
{
    static LevelEventStanding() => Runtime.Resetting += () => Source = null;

    /// <summary>Set by whoever runs the tournaments; without it, the player takes part in none.</summary>
    public static Func<LevelEventStanding>? Source { get; set; }

    public static LevelEventStanding Present => Source?.Invoke() ?? default;
}
