namespace Pexlor;

/// <summary>The player's account: signing in and out, and in the other files friends, app requests and app events.</summary>
public sealed partial class FacebookManager : Singleton<FacebookManager>
{
    /// <summary>The social id of somebody who has none.</summary>
    public const string defaultId = SocialGraph.NoAccount;

    private const string LinkedIdKey = "FacebookId";
    private const string LinkedNameKey = "FacebookName";
    private const float SyncSeconds = 30;

    static FacebookManager() => Runtime.Resetting += () =>
        (OnLoginResponse, OnImageDownloadCompleted, OnFriendsDataFetched, OnApprequestListReceived) = (null, null, null, null);

    /// <summary>True once the profile is the account's; false after a sign-in that came to nothing, and after signing out.</summary>
    public static event Action<bool>? OnLoginResponse;

    /// <summary>Whether friends, gifts and challenges are offered at all.</summary>
    public static bool OffersFriends => Constants.isFacebookAvaiable && Constants.isFriendChallengEnable;

    /// <summary>The account that the profile belongs to, also after signing out; <see cref="defaultId"/> for a guest's. The profile's file knows it too, should the preferences be lost.</summary>
    public string meId => Prefs.GetString(LinkedIdKey, UserProfile.Instance.userData.FacebookId);

    public string meName => Prefs.GetString(LinkedNameKey, Current?.Name ?? "");

    public bool isUserFriendsPermission => OffersFriends && IsUserLoggedIn();

    /// <summary>The stored sign-in, or one whose profile is being looked for.</summary>
    internal SignIn? Current { get; private set; }

    private static DataBaseManager Cloud => DataBaseManager.Instance;

    public bool IsUserLoggedIn() => Current?.Code.Id == meId;

    public bool IsInternetAvailable() => Cloud.IsInternetAvailable();

    /// <summary>At the start of the services, beside the loading of the player's own row.</summary>
    public void InitFacebook()
    {
        if (Constants.isFacebookAvaiable)
        {
            ReportActivation();
            Invoke(MeHandler, 0.5);
        }
    }

    /// <summary>Asks for a name or a code; for a player who is signed in, only looks the account up again.</summary>
    public void Login()
    {
        Prefs.SetInt(DataBaseManager.PictureSyncStartedKey, 0);
        if (IsUserLoggedIn())
        {
            GetGrantedPermissionList();
        }
        else
        {
            StackManager.Instance.SpawnUIScreen(nameof(SignInPopup));
        }
    }

    /// <summary>The profile stays, and stays the account's, so that the next sign-in can tell whether it is the same player's.</summary>
    public void Logout()
    {
        if (Current is null)
        {
            return;
        }

        using (SafeFile.Together())
        {
            SignIn.Forget();
            Prefs.SetInt(DataBaseManager.PictureSyncStartedKey, 0);
        }

        Current = null;
        Cloud.Secrets.Account = null;
        Cloud.ForgetLookup();
        ClearUserAllData();
        UserProfile.Instance.CallAvtarChangeEvent();
        Runtime.Raise(OnLoginResponse, false, this);
        AnnounceRequests();
    }

    /// <summary>Looks for the account's profile, and with the friends permission goes on to friends and requests.</summary>
    public void GetGrantedPermissionList()
    {
        if (Current is not { } account || !IsInternetAvailable())
        {
            return;
        }

        var isNewHere = !IsUserLoggedIn();
        if (isNewHere)
        {
            DataManagerScript.Instance.EnableUserLoginSync(ShouldCallDisableLoading: true, SyncSeconds);
            Cloud.GetUserDetails(Cloud.UniqueId);
        }

        Cloud.CheckIfUserProfileExist(account.Code, meId, failed: () =>
        {
            if (isNewHere)
            {
                DataManagerScript.Instance.DisableUserLoginSync(DisableForcefully: false);
            }
        });
    }

