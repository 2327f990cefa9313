using Pexlor.Benchmarks;

namespace Pexlor.Tests;

public sealed class PowerTests : IDisposable
{
    private const string Hint = "Tools/Buttons/Hint";

    private readonly TestGame test = new();

    private HeadlessHost Host => test.Host;

    private static GamePlay Game => GamePlay.Instance!;

    private static int Hints => UserProfile.Instance.GetPowerCount();

    private static bool IsShopOpen => StackManager.Instance.Find(PowerShopPopup.ScreenName) is not null;

    public void Dispose() => test.Dispose();

    [Theory]
    [InlineData(35, false, false)]
    [InlineData(70, true, true)]
    public void TheRobotUsesEveryHelpAndStillSolvesThePuzzle(int pieces, bool rotate, bool inParts)
    {
        Open(TestBoard.Plain(pieces) with { Rotate = rotate, InParts = inParts });
        var robot = new Robot(Game) { Helps = 0.3, Mistakes = 0.3, Interruptions = 0.1 };
        Host.Play(robot.Solve());
        Assert.True(robot.HelpsUsed >= robot.KindsOfHelp);
    }

    [Fact]
    public void TheDevelopersPowersPlaceAnAreaOrThePressedPiece()
    {
        Open(TestBoard.Plain(35));
        var hints = Hints;
        test.GoBack();
        Assert.False(Game.Menu.SettingsPanel.Find("Tiles/AreaPower")!.ActiveSelf);
        Game.onExit();

        AllSettings.Instance.useAreaPower = true;
        var board = Open(TestBoard.Plain(35)).Board;
        test.GoBack();
        test.Tap("Tiles/AreaPower");
        var middle = board.totalPiecesList[board.Layout.totalColumn + 1];
        Host.Click(Game.Table.piceHolder.ToPixels(middle._DummyPosition));
        Assert.Equal(middle._AllAdjacentPieces.Append(middle).ToHashSet(), board.totalPiecesList.Where(piece => piece._IsFixed).ToHashSet());

        Game.Powers.OnPowerButtonPress();
        AllSettings.Instance.useOnePiecePower = true;
        Host.Run(1);
        var pressed = board.Tray[0];
        Host.Click(Game.Table.TraySlotCentre(0));
        Assert.Equal((pressed._DummyPosition, hints), (pressed.Position, Hints));
    }

    [Fact]
    public void ADoubleClickTakesOneHintAndACrashKeepsItsPieces()
    {
        var name = Open(TestBoard.Plain(35)).SaveName;
        var before = Hints;
        Host.Click(Game.Node.Find(Hint)!);
        Host.Click(Game.Node.Find(Hint)!);
        Assert.Equal([true, true], Game.Board.totalPiecesList.Where(piece => piece._IsFixed).Select(piece => piece._IsCornerPice));

        SafeFile.Flush();
        test.CrashAndRestart();
        Assert.Equal(before - 1, Hints);
        Assert.Equal(2, SaveGameFileFinder.Instance.Read(name)!._currGameList.Count);
    }

    [Fact]
    public void HintsInABriskRowEachPayAndPlaceWhileTheOthersStillFly()
    {
        Open(TestBoard.Plain(35) with { Prepare = board => board.PlaceInAdvance([0]) });
        UserProfile.Instance.userData.HintPowerCount = 10;
        for (var click = 0; click < 6; click++)
        {
            Host.Click(Game.Node.Find(Hint)!);
            Host.Run(0.22);
        }

        Assert.Equal((4, 7), (Hints, Game.Board.fixedPieceCount));
        Host.Run(1);
        Assert.Empty(Game.Table.AirLayer.AllBelow<AirPieces>());
        Assert.Empty(BoardCheck.Faults(Game.Board));
    }

    [Fact]
    public void AHintForTheLastPieceEndsThePuzzleAndNoFurtherOneIsTaken()
    {
        var game = Open(TestBoard.Plain(24) with { Prepare = board => board.PlaceInAdvance(Enumerable.Range(0, 23)) });
        var before = Hints;
        game.Powers.OnHintPowerClick();
        game.Powers.OnHintPowerClick();

        Assert.Equal((true, before - 1), (game.gameComplete, Hints));
        Assert.Null(SaveGameFileFinder.Instance.Find(game.SaveName));
    }

