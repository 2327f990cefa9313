namespace Pexlor.Tests;

public sealed class RoomSelectionTests
{
    private static ScrollMovement Carousel => Scene.Find<ScrollMovement>()!;

    [Theory]
    [InlineData(9999, "9999")]
    [InlineData(10_000, "10K")]
    [InlineData(12_345, "12.345K")]
    [InlineData(999_999, "999.999K")]
    [InlineData(1_500_000, "1.5M")]
    public void LargeAmountsAreShortened(int amount, string expected) => Assert.Equal(expected, MatchRoom.convert(amount));

    [Theory]
    [InlineData(2.4f, -99, 2)]
    [InlineData(2.6f, 0, 3)]
    [InlineData(2.3f, -650, 3)]
    [InlineData(2.3f, -1400, 5)]
    [InlineData(2.3f, -9000, 6)]
    [InlineData(1.8f, 500, 1)]
    [InlineData(5.2f, -500, 5)]
    public void AFlingFromTheThirdCardGoesAsFarAsItsSpeedAllows(float position, float velocity, int expected) =>
        Assert.Equal(expected, ScrollMovement.MovementFunction(position, velocity, previousPage: 2));

    [Theory]
    [InlineData(1, 4999, 0)]
    [InlineData(20, 4999, 3)]
    [InlineData(4, 4999, 2)]
    [InlineData(20, 10, 0)]
    [InlineData(20, 25_000, 0)]
    public void TheRowOpensAtTheDearestRoomInReach(int level, int coins, int expected)
    {
        using var game = Visit(level, coins);
        Assert.Equal(expected, Carousel._currentPage);
    }

    [Fact]
    public void TheCarouselTurnsByKeyWheelDragAndClickAndTurnsTheRulesBack()
    {
        using var game = Visit(level: 1, coins: 100);
        game.Tap("Room0/Faces/35/btn_rules");
        var first = Scene.Find("Room0")!.Get<RoomPrizeUpdater>()!;
        Assert.True(first.ShowsRules);
        game.Host.Press(Key.Escape);
        Assert.Equal((false, "SelectRoomScreen"), (first.ShowsRules, TestGame.Top));

        game.Host.Run(0.5);
        game.Tap("Room0/Faces/35/btn_rules");
        var middle = Carousel.Node.ToPixels(default);
        List<int> pages = [];
        Action[] moves =
        [
            () => game.Host.Press(Key.Right),
            () => game.Host.Wheel(middle, -1),
            () => game.Host.Click(Carousel.Node.ToPixels(new(360, 100))),
            () => game.Host.Drag(middle, Carousel.Node.ToPixels(new(260, 0)), frames: 200),
            () => game.Host.Press(Key.End),
            () => game.Host.Press(Key.Right),
        ];
        foreach (var move in moves)
        {
            move();
            game.Host.Run(0.6);
            pages.Add(Carousel._currentPage);
        }

        Assert.Equal([1, 2, 3, 2, 9, 9], pages);
        Assert.False(first.ShowsRules);
        Assert.Equal("SelectRoomScreen", TestGame.Top);
    }

    [Fact]
    public void ARoomAtTheSideIsEnteredByItsPriceAndTheKeyMeansTheOneInTheMiddle()
    {
        Assert.Equal(35, Entered(game => game.Host.Click(Scene.Find("Room1/Faces/35/btn_play")!.PixelBounds.Center)));
        Assert.Equal(24, Entered(game => game.Host.Press(Key.Enter)));

        static int Entered(Action<TestGame> act)
        {
            using var game = Visit(level: 1, coins: 300);
            act(game);
            game.Host.Run(0.6);
            Assert.Equal("opponentFindScreen", TestGame.Top);
            return GameController.Instance.TotalPuzzles;
        }
    }

    [Theory]
    [InlineData(250, true)]
    [InlineData(249, false)]
    public void ARoomIsEnteredOnlyWithItsFeeWhichIsNotTakenYet(int coins, bool enters)
    {
        using var game = Visit(level: 1, coins);
        game.Tap("btn_next", "Room1/Faces/35/btn_play");

        Assert.Equal(enters, TestGame.Top == "opponentFindScreen");
        Assert.Equal(enters, StackManager.Instance.Find("SelectRoomScreen") is null);
        Assert.Equal(enters ? 35 : 24, GameController.Instance.TotalPuzzles);
        Assert.Equal(coins, UserProfile.CoinBalance);
        if (!enters)
        {
            // The shop's balance stands for that of the rooms, which have no tickets.
            Assert.False(StackManager.Instance.PeekScreen()!.Find("Balances/Row/Tickets")!.ActiveSelf);
        }
    }

