/*
 * Reward errands of the tourist, built on Follow, which presses named buttons in turn and stops at
 * the first it cannot press. MakeRound draws the errands by chance, while GoHome calls TurnCards
 * whenever a card show is on top.
 */
namespace Pexlor.Benchmarks;

// Chests, treasures and the VIP's gifts.
internal sealed partial class Tourist
{
    /// <summary>Opens what is ready, starts or hurries what is not, and sometimes comes back when its time is up.</summary>
    private void TendChests()
    {
        for (var slot = 0; slot < ChestBoxController.Instance.allChestBoxes.Count; slot++)
        {
            GoHome();
            if (!Follow($"Container_{slot + 1}/slot-enable") || TopName != Chest_UnlockScreen.ScreenName)
            {
                continue;
            }

            if (Follow("btn_startUnlock") && random.OneIn(3))
            {
                // The index is lowered after it is read, which cancels the loop's increment, so
                // the same slot is visited again: 2 becomes 1, then 2.
                Mishaps.Pass(ChestBoxController.Instance.allChestBoxes[slot--].remainingTime);
                hands.Wait(1.5);
            }
            else if (random.OneIn(2))
            {
                Follow("btn_openNow");
            }
        }
    }

    private void TurnCards()
    {
        var show = Hands.Top;
        // Running out of clicks is no failure here, as GoHome looks at the top screen afresh and
        // may call this again.
        for (var clicks = 0; clicks < MostScreensToLeave && Hands.Top == show; clicks++)
        {
            if (!Follow("btn-great") && !Follow($"Card{random.Next(1, 4)}"))
            {
                hands.Press(Key.Space);
            }
        }
    }

    private void ClaimTreasure()
    {
        if (Follow("puzzlePieceButton", "btn_downloadNow"))
        {
            hands.Wait(2);
        }
    }

    private void VisitVip()
    {
        Open("btn-vip");
        Follow("btn-claim");
    }
}
