namespace Pexlor;

/// <summary>The podium of an ended week, for a player who has won nothing in it: that of their league, who are closest to them.</summary>
public sealed class LastWeekResultScreen : Component, IBackHandler
{
    /// <summary>Ties can crowd the podium; more would not fit.</summary>
    private const int MostRows = 5;

    [Child("MainContent/Card/Ranking")] private RankingTitle title = null!;
    [Child("MainContent/Card/Podium")] private Node parentContainer = null!;

    public WeeklyResult? Result { get; set; }

    public bool OnBackButton()
    {
        if (Result is not null)
        {
            WeeklyTournamentController.Instance.Collect(Result);
        }

        return true;
    }

    protected override void Start()
    {
        var place = Result?.Places[^1];
        title.Show(place?.Ranking ?? TabStatus.World, Result?.LeagueKey ?? "");
        foreach (var player in place?.Standings.Rows.TakeWhile(row => row.Rank <= 3).Take(MostRows) ?? [])
        {
            Template.Spawn<RankRow>(RankList.RowTemplate, parentContainer).Show(player, hasGifts: false);
        }
    }
}
