namespace Pexlor;

public sealed partial class DataManagerScript
{
    public IReadOnlyList<int> reachNextLevelXpPoints => LevelTable.Points;
}
