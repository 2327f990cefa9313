namespace Pexlor;

/// <summary>The level event that the player has joined, from its row to its end.</summary>
public sealed partial class LevelTournamentManager : Singleton<LevelTournamentManager>
{
    /// <summary>The home's dot for timed events: each tells once that it has begun.</summary>

    private static readonly TimeSpan ShortestStay = TimeSpan.FromHours(2);
    private static readonly TimeSpan LookPeriod = TimeSpan.FromHours(1);

    /// <summary>True when an event starts or is restored with time left; false when its time is up or it is stopped.</summary>
    public static event Action<TournamentTypes, bool>? OnTournamentStartEvent;

    /// <summary>It stays beyond its end for as long as a reward of it is unpaid.</summary>
    public LevelTournament? CurrentTournamentDetails { get; private set; }

    public bool IsTournamentActivated => CurrentTournamentDetails is not null;

    public bool IsTournamentEligible => IsTournamentActivated && UserProfile.Instance.userData.UserRank > Constants.LevelTournament_MinRank;

    public bool IsRunning => IsTournamentActivated && Timer.RemainingTime > 0;

    private static LevelTournamentTimer Timer => LevelTournamentTimer.Instance;

    /// <summary>Joins the event of a row, unless too little of it is left.</summary>
    public void StartLevelTournament(LevelTournamentDetails row)
    {
        if (row.Draw(Rng.Shared) is not { } joined || StoredCountdown.Read(row.EndDate) is not { } end || StoredCountdown.Until(end) < ShortestStay)
        {
            return;
        }

        using (SafeFile.Together())
        {
            StopTournament();
            LevelEventStore.Join(row.Id, joined, end);
            HomeNotificationIcon.Renew();
        }

        TakeUp(joined, end);
        DataBaseManager.Instance.UpdateUserTournamentCount($"{joined.tournamentType}_Tournament");
        DataBaseManager.Instance.UpdateLevelTournamentUserCount(row.Id);
    }

    /// <summary>Takes up the stored event.</summary>
    public void InitLevelTournament()
    {
        if (LevelEventStore.Read() is { } stored)
        {
            TakeUp(stored, LevelEventStore.ReadEnd());
            StopIfOver();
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
            OnTournamentStartEvent?.Invoke(stopped.tournamentType, false);
        }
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
            OnTournamentStartEvent?.Invoke(joined.tournamentType, true);
        }

        Greetings.Announce();
    }

    private void StopIfOver()
    {
        if (IsTournamentActivated && !IsRunning && !IsRewardDue)
        {
            StopTournament();
        }
    }

    private void OnTimeUp()
    {
        if (CurrentTournamentDetails is { } ended)
        {
            OnTournamentStartEvent?.Invoke(ended.tournamentType, false);
        }

        // Before the profile has been loaded there is no row to count on, and its loading will look anyway.
        if (IsInvoking(nameof(LookForEvent)))
        {
            LookForEvent();
        }
    }
}
