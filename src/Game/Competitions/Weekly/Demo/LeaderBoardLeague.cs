namespace Pexlor;

/// <summary>The result of a league, in full.</summary>
public sealed class LeaderBoardLeague : FixedResult
{
    [SampleScene("weekly-fixed-league")]
    private static void Open() => StackManager.Instance.SpawnUIScreen("Samples/LeaderBoardLeague");
}
