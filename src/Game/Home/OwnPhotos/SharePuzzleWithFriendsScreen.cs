/*
 * Adds the photo's own frame and buttons to a result screen on the same node, from which it takes
 * the finished puzzle. Sharing leads through ShareButton: once that reports payment, the screen
 * stays for the coins and then closes itself. The other two buttons close it at once and lead to a
 * new photo or to the catalogue.
 */
namespace Pexlor;

/// <summary>Makes the result that of a photo: a frame around it, and sharing in the place of the video. Its coins were paid with the last piece.</summary>
public sealed class SharePuzzleWithFriendsScreen : Component
{
    public const string ScreenName = nameof(SharePuzzleWithFriendsScreen);

    private const float CoinShowSeconds = 2.25f;

    [Child(".")] private welldoneScreen result = null!;
    [Child("saveObject/Cut/PhotoFrame")] private Image Frame = null!;
    [Child("Answers/btn_share")] private ShareButton share = null!;

    protected override void Wake()
    {
        // The naming screen sets this key to 1 whenever it is enabled; with any other value
        // ShareButton is told false.
        share.Offer(Prefs.GetInt(ShareButton.OfferKey) == 1);
        share.OnPaid += () => Invoke(nameof(LeaveAfterCoins), CoinShowSeconds);
        Frame.Picture = PhotoFrames.Any();
    }

    private static void Report(string selection) => FirebaseController.analytics.LogEventWithSingleParameter("game_completed_ownpuzzle", "selection", selection);

    private void OnShareButtonPressed()
    {
        // Without a connection, a finished puzzle or a photo that is still stored, the press is
        // not reported and nothing is shared.
        if (PhotoSharing.CheckConnection() && PhotoStore.Find(result.Finished?.Puzzle.PictureName ?? "") is { } photo)
        {
            Report("share");
            share.Share(photo);
        }
    }

    private void LeaveAfterCoins()
    {
        // The player may have left or opened something on top while the coins were showing, and
        // then nothing is closed.
        if (StackManager.Instance.PeekScreen() == Node)
        {
            StackManager.Instance.Close(Node);
        }
    }

    private void OnCreateNewButtonPressed()
    {
        Report("create");
        StackManager.Instance.Close(Node);
        StackManager.Instance.SpawnUIScreen(nameof(CreateOwnPuzzlePopup));
    }

    private void OnDiscoveryButtonPressed()
    {
        Report("discover");
        StackManager.Instance.Close(Node);
        EpisodeScreen.Instance?.ShowCatalogue(atOnce: true);
    }
}
