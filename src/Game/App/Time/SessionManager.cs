using System.Globalization;

namespace Pexlor;

/// <summary>Counts sessions: one at each launch, and one more after two minutes or longer away.</summary>
public sealed class SessionManager : Singleton<SessionManager>
{
    /// <summary>The preference that holds the number of sessions, also before the present one has been counted.</summary>
    public const string CountKey = "currentSessionCount";

    /// <summary>The numbers of the next videos that pay more than the one before. Each session begins at 1.</summary>
    public const string CoinVideoKey = "EarnMoreCoinsCount";
    public const string TicketVideoKey = "EarnMoreTicketsCount";

    private const string OpenedKey = "SessionLastOpenedTime";
    private const string ClosedKey = "SessionLastClosedTime";

    private static readonly TimeSpan backgroundSessionTerminationTime = TimeSpan.FromMinutes(2);

    private DateTime pausedAt;

    public static event Action<SessionInfo>? OnSessionChangedEvent;

    public SessionInfo currentSessionInfo { get; private set; } = new(0, 0, default, true, default);

    /// <summary>Set by every new session, and cleared by the one offer that is made once in each.</summary>
    public bool isSessionChanged { get; set; }

    public SessionInfo GetSessionInfo() => currentSessionInfo;

    protected override void Enable() => IpAddressManager.OnAppPauseResumeHandle += OnAppPauseResumeHandle;

    protected override void Start() => OnSessionChangedDetected(isFreshSession: true, away: default);

    protected override void Disable()
    {
        IpAddressManager.OnAppPauseResumeHandle -= OnAppPauseResumeHandle;
        StoreNow(ClosedKey);
    }

    private static string DayKey(DateTime day) => $"SD{day.Year}{day.DayOfYear}";

    private static void StoreNow(string key) => Prefs.SetString(key, PlayDay.Now.ToBinary().ToString(CultureInfo.InvariantCulture));

    private static DateTime? StoredTime(string key) => long.TryParse(Prefs.GetString(key), out var binary) ? DateTime.FromBinary(binary) : null;

    private void OnAppPauseResumeHandle(bool pause)
    {
        if (pause)
        {
            pausedAt = Clock.UtcNow;
            StoreNow(ClosedKey);
        }
        else if (Clock.UtcNow - pausedAt >= backgroundSessionTerminationTime)
        {
            OnSessionChangedDetected(isFreshSession: false, Clock.UtcNow - pausedAt);
        }
    }

    private void OnSessionChangedDetected(bool isFreshSession, TimeSpan away)
    {
        isSessionChanged = true;
        var opened = StoredTime(OpenedKey);
        var closed = StoredTime(ClosedKey);
        using (SafeFile.Together())
        {
            // The day's count stands under the day on which the last session began, also when it ran past midnight.
            if (opened is { } earlier && earlier.Date != PlayDay.Now.Date)
            {
                Prefs.DeleteKey(DayKey(earlier));
            }

            // After a crash the last closing time belongs to an earlier session.
            var lastLength = closed > opened ? closed.Value - opened.Value : TimeSpan.Zero;
            StoreNow(OpenedKey);
            currentSessionInfo = new SessionInfo(Prefs.Increase(CountKey), Prefs.Increase(DayKey(PlayDay.Now)), lastLength, isFreshSession, away);
            Prefs.SetInt(CoinVideoKey, 1);
            Prefs.SetInt(TicketVideoKey, 1);
        }

        FirebaseController.Instance?.Record("session", $"{currentSessionInfo.currentSessionCount} ({currentSessionInfo.sessionCountOfDay} today)");
        Runtime.Raise(OnSessionChangedEvent, currentSessionInfo, "A session handler");
    }
}
