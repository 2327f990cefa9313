namespace Pexlor;

/// <summary>Hands out the prizes of an ended week. Collecting them is the only way out.</summary>
public sealed class weeklyCompetitionResult : Component, IBackHandler
{
    [Child("MainContent/Card/Winner/Rank")] private RankMark frame = null!;
    [Child("MainContent/Card/winningCoins")] private Text winningCoins = null!;
    [Child("MainContent/Card/Prizes")] private Node prizes = null!;
    private bool shouldAllowBackbutton;

    public WeeklyResult? Result { get; set; }

    public bool OnBackButton() => shouldAllowBackbutton || Result is null;

    protected override void Start()
    {
        if (Result is null)
        {
            return;
        }

        var best = Result.Won.Select(place => place.Standings.Own).MinBy(own => own.Rank)!;
        frame.Show(best.Rank);
        winningCoins.SetId("txt_weekWinnings", ("###", RankRow.ScoreText(best.Score)));
        foreach (var place in Result.Won)
        {
            Template.Spawn<WeekPrize>("Competitions/WeekPrize", prizes).Show(place, Result.LeagueKey);
        }

        Sound.Play(best.Rank <= 3 ? "match-won" : "reward");
        if (best.Rank <= 3)
        {
            Effects.Spawn("confetti", frame.Node.Parent!, scale: 1.3f);
        }
    }

    private static void OnShareButtonPressed()
    {
        if (!ConnectionLost.OpenIfOffline())
        {
            NativeShareController.ShareWithImage(LocalizationExtention.GetTextFromID("txtTournamentShare"));
        }
    }

    private void OnCollectButtonPressed()
    {
        if (Result is null)
        {
            return;
        }

        WeeklyTournamentController.Instance.Collect(Result);
        Sound.Play(Result.Won.Any(place => place.Prize.Coins > 0) ? "coins" : "ticket");
        shouldAllowBackbutton = true;
        StackManager.Instance.Close(Node);
    }
}