    [Fact]
    public void APlayerWithoutANameIsAskedAtTheFirstVisitAndEightLater()
    {
        using var game = new TestGame();
        UserProfile.Instance.userData.UserRank = 2;
        List<int> asked = [];
        for (var visit = 1; visit <= 14; visit++)
        {
            MatchFlow.OpenRooms(GameMode.PieceBase, MultiplayerType.TwoPlayer);
            game.Host.Run(1.1);
            asked.AddRange(TestGame.Top == "EnterName" ? [visit] : []);
            StackManager.Instance.GameWindowStack.ToList().ForEach(StackManager.Instance.Close);
        }

        Assert.Equal([1, 9], asked);
    }

    [Theory]
    [InlineData(3, false, 9000, 2)]
    [InlineData(3, true, 9000, 5)]
    [InlineData(3, true, 249, 1)]
    public void AChallengeOffersTheRoomsThatSuitBoth(int friendsLevel, bool isVip, int friendsCoins, int rooms)
    {
        using var game = new TestGame();
        Assert.Equal(rooms, RoomReach.SharedWith(new UserProfileData { UserRank = friendsLevel, IsVIPUser = isVip, CoinBalance = friendsCoins }, ownCoins: 50_000).Count);
    }

    [Theory]
    [InlineData(2, "btn-pieceMode", 500, 1000, 500)]
    [InlineData(4, "FourPlayerObject", 1000, 2000, 1000)]
    public void TheHomeNamesThePrizeOfTheRoomAtWhichTheRowOpens(int players, string button, int withNewRoom, int afterwards, int withFewCoins)
    {
        using var game = TestGame.Showing("home");
        UserProfile.Instance.SetNickname("Anna");
        UserProfile.Instance.userData.UserRank = 5;
        Prefs.SetInt(RoomReach.PresentedKey(players), 0);
        foreach (var (coins, prize) in new[] { (4999, withNewRoom), (4999, afterwards), (300, withFewCoins) })
        {
            // Every new balance renews the note, so only an unchanged one shows whether the way back does.
            if (coins != UserProfile.CoinBalance)
            {
                UserProfile.ResetCoins(coins);
            }

            Assert.Contains($"in {prize:N0}", Scene.Find($"{button}/Note")!.Get<Text>()!.Value);
            game.Tap(button);
            Assert.Equal(prize, MatchRoom.All(players)[Carousel._currentPage].WinnersShare);
            game.GoBack();
        }
    }

    [Fact]
    public void TheHomeLeadsToBothModesAndFetchesMorePicturesOnceAllAreSeen()
    {
        using var game = TestGame.Showing("home");
        game.Tap("btn-timeMode");
        Assert.Equal(("SelectRoomScreen", GameMode.TimeBase), (TestGame.Top, NetworkManager.Instance.UserGameMode));
        game.GoBack();

        Prefs.SetInt(MatchPictures.ChoicesKey, 10);
        game.Host.Click("btn-pieceMode");
        Assert.Equal("MultiplayerImagesDownloadPopup", TestGame.Top);
        game.Host.Run(5);

        Assert.Equal(("SelectRoomScreen", GameMode.PieceBase), (TestGame.Top, NetworkManager.Instance.UserGameMode));
        var pictures = DataManagerScript.Instance.multiPlayerImages.ConvertAll(picture => picture.puzzleID);
        game.Restart();
        DataManagerScript.Instance.GetMultiplayerImagesFromStorePath();
        Assert.Equal(["MultiPlayer_10", "1.jpg", "2.jpg"], pictures[9..12]);
        Assert.Equal(pictures, DataManagerScript.Instance.multiPlayerImages.Select(picture => picture.puzzleID));
    }

    private static TestGame Visit(int level, int coins)
    {
        var game = new TestGame();
        UserProfile.Instance.SetNickname("Anna");
        UserProfile.Instance.userData.UserRank = level;
        UserProfile.ResetCoins(coins);
        MatchFlow.OpenRooms(GameMode.PieceBase, MultiplayerType.TwoPlayer);
        game.Host.Run(0.6);
        return game;
    }
}
