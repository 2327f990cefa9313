namespace Pexlor;

/// <summary>The player: name, balances, level, belongings and achievements, loaded at start and saved at every change.</summary>
public sealed partial class UserProfile : Singleton<UserProfile>
{
    private const string GuestNameKey = "UserName";

    static UserProfile() => Runtime.Resetting += () =>
    {
        OnCoinUpdated = null;
        OnTicketUpdated = null;
        OnGameDataUpdatedEvent = null;
        OnShortOf = null;
        OnAvtarChanged = null;
        OnProfileSaved = null;
        OnAchievementsChanged = null;
        OnTierReached = null;
        OnLevelUp = null;
        OnRecovery = null;
    };

    public UserProfileData userData { get; private set; } = new();

    public string AppVersion => GameStart.Version;

    public string PlatForm { get; } = "Desktop";

    /// <summary>Solo wins of this session; the end-of-puzzle screen takes turns between its side buttons by it.</summary>
    public int Session_Offline_Win_Count { get; set; }

    /// <summary>The matches begun in this session.</summary>
    public int Multi_MatchPlayed_Session { get; set; }

    /// <summary>The nickname once the player has chosen one, else the guest name.</summary>
    public string DisplayName => Nickname.IsChosen(userData.UserNickName) ? userData.UserNickName : userData.UserName;

    /// <summary>Sets the account name; without one the player keeps, or is given, a guest name.</summary>
    public void SetUserName(string nameToSet)
    {
        var name = nameToSet.Length > 0 ? nameToSet : GuestName();
        if (userData.UserName != name)
        {
            userData.UserName = name;
            UpdateUserDataInXml(AWSUpdateProfile.None);
        }
    }

    public void SetNickname(string typed) => Step(() =>
    {
        if (Nickname.Clean(typed) is var nickname && nickname != userData.UserNickName)
        {
            userData.UserNickName = nickname;
            ProfileLink.MarkNameUnsent();
        }

        UpdateUserDataInXml(AWSUpdateProfile.All);
    });

    protected override void Wake()
    {
        base.Wake();
        if (Existing == this)
        {
            ParseDataFiles();
        }
    }

    protected override void Enable() => SessionManager.OnSessionChangedEvent += BeginSession;

    protected override void Start()
    {
        if (FirebaseController.remoteConfig.AppliedCountry is { Length: > 0 } country)
        {
            userData.CountryCode = country;
        }
    }

    protected override void Disable() => SessionManager.OnSessionChangedEvent -= BeginSession;

    private void BeginSession(SessionInfo session)
    {
        Session_Offline_Win_Count = Multi_MatchPlayed_Session = 0;
        isRateDoneInSession = false;
        FunctionForTotalPlayingDays();
    }

    // The profile's own name counts too, so that lost preferences do not rename the player.
    private string GuestName()
    {
        var name = Prefs.GetString(GuestNameKey, "");
        if (name.Length == 0)
        {
            name = userData.UserName.Length > 0 ? userData.UserName : $"Guest{Rng.Range(100_000, 1_000_001)}";
            Prefs.SetString(GuestNameKey, name);
        }

        return name;
    }
}
