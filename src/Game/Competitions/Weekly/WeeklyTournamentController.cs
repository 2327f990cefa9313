namespace Pexlor;

/// <summary>The weekly competition on this device.</summary>
public sealed class WeeklyTournamentController() : RoundController<WeeklyTournamentController, WeeklyTournamentWorldPlayerDetails>(Keys)
{
    /// <summary>The prize texts of all leagues, lowest first, with semicolons between them.</summary>
    public const string AllRewardsKey = "WeeklyCompetitionReaward";

    private const string IdKey = "Weekly_TournamentId";
    private const string LeagueKey = "Weekly_TournamentLeagueName";
    private const string WorldRewardKey = "Weekly_RewardWorld";
    private const string LeagueRewardKey = "Weekly_LeagueReward";

    private static readonly RoundKeys Keys =
        new("Weekly_TournamentStartTime", "Weekly_TournamentEndTime", "Weekly_TournamentTotalScore", "Weekly_PlayerId", "Weekly_IsClaim", "Weekly_HasGuestLeft", IdKey, LeagueKey, WorldRewardKey, LeagueRewardKey, ShownRankKey(TabStatus.World), ShownRankKey(TabStatus.League));

    static WeeklyTournamentController() => Runtime.Resetting += () => (OnWeeklyTournamentListFetch, OnWeekJoined) = (null, null);

    /// <summary>A ranking has been asked for and has arrived, or has not.</summary>
    public static event Action<TabStatus>? OnWeeklyTournamentListFetch;

    public static event Action? OnWeekJoined;

    /// <summary>Whether wins count.</summary>
    public bool IsOpen => Current.IsOpen;

    public int Weekly_TournamentTotalScore => Current.Score;

    /// <summary>The league at the time of joining, and the number of the week: "Gold_12".</summary>
    public string Weekly_LeagueName => LeagueOf(Current);

    public League League => League.Named(Weekly_LeagueName);

    protected override double LookSeconds => 3600;

    protected override IReadOnlyList<TabStatus> Rankings => [TabStatus.World, TabStatus.League];

    private static UserProfileData Record => UserProfile.Instance.userData;

    /// <summary>The rank that a ranking showed last.</summary>
    public static string ShownRankKey(TabStatus ranking) => $"WeeklyCompetition{ranking}Rank";

    public static IReadOnlyList<Payout> PrizesOf(JoinedRound round, TabStatus ranking) =>
        WeeklyTournament.Prizes(round.Text(ranking == TabStatus.World ? WorldRewardKey : LeagueRewardKey));

    public IReadOnlyList<Payout> PrizesOf(TabStatus ranking) => PrizesOf(Current, ranking);

    /// <summary>None until it has arrived.</summary>
    public Standings? StandingsOf(TabStatus ranking) => StandingsIn(Current, ranking);

    public void WeeklyTournamentListFetch(TabStatus ranking)
    {
        Current.Boards.Remove(ranking);
        Fetch(Current, ranking);
    }

    /// <summary>Books the player's share of a match's pot, inside the caller's saved step.</summary>
    public void WeeklyTournamamentScoreIncement(int score) => Book(score);

    /// <summary>Shows the prizes that are due. A week in which the player took no part is closed without a word. The home asks.</summary>
    public void WeeklyRewardDataCalling()
    {
        if (DueResult() is not { } result)
        {
            return;
        }

        if (result.Won.Any())
        {
            result.Show();
        }
        else if (!result.TookPart)
        {
            Collect(result);
        }
    }

    /// <summary>Shows the best of an ended week to whoever took part and won nothing. It can wait for its turn among what greets the player.</summary>
    public void OfferPodium()
    {
        if (DueResult() is { TookPart: true } result && !result.Won.Any())
        {
            result.ShowBest();
        }
    }

    /// <summary>Pays a result's prizes and notes it as seen, in one saved step; never twice.</summary>
    public void Collect(WeeklyResult result)
    {
        if (Ended is { } ended && ended.Start == result.Week)
        {
            Pay(ended, result.Won.Any(), () => result.Places.ToList().ForEach(place => UserProfile.Grant(place.Prize)));
        }
    }

    protected override void Enable() => MatchBooks.OnBooking += OnMatchDecided;

    protected override void Disable() => MatchBooks.OnBooking -= OnMatchDecided;

    protected override void Enter(WeeklyTournamentWorldPlayerDetails? stored, Action<WeeklyTournamentWorldPlayerDetails?> done, Action failed) =>
        Cloud.CheckForWeeklyTournamentSlotEntry(stored, PlayerIn(Current), done, failed);

    protected override WeeklyTournamentWorldPlayerDetails Read(JoinedRound round) =>
        new(new(round.Int(IdKey), round.Start, round.End, round.Text(WorldRewardKey)), LeagueOf(round), round.Score) { HasGuestLeft = round.HasGuestLeft };

    protected override void Write(JoinedRound round, WeeklyTournamentWorldPlayerDetails entry)
    {
        round.Set(IdKey, entry.Week.TournamentId);
        round.Set(LeagueKey, entry.LeaguName);
        round.Set(WorldRewardKey, entry.Week.RewardWorld);
        round.Set(LeagueRewardKey, entry.Week.RewardOf(entry.LeaguName));
        round.Set(Keys.Start, entry.Week.StartTime);
        round.Set(Keys.End, entry.Week.EndTime);
        Prefs.SetString(AllRewardsKey, string.Join(';', entry.Week.LeagueRewards));
    }

    protected override RoundRow RowOf(JoinedRound round) => DataBaseManager.WeeklyRow(round.PlayerId, round.Start);

    protected override LeaderboardData PlayerIn(JoinedRound round) => new(IdIn(round), PublicProfile.Of(Record).Name, round.Score, Record.AvtarId)
    {
        CurrentLevel = Record.UserRank,
        IsVipUser = PublicProfile.OfPlayer().IsVip,
    };

    protected override Row Looks(LeaderboardData player) => DataBaseManager.WeeklyRowOf(player, unnamed: "GuestUser");

    protected override void GetBoard(WeeklyTournamentWorldPlayerDetails entry, TabStatus ranking, Action<RoundBoard> done, Action failed) =>
        Cloud.GetWeeklyTournamentList(ranking, entry, board => done(board with { Rows = [.. board.Rows.Where(row => row.UserName.Length > 0)] }), failed);

    protected override void OnJoined() => Runtime.Raise(OnWeekJoined, "A listener of the week's beginning");

    protected override void OnClosed() => HomeNotificationIcon.Renew();

    protected override void OnBoardAnswered(JoinedRound round, TabStatus ranking)
    {
        if (round == Current)
        {
            Runtime.Raise(OnWeeklyTournamentListFetch, ranking, "A listener of the week's rankings");
        }
    }

    private WeeklyResult? DueResult()
    {
        if (ChestHelp.Step is ChestHelp.Steps.Due or ChestHelp.Steps.Pointing || PreparedResult() is not { } ended)
        {
            return null;
        }

        return new([.. Rankings.Select(PlaceIn)], LeagueOf(ended)) { Week = ended.Start };

        WeeklyResult.Place PlaceIn(TabStatus ranking)
        {
            var final = StandingsIn(ended, ranking)!;
            return new(ranking, final, final.OwnPrize(PrizesOf(ended, ranking)));
        }
    }

    private static string LeagueOf(JoinedRound round) => round.Text(LeagueKey);

    private void OnMatchDecided(MatchResult result) => WeeklyTournamamentScoreIncement(result.Share);
}
