namespace Pexlor;

/// <summary>Owns the four slots and the treasures. Every change is saved as it is made.</summary>
public sealed partial class ChestBoxController : Singleton<ChestBoxController>
{
    private const int MostWhileAnotherUnlocks = 8;

    private ChestBox[] slots = [];

    static ChestBoxController() => Runtime.Resetting += () =>
    {
        OnChestBoxInitialized = null;
        OnChestBoxStatusUpdated = null;
        OnChestBoxGenerated_MainMenu = null;
        OnTreasuresChanged = null;
    };

    public static event Action? OnChestBoxInitialized;

    /// <summary>What a slot holds now.</summary>
    public static event Action<ChestBox>? OnChestBoxStatusUpdated;

    /// <summary>The number of chests that the player has yet to see arrive may have changed.</summary>
    public static event Action? OnChestBoxGenerated_MainMenu;

    /// <summary>By slot number.</summary>
    public IReadOnlyList<ChestBox> allChestBoxes => slots;

    public bool IsAnyUnlocking => Array.Exists(slots, chest => chest.status == ChestBoxStatus.Unlocking);

    public static int GetCurrenRoom() => NetworkManager.Instance.RoomType.TryParseInt(-1) is var room && Enum.IsDefined((RoomName)room) ? room : 0;

    public static int GetLevelUpStars() => UserProfile.Instance.userData.UserRank;

    /// <summary>A ticket for each whole hour, and one at least; no more than eight for a chest that has to wait for another.</summary>
    public static int GetUnlockTicketCost(ChestBox chest, bool isAnotherTimerRunning) =>
        isAnotherTimerRunning ? Math.Min(MostWhileAnotherUnlocks, TicketsFor(chest.unlockTime)) : TicketsFor(chest.remainingTime);

    /// <summary>Whether the slot's chest has yet to be seen arriving on the home.</summary>
    public bool IsNew(int slotId) => !slots[slotId].IsFree && Prefs.GetInt(SeenKey(slotId)) == 0;

    public void MarkSeen(int slotId)
    {
        Prefs.SetInt(SeenKey(slotId), 1);
        Runtime.Raise(OnChestBoxGenerated_MainMenu, this);
    }

    /// <summary>The first free slot, or -1.</summary>
    public int GetEmptySlotIndex() => Array.FindIndex(slots, chest => chest.IsFree);

    /// <summary>Starts a locked chest's time; false while another one unlocks.</summary>
    public bool UnlockChestBox(int slotId)
    {
        if (IsAnyUnlocking || slots[slotId].status != ChestBoxStatus.Locked)
        {
            return false;
        }

        Put(slots[slotId].Unlock());
        return true;
    }

    /// <summary>Makes a waiting chest ready, for tickets. A player who has too few is led to the shop.</summary>
    public bool ForceCollectChestBox(int slotId, int tickets) =>
        slots[slotId].status is ChestBoxStatus.Locked or ChestBoxStatus.Unlocking && UserProfile.TryPayOrShop(Currency.Tickets, tickets, () =>
        {
            SetAvailableToCollect(slots[slotId]);
            LogEventsManager.Instance.Log_Spent_currancy(VirtualItem.ChestBox, VirtualCurrency.Ticket, tickets);
        });

    public void ShortenForHelp(int slotId) => Put(slots[slotId] with { unlockTime = ChestHelp.UnlockTime });

    /// <summary>Forgets all chests and treasures.</summary>
    public void ResetAll()
    {
        ChestBoxStatusManager.ResetAll();
        InitializeChestBoxSlots();
        Array.ForEach(slots, Announce);
        Runtime.Raise(OnTreasuresChanged, this);
    }

    internal void SetAvailableToCollect(ChestBox chest) => Put(chest with { status = ChestBoxStatus.Unlocked });

    protected override void Wake()
    {
        base.Wake();
        InitializeChestBoxSlots();
    }

    protected override void Enable() => DiscoveryScreenManager.OnTreasureArrived += CloseTreasure;

    protected override void Start()
    {
        if (Array.Exists(slots, chest => chest.status == ChestBoxStatus.Unlocked))
        {
            // One that became ready while the game was closed stays so, whatever date the next start has.
            Save();
        }

        InvokeRepeating(nameof(Tick), 1, 1);
        Tick();
        Runtime.Raise(OnChestBoxInitialized, this);
    }

    protected override void Disable() => DiscoveryScreenManager.OnTreasureArrived -= CloseTreasure;

    private static int TicketsFor(TimeSpan time) => Math.Max(1, (int)time.TotalHours);

    private static string SeenKey(int slotId) => $"chestbox_menuanim_{slotId}";

    private void InitializeChestBoxSlots()
    {
        (slots, var stored) = ChestBoxStatusManager.RestoreChestBoxStatus();
        Treasures = new TreasureHoard(stored);
    }

    private void Tick()
    {
        GiveHelpChests();
        foreach (var chest in slots)
        {
            if (chest is { status: ChestBoxStatus.Unlocking, SecondsLeft: <= 0 })
            {
                SetAvailableToCollect(chest);
            }
        }
    }

    private void Put(ChestBox chest)
    {
        slots[chest.slotId] = chest;
        Save();
        Announce(chest);
    }

    private void Save() => ChestBoxStatusManager.SaveChestBoxStatus(slots, allRunningPuzzleData);

    private void Announce(ChestBox chest) => Runtime.Raise(OnChestBoxStatusUpdated, chest, this);
}
