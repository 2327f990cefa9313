/*
 * Sets up the screens before a match as named sample scenes. Most scenes first call PlayAs,
 * directly or through OpenRooms, to give the player a fixed name, rank and balance, and then open
 * the screen by the game's own calls. The waiting scenes open a sample board and put a loading
 * notice on it.
 */
using System.Collections;

namespace Pexlor;

/// <summary>The screens before a match.</summary>
internal static class WayInSamples
{
    [SampleScene("rooms")]
    private static void Rooms() => OpenRooms(GameMode.PieceBase, MultiplayerType.TwoPlayer);

    [SampleScene("rooms-race")]
    private static void Race() => OpenRooms(GameMode.TimeBase, MultiplayerType.TwoPlayer);

    [SampleScene("rooms-four")]
    private static void RoomsForFour() => OpenRooms(GameMode.PieceBase, MultiplayerType.FourPlayer);

    [SampleScene("rooms-rules")]
    private static IEnumerator Rules()
    {
        // The steps build on each other: the rooms must be open before the list can scroll, and
        // the half second lets it arrive before Room6 is found and flipped.
        Rooms();
        StackManager.Instance.PeekScreen()!.GetBelow<ScrollMovement>()!.ScrollTo(6);
        yield return Wait.Seconds(0.5);
        Scene.Find("Room6")!.Get<RoomPrizeUpdater>()!.Flip(toRules: true);
    }

    [SampleScene("rooms-challenge")]
    private static void Challenge()
    {
        // Makes the two sides differ visibly: the player has rank 7 and 1450 coins, Ben rank 5 and
        // 900.
        PlayAs();
        SelectRoomScreenChellange.Open(new UserProfileData { UserName = "Ben", UserRank = 5, CoinBalance = 900 }, _ => { });
    }

    /// <summary>
    /// Gives Ben a name alone, so his rank and balance keep the defaults of UserProfileData.
    /// </summary>
    [SampleScene("challenge-not-possible")]
    private static void NoChallenge() => SelectRoomScreenChellange.Open(new UserProfileData { UserName = "Ben" }, _ => { });

    /// <summary>Runs on by itself through the reveal to the countdown; --at picks a moment.</summary>
    [SampleScene("opponent-search")]
    private static void Search()
    {
        PlayAs();
        MatchFlow.Search(new(GameMode.PieceBase, MatchRoom.ForTwo[2]));
    }

    [SampleScene("opponent-not-found")]
    private static void NotFound()
    {
        PlayAs();
        // Asks for a rematch with no match before it. Without a connected opponent, AgreeOnRematch
        // waits 0 seconds and so reaches opponentNotFound.
        MatchFlow.Search(MatchPlan.Present with { IsRematch = true });
    }

    [SampleScene("match-waiting")]
    private static void Waiting() => MatchSamples.Open(new(BoardSamples.Picture, 24)).Node.Get<MatchWatch>()!.ShowLoading(LoadingType.OpponentInternetCountDown);

    [SampleScene("match-waiting-server")]
    private static void WaitingForServer() => MatchSamples.Open(new(BoardSamples.Picture, 24)).Node.Get<MatchWatch>()!.ShowLoading(LoadingType.ServerCountDown);

    [SampleScene("match-pictures-download")]
    private static void Download() => StackManager.Instance.SpawnUIScreen(MultiplayerImagesDownloadPopup.ScreenName);

    [SampleScene("home-match-hint")]
    private static void Hint() => EpisodeScreen.Instance!.CallMultiplayerHandHelp();

    private static void OpenRooms(GameMode mode, MultiplayerType type)
    {
        PlayAs();
        MatchFlow.OpenRooms(mode, type);
    }

    /// <summary>
    /// Call it before opening a screen that shows the player. It writes to the shared profile and
    /// Prefs, so the values outlast the scene's own method.
    /// </summary>
    internal static void PlayAs()
    {
        Prefs.SetInt("isFirstTimeYouWin", 2);
        UserProfile.Instance.SetNickname("Anna");
        UserProfile.Instance.userData.UserRank = 7;
        UserProfile.ResetCoins(1450);
    }
}
