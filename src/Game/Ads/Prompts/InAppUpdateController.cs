namespace Pexlor;

/// <summary>Tells of a newer version that the constants table names. No store updates the game by itself, so both popups lead to a web page.</summary>
public sealed class InAppUpdateController : Singleton<InAppUpdateController>
{
    private const string MinimumKey = "ForceUpdateVersion";

    private bool shownInThisSession;

    private bool IsForcedDue => DoForceUpdate() && !shownInThisSession;

    private bool IsDue => StoreLinks.Update is not null && (IsForcedDue || UserProfile.Instance.doShowUpdateScreen);

    /// <summary>Remembers the least version that may be played, so that it holds offline too. What is no version changes nothing.</summary>
    public void SetGameUpdatePreference(string version)
    {
        if (version.Split('.').All(number => int.TryParse(number, out _)) && AppVersions.IsOlder("0", version))
        {
            Prefs.SetString(MinimumKey, version);
        }
    }

    public bool DoForceUpdate() => AppVersions.IsOlder(UserProfile.Instance.AppVersion, Prefs.GetString(MinimumKey, ""));

    /// <summary>Opens the popup that is due, once in a run. The caller knows that the home is free for it.</summary>
    public bool OfferOnHome()
    {
        if (!IsDue)
        {
            return false;
        }

        var screen = IsForcedDue ? nameof(InappUpdatePopup) : UpdateAvailableScreen.ScreenName;
        shownInThisSession |= IsForcedDue;
        UserProfile.Instance.doShowUpdateScreen = false;
        StackManager.Instance.SpawnUIScreen(screen);
        return true;
    }

    protected override void Enable() => DataBaseManager.OnConstantsRead += OnConstantsRead;

    protected override void Disable() => DataBaseManager.OnConstantsRead -= OnConstantsRead;

    private void OnConstantsRead()
    {
        SetGameUpdatePreference(DataBaseManager.Instance.ForcedUpdateVersion);

        // A player who has just been told that they must update is not told as well that they may.
        UserProfile.Instance.doShowUpdateScreen &= !shownInThisSession;
        if (IsDue)
        {
            Greetings.Announce();
        }
    }
}
