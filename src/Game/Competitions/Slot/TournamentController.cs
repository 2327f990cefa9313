using System.Collections;

namespace Pexlor;

/// <summary>The slot tournament on this device.</summary>
public sealed class TournamentController() : RoundController<TournamentController, TournamentSlotData>(Keys)
{
    public const string IntroducedKey = "CompeteWithOther";
    public const string ShownRankKey = "EndlessOldRank";
    public const string AnnouncedKey = "LeaderboardStartNotification";

    private const double FirstLookSeconds = 10;

    private const string IdKey = "Tournament_Id";
    private const string RewardKey = "Reward";
    private const string SlotKey = "SlotNo";

    private static readonly RoundKeys Keys =
        new("Tournament_StartTime", "Tournament_EndTime", "TournamentScore", "Tournament_PlayerId", "Tournament_IsClaim", "Tournament_HasGuestLeft", IdKey, RewardKey, SlotKey, ShownRankKey, AnnouncedKey);

    static TournamentController() => Runtime.Resetting += () => (OnTournamentStart, OnTournamentCloseEvent) = (null, null);

    /// <summary>A board of the running tournament has arrived.</summary>
    public static event Action? OnTournamentStart;

    public static event Action? OnTournamentCloseEvent;

    public static bool IsOffered => FirebaseController.remoteConfig.LeaderboardEnabled != 0;

    public static bool IsAskedForByLink => GDPRController.Instance.myEventName == "PieceEvent";

    /// <summary>Whether pieces score.</summary>
    public bool IsRunning => Current.IsOpen && Current.Boards.Count > 0;

    /// <summary>The home is about to say how the last tournament has ended.</summary>
    public bool TellsPlace { get; private set; }

    public int ModeScore => Current.Score;

    public Standings Standings => StandingsIn(Current, TabStatus.Slot) ?? new([], PlayerIn(Current));

    public IReadOnlyList<Payout> RewardDetailsList => PrizesOf(Current);

    protected override double LookSeconds => 120;

    protected override bool MayJoin => IsOffered && Onboarding.HasReachedHome;

    protected override IReadOnlyList<TabStatus> Rankings => [TabStatus.Slot];

    public static IReadOnlyList<Payout> PrizesOf(JoinedRound round) => TournamentRewards.Parse(round.Text(RewardKey, Tables.UsualTournamentReward));

    /// <summary>A joined tournament is taken up at once, so that no piece goes uncounted; a new one can wait until the start is over.</summary>
    public void StartCheckForTournament() => LookIn(Current.Exists ? 0 : FirstLookSeconds);

    public int GetOurRank() => Standings.Own.Rank;

    /// <summary>Books a finished puzzle's points, inside the caller's saved step. Answers the ranks before and after, once there is a board.</summary>
    public TournamentGain? ScoreUpdate(int score)
    {
        var oldRank = GetOurRank();
        Book(score);
        return IsRunning ? new(score, oldRank, GetOurRank()) : null;
    }

    /// <summary>The way to the board, which a player needs a name for.</summary>
    public void LeaderBoardCalled()
    {
        if (!IsRunning)
        {
            Look();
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

    /// <summary>Pays the prize of an ended tournament and shows it; without one, a short notice tells the place. Whoever took no part or came last is told nothing. The home asks.</summary>
    /// <param name="evenWithoutPrize">Otherwise a player who has won nothing is left in peace.</param>
    public void RewardPopupCalling(bool evenWithoutPrize = true)
    {
        if (PreparedResult() is not { } ended)
        {
            return;
        }

        var final = StandingsIn(ended, TabStatus.Slot)!;
        var prize = final.OwnPrize(PrizesOf(ended));
        var hasWon = prize != default;
        Pay(ended, hasWon, () => UserProfile.Grant(prize));
        if (hasWon)
        {
            Congratulation_Leaderboard.Open(final.Own.Rank, prize);
        }
        else if (evenWithoutPrize && final.Own is { Score: > 0, Rank: < Standings.Unranked } && !final.IsOwnLast)
        {
            StartRoutine(TellPlace(final.Own.Rank));
        }
    }

    private IEnumerator TellPlace(int rank)
    {
        TellsPlace = true;
        yield return ProfileNotices.Present(
            () => ProfileNotices.AreInTheWay || EpisodeScreen.Instance is not { IsOnTop: true },
            () => Toast.Show("txt_tournamentPlace", ("###", $"{rank}")));
        TellsPlace = false;
    }

    protected override void Enter(TournamentSlotData? stored, Action<TournamentSlotData?> done, Action failed)
    {
        // Without a portrait of their own, players would all look alike to the others.
        var player = PlayerIn(Current);
        Cloud.EnterTournament(stored, player.AvtarId < 2 ? player with { AvtarId = Rng.Shared.Next(15) } : player, done, failed);
    }

    protected override TournamentSlotData Read(JoinedRound round) =>
        new(new(round.Text(IdKey), round.Start, round.End, round.Text(RewardKey)), round.Int(SlotKey), round.Score) { HasGuestLeft = round.HasGuestLeft };

    protected override void Write(JoinedRound round, TournamentSlotData entry)
    {
        round.Set(IdKey, entry.Tournament.TournamentId);
        round.Set(RewardKey, entry.Tournament.Reward);
        round.Set(SlotKey, entry.SlotNo);
        round.Set(Keys.Start, entry.Tournament.StartTime);
        round.Set(Keys.End, entry.Tournament.EndTime);
    }

    protected override RoundRow RowOf(JoinedRound round) => DataBaseManager.SlotRow(round.PlayerId, round.Text(IdKey));

    protected override LeaderboardData PlayerIn(JoinedRound round) =>
        new(IdIn(round), UserProfile.Instance.DisplayName, round.Score, UserProfile.Instance.userData.AvtarId);

    protected override Row Looks(LeaderboardData player)
    {
        var looks = new Row { ["Score"] = player.Score, ["UserName"] = player.UserName };
        return player.AvtarId > 1 ? looks.With(new("AvtarId", player.AvtarId)) : looks;
    }

    protected override void GetBoard(TournamentSlotData entry, TabStatus ranking, Action<RoundBoard> done, Action failed) => Cloud.GetSlotBoard(entry, done, failed);

    protected override void OnJoined() => Fetch(Current, TabStatus.Slot);

    protected override void OnClosed() => Runtime.Raise(OnTournamentCloseEvent, "A listener of the tournament's end");

    protected override void OnBoardAnswered(JoinedRound round, TabStatus ranking)
    {
        if (round != Current || !IsRunning)
        {
            return;
        }

        UserProfile.Instance.OnLeaderboardStartNotification();
        Runtime.Raise(OnTournamentStart, "A listener of the tournament's board");
    }
}
