namespace Pexlor;

// What the rest of the home needs to know of the chests.
public sealed partial class EpisodeScreen
{
    public const string ChestHelpName = "ChestHelpObj_main";

    [Child("Content/Rows/ChestSlotContainer")] private ChestRow ChestSlotContainer = null!;

    public bool IsChestHelpShown => Node.Child(ChestHelpName) is not null;

    /// <summary>Whether popups may come by themselves: the help is finished, and the home is in front.</summary>
    public bool isCheckBoxHelpOver() => ChestHelp.IsFinished && IsOnTop && !IsChestHelpShown && !ChestSlotContainer.waitforUnlock;

    public void OfferChestHelp() => ChestSlotContainer.OfferHelp();

    /// <summary>Has the help stay with the first chest until it is open.</summary>
    public void WaitForFirstChest() => ChestSlotContainer.waitforUnlock = true;
}
