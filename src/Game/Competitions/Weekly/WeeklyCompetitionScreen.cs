namespace Pexlor;

/// <summary>The running week: the player's league and the world, each with its prizes.</summary>
public sealed class WeeklyCompetitionScreen : Component
{
    private const int MostRows = 100;

    [Child("Sheet/Title")] private RankingTitle title = null!;
    [Child("Prizes/Rows/Title")] private RankingTitle sideTitle = null!;
    [Child("Sheet/Places")] private PrizeList places = null!;
    [Child("Sheet/List")] private RankList list = null!;
    [Child("Sheet/Loading")] private Node LoadingObeject = null!;
    [Child("Rules/Rows/League")] private Node leagueRule = null!;
    [Child("Rules/Rows/World")] private Node worldRule = null!;
    [Child("Prizes/Rows/btn_leagues")] private Node leaguesButton = null!;
    [Child("Sheet/Failure")] private Node failure = null!;

    private readonly HashSet<TabStatus> answered = [];
    private string shownWeek = "";
    private TabStatus currentTabOpen = TabStatus.League;

    private static WeeklyTournamentController Week => WeeklyTournamentController.Instance;

    public static float SlideSeconds(int ranks) => ranks <= 4 ? 0.7f : Math.Min(ranks * 0.18f, 1.3f);

    protected override void Enable()
    {
        WeeklyTournamentController.OnWeeklyTournamentListFetch += WeeklyTournament_DataFetch;
        WeeklyTournamentController.OnWeekJoined += FollowWeek;
    }

    protected override void Start()
    {
        list.OnRowPressed += OpponentProfileOpen;
        Fetch();
    }

    protected override void Disable()
    {
        WeeklyTournamentController.OnWeeklyTournamentListFetch -= WeeklyTournament_DataFetch;
        WeeklyTournamentController.OnWeekJoined -= FollowWeek;
    }

    private static void OpponentProfileOpen(RankRow row)
    {
        var (player, popup) = (row.Player, OpponentProfilePopup.Open());
        if (player.IsOwn)
        {
            popup?.DataUpdate(isOtherPlayerData: false, isDisplayAchievement: false);
            return;
        }

        // What the row tells stands in until the profile is there.
        popup?.OtherPlayerWeeklyTournamentData(new() { UserRank = player.CurrentLevel, AvtarId = player.AvtarId, FacebookId = player.FbId, UserName = player.UserName }, player.UserName);
        DataBaseManager.Instance.WeeklyCompitation_FetchOtherUserData(player.UniqueId, profile => popup.OrNull()?.OtherPlayerWeeklyTournamentData(profile, player.UserName));
    }

    private void FollowWeek()
    {
        if (shownWeek != Week.Current.Start)
        {
            Fetch();
        }
    }

    private void Fetch()
    {
        answered.Clear();
        shownWeek = Week.Current.Start;
        Week.WeeklyTournamentListFetch(TabStatus.League);
        Week.WeeklyTournamentListFetch(TabStatus.World);
        ShowTab();
    }

    private void WeeklyTournament_DataFetch(TabStatus ranking)
    {
        answered.Add(ranking);
        if (ranking == currentTabOpen)
        {
            ShowTab();
        }
    }

    private void OnTabChosen(int index)
    {
        currentTabOpen = index == 0 ? TabStatus.League : TabStatus.World;
        ShowTab();
    }

    private void ShowTab()
    {
        title.Show(currentTabOpen, Week.Weekly_LeagueName);
        sideTitle.Show(currentTabOpen, Week.Weekly_LeagueName);
        places.Show(Week.PrizesOf(currentTabOpen));
        leagueRule.ActiveSelf = currentTabOpen == TabStatus.League;
        worldRule.ActiveSelf = !leagueRule.ActiveSelf;
        leaguesButton.ActiveSelf = leagueRule.ActiveSelf;

        var standings = Week.StandingsOf(currentTabOpen);
        list.Node.ActiveSelf = standings is not null;
        failure.ActiveSelf = standings is null && answered.Contains(currentTabOpen);
        LoadingObeject.ActiveSelf = standings is null && !failure.ActiveSelf;
        if (standings is not null)
        {
            list.Show(standings.Top(MostRows), WeeklyTournamentController.ShownRankKey(currentTabOpen), SlideSeconds);
        }
    }

    private static void OnLeaguesPressed() => StackManager.Instance.SpawnUIScreen<LeagueRulePopup>(nameof(LeagueRulePopup), popup => popup.BeginsWithLeagues = true);

    private void OnPlayButtonPressed()
    {
        StackManager.Instance.Close(Node);
        EpisodeScreen.Instance?.OnPieceModeButtonPressed();
    }

    private void OnRuleButtonPressed() => StackManager.Instance.SpawnUIScreen(currentTabOpen == TabStatus.League ? nameof(LeagueRulePopup) : "WorldRulePopup");
}
