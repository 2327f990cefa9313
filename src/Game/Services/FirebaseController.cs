namespace Pexlor;

/// <summary>Host of the settings, the analytics and the crash notes, all of them local, and receiver of shared links.</summary>
public sealed class FirebaseController : Component
{
    private static RemoteConfig? settings;

    private readonly ActivityLog log = new(ActivityLog.DefaultPath);

    static FirebaseController() => Runtime.Resetting += () => settings = null;

    /// <summary>Raised when a link has been stored in <see cref="DynamicLinkFinalData"/> or found expired.</summary>
    public event Action? OnDynamicLinkReceived;

    public static FirebaseController? Instance { get => field.OrNull(); private set; }

    /// <summary>The settings; they hold their built-in values until the main scene has started.</summary>
    public static RemoteConfig remoteConfig => settings ??= new RemoteConfig();

    public static Analytics analytics => Analytics.Instance;

    /// <summary>The picture name of the last link, safe to use as a file name; empty when there is none.</summary>
    public string DynamicLinkFinalData { get; set; } = "";

    /// <summary>Whether the last link named something that cannot be a picture.</summary>
    public bool IsDynamicLinkExpired { get; set; }

    public void LogCrashlyticsLogs(string logMessage) => Record("note", logMessage);

    public void LogCrashlyticsLogsDebug(string logMessage)
    {
        if (logMessage.Length > 0)
        {
            LogCrashlyticsLogs(logMessage);
        }
    }

    public void SetCustomLog(string message)
    {
        if (!string.IsNullOrWhiteSpace(message))
        {
            LogCrashlyticsLogs(message);
        }
    }

    public void LogCrashlyticsCustomKeys(string key, string value) => Record("state", $"{key} = {value}");

    /// <summary>Takes a link from the command line, of this process or of a later one.</summary>
    public void OnDynamicLink(string link)
    {
        var name = ShareLink.ValueOf(link);
        if (name.Length == 0 && !ShareLink.IsToPhoto(link))
        {
            return;
        }

        IsDynamicLinkExpired = !SafeName.IsValid(name);
        DynamicLinkFinalData = IsDynamicLinkExpired ? "" : name;
        Record("link", IsDynamicLinkExpired ? "expired" : name);
        Runtime.Raise(OnDynamicLinkReceived, this);
    }

    internal void Record(string kind, string text) => log.Write(kind, text);

    protected override void Wake()
    {
        Instance ??= this;
        Record("start", $"Pexlor Puzzle {GameStart.Version}");
        Log.KeepWith(log.Write);
        remoteConfig.Fetch();
        analytics.InitializeFirebaseAnalytics();
    }

    protected override void Destroyed()
    {
        Log.KeepWith(null);
        Record("end", "the game was closed");
        log.Dispose();
    }
}
