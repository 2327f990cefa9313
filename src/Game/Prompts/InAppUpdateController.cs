using System.Collections;

namespace Pexlor;

/// <summary>Tells of a newer version that the constants table names. No store updates the game by itself, so both popups lead to a web page.</summary>
public sealed class InAppUpdateController : Singleton<InAppUpdateController>
{
    private const string MinimumKey = "ForceUpdateVersion";

    private bool shownInThisSession;

    // Its tabs count too: some sessions begin on the catalogue.
    private static bool IsHomeOnTop => StackManager.Existing?.PeekScreen() is { } top && (top.Name == EpisodeScreen.ScreenName || top.Get<ScreenStyle>()?.Kind == ScreenKind.Tab)
        && GDPRController.HasConsent && !Onboarding.IsTutorialDue && !PuzzleLauncher.Instance.IsLoading;

    private bool IsForcedDue => !shownInThisSession && StoreLinks.Update is not null && DoForceUpdate();

    /// <summary>Remembers the least version that may be played, so that it holds offline too. What is no version changes nothing.</summary>
    public void SetGameUpdatePreference(string version)
    {
        if (version.Split('.').All(number => int.TryParse(number, out _)) && AppVersions.IsOlder("0", version))
        {
            Prefs.SetString(MinimumKey, version);
        }
    }

    public bool DoForceUpdate() => AppVersions.IsOlder(UserProfile.Instance.AppVersion, Prefs.GetString(MinimumKey, ""));

    /// <summary>A forced update opens as soon as the home is on top, once in a run.</summary>
    public void InappUpdateFlowProcess()
    {
        if (IsForcedDue)
        {
            StartRoutine(ForceUpdateFlow());
        }
    }

    /// <summary>The home's greeting for an optional update. A player who must update is not told as well that they may.</summary>
    public void OfferOnHome()
    {
        if (UserProfile.Instance.doShowUpdateScreen && StoreLinks.Update is not null && !DoForceUpdate())
        {
            UserProfile.Instance.doShowUpdateScreen = false;
            StackManager.Instance.SpawnUIScreen(UpdateAvailableScreen.ScreenName);
        }
    }

    protected override void Enable() => DataBaseManager.OnConstantsRead += OnConstantsRead;

    protected override void Start() => InappUpdateFlowProcess();

    protected override void Disable() => DataBaseManager.OnConstantsRead -= OnConstantsRead;

    private IEnumerator ForceUpdateFlow()
    {
        yield return Wait.Until(() => IsHomeOnTop);
        if (IsForcedDue)
        {
            shownInThisSession = true;
            StackManager.Instance.SpawnUIScreen(nameof(InappUpdatePopup));
        }
    }

    private void OnConstantsRead()
    {
        SetGameUpdatePreference(DataBaseManager.Instance.ForcedUpdateVersion);
        InappUpdateFlowProcess();
        if (UserProfile.Instance.doShowUpdateScreen)
        {
            Greetings.Announce();
        }
    }
}
