namespace Pexlor;

/// <summary>One of the four slots on the home.</summary>
public sealed class ChestBoxSlotManager : Component
{
    private const float LeastForBoth = 230;
    private const float BelowScale = 0.86f;

    private static readonly Vector2 BelowShift = new(0, -10);

    [Child("slot-disable")] private Node container_Disable = null!;
    [Child("slot-disable/Icon")] private Node emptySign = null!;
    [Child("slot-disable/How")] private Node invitation = null!;
    [Child("slot-enable")] private Node container_Enable = null!;
    [Child("slot-enable/chest_container")] private Node chest_container = null!;
    [Child("slot-enable/chest_container/Chest")] private Image ChestBoxObj = null!;
    [Child("slot-enable/btn-locked/Label")] private Text lockedFor = null!;
    [Child("slot-enable/timerTag")] private Node timerTag = null!;
    [Child("slot-enable/timerTag/Label")] private ChestBoxTimer timer = null!;
    [Child("slot-enable/btnUnlock/Label")] private Text price = null!;
    [Child("slot-enable/btnOpen")] private Node btnOpen = null!;

    private ChestBox? shown;
    private Vector2 usualPlace;

    public int slotId { get; set; }

    private static ChestBoxController Chests => ChestBoxController.Instance;

    private static bool IsInSight => StackManager.Instance.PeekScreenName() == EpisodeScreen.ScreenName;

    public void OnChestBoxClicked()
    {
        if (Chests.allChestBoxes[slotId].status is ChestBoxStatus.Locked or ChestBoxStatus.Unlocking)
        {
            Chest_UnlockScreen.Open(slotId);
        }
        else if (Chests.CollectChestBox(slotId) is { } haul)
        {
            ChestOpening.Open(haul);
        }
    }

    protected override void Wake() => usualPlace = chest_container.AnchoredPosition;

    protected override void Resized() => MakeRoomForPrice();

    protected override void Enable()
    {
        ChestBoxController.OnChestBoxStatusUpdated += OnChestBoxStatusUpdated;
        StackManager.OnScreenStatusUpdatedEvent += OnScreenStatusUpdate;
        timer.slotId = slotId;
        timer.OnTick += SetTicketCount;
        RefreshThisSlot();
        RefreshSoon();
    }

    protected override void Disable()
    {
        ChestBoxController.OnChestBoxStatusUpdated -= OnChestBoxStatusUpdated;
        StackManager.OnScreenStatusUpdatedEvent -= OnScreenStatusUpdate;
        timer.OnTick -= SetTicketCount;
    }

    private void OnChestBoxStatusUpdated(ChestBox chest)
    {
        // The first empty slot says how a chest is won, so the others' chests matter too.
        RefreshThisSlot();
        if (chest.slotId == slotId)
        {
            RefreshSoon();
        }
    }

    private void OnScreenStatusUpdate(bool isSpawned, string PopupName) => RefreshSoon();

    // Not inside the change: whoever closed a screen may be about to open another.
    private void RefreshSoon()
    {
        CancelInvoke(nameof(Arrive));
        Invoke(nameof(Arrive), 0);
    }

    private void Arrive()
    {
        RefreshThisSlot();
        if (IsInSight && Chests.IsNew(slotId))
        {
            Chests.MarkSeen(slotId);
            Node.Get<Clips>()!.Play("menufallanim");
        }
    }

    private void RefreshThisSlot()
    {
        var chest = Chests.allChestBoxes[slotId];
        container_Disable.ActiveSelf = chest.IsFree;
        invitation.ActiveSelf = Chests.allChestBoxes.First(slot => slot.IsFree || slot == chest) == chest;
        emptySign.ActiveSelf = !invitation.ActiveSelf;
        container_Enable.ActiveSelf = !chest.IsFree;
        lockedFor.Node.Parent!.ActiveSelf = chest.status == ChestBoxStatus.Locked;
        timerTag.ActiveSelf = price.Node.Parent!.ActiveSelf = chest.status == ChestBoxStatus.Unlocking;
        btnOpen.ActiveSelf = chest.status == ChestBoxStatus.Unlocked;
        if (!chest.IsFree)
        {
            ChestBoxObj.Art = chest.Art;
            lockedFor.Value = CountdownText.Round(ChestHelp.IsChestUnknown && chest.slotId == 0 ? ChestHelp.UnlockTime : chest.unlockTime);
            SetTicketCount(chest);
            MakeRoomForPrice();
        }

        if (shown is { status: ChestBoxStatus.Locked or ChestBoxStatus.Unlocking } && btnOpen.ActiveSelf && IsInSight)
        {
            Node.Get<Clips>()!.Play("unlockedanim");
        }

        shown = chest;
    }

    // The price stands on the slot's corner, above the lid where the slot is narrow.
    private void MakeRoomForPrice()
    {
        var (shift, scale) = timerTag.ActiveSelf && Node.Width < LeastForBoth ? (BelowShift, BelowScale) : (Vector2.Zero, 1);
        (chest_container.AnchoredPosition, chest_container.Scale) = (usualPlace + shift, new Vector2(scale));
    }

    private void SetTicketCount(ChestBox chest) => price.Value = $"{ChestBoxController.GetUnlockTicketCost(chest, isAnotherTimerRunning: false)}";
}
