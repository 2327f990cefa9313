/*
 * Starts the video supply and, while the device is offline, keeps checking until it can. InitAdmob
 * passes the player's choice to Network, settles consent and only then starts the supply; a
 * successful start schedules the first request and the lifetime countdown. Offline, a repeating
 * CheckConnection takes over, and IsInitialized decides whether it resumes loading or goes through
 * InitAdmob again.
 */
namespace Pexlor;

/// <summary>The one door to the supply of videos: starts it, passes on the player's choice, and tells of every step.</summary>
public sealed partial class GoogleAdMobController : Singleton<GoogleAdMobController>
{
    private const string _GdprPrefName = GDPRController.ConsentKey;
    private const float FirstRequestDelay = 3;
    private const float RetrySeconds = 3;

    private readonly GoogleMobileAdsConsentController _consentController;
    private bool isStartRequested;

    public GoogleAdMobController()
    {
        // Has to come before the next line, which hands this same supply to the consent
        // controller.
        Network = new VideoSupply(this);
        _consentController = new GoogleMobileAdsConsentController(Network);
    }

    public event Action? OnAdMobInitializeStart;

    public event Action? OnAdMobInitializeEnd;

    public VideoSupply Network { get; }

    /// <summary>Asked for the player's recorded choice whenever it is passed on.</summary>
    public Func<AdChoice> Choice { get; set; } = () => Prefs.GetInt(_GdprPrefName) == 1
        ? new AdChoice(HasConsented: true, GDPRController.UserGDPR_Data.ads_personalized_status, GDPRController.Instance.isRDPUser)
        : default;

    public bool IsInitialized { get; private set; }

    /// <summary>
    /// The mark is 1 once the consent form of GatherConsent ends without an error, and 0 after an
    /// error or when the consent status is unknown. A start that needs no form leaves the earlier
    /// value standing.
    /// </summary>
    public bool isEUUser => Prefs.GetInt(GoogleMobileAdsConsentController.EUUserKey) == 1;

    public bool isInternetAvailable() => UserProfile.Instance.isInternetAvailable();

    public void InitAdmob()
    {
        if (!isInternetAvailable())
        {
            RetryWhenOnline();
            return;
        }

        SetPersonalizeStatus();
        Runtime.Raise(OnAdMobInitializeStart, this);
        if (_consentController.isUserConsentInfoError)
        {
            Prefs.SetInt(GoogleMobileAdsConsentController.EUUserKey, 0);
            StartNetwork();
            return;
        }

        // A form that fails must not cost the player their rewards.
        _consentController.GatherConsent(_ => StartNetwork());
    }

    /// <summary>Call it after the player's choice has changed.</summary>
    public void SetPersonalizeStatus() => Network.Privacy = Choice();

    public void OpenPrivacyOptions() => _consentController.ShowPrivacyOptionsForm(error =>
    {
        if (error is not null)
        {
            PrivacyOptionsFormError.Open(error);
        }
    });

    /// <summary>
    /// A European or personalised player gets null. Of the rest, an RDP user gets "rdp" and others
    /// "npa": with isEUUser false, IsPersonalised false and IsRDPUser true, the result is "rdp".
    /// </summary>
    public AdRequest CreateAdRequest() => new(isEUUser || Network.Privacy.IsPersonalised ? null : Network.Privacy.IsRDPUser ? "rdp" : "npa");

    protected override void Enable() => IpAddressManager.OnAppPauseResumeHandle += OnAppPauseResumeHandle;

    protected override void Start()
    {
        // Samples and tests have a video from their first frame.
        if (GameStart.IsStaged)
        {
            InitAdmob();
        }
    }

    protected override void Disable() => IpAddressManager.OnAppPauseResumeHandle -= OnAppPauseResumeHandle;

    private void StartNetwork()
    {
        if (isStartRequested)
        {
            return;
        }

        // Set before the call because Initialize answers inside it. Set afterwards, it would
        // overwrite the false of a failed start, and no later InitAdmob could try again.
        isStartRequested = true;
        Network.Initialize(hasStarted =>
        {
            isStartRequested = IsInitialized = hasStarted;
            if (hasStarted)
            {
                Runtime.Raise(OnAdMobInitializeEnd, this);
                LoadAds();
            }
        });
    }

    private void LoadAds()
    {
        RequestAfter(GameStart.IsStaged ? 0 : FirstRequestDelay);
        // A return online comes through here again; without the cancel a second countdown would
        // tick beside the first.
        CancelInvoke(nameof(CountLifetime));
        InvokeRepeating(nameof(CountLifetime), TickSeconds, TickSeconds);
    }

    private void OnAppPauseResumeHandle(bool isPaused)
    {
        // Only a pause counts, and only for a player who has consented; resuming does nothing
        // here.
        if (isPaused && !isInternetAvailable() && Choice().HasConsented)
        {
            RetryWhenOnline();
        }
    }

    // On a desktop the line comes back without any pause to tell of it.
    private void RetryWhenOnline()
    {
        CancelInvoke(nameof(CheckConnection));
        InvokeRepeating(nameof(CheckConnection), RetrySeconds, RetrySeconds);
    }

    private void CheckConnection()
    {
        if (!isInternetAvailable())
        {
            return;
        }

        CancelInvoke(nameof(CheckConnection));
        // A supply that has started needs only a new request; otherwise the whole start is run,
        // consent included.
        if (IsInitialized)
        {
            LoadAds();
        }
        else
        {
            InitAdmob();
        }
    }
}
