namespace Pexlor;

// Finding a tournament, and keeping its board fresh. One request is out at a time.
public sealed partial class TournamentController
{
    private const double FirstCheckSeconds = 10;
    private const double SecondCheckSeconds = 20;
    private const double CheckSeconds = 90;
    private const double RefreshSeconds = 120;
    private const double OfflineRefreshSeconds = 60;

    /// <summary>Goes up with every reset, so that a late answer cannot bring a forgotten round back.</summary>
    private int round;
    private bool isAsking;
    private bool firsttime = true;
    private double nextCheckAt = double.PositiveInfinity;

    /// <summary>A joined tournament is taken up at once, so that no piece goes uncounted; a new one can wait until the start is over.</summary>
    public void StartCheckForTournament() => nextCheckAt = Clock.RealTime + (IsTournamentstart ? 0 : FirstCheckSeconds);

    /// <summary>Lets go of a tournament that was joined under another id.</summary>
    public void FollowPlayer()
    {
        if (IsTournamentstart && Prefs.GetString(PlayerKey, "") != Cloud.UniqueId)
        {
            ResetTournamentdata();
            nextCheckAt = Clock.RealTime;
        }
    }

    /// <summary>Takes up the stored tournament, or else joins the one that is open.</summary>
    public void mainCall()
    {
        FollowPlayer();
        var mayLook = IsTournamentstart || (IsOffered && Onboarding.HasReachedHome);
        if (!mayLook || isAsking || IsLeaderBoardFetch || Cloud.UniqueId.Length == 0)
        {
            return;
        }

        // Without a portrait of their own, players would all look alike to the others.
        var player = Player is { AvtarId: < 2 } plain ? plain with { AvtarId = Rng.Shared.Next(15) } : Player;
        isAsking = true;
        Cloud.EnterTournament(Stored, player, Answer<TournamentSlotData?>(OnEntered), () => isAsking = false);
    }

    public void getLeaderBoardList()
    {
        if (isAsking || Stored is not { } slot)
        {
            return;
        }

        var isFinal = IsTournamentComplete;
        isAsking = true;
        Cloud.GetSlotBoard(slot, Answer<List<LeaderboardData>>(rows => FillLeaderboardData(rows, isFinal)), () => isAsking = false);
    }

    protected override void Start() => InvokeRepeating(nameof(Tick), 0.5, 0.5);

    private Action<T> Answer<T>(Action<T> take)
    {
        var (askedIn, askedAs) = (round, Cloud.UniqueId);
        return answer =>
        {
            isAsking &= askedIn != round;
            if (askedIn == round && askedAs == Cloud.UniqueId)
            {
                take(answer);
            }
        };
    }

    private void Tick()
    {
        if (IsTournamentComplete && Prefs.GetInt(RunningKey) == 1)
        {
            TournamentClose();
        }

        if (Clock.RealTime < nextCheckAt || isAsking)
        {
            return;
        }

        FollowPlayer();
        ClaimRewardUpdate();
        if (IsLeaderBoardFetch)
        {
            nextCheckAt = Clock.RealTime + (Cloud.IsInternetAvailable() ? RefreshSeconds : OfflineRefreshSeconds);
            getLeaderBoardList();
        }
        else
        {
            nextCheckAt = Clock.RealTime + (firsttime ? SecondCheckSeconds : CheckSeconds);
            firsttime = false;
            mainCall();
        }
    }

    private void OnEntered(TournamentSlotData? slot)
    {
        if (slot is { IsClaim: false } && slot.Tournament.TournamentId != Prefs.GetString(ClaimDueKey, ""))
        {
            Keep(slot);
            getLeaderBoardList();
        }
        else if (IsTournamentstart)
        {
            ResetTournamentdata();
            mainCall();
        }
    }

    private void FillLeaderboardData(List<LeaderboardData> rows, bool isFinal)
    {
        var listed = rows.Find(row => row.UniqueId == Cloud.UniqueId);
        if (listed is { IsClaimed: true })
        {
            ResetTournamentdata();
            mainCall();
            return;
        }

        LeaderboardList = listed is null ? [.. rows, Player] : rows;
        if (listed?.Score > ModeScore)
        {
            Prefs.SetInt(ScoreKey, listed.Score);
        }
        else if (listed is not null && (listed.Score < ModeScore || listed.UserName != Player.UserName))
        {
            SendScore();
        }

        IsRankinglistFill = isFinal;
        if (IsRunning)
        {
            UserProfile.Instance.OnLeaderboardStartNotification();
            Runtime.Raise(OnTournamentStart, "A listener of the tournament's board");
        }

        if (isFinal)
        {
            Greetings.Announce();
        }
    }
}
