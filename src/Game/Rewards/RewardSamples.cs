using System.Collections;

namespace Pexlor;

/// <summary>Chests, treasures and the VIP's gifts in states worth looking at.</summary>
internal static class RewardSamples
{
    private static ChestBoxController Chests => ChestBoxController.Instance;

    [SampleScene("chests")]
    public static void Row()
    {
        ChestHelp.Finish();
        ChestHelp.NoteWelcomeSeen();
        Put(0, ChestBoxType.Gold, ChestBoxStatus.Unlocked);
        Put(1, ChestBoxType.Silver);
        Put(2, ChestBoxType.Wooden);
        Chests.UnlockChestBox(1);
        GivePieces(9);
    }

    [SampleScene("chest-no-place")]
    private static void NoPlace()
    {
        FullRow();
        PieceSelectPopupFilter.Open(BoardSamples.Picture);
    }

    [SampleScene("chest-missed")]
    private static IEnumerator Missed()
    {
        FullRow();
        return ResultWithChest();
    }

    [SampleScene("chest-missed-four")]
    private static IEnumerator MissedByFirstOfFour()
    {
        FullRow();
        return FourSamples.Won();
    }

    [SampleScene("chest-unlock")]
    private static void Unlock()
    {
        ChestHelp.Finish();
        Chests.WinSoloChest(35, rotates: false);
        Chest_UnlockScreen.Open(0);
    }

    [SampleScene("chest-welcome")]
    private static void Welcome()
    {
        Chests.WinSoloChest(24, rotates: false);
        Chests.CallTreasureChestAnimation();
        ChestHelp.Finish();
        Chest_UnlockScreen.Open(1);
    }

    [SampleScene("chest-unlocking")]
    private static void Unlocking() => OpenPopup(1);

    [SampleScene("chest-waiting")]
    private static void Waiting() => OpenPopup(2);

    [SampleScene("chest-opening")]
    private static IEnumerator Opening() => Deal(ChestBoxType.Platinum, clicks: 0);

    [SampleScene("chest-experience")]
    private static IEnumerator Experience() => Deal(ChestBoxType.Platinum, clicks: 2);

    [SampleScene("chest-pieces")]
    private static IEnumerator Pieces() => Deal(ChestBoxType.Gold, clicks: 2);

    [SampleScene("chest-opened")]
    private static IEnumerator Opened() => Deal(ChestBoxType.Platinum, clicks: 4);

    [SampleScene("chest-vip")]
    private static IEnumerator Vip() => Deal(ChestBoxType.VIP, clicks: 1);

    [SampleScene("chest-help")]
    private static void Help()
    {
        ChestHelp.IsAskedFor = true;
        Chests.WinSoloChest(24, rotates: false);
    }

    [SampleScene("chest-first-match")]
    private static IEnumerator FirstMatch()
    {
        ChestHelp.IsAskedFor = true;
        return ResultWithChest();
    }

    [SampleScene("treasure")]
    private static void Treasure() => ShowTreasure(9);

    [SampleScene("treasure-full")]
    private static void FullTreasure() => ShowTreasure(PuzzlePieceData.Slots);

    [SampleScene("treasure-tiles")]
    private static void TreasureTiles()
    {
        GivePieces(PuzzlePieceData.Slots + 6);
        StackManager.Instance.SpawnUIScreen(DiscoveryDownloadScreen.ScreenName);
    }

    [SampleScene("treasure-pictures")]
    private static void TreasurePictures() => StackManager.Instance.SpawnUIScreen<PuzzlePieceDisplayScreen>(
        nameof(PuzzlePieceDisplayScreen), screen => screen.ImagesToDisplay = [.. FreePictures.All.Take(3).Select(picture => picture.Name)]);

    [SampleScene("treasure-coins")]
    private static void NothingNewLeft() => StackManager.Instance.SpawnUIScreen(nameof(PuzzlePieceDisplayScreen));

    [SampleScene("vip")]
    private static void Perks()
    {
        SubscriptionController.Week.Start(TimeSpan.Zero);
        StackManager.Instance.SpawnUIScreen(SubscriptionGiftPack.ScreenName);
    }

    [SampleScene("vip-gift")]
    private static void Gift()
    {
        SubscriptionController.Week.Start(TimeSpan.Zero);
        SubscriptionController.Instance.startRewardAnimation();
    }

    private static void FullRow()
    {
        Row();
        while (Chests.WinSoloChest(24, rotates: false) is not null)
        {
        }
    }

    private static IEnumerator ResultWithChest()
    {
        var result = MatchSamples.WonResult();
        result.Add(Chests.WinMatchChest(hasWon: true));
        WinnerScreen.Open(result);
        yield return Wait.Seconds(4);
    }

    private static void Put(int slot, ChestBoxType type, ChestBoxStatus status = ChestBoxStatus.Locked) =>
        Chests.AddChestBox(new ChestBox(type, status, slot, ChestBoxStatusManager.GetChestBoxUnlockTime(type), ChestBoxRewardManager.GetReward(type, 2, 14), nameof(RoomName.Scholar), false), slot);

    private static void GivePieces(int count) => Chests.Grant(ChestBox.EmptySlot(-1) with { reward = [new(ChestBoxRewardType.imagepiece, count)] }, countsTickets: false, () => { });

    private static void OpenPopup(int slot)
    {
        Row();
        Chest_UnlockScreen.Open(slot);
    }

    private static void ShowTreasure(int pieces)
    {
        GivePieces(pieces);
        StackManager.Instance.SpawnUIScreen(PuzzlePiecesScreen.ScreenName);
    }

    private static IEnumerator Deal(ChestBoxType type, int clicks)
    {
        GivePieces(6);
        if (type == ChestBoxType.VIP)
        {
            Chests.PlaceVipChest();
        }
        else
        {
            Put(0, type, ChestBoxStatus.Unlocked);
        }

        ChestOpening.Open(Chests.CollectChestBox(0)!);
        yield return Wait.Seconds(2.6);
        for (var click = 0; click < clicks; click++)
        {
            Input.Press(new Vector2(Screen.Width, Screen.Height) / 2);
            Input.Release(new Vector2(Screen.Width, Screen.Height) / 2);
            yield return Wait.Seconds(click == clicks - 1 ? 1.4 : 2.2);
        }
    }

    [SampleScene("chest-panel")]
    private static void ChestPanel() => StackManager.Instance.SpawnUIScreen("Samples/ChestPanel");
}
