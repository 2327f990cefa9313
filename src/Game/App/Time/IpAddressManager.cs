namespace Pexlor;

/// <summary>The game's clock, and the hub through which everything hears of pause and resume, strictly in pairs.</summary>
public sealed partial class IpAddressManager : Singleton<IpAddressManager>
{
    private bool isPauseCalled;
    private bool hasStoppedTime;
    private long pauseTime;

    public enum GameUser
    {
        NotDefined,
        Local,
        Live,
    }

    /// <summary>True when the game pauses; false when it is back, with <see cref="RemainingTime"/> set.</summary>
    public static event Action<bool>? OnAppPauseResumeHandle;

    /// <summary>UTC at the start plus the time since, pauses included; setting the device's clock does not move it.</summary>
    public DateTime newServerTime => Clock.TrustedUtcNow;

    public GameUser gameUserType => GameUser.Live;

    /// <summary>The whole seconds that the last pause took.</summary>
    public float RemainingTime { get; private set; }

    /// <summary>Set while a rewarded video covers the game; a pause that begins then is no pause, and has no resume.</summary>
    public bool IsVideoOnScreen { get; set; }

    public DateTime GetCurrentServerTime() => newServerTime;

    protected override void Enable()
    {
        Runtime.Paused += OnPaused;
        Runtime.Resumed += OnResumed;
    }

    protected override void Update() => PlayDay.Watch();

    protected override void Disable()
    {
        Runtime.Paused -= OnPaused;
        Runtime.Resumed -= OnResumed;
    }

    private void OnPaused()
    {
        // Quitting must save, whatever is on screen.
        if (IsVideoOnScreen && !Runtime.IsQuitting)
        {
            return;
        }

        isPauseCalled = true;
        hasStoppedTime = FirebaseController.remoteConfig.ab_time_scale == 1;
        if (hasStoppedTime)
        {
            Clock.Scale = 0;
        }

        pauseTime = (long)Clock.RealTime;
        Runtime.Raise(OnAppPauseResumeHandle, true, "A pause handler");
        FirebaseController.Instance?.LogCrashlyticsLogs("game_pause");
    }

    private void OnResumed(double secondsAway)
    {
        // A computer that has been carried into another zone tells so only when it is asked anew.
        TimeZoneInfo.ClearCachedData();
        if (!isPauseCalled)
        {
            return;
        }

        isPauseCalled = false;
        RemainingTime = (long)Clock.RealTime - pauseTime;
        FirebaseController.Instance?.LogCrashlyticsLogs("game_resume");
        Runtime.Raise(OnAppPauseResumeHandle, false, "A resume handler");
        if (hasStoppedTime)
        {
            Clock.Scale = 1;
        }
    }
}
