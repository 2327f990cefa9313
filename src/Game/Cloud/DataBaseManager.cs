using System.Reflection;

namespace Pexlor;

/// <summary>The game's only way to its back end. Each subsystem keeps its own requests in a partial file in its own folder.</summary>
public sealed partial class DataBaseManager : Singleton<DataBaseManager>
{
    /// <summary>Below the persistent folder: the settings and the embedded store.</summary>
    public const string Folder = "BackEnd";

    /// <summary>Begins the preferences that hold the dates of what is kept from the back end.</summary>
    public const string CopyDatePrefix = "cat_MDate_";

    private const string BackEndKey = "BackEndInUse";
    private const double OperatorRetrySeconds = 30;

    private BackEndLine line = null!;
    private Operator staff = null!;
    private DateTime? operatorRanAt;

    // The events of all subsystems' files, and what a test has put in between.
    static DataBaseManager() => Runtime.Resetting += () =>
    {
        foreach (var field in typeof(DataBaseManager).GetFields(BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
        {
            if (field.FieldType.IsAssignableTo(typeof(Delegate)))
            {
                field.SetValue(null, null);
            }
        }
    };

    public enum RequestStatus
    {
        Success = 1,
        Exception = 2,
    }

    public BackEndSettings Settings { get; private set; } = null!;

    public ClockWarning ClockWarning { get; } = new();

    /// <summary>What the player can prove who they are by, where the back end wants a proof.</summary>
    internal PlayerSecrets Secrets { get; } = new(ReadDeviceSecret);

    /// <summary>For tests: puts something of their own between the game's requests and the store.</summary>
    internal static Func<IBackEnd, IBackEnd>? Interposer { get; set; }

    private static string StoreFolder => Path.Combine(Folders.Persistent, Folder);

    /// <summary>The second transport, where the settings choose it for content. A worker makes it for the first request.</summary>
    private Lazy<AwsRest>? Rest => field ??= ContentOverRest.IsChosen(Settings) ? new(() => new(Settings)) : null;

    /// <summary>Lets the embedded store's operator look at things again ahead of the next request.</summary>
    public void CallOperator() => operatorRanAt = null;

    internal static BackEndSettings ReadSettings() => new(SettingsFile.Read(Path.Combine(StoreFolder, "settings.txt")), StoreFolder);

    /// <param name="settings">Where the store is.</param>
    /// <param name="secrets">What the player can prove who they are by; left out, this device alone.</param>
    internal static Store OpenStore(BackEndSettings settings, PlayerSecrets? secrets = null) => settings.IsHosted
        ? HostedStore.ForPlayer(settings, Folders.Resources, secrets ?? new(ReadDeviceSecret))
        : new EmbeddedStore(new(Path.Combine(StoreFolder, settings.StorePath ?? EmbeddedStore.FileName), Folders.Resources) { SyncsDisk = SafeFile.SyncsDisk, Warn = Warn });

    protected override void Wake()
    {
        base.Wake();
        if (Existing != this)
        {
            return;
        }

        Settings = ReadSettings();
        foreach (var fault in Settings.Faults.Concat(Settings.UnknownKeys.Select(key => $"there is no {key}.")))
        {
            Log.Warn($"A setting of the back end is wrong: {fault}");
        }

        line = new(OpenOwnStore);
        staff = new(Folders.Resources, Warn);
        ForgetAnotherBackEnd();
        UniqueId = Prefs.GetString(PlayerIdKey, "");
    }

    protected override void Enable()
    {
        IpAddressManager.OnAppPauseResumeHandle += OnAppPauseResumeHandle;
        SessionManager.OnSessionChangedEvent += ForgetTemporaryKeys;
        SessionManager.OnSessionChangedEvent += OnSessionChanged;
        UserProfile.OnProfileSaved += OnProfileSaved;
    }

    protected override void Update()
    {
        GiveUpOnLateAnswers();
        ProbeIfDue();
        RowKeeper.Work();
    }

    protected override void Disable()
    {
        IpAddressManager.OnAppPauseResumeHandle -= OnAppPauseResumeHandle;
        SessionManager.OnSessionChangedEvent -= ForgetTemporaryKeys;
        SessionManager.OnSessionChangedEvent -= OnSessionChanged;
        UserProfile.OnProfileSaved -= OnProfileSaved;
    }

    protected override void Destroyed()
    {
        line?.Dispose();
        unanswered.ForEach(request => request.GiveUp.Cancel());
        unanswered.Clear();
    }

    // On the disk before anybody hears of it: whoever forgot it could not get at their own rows again.
    private static byte[] ReadDeviceSecret()
    {
        var secret = StoredSecret.Read("login");
        SafeFile.Flush();
        return secret;
    }

    private static void Warn(string message) => Log.Warn(message);

    // Runs on a worker.
    private Store OpenOwnStore()
    {
        var store = OpenStore(Settings, Secrets);
        (store as EmbeddedStore)?.Emptied += () => MainQueue.Post(RefillStore);
        return store;
    }

    private void ForgetTemporaryKeys(SessionInfo session)
    {
        if (Rest is { IsValueCreated: true })
        {
            Rest.Value.ForgetKeys();
        }
    }

    private void RefillStore()
    {
        if (!IsDestroyed)
        {
            CallOperator();
            GetAllConstantsValues();
            LoadProfileAgain();
        }
    }

    // A mistyped setting is no other back end: the player's id must outlast it.
    private void ForgetAnotherBackEnd()
    {
        if (Settings.CanConnect && Prefs.GetString(BackEndKey, "") != Settings.Fingerprint)
        {
            ForgetBackEnd();
        }
    }

    private void ForgetBackEnd()
    {
        using (SafeFile.Together())
        {
            Prefs.Keys.Where(key => Register.Find(key) is { IsOfOneBackEnd: true }).ToList().ForEach(Prefs.DeleteKey);
            Prefs.SetString(BackEndKey, Settings.Fingerprint);
        }
    }

    // An id from before there were logins goes to whoever names it first. The profile is here, and fills a new row.
    private void LeaveTakenId()
    {
        Log.Warn("The player's rows on the back end are another's, so the game goes on under a new id.");
        var wasRowWanted = RowKeeper.IsWanted;
        LetGoOfRow();
        ForgetBackEnd();
        UniqueId = "";
        if (wasRowWanted)
        {
            GetUserDetails("");
        }
    }

    // In any zone a round begins with some quarter of an hour.
    private static long QuarterOf(DateTime time) => time.Ticks / TimeSpan.FromMinutes(15).Ticks;

    // Nobody can tell what the embedded store holds except by asking, so its operator need only be ahead of each request.
    private void RunOperatorIfDue()
    {
        var now = Clock.TrustedUtcNow;
        if (Settings.IsHosted || (operatorRanAt is { } last && now - last < Operator.Period && QuarterOf(now) == QuarterOf(last)))
        {
            return;
        }

        operatorRanAt = now;
        var player = new LocalPlayer(UniqueId) { LastDaily = Prefs.GetInt(DataManagerScript.LastDailyKey), UtcOffset = PlayDay.OrdinaryOffset };
        MainQueue.When(line.SendAhead(store => staff.Run(store, now, player)), isWhole =>
        {
            if (!isWhole)
            {
                Invoke(CallOperator, OperatorRetrySeconds);
            }
        });
    }

    private void OnAppPauseResumeHandle(bool pause)
    {
        if (!pause)
        {
            CallOperator();
            nextProbeAt = Clock.RealTime;
            RowKeeper.TrySoon();
        }
    }
}
