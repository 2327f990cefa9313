namespace Pexlor.Tests;

public sealed class ShareLinkTests : IDisposable
{
    private const string Nowhere = "pexlor://puzzle/?data=a_Blue_20240315093015_Sunset";

    private readonly string common = Directory.CreateTempSubdirectory("pexlor-store-").FullName;

    public void Dispose() => Directory.Delete(common, recursive: true);

    [Fact]
    public void ALinkMadeInOneProfileIsSolvedInAnotherInPlaceOfTheTutorial()
    {
        var message = Share().Split('\n');
        var link = message[^1];
        Assert.Matches(@"^pexlor://puzzle/\?data=a_Blue_\d{14}_Caf%C3%A9%20au%20lait%20%20[a-z0-9]{10}$", link);
        Assert.Equal("Copy this link, and press Ctrl+V in the game:", message[^2]);

        using var game = Start(new GameOptions { Link = link });
        AwaitPopup(game, nameof(DynamicLinkDownload));
        Assert.StartsWith("Blue ", Scene.Find("Card/Message")!.Get<Text>()!.Value);
        var coins = UserProfile.CoinBalance;
        game.Tap("btn_play");
        Assert.Equal((24, IsFromPuzzle.SharedPuzzle), (game.AwaitBoard().Puzzle.Pieces, GamePlay.Instance!.Puzzle.Origin));
        GamePlay.Instance.PlusPower(GamePlay.Instance.Board.totalPiecesList[0]);
        game.Host.Run(1);
        Assert.Empty(SaveGameFileFinder.Instance.AllGames);

        game.SolveAndSkip();
        Assert.Equal(coins + 15 + UserProfile.CoinValueOf(24, false), UserProfile.CoinBalance);
        game.GoBack();
        Assert.Equal((true, "Café au lait"), PhotoStore.All.Select(photo => (photo.IsShared, photo.Label)).Single());
        Assert.True(Scene.Find(PhotoStore.All[0].Stamp)!.IsActive);
    }

    [Theory]
    [InlineData("photo-list-friends")]
    [InlineData("photo-intro")]
    [InlineData("home")]
    public void AWholePastedMessageOpensItsLink(string scene)
    {
        var message = "Really? " + Share();
        using var game = Start(new GameOptions { Scene = scene });
        game.Host.Run(1);
        game.Host.Press(Key.V, Modifiers.Control);
        Assert.Equal("txt_noLinkCopied", Toast.ShownId);

        game.Desktop.ClipboardText = message;
        game.Host.Press(Key.V, Modifiers.Control);
        AwaitPopup(game, nameof(DynamicLinkDownload));
        game.GoBack();
        var photo = Assert.Single(PhotoStore.All);
        Assert.Equal(scene == "photo-list-friends", Scene.Find(photo.Stamp) is { IsActive: true });
    }

    [Theory]
    [InlineData(Nowhere)]
    [InlineData("pexlor://puzzle/?data=a_..%2FUserData")]
    [InlineData("pexlor://puzzle/?data=a_Sunset")]
    public void ALinkToNoPictureIsExpiredAndTheTutorialFollows(string link)
    {
        using var game = Start(new GameOptions { Link = link });
        AwaitPopup(game, SharedLinks.ExpiredScreen);
        game.Tap("btn_ok");

        Assert.True(game.AwaitBoard().Puzzle.IsTutorial);
        Assert.Empty(PhotoStore.All);
    }

    [Fact]
    public void AnUnsavedPuzzleIsLeftForALinkOrAChallengeOnlyIfThePlayerSaysSo()
    {
        var link = Share().Split('\n')[^1];
        using var game = Start(new GameOptions { Link = link });
        AwaitPopup(game, nameof(DynamicLinkDownload));
        game.Tap("btn_play");
        var board = game.AwaitBoard();
        board.PlusPower(board.Board.Tray[0]);
        game.Host.Run(1);

        GameStart.OpenLink(link);
        AwaitPopup(game, nameof(DynamicLinkDownload));
        game.Tap("btn_play", "btn_no");
        Assert.Equal((nameof(DynamicLinkDownload), board), (TestGame.Top, GamePlay.Instance));
        game.GoBack();

        List<string> answers = [];
        foreach (var answer in (string[])["btn_no", "btn_yes"])
        {
            FriendChallenge.ClearTheStage(then: () => answers.Add("accepted"), stays: () => answers.Add("declined"));
            game.Host.Run(1);
            game.Tap(answer);
        }

        Assert.Equal(["declined", "accepted"], answers);
        Assert.Null(GamePlay.Instance);
    }

    [Theory]
    [InlineData(nameof(InappUpdatePopup))]
    [InlineData(PersonalizeDeleteNotice.ScreenName)]
    [InlineData(nameof(RewardedVideo))]
    [InlineData(MatchFlow.SearchScreen)]
    public void ALinkWaitsForAScreenThatMustBeSeenThrough(string screen)
    {
        using var game = Start(new GameOptions { Scene = GameStart.EmptyScene });
        var held = StackManager.Instance.SpawnUIScreen(screen)!;
        GameStart.OpenLink(Nowhere);
        game.Host.Run(1);
        Assert.Equal(screen, TestGame.Top);

        StackManager.Instance.Close(held);
        AwaitPopup(game, SharedLinks.ExpiredScreen);
    }

    [Theory]
    [InlineData(Failure.Unreachable, ConnectionLost.ScreenName, null)]
    [InlineData(Failure.Refused, DiscoveryInformationScreen.ScreenName, "txt_photoNotShared")]
    public void AFailedUploadIsToldAndNeitherCopiesNorPays(Failure failure, string screen, string? notice)
    {
        using var game = Named();
        var coins = UserProfile.CoinBalance;
        TestCloud.Fail(failure, call => call.Name == "Write");
        game.Tap("btn_share");

        Assert.Equal((screen, notice, "", coins), (TestGame.Top, Toast.ShownId, game.Desktop.ClipboardText, UserProfile.CoinBalance));
    }

    private static void AwaitPopup(TestGame game, string name)
    {
        game.Host.RunUntil(() => TestGame.Top == name);
        game.Host.Run(1);
    }

    private TestGame Start(GameOptions options) => new(options, prepare: () =>
    {
        Prefs.SetInt("PersionalizeEnabled", 1);
        SafeFile.Write(Path.Combine(DataBaseManager.Folder, "settings.txt"), $"STORE = {Path.Combine(common, "store.db")}");
        SafeFile.Flush();
    });

    private TestGame Named()
    {
        var game = Start(new GameOptions { Scene = "photo-intro" });
        game.Host.Run(1);
        UserProfile.Instance.userData.UserName = "Blue Fox";
        game.DropPhoto();
        game.NamePhoto("Café au lait");
        return game;
    }

    private string Share()
    {
        using var sender = Named();
        sender.Tap("btn_share");
        return sender.Desktop.ClipboardText;
    }
}
