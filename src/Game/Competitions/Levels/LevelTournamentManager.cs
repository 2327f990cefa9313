namespace Pexlor;

/// <summary>The level event that the player has joined, from its row to its end.</summary>
public sealed partial class LevelTournamentManager : Singleton<LevelTournamentManager>
{
    private static readonly TimeSpan ShortestStay = TimeSpan.FromHours(2);
    private static readonly TimeSpan LookPeriod = TimeSpan.FromHours(1);

    /// <summary>True when an event starts or is restored with time left; false when its time is up or it is stopped.</summary>
    public static event Action<TournamentTypes, bool>? OnTournamentStartEvent;

    /// <summary>It stays beyond its end for as long as a level of it is played or a reward unpaid.</summary>
    public LevelTournament? CurrentTournamentDetails { get; private set; }

    public bool IsTournamentActivated => CurrentTournamentDetails is not null;

    public bool IsTournamentEligible => IsTournamentActivated && UserProfile.Instance.userData.UserRank > Constants.LevelTournament_MinRank;

    public bool IsRunning => IsTournamentActivated && Timer.RemainingTime > 0;

    /// <summary>Whether the event has to stay, beyond its end too.</summary>
    public bool IsInUse => IsRewardDue || isLevelUnderWay;

    private static LevelTournamentTimer Timer => LevelTournamentTimer.Instance;

    /// <summary>Joins the event of a row, unless too little of it is left.</summary>
    public void StartLevelTournament(LevelTournamentDetails row)
    {
        var isKnown = LevelEventStore.IsAside(row.Id);
        if (row.Draw(Rng.Shared) is not { } joined || StoredCountdown.Read(row.EndDate) is not { } end || (!isKnown && StoredCountdown.Until(end) < ShortestStay))
        {
            return;
        }

        using (SafeFile.Together())
        {
            StopTournament();
            LevelEventStore.Join(row.Id, joined, end);
            joined = LevelEventStore.TakeBack(row.Id) ?? joined;
            HomeNotificationIcon.Renew();
        }

        TakeUp(joined, end);
        if (!isKnown)
        {
            DataBaseManager.Instance.UpdateUserTournamentCount($"{joined.tournamentType}_Tournament");
            DataBaseManager.Instance.UpdateLevelTournamentUserCount(row.Id);
        }
    }

    /// <summary>Takes up the stored event.</summary>
    public void InitLevelTournament()
    {
        if (LevelEventStore.Read() is { } stored)
        {
            TakeUp(stored, LevelEventStore.ReadEnd());
            LeaveIfOver();
        }
        else if (IsTournamentActivated)
        {
            StopTournament();
        }
        else
        {
            LevelEventStore.DeleteAllProgress_Tournament();
        }
    }

    /// <summary>Ends the event for this player. Its countdown goes on, for the next event is looked for when that ends.</summary>
    public void StopTournament()
    {
        var stopped = CurrentTournamentDetails;
        using (SafeFile.Together())
        {
            Prefs.DeleteKey(LevelEventStore.GreetedKey);
            LevelEventStore.DeleteAllProgress_Tournament();
        }

        (CurrentTournamentDetails, CurrentLevelProgress, isLevelUnderWay) = (null, 0, false);
        if (stopped is not null)
        {
            Runtime.Raise(OnTournamentStartEvent, stopped.tournamentType, false, this);
        }
    }

    /// <summary>Ends it without having finished it. Should it run again, because the date was wrong, the run goes on.</summary>
    public void LeaveTournament()
    {
        using var step = SafeFile.Together();
        if (CurrentTournamentDetails is { } left)
        {
            LevelEventStore.PutAside(left);
        }

        StopTournament();
    }

    /// <summary>Reports a finished event and joins the running one: now, and again every hour.</summary>
    public void LookForEvent()
    {
        CancelInvoke(nameof(LookForEvent));
        Invoke(nameof(LookForEvent), LookPeriod.TotalSeconds);
        if (Prefs.GetInt(LevelEventStore.UnreportedKey) == 1)
        {
            DataBaseManager.Instance.UpdateLevelTournamentCompleteUser(LevelEventStore.Id, doCheckForEvent: true);
        }
        else
        {
            DataBaseManager.Instance.GetLevelTournamentDetails();
        }
    }

    protected override void Enable()
    {
        DataBaseManager.OnProfileLoaded += LoadLevelTournament;
        LevelEventStanding.Source = () => new(IsRunning && IsTournamentEligible, Runs(TournamentTypes.Level_7), Runs(TournamentTypes.Level_15));
    }

    protected override void Start()
    {
        Timer.OnEnded += OnTimeUp;
        InitLevelTournament();
    }

    protected override void Disable() => DataBaseManager.OnProfileLoaded -= LoadLevelTournament;

    private void LoadLevelTournament()
    {
        InitLevelTournament();
        if (IsTournamentActivated && LevelEventStore.Id == $"{DataBaseManager.Instance.FinishedLevelEvent}")
        {
            // Another device has won it, and was paid.
            StopTournament();
        }

        LookForEvent();
    }

    private bool Runs(TournamentTypes type) => IsRunning && TournamentManager.CurrentActiveTournaments.Contains(type);

    private void TakeUp(LevelTournament joined, DateTime? end)
    {
        CurrentTournamentDetails = joined;
        Timer.StartTimer(end);
        if (IsRunning)
        {
            Runtime.Raise(OnTournamentStartEvent, joined.tournamentType, true, this);
        }

        Greetings.Announce();
    }

    // An event that begins after the present date was joined under another one, and one of the two is wrong.
    private void LeaveIfOver()
    {
        if (CurrentTournamentDetails is { } joined && !IsInUse && (!IsRunning || StoredCountdown.Read(joined.startTime) > StoredCountdown.Now))
        {
            LeaveTournament();
        }
    }

    private void OnTimeUp()
    {
        if (CurrentTournamentDetails is { } ended)
        {
            Runtime.Raise(OnTournamentStartEvent, ended.tournamentType, false, this);
        }

        // Before the profile has been loaded there is no row to count on, and its loading will look anyway.
        if (IsInvoking(nameof(LookForEvent)))
        {
            LookForEvent();
        }
    }
}
