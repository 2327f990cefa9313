namespace Pexlor;

/// <summary>On a puzzle's result: its points fly into the button of the ranking, and the rank turns over.</summary>
public sealed class TournamentResultPanel : Component
{
    [Child(".")] private Clips clips = null!;
    [Child("Tag/Label")] private Text RankTxt = null!;
    [Child("Points/Label")] private Text scoreTxt = null!;

    private TournamentGain gain = null!;

    public void Show(TournamentGain gained, welldoneScreen result)
    {
        gain = gained;
        RankTxt.Value = $"# {gain.OldRank}";
        scoreTxt.SetFigures($"+{gain.Points:N0}");
        result.OnEntered += () => clips.Play("TournamentAnim");
    }

    protected override void Enable() => TournamentController.OnTournamentCloseEvent += TournamentClose;

    protected override void Disable() => TournamentController.OnTournamentCloseEvent -= TournamentClose;

    private static void OnLeaderboardButtonPressed() => TournamentController.Instance.LeaderBoardCalled();

    private void TournamentClose() => Node.ActiveSelf = false;

    private void OnPointsArrived()
    {
        Effects.Spawn("sparkle", Node);
        if (gain.NewRank != gain.OldRank)
        {
            clips.Play("RankUpdate");
        }
    }

    private void ShowNewRank() => RankTxt.Value = $"# {gain.NewRank}";
}
