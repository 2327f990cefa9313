namespace Pexlor;

/// <summary>The levels of an event as a chain of markers.</summary>
public sealed class LevelPath : Component
{
    private readonly List<LevelMarker> markers = [];

    [Child("Level")] private Node pattern = null!;

    /// <summary>Into how many rows the longer path is folded.</summary>
    public int Rows { get; set; } = 1;

    /// <summary>Shows the count of levels won.</summary>
    public Text CurrentProgress { get; set; } = null!;

    public LevelMarker this[int level] => markers[Math.Clamp(level, 1, markers.Count) - 1];

    public void Lay(LevelTournament joined, int won)
    {
        var inARow = Node.Get<GridLayout>()!.Columns = joined.IsInARow ? joined.totalLevels : joined.totalLevels / Rows;
        for (var level = 1; level <= joined.totalLevels; level++)
        {
            markers.Add(pattern.Copy().Get<LevelMarker>()!);
            markers[^1].SetUp(level, joined.totalLevels, inARow);
        }

        MarkRewards(joined);
        Show(won);
    }

    public void MarkRewards(LevelTournament? joined)
    {
        for (var level = 1; level <= markers.Count; level++)
        {
            this[level].SetLevelReward(joined?.MarkOf(level));
        }
    }

    public void Show(int won)
    {
        CurrentProgress.Value = $"{won} / {markers.Count}";
        for (var level = 1; level <= markers.Count; level++)
        {
            this[level].Show(won - level);
        }
    }
}
