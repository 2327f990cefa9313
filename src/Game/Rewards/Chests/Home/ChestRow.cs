namespace Pexlor;

/// <summary>The home's row of slots. It takes a new player by the hand to their first chest.</summary>
public sealed class ChestRow : Component
{
    private const float HelpDelay = 0.35f;
    private const float FreeChestDelay = 1.5f;

    [Child("Container_1")] private ChestBoxSlotManager first = null!;
    [Child("Invitation")] private Node invitation = null!;

    /// <summary>The help has started the first chest, and stays until that is open.</summary>
    public bool waitforUnlock { get; set; }

    private static ChestBox FirstChest => ChestBoxController.Instance.allChestBoxes[0];

    public void OfferHelp()
    {
        if (!ChestHelp.MayShow || !IsLive || PuzzleLauncher.Instance.IsLoading || EpisodeScreen.Instance is not { IsChestHelpShown: false } home || StackManager.Instance.PeekScreen() != home.Node)
        {
            return;
        }

        ChestBoxController.Instance.CallTreasureChestAnimation();
        if (ChestHelp.Step is ChestHelp.Steps.Due or ChestHelp.Steps.Pointing)
        {
            // Only a locked chest has anything to explain.
            ChestHelp.Step = FirstChest.status == ChestBoxStatus.Locked ? ChestHelp.Steps.Pointing : ChestHelp.Steps.Finished;
        }

        if (ChestHelp.Step == ChestHelp.Steps.Pointing)
        {
            home.DisabledHandAnim();
            ChestHelp_WinnerScreen.Show(home.Node, EpisodeScreen.ChestHelpName, first.Node, "txt_chestHelpSlot", first.OnChestBoxClicked);
        }
        else if (waitforUnlock && !FirstChest.IsFree)
        {
            ChestHelp_WinnerScreen.Show(home.Node, EpisodeScreen.ChestHelpName, first.Node, "txt_chestHelpOpen", first.OnChestBoxClicked)
                .WaitUntil(() => FirstChest.status != ChestBoxStatus.Unlocking, "txt_chestHelpWait");
        }

        waitforUnlock = false;
    }

    protected override void Enable()
    {
        ChestBoxController.OnChestBoxStatusUpdated += OnChestBoxStatusUpdated;
        Screen.Resized += ShowInvitation;
        ShowInvitation();
        StackManager.OnScreenStatusUpdatedEvent += OnScreenStatusUpdate;
        OnScreenStatusUpdate(false, "");
    }

    protected override void Start()
    {
        if (!GameStart.IsStaged)
        {
            Invoke(ChestBoxController.Instance.AddNewCHestBoxIfAvailable, FreeChestDelay);
        }
    }

    protected override void Disable()
    {
        ChestBoxController.OnChestBoxStatusUpdated -= OnChestBoxStatusUpdated;
        Screen.Resized -= ShowInvitation;
        StackManager.OnScreenStatusUpdatedEvent -= OnScreenStatusUpdate;

        // A tab has taken the row's place; the help comes back with it.
        EpisodeScreen.Instance?.Node.Child(EpisodeScreen.ChestHelpName)?.Destroy();
    }

    private void OnChestBoxStatusUpdated(ChestBox chest) => ShowInvitation();

    // Four empty places side by side are a row; two by two they are a hole.
    private void ShowInvitation()
    {
        invitation.ActiveSelf = Canvas.IsWide && ChestBoxController.Instance.allChestBoxes.All(chest => chest.IsFree);
        foreach (var slot in Node.Children.Where(child => child != invitation))
        {
            slot.Group().Alpha = invitation.ActiveSelf ? 0 : 1;
        }
    }

    private void OnScreenStatusUpdate(bool isSpawned, string screenName)
    {
        // The help begins as one of the home's greetings; once it has, it goes on by itself.
        CancelInvoke(nameof(OfferHelp));
        if (waitforUnlock || ChestHelp.Step == ChestHelp.Steps.Pointing)
        {
            Invoke(nameof(OfferHelp), waitforUnlock ? 0 : HelpDelay);
        }
    }
}
