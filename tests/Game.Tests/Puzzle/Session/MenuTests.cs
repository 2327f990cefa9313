namespace Pexlor.Tests;

public sealed class MenuTests : IDisposable
{
    private readonly TestGame test = new();

    public MenuTests() => Open();

    private HeadlessHost Host => test.Host;

    private static GamePlay Game => GamePlay.Instance!;

    private static Node Panel => Game.Menu.SettingsPanel;

    public void Dispose() => test.Dispose();

    [Fact]
    public void WhileSavingFailsTheMenuSaysWhyAndLeavingOrClosingAsksFirst()
    {
        var note = Panel.Find("Note")!.Get<Text>()!;
        using (DiskFault.Full())
        {
            Game.PlusPower(Game.Board.Tray[0]);
            Host.Press(Key.Escape);
            Host.Run(1);
            SafeFile.Flush();
            Host.Run(1);
            Assert.Equal("txt_notSavedDiskFull", note.Id);

            test.Tap("Tiles/Leave", "btn_no");
            Assert.Equal(GamePlay.ScreenName, TestGame.Top);
            Runtime.AskToQuit();
            Runtime.AskToQuit();
            Assert.False(Runtime.IsQuitting);
            Host.Run(1);
            test.Tap("btn_no");
            Assert.Equal(GamePlay.ScreenName, TestGame.Top);
        }

        SafeFile.Flush();
        Host.Run(1);
        Assert.Equal("txt_savedByItself", note.Id);

        // A folder in the way of the file is a trouble that more room would not mend.
        Directory.CreateDirectory(Path.Combine(Folders.Persistent, Game.SaveName.FileName + ".new"));
        test.Tap("Tiles/Leave");
        Assert.Equal("txt_notSavedNotWritable", note.Id);
        test.Tap("btn_yes");
        Assert.Null(GamePlay.Instance);
        Runtime.AskToQuit();
        Host.Run(1);
        Host.Click("btn_yes");
        Assert.True(Runtime.IsQuitting);
    }

    [Fact]
    public void AGameThatIsNotSavedAsksBeforeItIsLeftOnceAPieceHasBeenLaid()
    {
        Play(lays: false);
        test.GoBack();
        test.Tap("Tiles/Leave");
        Assert.Null(GamePlay.Instance);

        Play(lays: true);
        test.GoBack();
        test.Tap("Tiles/Leave", "btn_no");
        Assert.True(Game.IsBegun);
        test.Tap("Tiles/Leave", "btn_yes");
        Assert.Null(GamePlay.Instance);

        // So does closing the window, however often it is tried.
        Play(lays: true);
        Runtime.AskToQuit();
        Runtime.AskToQuit();
        test.Tap("btn_no");
        Assert.Equal((GamePlay.ScreenName, false), (TestGame.Top, Runtime.IsQuitting));
        Runtime.AskToQuit();
        test.Tap("btn_yes");
        Assert.True(Runtime.IsQuitting);

        void Play(bool lays)
        {
            GamePlay.Open(TestBoard.Plain(24) with { PictureName = "20270503120000", Kind = new LinkPuzzle() });
            Host.Run(1);
            if (lays)
            {
                Game.PlusPower(Game.Board.Tray[0]);
            }
        }
    }

    [Fact]
    public void ADoubleClickSwitchesTheMagnetOnce()
    {
        test.GoBack();
        Host.Click("Magnet/Switch");
        Host.Run(0.2);
        Host.Click("Magnet/Switch");
        Assert.False(DataManagerScript.Instance.isMegneticEffectActivated);
    }

    [Fact]
    public void EscapeWorksTheMenuAndTheTableClosesItWithItsChooser()
    {
        Host.Press(Key.Escape);
        Click("Tiles/Table");
        Host.Click(Game.Table.piceHolder.ToPixels(new Vector2(600, -400)));
        Assert.False(Panel.ActiveSelf || GameplaySettingManager.BackgroundStatus);

        Host.Press(Key.Escape);
        Assert.True(Panel.Find("Rows")!.IsActive);
        Host.Press(Key.Escape);
        Assert.False(Panel.ActiveSelf);
    }

