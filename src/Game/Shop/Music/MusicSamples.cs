/*
 * Sample scenes that open the music screen alone, over a half-locked board, or with a freshly
 * unlocked track in its list.
 */
using System.Collections;

namespace Pexlor;

/// <summary>The music screen, in the shop and over a board.</summary>
internal static class MusicSamples
{
    [SampleScene("music")]
    private static void Music() => StackManager.Instance.SpawnUIScreen(nameof(ShopScreenMusic));

    [SampleScene("music-board")]
    private static IEnumerator OverTheBoard()
    {
        BoardSamples.Open(new(BoardSamples.Picture, 70), locked: 0.5f, loose: 3);
        yield return Wait.Seconds(0.5f);
        Music();
    }

    [SampleScene("music-for-sale")]
    private static IEnumerator ForSale()
    {
        // Unlock sets the purchase flag, so without a file here the row offers the download.
        MusicLibrary.Unlock(AudioTrackDetails.All[6]);
        Music();
        yield return Wait.Seconds(0.5f);
        Scene.Find<ShopScreenMusic>()!.Node.GetBelow<ScrollView>()!.Share = 1;
    }
}
