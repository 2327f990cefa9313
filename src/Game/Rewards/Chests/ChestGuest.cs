namespace Pexlor;

/// <summary>The chests' part in a puzzle or a match: promised by the setup, won with the last piece, and shown on the result.</summary>
public sealed class ChestGuest : Component
{
    private const string Promise = "ChestBox";
    private const float HelpDelay = 2;

    protected override void Enable()
    {
        PromisedReward.OnShown += SetChestBoxContainer;
        GamePlay.OnBooking += Book;
        welldoneScreen.OnOpened += startAnimforChestBox;
        GamePlay.OnLeft += LeadToHelp;
        MatchBooks.OnBooking += Book;
        WinnerScreen.OnOpened += ShowMatchChest;
    }

    protected override void Disable()
    {
        PromisedReward.OnShown -= SetChestBoxContainer;
        GamePlay.OnBooking -= Book;
        welldoneScreen.OnOpened -= startAnimforChestBox;
        GamePlay.OnLeft -= LeadToHelp;
        MatchBooks.OnBooking -= Book;
        WinnerScreen.OnOpened -= ShowMatchChest;
    }

    private static void SetChestBoxContainer(Node rewardRow, SaveName choice)
    {
        var promise = rewardRow.Child(Promise) ?? Template.Spawn("Rewards/ChestPromise", rewardRow, Promise)!;
        promise.ActiveSelf = !ChestHelp.HoldsChestsBack;
        var hasPlace = ChestBoxController.Instance.CanWinSoloChest;
        promise.Group().Alpha = hasPlace ? 1 : WonChest.DimmedAlpha;
        rewardRow.Child("Caption")!.Get<Text>()!.Id = hasPlace || !promise.ActiveSelf ? "txt_setupReward" : "txt_chestPlacesFull";
        var picture = promise.Child("img_chestBox")!.Get<Image>()!;
        var art = ChestBoxRewardManager.Preview(choice.Pieces, choice.Rotates).Art;
        if (hasPlace && picture.Art != art)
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

    private static void Book(MatchResult result) => result.Add(ChestBoxController.Instance.WinMatchChest(result.isPlayerWon));

    private static void ShowMatchChest(WinnerScreen result)
    {
        if (result.Result.Find<MatchChest>() is not { } won || (won.Chest ?? won.Missed) is not { } chest || result.AddReward(WonChest.TemplateName)?.Get<WonChest>() is not { } card)
        {
            return;
        }

        card.Show(chest, hasPlace: won.Chest is not null);
        if (won.Chest is null)
        {
            return;
        }

        result.DoEnableChestHelpFlow = won.BeginsHelp;
        result.OnCrowned += () =>
        {
            card.DropOnto(result.BackButton);
            if (won.BeginsHelp)
            {
                card.Invoke(() => ChestHelp_WinnerScreen.ShowOnResult(result.Node, result.BackButton, result.OnBackButtonPressed), HelpDelay);
            }
        };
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
