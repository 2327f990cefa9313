namespace Pexlor;

/// <summary>The weekly competition on this device. The preferences hold the player's week; only its rankings are kept in memory.</summary>
public sealed partial class WeeklyTournamentController : Singleton<WeeklyTournamentController>
{
    /// <summary>The prize texts of all leagues, lowest first, with semicolons between them.</summary>
    public const string AllRewardsKey = "WeeklyCompetitionReaward";

    private const string IdKey = "Weekly_TournamentId";
    private const string StartKey = WeeklyTournamentTimerController.StartKey;
    private const string ScoreKey = "Weekly_TournamentTotalScore";
    private const string LeagueKey = "Weekly_TournamentLeagueName";
    private const string WorldRewardKey = "Weekly_RewardWorld";
    private const string LeagueRewardKey = "Weekly_LeagueReward";
    private const string PlayerKey = "Weekly_PlayerId";
    private const double SearchSeconds = 3600;
    private const double RetrySeconds = 30;

    internal static readonly string[] KeysOfOneWeek =
        [IdKey, StartKey, WeeklyTournamentTimerController.EndKey, ScoreKey, LeagueKey, WorldRewardKey, LeagueRewardKey, PlayerKey, WorldCollectedKey, LeagueCollectedKey, ClaimKey];

    private bool isAsking;

    /// <summary>The row has been seen in this run, and says that no other device has taken the prizes.</summary>
    private bool isChecked;
    private double nextCheckAt = double.PositiveInfinity;

    /// <summary>A week is joined; it may have ended.</summary>
    public bool IsWeeklyTournamentRunning => Prefs.GetString(StartKey, "").Length > 0;

    public bool IsWeeklyTournamentComplete => IsWeeklyTournamentRunning && !IsOpen;

    /// <summary>Whether wins count.</summary>
    public bool IsOpen => IsWeeklyTournamentRunning && WeeklyTournamentTimerController.TournamentRemainingTime > 0;

    public int Weekly_TournamentTotalScore => Prefs.GetInt(ScoreKey);

    /// <summary>The league at the time of joining, and the number of the week: "Gold_12".</summary>
    public string Weekly_LeagueName => Prefs.GetString(LeagueKey, "");

    public League League => League.Named(Weekly_LeagueName);

    private static DataBaseManager Cloud => DataBaseManager.Instance;

    private static UserProfileData Record => UserProfile.Instance.userData;

    private LeaderboardData Player => new(Cloud.UniqueId, PublicProfile.Of(Record).Name, Weekly_TournamentTotalScore, Record.AvtarId)
    {
        CurrentLevel = Record.UserRank,
        IsVipUser = PublicProfile.OfPlayer().IsVip,
    };

    private WeeklyTournamentWorldPlayerDetails? Stored => IsWeeklyTournamentRunning
        ? new(new(Prefs.GetInt(IdKey), Prefs.GetString(StartKey, ""), Prefs.GetString(WeeklyTournamentTimerController.EndKey, ""), Prefs.GetString(WorldRewardKey, "")), Weekly_LeagueName, Weekly_TournamentTotalScore)
        : null;

    public static IReadOnlyList<Payout> PrizesOf(TabStatus ranking) => WeeklyTournament.Prizes(Prefs.GetString(ranking == TabStatus.World ? WorldRewardKey : LeagueRewardKey, ""));

    /// <summary>Takes up the stored week, or closes it when its results have been seen, or joins the running one. From then on it looks again by itself.</summary>
    public void CheckWeek()
    {
        if (IsWeeklyTournamentRunning && Prefs.GetString(PlayerKey, "") != Cloud.UniqueId)
        {
            ResetWeeklyTournamentData();
        }

        nextCheckAt = Clock.RealTime + RetrySeconds;
        if (isAsking || Cloud.UniqueId.Length == 0)
        {
            return;
        }

        isAsking = true;
        if (Prefs.GetInt(ClaimKey) == 1)
        {
            Cloud.WeeklyTournament_CompleteStatusUpdate(Prefs.GetString(StartKey, ""), OnClaimed);
            return;
        }

        var askedAs = Cloud.UniqueId;
        Cloud.CheckForWeeklyTournamentSlotEntry(Stored, Player, entry => InitTournament(entry, askedAs), () => isAsking = false);
    }

    /// <summary>Adds the prize of a won match, inside the caller's saved step. The row follows; should that fail, the next check sends it again.</summary>
    public void WeeklyTournamamentScoreIncement(int score)
    {
        if (IsOpen)
        {
            Prefs.SetInt(ScoreKey, (int)Math.Min(int.MaxValue, (long)Weekly_TournamentTotalScore + score));
            Invoke(SendScore, 0);
        }
    }

    public void ResetWeeklyTournamentData()
    {
        using var step = SafeFile.Together();
        HomeNotificationIcon.Renew();
        Array.ForEach(KeysOfOneWeek, Prefs.DeleteKey);
        lists.Clear();
        (isChecked, arePrizesReserved) = (false, false);
    }

    protected override void Enable() => MatchBooks.OnBooking += OnMatchDecided;

    protected override void Start() => InvokeRepeating(nameof(Tick), 0.5, 0.5);

    protected override void Disable() => MatchBooks.OnBooking -= OnMatchDecided;

    private void OnMatchDecided(MatchResult result)
    {
        if (result.isPlayerWon)
        {
            WeeklyTournamamentScoreIncement(result.Prize);
        }
    }

    private void Tick()
    {
        if (Clock.RealTime >= nextCheckAt)
        {
            CheckWeek();
        }

        FetchDueResult();
    }

    private void InitTournament(WeeklyTournamentWorldPlayerDetails? entry, string askedAs)
    {
        isAsking = false;
        if (askedAs != Cloud.UniqueId)
        {
            return;
        }

        // A claim that fell due meanwhile must not wait for an hour.
        nextCheckAt = Clock.RealTime + (Prefs.GetInt(ClaimKey) == 1 ? 0 : SearchSeconds);
        if (entry is { isClaim: false })
        {
            Keep(entry);
            CatchUp(entry.Score);
            isChecked = true;
        }
        else if (IsWeeklyTournamentRunning)
        {
            ResetWeeklyTournamentData();
            CheckWeek();
        }
    }

    private void Keep(WeeklyTournamentWorldPlayerDetails entry)
    {
        using var step = SafeFile.Together();
        if (!IsWeeklyTournamentRunning)
        {
            Prefs.SetInt(IdKey, entry.Week.TournamentId);
            Prefs.SetString(StartKey, entry.Week.StartTime);
            Prefs.SetString(WeeklyTournamentTimerController.EndKey, entry.Week.EndTime);
            Prefs.SetString(WorldRewardKey, entry.Week.RewardWorld);
            Prefs.SetString(LeagueRewardKey, entry.Week.RewardOf(entry.LeaguName));
            Prefs.SetString(AllRewardsKey, string.Join(';', entry.Week.LeagueRewards));
            Prefs.SetString(PlayerKey, Cloud.UniqueId);
        }

        Prefs.SetString(LeagueKey, entry.LeaguName);
    }

    /// <summary>Brings whichever is behind, the row or this device, up to the other.</summary>
    private void CatchUp(int rowScore)
    {
        if (rowScore < Weekly_TournamentTotalScore)
        {
            SendScore();
        }
        else
        {
            Prefs.SetInt(ScoreKey, rowScore);
        }
    }

    private void SendScore()
    {
        if (Stored is { } entry)
        {
            Cloud.WeeklyTournamentScoreUpdate(entry.Week.StartTime, Player);
        }
    }
}
