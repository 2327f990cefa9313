namespace Pexlor;

/// <summary>Hands out the prize of one ranking of an ended week. Collecting it is the only way out.</summary>
public sealed class weeklyCompetitionResult : Component, IBackHandler
{
    [Child("MainContent/Card/Ranking")] private RankingTitle title = null!;
    [Child("MainContent/Card/Winner/Rank")] private RankMark frame = null!;
    [Child("MainContent/Card/winningCoins")] private Text winningCoins = null!;
    [Child("MainContent/Card/Prize/prizeValue")] private PayoutView prizeValue = null!;

    private bool shouldAllowBackbutton;

    public WeeklyResult? Result { get; set; }

    public bool OnBackButton() => shouldAllowBackbutton || Result is null;

    protected override void Start()
    {
        if (Result is not { Standings.Own: var own })
        {
            return;
        }

        title.Show(Result.Ranking);
        frame.Show(own.Rank);
        winningCoins.SetId("txt_weeklyYourResult", ("###", $"{own.Rank}"), ("@@@", RankRow.ScoreText(own.Score)));
        prizeValue.Show(Result.Prize);
        Sound.Play(own.Rank <= 3 ? "match-won" : "reward");
        if (own.Rank <= 3)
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
        if (Result is null || ConnectionLost.OpenIfOffline())
        {
            return;
        }

        WeeklyTournamentController.Instance.Collect(Result);
        Sound.Play(Result.Prize.Coins > 0 ? "coins" : "ticket");
        shouldAllowBackbutton = true;
        StackManager.Instance.Close(Node);
    }
}