    [Theory]
    [InlineData("Small", 100, 0, 3)]
    [InlineData("Small", 99, 99, 0)]
    [InlineData("Large", 600, 350, 10)]
    public void HintsCostThePriceShownOnce(string offer, int coins, int coinsLeft, int hints)
    {
        UserProfile.Instance.userData.HintPowerCount = 0;
        UserProfile.DeductCoins(UserProfile.CoinBalance);
        UserProfile.AddCoins(coins);
        var pixel = OpenShop(offer).PixelBounds.Center;
        Host.Click(pixel);
        Host.Click(pixel);

        Assert.Equal((coinsLeft, hints, hints == 0), (UserProfile.CoinBalance, Hints, IsShopOpen));
        Assert.Equal(0, Game.Board.fixedPieceCount);
        Assert.Equal(hints == 0, Game.Node.Find($"{Hint}/PowerPlusPurchase")!.ActiveSelf);
    }

    [Theory]
    [InlineData(6, 1)]
    [InlineData(2, 0)]
    public void OnlyAVideoWatchedToItsEndGivesAHint(int secondsWatched, int hints)
    {
        UserProfile.Instance.userData.HintPowerCount = 0;
        Host.Click(OpenShop("Video"));
        Host.Run(secondsWatched);
        Assert.Equal(hints == 0, IsShopOpen);
        if (hints == 0)
        {
            test.StopVideo();
        }

        Host.Run(6);
        Assert.Equal(hints, Hints);
    }

    [Fact]
    public void OffersThatMakeNoSenseAreLeftOut()
    {
        Assert.Equal<HintOffer?>([new(null, 1), new(100, 3), new(150, 5), new(250, 10)], HintOffer.Parse("Video_1,100_3,150_5,250_10,400_20").ToList());
        Assert.Equal<HintOffer?>([null, null, null, null], HintOffer.Parse("50_1,-5_3,x_2,10_0").ToList());
        Assert.Equal<HintOffer?>([null, null, null, null], HintOffer.Parse("").ToList());
    }

    [Fact]
    public void TidyingUpAFullTableTakesNoLongerThanAMoment()
    {
        var game = BoardSamples.Open(TestBoard.Plain(280), locked: 0, loose: 120);
        Host.Run(0.5);
        var changes = 0;
        game.OnBoardChanged += () => changes++;
        Host.Play(new Robot(game).TidyUp());
        Host.Run(0.8);

        Assert.Equal(1, changes);
        Assert.InRange(Sound.Played.Count(sound => sound.Name == "piece-return"), 1, 20);
        Assert.Equal(280, game.Board.Tray.Count);
        Assert.Empty(game.Table.AirLayer.AllBelow<AirPieces>());
        game.Menu.onSettingButton();
        Assert.False(game.Node.GetBelow<CleanPowerButton>()!.Node.Get<Button>()!.Interactable);
    }

    [Fact]
    public void OneClickDoesNotPutAwayWhatThePlayerHasSorted()
    {
        var game = BoardSamples.Open(TestBoard.Plain(70), locked: 0, loose: 21);
        Host.Run(0.5);
        game.Powers.OnCleanPowerClick();
        Host.Run(0.5);
        Host.Press(Key.Escape);
        Host.Run(0.5);
        Assert.Same(game.Node, StackManager.Instance.PeekScreen());
        Assert.Equal(21, game.Board.LooseGroups.Count);
    }

    [Fact]
    public void TidiedPiecesFlyToTheTrayEvenWhenTheFilterHidesThemThere()
    {
        var game = BoardSamples.Open(TestBoard.Plain(70), locked: 0, loose: 12);
        Host.Run(0.5);
        game.Board.onEdges();
        game.Powers.OnCleanPowerClick();
        var hidden = game.Table.AirLayer.AllBelow<AirPieces>().First(air => game.Board.TraySlotOf(air.Pivot) < 0);
        Host.Run(1.5);
        Assert.True(game.Table.IsOverTray(game.Table.piceHolder.ToPixels(hidden.Pose.Body)));
    }

    [Fact]
    public void APieceStillOnItsWayToTheTrayCanBeHintedAndLeavingMeanwhileSavesTheTidyTable()
    {
        var game = BoardSamples.Open(TestBoard.Plain(24), locked: 0.2f, loose: 20);
        var name = game.SaveName;
        Host.Run(0.5);
        game.Powers.OnCleanPowerClick();
        game.Powers.OnHintPowerClick();
        Assert.Equal(20, game.Table.AirLayer.AllBelow<AirPieces>().Count());
        Assert.Empty(BoardCheck.Faults(game.Board));

        game.onExit();
        Host.Run(1);
        Assert.Equal(5, SaveGameFileFinder.Instance.Read(name)!._currGameList.Count);
    }

    private GamePlay Open(PuzzleStart start)
    {
        GamePlay.Open(start);
        Host.Run(0.5);
        return Game;
    }

    private Node OpenShop(string offer)
    {
        Host.Click(Open(TestBoard.Plain(24)).Node.Find(Hint)!);
        Host.Run(0.5);
        return StackManager.Instance.PeekScreen()!.Find($"MainContent/Card/Offers/{offer}/btn-buy")!;
    }
}
