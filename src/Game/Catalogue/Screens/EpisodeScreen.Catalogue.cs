using System.Collections;

namespace Pexlor;

// The ways from the home into the catalogue and the collection.
public sealed partial class EpisodeScreen
{
    private const string DailyHelpKey = "CallDailyPuzzleHelp";
    private const float DailyHelpDelay = 0.6f;
    private const string BadgeCountKey = "MyPuzzleBadgeFromPieceSelect";

    [Child("Bottom-Panel/btn-discovery")] private HomeTab catalogueTab = null!;

    private bool IsFromClassicPexlorPuzzle;

    /// <summary>Opens the catalogue on one of its tabs, and closes whatever lies over it. A tab that is open already keeps its place.</summary>
    /// <param name="tab">One of <see cref="DiscoveryTopTabSelection.TopHeadearList"/>.</param>
    /// <param name="atOnce">For a way there that does not start from the home, which would otherwise be seen sliding out.</param>
    public void ShowCatalogue(string tab = DiscoveryTopTabSelection.New, bool atOnce = false)
    {
        ShowTab(catalogueTab, DiscoveryTopTabSelection.ScreenOf(tab), atOnce)?.Get<DiscoveryScreen>()?.ShowTab(tab);
    }

    /// <summary>Where a picture's puzzle leads when it is left: to the page of the catalogue that it was chosen on, or else to the catalogue's first.</summary>
    public void ReturnToCatalogue()
    {
        if (OpenTab != catalogueTab)
        {
            ShowCatalogue(atOnce: true);
        }
    }

    /// <summary>Points to where a picture that was fetched and not played has gone, the first few times.</summary>
    public void ShowBadgeAnimationInMyPuzzle()
    {
        if (Prefs.GetInt(BadgeCountKey) is <= 1 and var visits && OpenTab != myPuzzlesTab)
        {
            Prefs.SetInt(BadgeCountKey, visits);
            myPuzzlesTab.LightDot();
        }
    }

    /// <summary>What a press on the catalogue's tab does.</summary>
    public void OnDiscoveryButtonPressed() => OpenCatalogue(atOnce: false);

    private void OpenCatalogue(bool atOnce)
    {
        var wantsSaved = IsFromClassicPexlorPuzzle && Prefs.GetInt(DiscoveryOffline.HasSeenFreePicturesKey) == 0;
        IsFromClassicPexlorPuzzle = false;
        ShowCatalogue(wantsSaved ? DiscoveryTopTabSelection.Saved : DiscoveryTopTabSelection.New, atOnce);
        if (Prefs.GetInt(DailyHelpKey, GameStart.IsStaged ? 2 : 1) == 1)
        {
            StopRoutine(nameof(PointToDailyPuzzles));
            StartRoutine(PointToDailyPuzzles(), nameof(PointToDailyPuzzles));
        }
    }

    // Not before there are pictures: on an empty page, a new player would see nothing but the bubble.
    private static IEnumerator PointToDailyPuzzles()
    {
        static bool IsThere() => StackManager.Instance.PeekScreenName() == DiscoveryScreenManager.ScreenName;
        yield return Wait.Seconds(DailyHelpDelay);
        yield return Wait.Until(() => !IsThere() || DiscoveryScreenManager.Instance.discoverySubCategaryList.Any());
        if (IsThere())
        {
            Prefs.SetInt(DailyHelpKey, 2);
            FreeImageText.Open(isFromMypuzzle: false);
        }
    }

    /// <summary>The collection, or while that is empty the started games and the free pictures.</summary>
    private void OnMyPuzzleButtonPressed(bool atOnce = false)
    {
        // From the list that the home's tag opens, the tab leads on to the collection.
        var screen = DiscoveryDownloadScreen.IsEmpty ? DownloadMorePuzzleScreen.ScreenName : DiscoveryDownloadScreen.ScreenName;
        if (OpenTab == myPuzzlesTab)
        {
            ShowTab(myPuzzlesTab, screen);
            return;
        }

        DataBaseManager.Instance.SyncPurchasesIfDue();
        if (Prefs.HasKey(BadgeCountKey))
        {
            Prefs.Increase(BadgeCountKey);
        }

        if (DiscoveryDownloadScreen.IsEmpty)
        {
            Prefs.SetInt(DiscoveryOffline.HasSeenFreePicturesKey, 1);
        }

        ShowTab(myPuzzlesTab, screen, atOnce);
    }

    // After the tutorial.
    private void Callfreeimagetext()
    {
        OnMyPuzzleButtonPressed(atOnce: true);
        Prefs.SetInt(DailyHelpKey, 1);
        FreeImageText.Open(isFromMypuzzle: true);
    }

    /// <summary>From the second session on the game begins in the catalogue, unless something has greeted the player.</summary>
    public void CallDiscoveryIntially()
    {
        if (IsOnTop && !IsChestHelpShown && !HomeCompetitions.NeedsHome)
        {
            OpenCatalogue(atOnce: true);
        }
        else if (StackManager.Instance.PeekScreenName() == LastPuzzleContinue.ScreenName)
        {
            DataBaseManager.Instance.GetCategoryListData();
        }
    }

    /// <summary>Going back from any other tab leads to the catalogue, and from there home.</summary>
    private bool HandleBackButtonOfBottomPanelScreens(Node screen)
    {
        var leadsToCatalogue = TabOf(screen) is { } tab && tab != catalogueTab;
        if (leadsToCatalogue)
        {
            OnDiscoveryButtonPressed();
        }

        return leadsToCatalogue;
    }
}
