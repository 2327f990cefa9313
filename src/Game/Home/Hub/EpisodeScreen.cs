namespace Pexlor;

/// <summary>The home screen, which lies at the bottom of the stack for the whole run.</summary>
public sealed partial class EpisodeScreen : Component, INoticeGround
{
    public const string ScreenName = StackManager.HomeName;

    /// <summary>Everything but the tab bar; it gives way to a tab's screen.</summary>
    [Child("Content")] private Node Content = null!;
    [Child("Content/Rows")] private HomePictures pictures = null!;

    public static EpisodeScreen? Instance { get => field.OrNull(); private set; }

    public bool IsOnTop => StackManager.Instance.PeekScreen() == Node;

    bool INoticeGround.IsBusy => IsChestHelpShown || Node.Get<menuBackLight>() is { IsChoosing: true };

    /// <summary>Closes every screen above the home.</summary>
    public void DestroyOtherScreen() => StackManager.Instance.CloseAbove(Node);

    protected override void Wake() => Instance = this;

    protected override void Enable()
    {
        StackManager.GameWindowStackChangedEvent += OnStackChanged;
        greatJob.OnLeft += Callfreeimagetext;
        StackManager.Instance.BackDetour = HandleBackButtonOfBottomPanelScreens;
    }

    protected override void Start()
    {
        Prefs.Increase("AppLaunchCount");
        if (GDPRController.HasConsent || GameStart.IsStaged)
        {
            UserProfile.Instance.mainMenuLoader(isFirstTime: false);
        }

        if (!Onboarding.IsTutorialDue)
        {
            StartBGMusic();
        }
    }

    protected override void Disable()
    {
        StackManager.GameWindowStackChangedEvent -= OnStackChanged;
        greatJob.OnLeft -= Callfreeimagetext;
        StackManager.Existing?.BackDetour = null;
    }

    private void StartBGMusic()
    {
        // The board has its own, and one puzzle may lead straight into the next.
        if (GamePlay.Instance is null && !PuzzleLauncher.Instance.IsLoading)
        {
            UIAudioController.Instance.ChangeToMenuMusic();
        }
    }

    private void OnStackChanged(Node? pushed, Node? popped)
    {
        FollowTabs(pushed, popped);
        if (popped?.Name == GamePlay.ScreenName)
        {
            Invoke(StartBGMusic, 0);
        }
    }

    // With the picture that the button lies on, so that nobody has to look for it.
    private void OnOfflineModeButtonPressed()
    {
        DataManagerScript.Instance.thisGameMode = GameMode.Regular;
        IsFromClassicPexlorPuzzle = true;
        ShowMyPuzzles();
        pictures.OnPicturePressed();
    }

    // Straight to the list that they head, also when the tab would open the collection.
    private void OnStartedPuzzlesPressed()
    {
        ShowTab(myPuzzlesTab, DownloadMorePuzzleScreen.ScreenName);
    }
}
