/*
 * Goes through the free coins and the shop by random paths. A path that breaks off is simply left,
 * since GoHome finds the way back afterwards. No errand here waits for its video, because Press
 * ends with SitThroughVideo.
 */
namespace Pexlor.Benchmarks;

// Videos, gifts, and all that can be bought.
internal sealed partial class Tourist
{
    private const double VideoSeconds = 5;

    /// <summary>Watches to the end, or gives up, if a video is running.</summary>
    private void SitThroughVideo()
    {
        if (TopName != nameof(RewardedVideo))
        {
            return;
        }

        if (random.OneIn(5))
        {
            hands.Press(Key.Escape);
            hands.TryClick(Hands.Find("btn_yes"));
        }

        // The first wait lasts at most 4.2 seconds, so BeforePaying comes about 0.8 seconds before
        // a five-second video ends, or at once if the video is already gone.
        var end = Clock.RealTime + VideoSeconds - 0.8;
        hands.WaitUntil(() => TopName != nameof(RewardedVideo) || Clock.RealTime > end, "the video");
        mishaps.BeforePaying();
        hands.WaitUntil(() => TopName != nameof(RewardedVideo), "the video to end");
        hands.Wait(0.6);
    }

    private void CollectFreeCoins()
    {
        Open("btn-freeCoins");
        Follow("Gift/btn");
        Follow(random.OneIn(2) ? "btn_freecoin/btn" : "btn_freeticket/btn", "btn_video");
    }

    private void WatchInTheShop()
    {
        Open("btn-shop");
        Follow(random.Pick<string[]>([["btn_video"], ["btn-coins", "btn_video"], ["btn-tickets", "btn_video"]]));
    }

    private void BuyBelonging()
    {
        Open("btn-shop");
        // The use button is tried only if one of the three presses before it fails, for example
        // where there is no btn-buy.
        _ = Follow(random.OneIn(2) ? "btn-avatars" : "btn-backgrounds", "btn-buy", "btn_great") || Follow("btn-use");
    }

    private void BuyMusic()
    {
        Open("btn-shop");
        if (Follow("btn-music", random.Pick(["Btn-GetIt", "Btn-Coins", "Btn-Tickets", "Btn-Download"])))
        {
            hands.Wait(1);
            Follow("btn_great");
        }

        Follow("img-musicbg");
    }
}
