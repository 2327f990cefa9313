namespace Pexlor;

// The ways by which a chest comes into a slot. None takes another's place.
public sealed partial class ChestBoxController
{
    private const string InstantKey = "DoEnablehelpFlow_Instant";
    private const string LinkKey = "DoEnablehelpFlow_Dynamiclink";

    /// <summary>Whether a solo puzzle that was solved now would bring a chest.</summary>
    public bool CanWinSoloChest => GetEmptySlotIndex() >= 0 && !ChestHelp.HoldsChestsBack;

    public bool AddChestBox(ChestBox chest, int slotId) => Add(ChestFamily.Match, chest, slotId);

    /// <summary>The chest of a solved puzzle, already in its slot; none without a free one.</summary>
    public ChestBox? WinSoloChest(int pieces, bool rotates)
    {
        if (!CanWinSoloChest)
        {
            return null;
        }

        var (slot, family) = (GetEmptySlotIndex(), ChestFamily.OfSolo(rotates));
        Add(family, ChestBoxRewardManager.GetNewSoloChest(family, slot, pieces), slot);
        return slots[slot];
    }

    /// <summary>For the saved step of a decided match. A player's very first match brings a chest even when it is lost, and begins the help.</summary>
    public MatchChest WinMatchChest(bool hasWon)
    {
        using var step = SafeFile.Together();
        var isFirst = WinnerScreen.ResultsSeen == 0 && !ChestHelp.HasBegun;
        var isAllowed = ChestHelp.IsFinished || ChestFamily.ChestsWon == 0;
        if (isFirst)
        {
            ChestHelp.Begin(ChestHelp.Steps.Due);
        }

        var brings = isFirst || (hasWon && isAllowed);
        var missed = brings && hasWon && GetEmptySlotIndex() < 0 ? ChestBoxRewardManager.PreviewOfMatch() : null;
        return new MatchChest(brings ? AddNextMatchChest() : null, BeginsHelp: isFirst && ChestHelp.MayShow, missed);
    }

    /// <summary>Begins the help for a player whose first chest came from a solo puzzle, and lays the welcome beside that chest.</summary>
    public void CallTreasureChestAnimation()
    {
        if (ChestHelp.HasBegun || slots[0].IsFree)
        {
            return;
        }

        using var step = SafeFile.Together();
        ChestHelp.Begin(ChestHelp.Steps.Due);
        if (GetEmptySlotIndex() is >= 0 and var slot)
        {
            Place(ChestBoxRewardManager.GetNewChestBox(slot));
        }
    }

    /// <summary>A player who comes back for the second time without a chest, and has not left the tutorial the usual way, is given one.</summary>
    public void AddNewCHestBoxIfAvailable()
    {
        if (Onboarding.IsOwedAChest && Prefs.GetInt(InstantKey, -1) == -1 && ChestFamily.ChestsWon == 0)
        {
            GiveHelpChest(ChestHelp.Steps.Finished);
        }
    }

    /// <summary>The only chest of a player who came by a link is shown and explained on the home like any first one.</summary>
    public void ExplainChestOfLink()
    {
        if (Prefs.GetInt(LinkKey) == 1 && ChestFamily.ChestsWon == 1)
        {
            using var step = SafeFile.Together();
            ChestHelp.Step = ChestHelp.Steps.Due;
            Prefs.SetInt(SeenKey(0), 0);
            Prefs.SetInt(LinkKey, 2);
        }
    }

    /// <summary>Puts the day's VIP chest into a free slot. Without one it waits behind the crown.</summary>
    public void PlaceVipChest()
    {
        if (GetEmptySlotIndex() is >= 0 and var slot && !Array.Exists(slots, chest => chest.type == ChestBoxType.VIP))
        {
            Place(ChestBoxRewardManager.GetNewVipChest(slot));
        }
    }

    private void GiveHelpChests()
    {
        GiveOnce(InstantKey, ChestHelp.Steps.Due);
        GiveOnce(LinkKey, ChestHelp.Steps.Finished);

        void GiveOnce(string key, ChestHelp.Steps help)
        {
            if (Prefs.GetInt(key, -1) == 0)
            {
                using var step = SafeFile.Together();
                GiveHelpChest(help);
                Prefs.SetInt(key, 1);
            }
        }
    }

    private void GiveHelpChest(ChestHelp.Steps help)
    {
        using var step = SafeFile.Together();
        ChestHelp.Begin(help);
        AddNextMatchChest();
    }

    // The slot is looked for first, so that the welcome is never spent on a chest that finds no room.
    private ChestBox? AddNextMatchChest() => GetEmptySlotIndex() is >= 0 and var slot && AddChestBox(ChestBoxRewardManager.GetNewChestBox(slot), slot) ? slots[slot] : null;

    private bool Add(ChestFamily family, ChestBox chest, int slotId)
    {
        if (slots.ElementAtOrDefault(slotId) is not { IsFree: true })
        {
            return false;
        }

        using var step = SafeFile.Together();
        family.Count(chest);
        Place(chest with { slotId = slotId });
        return true;
    }

    private void Place(ChestBox chest)
    {
        using var step = SafeFile.Together();
        Prefs.SetInt(SeenKey(chest.slotId), 0);
        Put(chest);
        Runtime.Raise(OnChestBoxGenerated_MainMenu, this);
    }
}
