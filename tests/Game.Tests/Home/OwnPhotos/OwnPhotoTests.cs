namespace Pexlor.Tests;

public sealed class OwnPhotoTests : IDisposable
{
    private readonly TestGame game = TestGame.Showing("home-new");

    public void Dispose() => game.Dispose();

    [Fact]
    public void APhotoFromTheGalleryIsCroppedNamedSolvedAndListedAfterARestart()
    {
        game.Desktop.DialogAnswer = TestPhotos.WriteFile();
        game.Tap("OwnPuzzleContent", "btn_Gallery");
        game.Host.Run(1);
        game.Tap("btn_rotate");
        Assert.Null(Scene.Find("helpObj"));
        game.NamePhoto("My/beach");
        game.Tap("btn_play");

        var photo = Assert.Single(PhotoStore.All);
        using var stored = PhotoStore.Load(photo.Stamp)!;
        Assert.Equal("My beach", photo.Label);
        Assert.True(stored.Pixel(stored.Width - 5, 5).Red > 200 && stored.Pixel(5, 5).Blue > 200, "A clockwise turn takes the top to the right.");

        var coins = UserProfile.CoinBalance;
        game.Tap("btn_new");
        game.SolveAndSkip();
        Assert.Equal((SharePuzzleWithFriendsScreen.ScreenName, coins + UserProfile.CoinValueOf(24, false)), (TestGame.Top, UserProfile.CoinBalance));
        game.GoBack();
        Assert.Equal([nameof(OwnPuzzleScreen), EpisodeScreen.ScreenName], StackManager.Instance.GameWindowStack.Select(screen => screen.Name));

        game.Restart();
        game.Tap("OwnPuzzleContent");
        Assert.True(Scene.Find($"{photo.Stamp}/Card/Marks/img-Compete-bg")!.IsActive);
        Assert.Equal("My beach", Scene.Find($"{photo.Stamp}/Card/txt-image-name")!.Get<Text>()!.Value);
    }

    [Fact]
    public void AListWithoutPhotosLeadsToTheFirstAndComesBackWhenTheLastIsRemoved()
    {
        OwnPuzzleScreen.Open();
        game.Host.Run(1);
        game.Tap("btn_add");
        Assert.Equal(nameof(CreateOwnPuzzlePopup), TestGame.Top);

        game.GoBack();
        var photo = game.Store("Beach");
        Assert.Null(Scene.Find("noPhotos"));
        PhotoStore.Delete([photo]);
        Assert.NotNull(Scene.Find("noPhotos"));
    }

    [Fact]
    public void AStartedPhotoDoesNotTakeThePlaceOfTheGameOfferedForResuming()
    {
        var offered = new SaveName(BoardSamples.Picture, 24).Saved(locked: 3);
        var board = game.Launch(new SaveName(game.Store("Beach").Stamp, 24));
        board.PlusPower(board.Board.totalPiecesList[0]);
        board.onExit();

        Assert.Equal((2, offered), (SaveGameFileFinder.Instance.AllGames.Count, SaveGameFileFinder.Instance.LastSaved?.Name));
    }

    [Fact]
    public void WhatIsDraggedIntoTheFrameIsSavedWithItsEffect()
    {
        game.Tap("OwnPuzzleContent");
        game.DropPhoto();
        var view = Scene.Find("displayPhoto")!.PixelBounds;
        game.Host.Drag(view.Center, view.Center + new Vector2(0, 600));
        game.NamePhoto("Top");
        game.Tap("Preview/btn_filter", "Effects/Sepia");
        game.GoBack();
        game.Tap("Preview/btn_filter", "Effects/Mono", "btn_apply", "btn_play");

        using var stored = PhotoStore.Load(PhotoStore.All[0].Stamp)!;
        var (top, bottom) = (stored.Pixel(700, 5), stored.Pixel(700, stored.Height - 5));
        Assert.Equal(top, bottom);
        Assert.True(top.Red > 30 && Math.Abs(top.Red - top.Blue) < 4, $"{top} is not the grey of red.");
    }

    [Fact]
    public void TheCameraShowsOnlyWhereThereIsOneAndGoesOffWithThePhotoTaken()
    {
        game.Tap("OwnPuzzleContent");
        Assert.Null(Scene.Find("btn_Camera"));
        game.GoBack();

        var camera = new PhotoSamples.StillCamera();
        game.Desktop.Camera = camera;
        game.Tap("OwnPuzzleContent", "btn_Camera", "btn_take");
        Assert.True(Scene.Find<DiscoveryCameraScreen>()!.isImageLoaded && camera.IsOff);
    }

    [Theory]
    [InlineData(0.5f, "txt_photoCutOff")]
    [InlineData(0, "txt_photoNoPicture")]
    public void ABadFileGetsOneSentenceAndLeavesNothing(float kept, string sentence)
    {
        var path = TestPhotos.WriteFile();
        var whole = File.ReadAllBytes(path);
        File.WriteAllBytes(path, whole[..(int)(whole.Length * kept)]);
        game.Tap("OwnPuzzleContent");
        game.DropPhoto(path);

        Assert.Equal((nameof(CreateOwnPuzzlePopup), sentence), (TestGame.Top, Toast.ShownId));
        Assert.Empty(PhotoStore.All);
    }

    [Fact]
    public void APhotoThatCannotBeWrittenIsNotSavedAndCanBeTriedAgain()
    {
        game.Tap("OwnPuzzleContent");
        game.DropPhoto();
        game.NamePhoto("Rex");
        using (DiskFault.Full())
        {
            game.Tap("btn_play");
            Assert.Equal((DiscoveryInformationScreen.ScreenName, "txt_photoNotSaved"), (TestGame.Top, Toast.ShownId));
            Assert.Empty(PhotoStore.All);
        }

        game.Host.ForgetLogged();
        game.Tap("btn_play");
        Assert.Equal(PieceSelectPopupFilter.ScreenName, TestGame.Top);
        game.Restart();
        Assert.Single(PhotoStore.All);
    }

