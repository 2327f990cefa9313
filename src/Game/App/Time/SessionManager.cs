using System.Globalization;

namespace Pexlor;

/// <summary>Counts sessions: one at each launch, and one more after two minutes behind other windows or half an hour without input.</summary>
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
    private static readonly TimeSpan LongestSilence = TimeSpan.FromMinutes(30);

    private bool hasLeftDuringVideo;

    public static event Action<SessionInfo>? OnSessionChangedEvent;

    public SessionInfo currentSessionInfo { get; private set; } = new(0, 0, default, true, default);

    /// <summary>Set by every new session, and cleared by the one offer that is made once in each.</summary>
    public bool isSessionChanged { get; set; }

    public SessionInfo GetSessionInfo() => currentSessionInfo;

    protected override void Enable()
    {
        Attendance.Left += OnLeft;
        Attendance.Returned += OnReturned;
    }

    protected override void Start() => OnSessionChangedDetected(isFreshSession: true, away: default);

    protected override void Disable()
    {
        Attendance.Left -= OnLeft;
        Attendance.Returned -= OnReturned;
        if (!Attendance.IsAway)
        {
            Store(ClosedKey, PlayDay.Now);
        }
    }

    private static string DayKey(DateTime day) => $"SD{day.Year}{day.DayOfYear}";

    private static void Store(string key, DateTime time) => Prefs.SetString(key, time.ToBinary().ToString(CultureInfo.InvariantCulture));

    private static DateTime? StoredTime(string key) => long.TryParse(Prefs.GetString(key), out var binary) ? DateTime.FromBinary(binary) : null;

    private void OnLeft()
    {
        hasLeftDuringVideo = IpAddressManager.Instance.IsVideoOnScreen;
        Store(ClosedKey, PlayDay.Now.AddSeconds(Attendance.AwaySince!.Value - Clock.RealTime));
    }

    private void OnReturned(TimeAway away)
    {
        var (hidden, silent) = (TimeSpan.FromSeconds(away.Hidden), TimeSpan.FromSeconds(away.Silent));
        if (!hasLeftDuringVideo && (hidden >= backgroundSessionTerminationTime || silent >= LongestSilence))
        {
            OnSessionChangedDetected(isFreshSession: false, hidden > silent ? hidden : silent);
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
            Store(OpenedKey, PlayDay.Now);
            currentSessionInfo = new SessionInfo(Prefs.Increase(CountKey), Prefs.Increase(DayKey(PlayDay.Now)), lastLength, isFreshSession, away);
            Prefs.SetInt(CoinVideoKey, 1);
            Prefs.SetInt(TicketVideoKey, 1);
        }

        FirebaseController.Instance?.Record("session", $"{currentSessionInfo.currentSessionCount} ({currentSessionInfo.sessionCountOfDay} today)");
        Runtime.Raise(OnSessionChangedEvent, currentSessionInfo, "A session handler");
    }
}
