namespace Pexlor;

/// <summary>Shows a waiting chest, and the one thing that can be done for it: start its time, or open it now for tickets.</summary>
public sealed class Chest_UnlockScreen : Component
{
    public const string ScreenName = "Chest_StartUnlock";

    private const string Card = "MainContent/Card/";

    [Child(Card + "Title/Ribbon/Label")] private Text txtChestType = null!;
    [Child(Card + "Picture/Chest")] private Image chestImage = null!;
    [Child(Card + "Origin")] private Text txtRoomName = null!;
    [Child(Card + "Prizes/coinBox/Words/Amount")] private Text txtCoins = null!;
    [Child(Card + "Prizes/ItemBox")] private Node ItemBox = null!;
    [Child(Card + "Prizes/ItemBox/Words/Amount")] private Text txtItems = null!;
    [Child(Card + "btn_unlocking/txt_timer")] private ChestBoxTimer txtTimer = null!;
    [Child(Card + "btn_anotherRunning")] private Node btn_anotherRunning = null!;
    [Child(Card + "btn_startUnlock")] private Node btn_startUnlock = null!;
    [Child(Card + "btn_startUnlock/txt_time")] private Text duration = null!;
    [Child(Card + "btn_openNow/Label")] private Text txtOpenNow = null!;

    private int ticketsToUnlock;

    public int slotId { get; set; }

    private static ChestBoxController Chests => ChestBoxController.Instance;

    private ChestBox currentChestBox => Chests.allChestBoxes[slotId];

    public static void Open(int slotId) => StackManager.Instance.SpawnUIScreen<Chest_UnlockScreen>(ScreenName, popup => popup.slotId = slotId);

    protected override void Enable()
    {
        if (currentChestBox.IsFree)
        {
            return;
        }

        if (ChestHelp.IsChestUnknown && currentChestBox.status == ChestBoxStatus.Locked)
        {
            Chests.ShortenForHelp(slotId);
        }

        ChestBoxController.OnChestBoxStatusUpdated += OnChestBoxStatusUpdate;
        ShowChest(currentChestBox);
        ShowAction(currentChestBox);
    }

    protected override void Start()
    {
        if (ChestHelp.Step == ChestHelp.Steps.Pointing && btn_startUnlock.ActiveSelf)
        {
            ChestHelp.Finish();
            ChestHelp_WinnerScreen.Show(Node, "BlackBg_help", btn_startUnlock, "txt_chestHelpStart", () =>
            {
                EpisodeScreen.Instance?.WaitForFirstChest();
                OnEventButton();
            });
        }
    }

    protected override void Disable() => ChestBoxController.OnChestBoxStatusUpdated -= OnChestBoxStatusUpdate;

    private void ShowChest(ChestBox chest)
    {
        var surprises = chest.reward.Count(part => part is { Type: not ChestBoxRewardType.coin, Value: > 0 });
        var room = chest.isSinglePlayer ? "" : LocalizationExtention.GetTextFromID($"txt_{chest.roomName.Trim().ToLowerInvariant()}");
        txtChestType.SetId(chest.TitleId);
        chestImage.Art = chest.Art;

        // The welcome may have come without any match.
        txtRoomName.Node.ActiveSelf = !chest.IsWelcome;
        txtRoomName.SetId(chest.isSinglePlayer ? "txtClassicPexlor" : "txt_chestFromRoom", ("###", room));
        if (chest.isSinglePlayer && chest.roomName.Split('_')[^1].TryParseInt() is > 0 and var pieces)
        {
            txtRoomName.Value += " · " + LocalizationExtention.GetFormattedTextFromID("txt_roomPieces", new("###", $"{pieces}"));
        }

        txtCoins.Value = ChestBoxRewardManager.CoinRange(chest);
        txtItems.Value = $"{surprises}";
        ItemBox.ActiveSelf = surprises > 0;
        if (chest.IsWelcome)
        {
            ChestHelp.NoteWelcomeSeen();
        }
    }

    // The price that is shown here is the one that will be taken, however long the popup stays.
    private void ShowAction(ChestBox chest)
    {
        var isLocked = chest.status == ChestBoxStatus.Locked;
        txtTimer.slotId = slotId;
        txtTimer.Node.Parent!.ActiveSelf = !isLocked;
        btn_anotherRunning.ActiveSelf = isLocked && Chests.IsAnyUnlocking;
        btn_startUnlock.ActiveSelf = !Chests.IsAnyUnlocking;
        txtOpenNow.Node.Parent!.ActiveSelf = Chests.IsAnyUnlocking;
        duration.Value = CountdownText.Round(chest.unlockTime);
        ticketsToUnlock = ChestBoxController.GetUnlockTicketCost(chest, isAnotherTimerRunning: isLocked);
        txtOpenNow.SetId("txt_opennow", ("###", $"{ticketsToUnlock}"));
    }

    private void OnChestBoxStatusUpdate(ChestBox changed)
    {
        if (changed.slotId != slotId)
        {
            // Its time may have made way for this one's.
            ShowAction(currentChestBox);
        }
        else if (changed.status == ChestBoxStatus.Unlocked)
        {
            StackManager.Instance.Close(Node);
        }
    }

    private void OnEventButton()
    {
        var isFree = btn_startUnlock.ActiveSelf;
        StackManager.Instance.Close(Node);
        if (isFree ? Chests.UnlockChestBox(slotId) : Chests.ForceCollectChestBox(slotId, ticketsToUnlock))
        {
            Sound.Play(isFree ? "check" : "purchase");
        }
    }
}