    [Fact]
    public void TheLatestPhotoComesFirstAlsoWhenTheDateWasPutRight()
    {
        game.Store("Ahead", "20370518213000");
        game.Store("A friend's", "99999999999999", isShared: true);
        game.Tap("OwnPuzzleContent");
        game.DropPhoto();
        game.NamePhoto("Latest");
        game.Tap("btn_play");
        Assert.Equal(["Latest", "Ahead"], PhotoStore.All.Where(photo => !photo.IsShared).Select(photo => photo.Label));
    }

    [Fact]
    public void PhotosOfOneSecondGetStampsOfTheirOwnButAFriendsPhotoComesOnlyOnce()
    {
        const string Late = "20240518235959";
        PhotoName[] stored = [game.Store("A", Late), game.Store("A", Late), game.Store("A", Late, isShared: true), game.Store("A", Late, isShared: true)];

        Assert.Equal([Late, "20240519000000", "20240519000001", "20240519000001"], stored.Select(photo => photo.Stamp));
        Assert.Equal("20240518213000", PhotoName.StampOf(new DateTime(2024, 5, 18, 21, 30, 0)));
    }

    [Fact]
    public void ALongPressBeginsDeletingAndAPhotoTakesAllItsGamesAlong()
    {
        var (doomed, kept) = (game.Store("Doomed"), game.Store("Kept"));
        BoardSamples.Open(new(doomed.Stamp, 24), locked: 0.2f, loose: 2);
        game.Host.Run(2);
        GamePlay.Instance!.onExit();
        EpisodeScreen.Instance!.DestroyOtherScreen();
        game.Host.Run(1);
        Assert.Equal(2, Directory.GetFiles(Folders.Cache, $"{doomed.Stamp}*").Length);
        new SaveName(doomed.Stamp, 24).Saved(locked: 18);
        new SaveName(doomed.Stamp, 70, Rotates: true).Saved(locked: 35);
        var other = new SaveName(kept.Stamp, 24).Saved(locked: 3);
        SampleGames.Solve(doomed.Stamp, 35);
        game.Tap("OwnPuzzleContent");
        Assert.Equal("75%", Scene.Find($"{doomed.Stamp}/Card/Marks/img-Process/Label")!.Get<Text>()!.Value);

        game.Tap("deleteButton");
        game.GoBack();
        var place = Scene.Find($"{doomed.Stamp}/Card")!.PixelBounds.Center;
        Input.Press(place);
        game.Host.Run(1.2);
        Input.Release(place);
        game.Tap("btn_remove", "btn_yes");

        game.Restart();
        Assert.Empty(Directory.GetFiles(Folders.Cache, $"{doomed.Stamp}*"));
        Assert.Equal([kept], PhotoStore.All);
        Assert.Equal([other], SaveGameFileFinder.Instance.AllGames.Select(started => started.Name));
        Assert.False(PuzzleDataHandler.Instance.IsPuzzleInfoByIDAvailable(doomed.Stamp));
        Assert.Single(Directory.GetFiles(DataManagerScript.ImageCaptureFolderPathThumbnil));
    }

    [Fact]
    public void ALongListOfPhotosHasFewTilesAndCanStillBeRemovedWhole()
    {
        PhotoSamples.StoreMany(300);
        var oldest = PhotoStore.All[^1];
        game.Tap("OwnPuzzleContent");
        Assert.InRange(Scene.Find<TileGrid>()!.Node.Children.Count, 12, 60);
        game.Host.Press(Key.End);
        game.Host.Run(1);
        Assert.Equal(oldest.Label, Scene.Find($"{oldest.Stamp}/Card/txt-image-name")!.Get<Text>()!.Value);

        game.Tap("deleteButton", $"{oldest.Stamp}/Card", "btn_all", "btn_all", "btn_all", "btn_remove", "btn_yes");
        Assert.Empty(PhotoStore.All);
    }

    [Fact]
    public void WithoutACommonBackEndSharingCopiesThePictureAndPaysItsOfferOnce()
    {
        var coins = UserProfile.CoinBalance;
        game.Tap("OwnPuzzleContent");
        game.DropPhoto();
        game.NamePhoto("Rex");
        var balance = Scene.Find("Options/coinObject")!;
        Assert.Equal(0, balance.Group().Alpha);
        game.Tap("btn_share", "btn_share");
        Assert.Equal((coins + 20, 1), (UserProfile.CoinBalance, PhotoStore.All.Count));
        Assert.Equal((1, coins + 20), (balance.Group().Alpha, balance.Get<BalanceLabel>()!.Shown));
        game.Host.Run(2.5);
        Assert.Equal(0, balance.Group().Alpha);
        Assert.Equal(LocalizationExtention.GetTextFromID("txtCustomPzlShare2"), game.Desktop.ClipboardText);
        Assert.Equal("PNG"u8, game.Desktop.ClipboardPicture.AsSpan(1, 3));

        // The second photo of a session has no offer until it is solved.
        game.GoBack();
        game.DropPhoto();
        game.NamePhoto("Tom");
        game.Tap("btn_share");
        Assert.Equal(coins + 20, UserProfile.CoinBalance);
        game.Tap("btn_play", "btn_new");
        game.SolveAndSkip();
        coins = UserProfile.CoinBalance;
        game.Tap("btn_share", "btn_share");
        Assert.Equal(coins + 20, UserProfile.CoinBalance);
    }
}