    /// <summary>The end of the sign-in dialog: with an account, or without when it was closed.</summary>
    internal void handleFacebookLoginResult(SignIn? account)
    {
        if (account is null)
        {
            Runtime.Raise(OnLoginResponse, false, this);
            return;
        }

        Current = account;
        Prefs.SetInt(DataBaseManager.PictureSyncStartedKey, 0);
        if (IsUserLoggedIn())
        {
            // The profile is this account's already, so the sign-in holds whatever the lookup finds.
            account.Save();
            UserProfile.Instance.CallAvtarChangeEvent();
            Cloud.GetUserDetails(Cloud.UniqueId);
        }

        GetGrantedPermissionList();
    }

    /// <summary>Inside the step that makes the profile the account's. Until then no row may learn the new id, and no file the code.</summary>
    internal void NoteLinked()
    {
        var account = Current!;
        if (!IsUserLoggedIn())
        {
            account.Save();
        }

        Prefs.SetString(LinkedIdKey, account.Code.Id);
        Prefs.SetString(LinkedNameKey, account.Name);
        Prefs.SetString("UserName", account.Name);
        Cloud.Account = new(meId, meName);
        Cloud.Secrets.Account = account.Code.Secret;
    }

    internal void NameThePlayer()
    {
        UserProfile.Instance.SetUserName(meName);
        KeepSocialId();
        UserProfile.Instance.UpdateUserDataInXml(AWSUpdateProfile.None);
    }

    internal void FinishSignIn(bool isNewAccount, bool isRewarded)
    {
        DataManagerScript.Instance.DisableUserLoginSync(DisableForcefully: true);
        UserProfile.Instance.CallAvtarChangeEvent();
        Runtime.Raise(OnLoginResponse, true, this);
        if (isRewarded)
        {
            RewardPopup.Open(nameof(LoginSucessfulPopup), LoginSucessfulPopup.rewardvalue);
        }
        else if (isNewAccount)
        {
            StackManager.Instance.SpawnUIScreen(nameof(AccountCodePopup));
        }

        GetOtherDataAfterVarification();
    }

    protected override void Enable()
    {
        if (GDPRController.CheckFacebookLogoutStatus(isLoggedIn: true))
        {
            SignIn.Forget();
        }

        Current = Constants.isFacebookAvaiable && SignIn.Load() is { } stored && stored.Code.Id == meId ? stored : null;
        EnableFacebookEventLog = FirebaseController.remoteConfig.EnableFbAnalyticsAndroid;
        Cloud.Account = new(meId, meName);
        Cloud.Secrets.Account = Current?.Code.Secret;
        KeepSocialId();
        UserProfile.Instance.CallAvtarChangeEvent();
        UserProfile.Instance.OnSocialStart += InitFacebook;
        LogEventsManager.Instance.OnAppEvent += OnMilestone;
        IpAddressManager.OnAppPauseResumeHandle += OnAppPauseResumeHandle;
        DataBaseManager.OnUpdateProfileResponse += KeepSocialId;
        DataBaseManager.OnOnlineChanged += OnOnlineChanged;
    }

    protected override void Start() => Cloud.RowKeeper.Join(DataBaseManager.AccountShare);

    protected override void Disable()
    {
        UserProfile.Existing?.OnSocialStart -= InitFacebook;
        LogEventsManager.Existing?.OnAppEvent -= OnMilestone;
        IpAddressManager.OnAppPauseResumeHandle -= OnAppPauseResumeHandle;
        DataBaseManager.OnUpdateProfileResponse -= KeepSocialId;
        DataBaseManager.OnOnlineChanged -= OnOnlineChanged;
    }

    private void MeHandler()
    {
        if (IsUserLoggedIn())
        {
            GetGrantedPermissionList();
        }
    }

    // A merged row may not know the id yet. And whoever has typed a name for the account is not asked for another.
    private void KeepSocialId()
    {
        var profile = UserProfile.Instance.userData;
        profile.FacebookId = meId;
        if (meId != defaultId && !Nickname.IsChosen(profile.UserNickName))
        {
            profile.UserNickName = Nickname.Clean(meName);
        }
    }

    private void OnOnlineChanged(bool isOnline) => GetOtherDataAfterVarification();

    private void OnAppPauseResumeHandle(bool pause)
    {
        if (!pause)
        {
            ReportActivation();
            GetOtherDataAfterVarification();
        }
    }
}
