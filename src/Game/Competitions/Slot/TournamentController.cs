namespace Pexlor;

/// <summary>The slot tournament on this device. The preferences hold the player's place in it; only the board is kept in memory.</summary>
public sealed partial class TournamentController : Singleton<TournamentController>
{
    public const string IntroducedKey = "CompeteWithOther";
    public const string ShownRankKey = "EndlessOldRank";
    public const string AnnouncedKey = "LeaderboardStartNotification";

    private const string IdKey = "Tournament_Id";
    private const string StartKey = TournamentTimerController.StartKey;
    private const string RewardKey = "Reward";
    private const string SlotKey = "SlotNo";
    private const string ScoreKey = "TournamentScore";
    private const string PlayerKey = "Tournament_PlayerId";
    private const string RunningKey = "IsTournamentRunning";
    private const string OldRankKey = "LeaderboardOldRank";

    /// <summary>1 from joining until the result has been shown.</summary>
    private const string ResultDueKey = "IsRewardAvailabe";

    internal static readonly string[] KeysOfOneRound =
        [IdKey, StartKey, TournamentTimerController.EndKey, RewardKey, SlotKey, ScoreKey, PlayerKey, RunningKey, OldRankKey, ResultDueKey, ShownRankKey, AnnouncedKey];

    static TournamentController() => Runtime.Resetting += () => (OnTournamentStart, OnTournamentCloseEvent) = (null, null);

    /// <summary>A board of the running tournament has arrived.</summary>
    public static event Action? OnTournamentStart;

    public static event Action? OnTournamentCloseEvent;

    public static bool IsOffered => FirebaseController.remoteConfig.LeaderboardEnabled != 0;

    public static bool IsAskedForByLink => GDPRController.Instance.myEventName == "PieceEvent";

    /// <summary>The player is in a tournament, or has yet to see its result.</summary>
    public bool IsTournamentstart => Prefs.GetInt(ResultDueKey) == 1;

    public bool IsLeaderBoardFetch => IsTournamentstart && LeaderboardList.Count > 0;

    public bool IsTournamentComplete => IsTournamentstart && TournamentTimerController.TournamentRemainingTime <= 0;

    /// <summary>Whether pieces score.</summary>
    public bool IsRunning => IsLeaderBoardFetch && !IsTournamentComplete;

    public int ModeScore => Prefs.GetInt(ScoreKey);

    /// <summary>The board as it was last fetched.</summary>
    public IReadOnlyList<LeaderboardData> LeaderboardList { get; private set; } = [];

    public Standings Standings => new(LeaderboardList, Player);

    public IReadOnlyList<Payout> RewardDetailsList => TournamentRewards.Parse(Prefs.GetString(RewardKey, Tables.UsualTournamentReward));

    private static DataBaseManager Cloud => DataBaseManager.Instance;

    private LeaderboardData Player => new(Cloud.UniqueId, UserProfile.Instance.DisplayName, ModeScore, UserProfile.Instance.userData.AvtarId);

    private TournamentSlotData? Stored => IsTournamentstart
        ? new(new(Prefs.GetString(IdKey, ""), Prefs.GetString(StartKey, ""), Prefs.GetString(TournamentTimerController.EndKey, ""), Prefs.GetString(RewardKey, "")), Prefs.GetInt(SlotKey), ModeScore)
        : null;

    public int GetOurRank() => Standings.Own.Rank;

    /// <summary>Adds a finished puzzle's points, inside the caller's saved step. The row follows; should that fail, the next board shows it and it is sent again.</summary>
    public TournamentGain? ScoreUpdate(int score)
    {
        if (!IsRunning)
        {
            return null;
        }

        var oldRank = GetOurRank();
        using (SafeFile.Together())
        {
            Prefs.SetInt(OldRankKey, oldRank);
            Prefs.SetInt(ScoreKey, (int)Math.Min(int.MaxValue, (long)ModeScore + Math.Max(score, 0)));
        }

        Invoke(SendScore, 0);
        return new(score, oldRank, GetOurRank());
    }

    /// <summary>The way to the board, which a player needs a name for.</summary>
    public void LeaderBoardCalled()
    {
        if (!IsRunning)
        {
            mainCall();
        }

        if (!AskForNickname(then: LeaderBoardCalled) && !ConnectionLost.OpenIfOffline())
        {
            StackManager.Instance.SpawnUIScreen(leaderBoard.ScreenName);
        }
    }

    /// <summary>True, with the popup open, when the player has no nickname.</summary>
    public bool AskForNickname(Action? then = null) =>
        !Nickname.IsChosen(UserProfile.Instance.userData.UserNickName) && StackManager.Instance.SpawnUIScreen<AddNickNamePopup>(nameof(AddNickNamePopup), popup => popup.OnSaved += then) is not null;

    /// <summary>Explains the first tournament, and a later one when a link asks for it. Each new round has its notice.</summary>
    public void OpenCompeteWithOther()
    {
        if (IsRunning && (Prefs.GetInt(IntroducedKey) == 0 || IsAskedForByLink))
        {
            GDPRController.Instance.myEventName = "";
            StackManager.Instance.SpawnUIScreen(nameof(LeaderBoardTournamentOver));
        }
    }

    public void ResetTournamentdata()
    {
        using var step = SafeFile.Together();
        Array.ForEach(KeysOfOneRound, Prefs.DeleteKey);
        (LeaderboardList, IsRankinglistFill, isPrizeReserved, isAsking) = ([], false, false, false);
        round++;
    }

    private void Keep(TournamentSlotData slot)
    {
        using var step = SafeFile.Together();
        Prefs.SetString(IdKey, slot.Tournament.TournamentId);
        Prefs.SetString(StartKey, slot.Tournament.StartTime);
        Prefs.SetString(TournamentTimerController.EndKey, slot.Tournament.EndTime);
        Prefs.SetString(RewardKey, slot.Tournament.Reward);
        Prefs.SetString(PlayerKey, Cloud.UniqueId);
        Prefs.SetInt(SlotKey, slot.SlotNo);
        Prefs.SetInt(ScoreKey, Math.Max(slot.Score, ModeScore));
        Prefs.SetInt(ResultDueKey, 1);
        Prefs.SetInt(RunningKey, IsTournamentComplete ? 0 : 1);
    }

    private void SendScore()
    {
        if (Stored is { } slot)
        {
            Cloud.UpdateSlotScore(slot.Tournament.TournamentId, Player);
        }
    }
}
