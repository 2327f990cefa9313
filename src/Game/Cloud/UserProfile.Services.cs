namespace Pexlor;

// The start of everything that reaches outside, a moment after the home has come up.
public sealed partial class UserProfile
{
    /// <summary>The player's own row has been asked for, and the account may be looked at.</summary>
    public event Action? OnSocialStart;

    /// <summary>Whether the constants table has named a newer version in this run.</summary>
    public bool doShowUpdateScreen { get; set; }

    /// <summary>The address of this device for push messages; empty while it has none.</summary>
    public string PushTokenId { get; set; } = "";

    public bool isInternetAvailable() => DataBaseManager.Instance.IsInternetAvailable();

    /// <summary>Starts the services: with true right after the player's consent, with false at every later start.</summary>
    public void mainMenuLoader(bool isFirstTime)
    {
        IpAddressManager.Instance.GetTime();
        Invoke(InitAdmob, isFirstTime ? 1.2 : 1.1);
        Invoke(InitFacebook, isFirstTime ? 1.5 : 1.0);
        Invoke(InitAWS, isFirstTime ? 2.5 : 1.5);
    }

    /// <summary>Now by the time page, once that has answered.</summary>
    public DateTime GetCurrentTime_1() => IpAddressManager.Instance.newServerTime_1;

    /// <summary>The last two groups of the player's id, which is enough to tell it by.</summary>
    public string GetShortUniqueId() => string.Join('-', DataBaseManager.Instance.UniqueId.Split('-').TakeLast(2));

    private void InitAdmob() => GoogleAdMobController.Instance.InitAdmob();

    private void InitFacebook()
    {
        DataBaseManager.Instance.GetUserDetails(DataBaseManager.Instance.UniqueId);
        Runtime.Raise(OnSocialStart, this);
    }

    private void InitAWS()
    {
        DataBaseManager.Instance.GetAllConstantsValues();
        DataBaseManager.Instance.getLocalTestDeviceStatus(AdvertIdController.AdvertisingId);
    }
}
