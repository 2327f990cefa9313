/*
 * Brings daily puzzles, own photos and a friend's shared photo to the board. The first two go
 * through PlayFromSetup, while a link opens its puzzle without the setup and is played here with
 * AwaitBoard, MakeMoves and Celebrate. StaysWhenChallenged may interrupt that puzzle, and its
 * answer tells whether there is still a board to finish.
 */
namespace Pexlor.Benchmarks;

// Daily puzzles and own photos.
internal sealed partial class Tourist
{
    private const int MostPhotos = 3;

    private static readonly string[] Pictures = Directory.GetFiles(Path.Combine(Folders.Resources, "Pictures", "Puzzles"), "*.jpg");

    private void PlayDailyPuzzle()
    {
        if (random.OneIn(3))
        {
            OpenCatalogue(DiscoveryTopTabSelection.Daily);
            PressAny<DailyTabTile>(_ => true);
        }
        else
        {
            Open("btn-daily");
        }

        hands.Wait(1);
        PlayFromSetup();
    }

    private void MakePhotoPuzzle()
    {
        Open("OwnPuzzleContent");
        Follow("btn_create");
        Follow("btn_add");
        ((HeadlessPlatform)Platform.Current).DialogAnswer = random.Pick(Pictures);
        // The answer must be set before this press, which asks for a file, and is cleared after it
        // so that no later dialog gets the same picture.
        Follow("btn_Gallery");
        ((HeadlessPlatform)Platform.Current).DialogAnswer = null;
        MainQueue.WaitForWorkers();
        hands.Wait(1);
        if (!Follow(random.OneIn(2) ? "btn_rotate" : "btn_flip", "btn_ok"))
        {
            return;
        }

        MainQueue.WaitForWorkers();
        hands.Wait(1);
        Follow("Options/Name");
        Input.Type($"Photo {random.Next(100)}");
        if (random.OneIn(3))
        {
            Follow("btn_share");
            MainQueue.WaitForWorkers();
            hands.Wait(1);
        }

        Follow("Options/btn_play");
        MainQueue.WaitForWorkers();
        hands.Wait(1);
        PlayFromSetup();
    }

    /// <summary>Pastes a friend's message on the home. One time in four its photo is gone.</summary>
    private void PlayLinkPuzzle()
    {
        var (name, picture) = (new PhotoName(PhotoStore.NextStamp(), "Robin's day", IsShared: false).ShareName("Robin"), File.ReadAllBytes(random.Pick(Pictures)));
        // One time in four the upload is skipped, and the link then points to a photo that is not
        // there. A failed upload ends the errand.
        if (!random.OneIn(4) && !InBackEnd(backEnd => backEnd.Write(Buckets.SharedPuzzles, name + PhotoName.Extension, picture)))
        {
            return;
        }

        GoHome();
        Platform.Current.ClipboardText = $"Look at this!\n{ShareLink.To(name)}";
        hands.Press(Key.V, Modifiers.Control);
        // The wait ends with a button that can be pressed, with the expired screen, or when the
        // links are no longer busy. Only the button lets the errand go on.
        hands.WaitUntil(() => !SharedLinks.IsBusy || Hands.Find("btn_play")?.Get<Button>() is { Interactable: true } || TopName == SharedLinks.ExpiredScreen, "the photo of a link", patience: 60);
        if (!Follow("btn_play"))
        {
            return;
        }

        var game = AwaitBoard();
        // Half the time no challenge comes. Otherwise the rest is played only if the player stays
        // with this puzzle.
        if (random.OneIn(2) || StaysWhenChallenged(game))
        {
            MakeMoves(game, moves: 1000);
            Celebrate();
        }
    }

    /// <summary>A friend's challenge comes in the middle of a puzzle that is not saved, so accepting it asks first.</summary>
    private bool StaysWhenChallenged(GamePlay game)
    {
        // Without a friend, or when four moves already complete the puzzle, there is no challenge,
        // and true sends the caller on to finish.
        if (FacebookManager.Instance.Friends.FirstOrDefault() is not { } friend || !MakeMoves(game, moves: 4))
        {
            return true;
        }

        ClearTheView(game);
        ChallengeNotice.Show<NotificationPopUp_1>("NotificationPopup_1", friend, MatchRoom.ForTwo[0]);
        hands.Wait(1);
        // A notice that is gone or covered cannot be pressed, so the puzzle simply goes on.
        if (Scene.Find("NotificationPopup_1/Card/btn_play") is not { } accept || !HitTest.Reaches(accept))
        {
            return true;
        }

        hands.Click(accept.PixelBounds.Center);
        // For a player who can pay the fee, the question must have put another screen on top.
        // Without the coins the board may still be there, so nothing is thrown then.
        if (UserProfile.CanPay(Currency.Coins, MatchRoom.ForTwo[0].Fee) && TopName == GamePlay.ScreenName)
        {
            throw new RobotException("a challenge was accepted, and did not ask about the puzzle that is not saved");
        }

        tally.Add("challenges during a puzzle of a link");
        Follow(random.OneIn(2) ? "btn_yes" : "btn_no");
        return TopName == GamePlay.ScreenName;
    }

    private void TidyPhotos()
    {
        Open("OwnPuzzleContent");
        Follow("btn_create");
        if (random.OneIn(2))
        {
            Follow("Tabs/Friends");
        }

        // Three photos or fewer stay; once there are four, all are chosen and removed.
        if (PhotoStore.All.Count > MostPhotos)
        {
            Follow("deleteButton", "btn_all", "btn_remove", "btn_yes");
        }
    }
}
