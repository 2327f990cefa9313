namespace Pexlor;

/// <summary>The chests' part in a solo puzzle: promised by the setup, won with the last piece, and shown on the result.</summary>
public sealed class ChestGuest : Component
{
    private const string Promise = "ChestBox";

    protected override void Enable()
    {
        PieceSelectPopupFilter.OnChoiceShown += SetChestBoxContainer;
        GamePlay.OnBooking += Book;
        welldoneScreen.OnOpened += startAnimforChestBox;
        GamePlay.OnLeft += LeadToHelp;
    }

    protected override void Disable()
    {
        PieceSelectPopupFilter.OnChoiceShown -= SetChestBoxContainer;
        GamePlay.OnBooking -= Book;
        welldoneScreen.OnOpened -= startAnimforChestBox;
        GamePlay.OnLeft -= LeadToHelp;
    }

    private static void SetChestBoxContainer(PieceSelectPopupFilter setup)
    {
        var promise = setup.RewardRow.Child(Promise) ?? Template.Spawn("Rewards/ChestPromise", setup.RewardRow, Promise)!;
        promise.ActiveSelf = ChestBoxController.Instance.CanWinSoloChest;
        var picture = promise.Child("img_chestBox")!.Get<Image>()!;
        var art = ChestBoxRewardManager.Preview(setup.Choice.Pieces, setup.Choice.Rotates).Art;
        if (promise.IsActive && picture.Art != art)
        {
            promise.Get<Clips>()!.Play("ScaleUp");
        }

        picture.Art = art;
    }

    private static void Book(FinishedPuzzle finished)
    {
        if (ChestBoxController.Instance.WinSoloChest(finished.Pieces, finished.Puzzle.Rotate) is { } chest)
        {
            finished.Add(chest);
        }
    }

    private static void startAnimforChestBox(welldoneScreen result, FinishedPuzzle finished)
    {
        if (finished.Find<ChestBox>() is { } chest && result.AddReward(WonChest.TemplateName)?.Get<WonChest>() is { } card)
        {
            card.Show(chest);
            result.OnEntered += () => card.DropOnto(result.ContinueButton);
        }
    }

    private static void LeadToHelp(PuzzleStart left)
    {
        var isFromCatalogue = left.Origin is IsFromPuzzle.NormalPuzzle or IsFromPuzzle.DiscoveryPuzzle or IsFromPuzzle.DiscDailyPuzzle;
        if (isFromCatalogue && ChestHelp.MayShow && !ChestHelp.IsFinished && ChestFamily.ChestsWon == 1)
        {
            EpisodeScreen.Instance?.DestroyOtherScreen();
        }
    }
}