    [Fact]
    public void TilesFollowTheToolsAndLeavingSavesAndResetsThem()
    {
        var name = Game.SaveName;
        Host.Press(Key.Escape);
        Game.onEdges();
        Game.onPreview();
        Assert.Equal((true, true), (IsOn("Edges"), IsOn("Picture")));
        Click("Tiles/Leave");
        Assert.NotNull(SaveGameFileFinder.Instance.Find(name));

        Open();
        Host.Press(Key.Escape);
        Assert.Equal((false, false), (IsOn("Edges"), IsOn("Picture")));
    }

    [Theory]
    [InlineData(149, 149, "1")]
    [InlineData(150, 0, "6")]
    [InlineData(400, 250, "6")]
    public void ABackgroundIsPaidOnceShowsAtOnceAndStays(int coins, int coinsLeft, string inUse)
    {
        UserProfile.DeductCoins(UserProfile.CoinBalance);
        UserProfile.AddCoins(coins);
        var plain = TableColour();
        Host.Press(Key.Escape);
        Click("Tiles/Table");
        Click("BackgroundPanal/Swatches/bg_6");
        Assert.Equal(inUse == "1" ? "ShopScreenCoins" : PurchaseSuccessfulCommon.ScreenName, TestGame.Top);
        test.GoBack();
        Click($"BackgroundPanal/Swatches/bg_{inUse}");
        var chosen = TableColour();
        Assert.Equal(inUse == "1", chosen == plain);
        Assert.Equal($"bg_{inUse}", Panel.Tree().Single(node => node is { Name: "border_a", IsActive: true }).Parent!.Name);

        test.Restart();
        Open();
        Assert.Equal((coinsLeft, chosen), (UserProfile.CoinBalance, TableColour()));
    }

    [Fact]
    public void BackgroundsComeVipFirstThenOwnedThenByPrice()
    {
        static GamePlayBackgroundDetails Entry(string id, float price = 0, string currency = "coins", bool owned = false, bool vip = false) =>
            new(id, id, owned, false, false, price, currency, vip);

        var ordered = BelongingOrder.Of(
        [
            Entry("7", 5, "tickets"), Entry("6", 300), Entry("2", owned: true), Entry("4", 100), Entry("8", 1, "pearls"),
            Entry("3", owned: true), Entry("5", 200), Entry("1", vip: true),
        ]);
        Assert.Equal("1234567", string.Concat(ordered.Select(entry => entry.backgroundId)));
    }

    [Theory]
    [InlineData(1440, 900, 1)]
    [InlineData(640, 1136, 0)]
    [InlineData(920, 900, 0)]
    public void TheOpenMenuKeepsClearOfToolsAndTrayInEveryWindow(int width, int height, int traySide)
    {
        Host.Press(Key.Escape);
        Click("Tiles/Table");
        DataManagerScript.Instance.userSide = traySide;
        Host.Resize(width + 1, height);
        Host.Run(1);

        Assert.False(Panel.PixelBounds.Overlaps(Game.Tray.Node.PixelBounds) || Panel.PixelBounds.Overlaps(Game.Node.Find("Tools")!.PixelBounds));
        Assert.Equal(Game.Node.PixelBounds, Game.Node.PixelBounds.Union(Panel.PixelBounds));
    }

    private static bool IsOn(string tile) => Panel.Find($"Tiles/{tile}")!.Get<Button>()!.Selected;

    private static SKColor TableColour() => Game.Node.GetBelow<TableBackground>()!.gameplayBg.Texture!.Pixel(10, 10);

    private void Open()
    {
        BoardSamples.Open(TestBoard.Plain(24), locked: 0.2f, loose: 0);
        Host.Run(0.5);
    }

    private void Click(string path)
    {
        Host.Run(0.4);
        Host.Click(Panel.Find(path)!);
    }
}
