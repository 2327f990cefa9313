namespace Pexlor.Tests;

public sealed class MyPuzzlesTests : IDisposable
{
    private static readonly SaveName Newest = new(FreePictures.All[0].Name, 70);
    private static readonly SaveName Turned = new(FreePictures.All[0].Name, 280, Rotates: true, InParts: true);
    private static readonly SaveName Oldest = new(FreePictures.All[2].Name, 840);

    private readonly TestGame game = TestGame.Showing("home-new");

    public MyPuzzlesTests()
    {
        SampleGames.Save(Oldest, locked: 839, ago: TimeSpan.FromDays(9));
        SampleGames.Save(Newest, locked: 35, ago: TimeSpan.FromDays(1));
        SampleGames.Save(Turned, locked: 1, ago: TimeSpan.FromDays(2));
        SampleGames.Save(new SaveName("a_picture_that_is_gone", 35), locked: 3);
        SampleGames.Solve(Oldest.Picture, pieces: 140);
        game.Tap("btn-friends");
    }

    private static Node MyPuzzles => StackManager.Instance.Find(DownloadMorePuzzleScreen.ScreenName)!;

    private static ScrollView List => MyPuzzles.GetBelow<ScrollView>()!;

    private static IEnumerable<PictureTile> Tiles => MyPuzzles.Tree().Where(node => node.IsActive).Select(node => node.Get<PictureTile>()).OfType<PictureTile>();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(640, 1136, 2)]
    [InlineData(1440, 900, 6)]
    [InlineData(5120, 1440, 6)]
    public void TheSheetGainsColumnsWithTheWindow(int width, int height, int columns)
    {
        game.Host.Resize(width, height);
        game.Host.Step();
        Assert.Equal(columns, Tiles.Select(tile => MathF.Round(tile.Node.PixelBounds.Center.X)).Distinct().Count());
    }

    [Theory]
    [InlineData(640, 1136)]
    [InlineData(1440, 900)]
    [InlineData(5120, 1440)]
    public void TheFirstHelpPointsToTheTabThatItSpeaksOf(int width, int height)
    {
        game.Host.Resize(width, height);
        FreeImageText.Open(isFromMypuzzle: true);
        game.Host.Run(1);
        var (arrow, tab) = (Scene.Find("Page1/Img_arrow")!.PixelBounds, Scene.Find("Bottom-Panel/btn-discovery")!.PixelBounds);
        Assert.InRange(arrow.Center.X, tab.Center.X - 2, tab.Center.X + 2);
        Assert.True(arrow.Center.Y < tab.Center.Y);
    }

    [Fact]
    public void EveryStartedGameIsListedNewestFirstAndOpensOnItsOwnSave()
    {
        Assert.Equal(["70 pieces, played yesterday", "50%"], Words(List.Content.Child("Last")!)[1..3]);
        Assert.Equal([Turned, Oldest], Tiles.Select(tile => tile.Save).OfType<SaveName>());
        Assert.Equal(["1%", "280"], Words(Tile(Turned.FileName)));
        Assert.Equal(["99%", "840"], Words(Tile(Oldest.FileName)));
        Assert.Equal(0, DataManagerScript.Instance.puzzleMode);

        game.Tap($"{Turned.FileName}/Card");
        Assert.Equal(Turned, PieceSelectPopupFilter.instance!.Choice);
    }

    [Fact]
    public void TheBinRemovesChosenGamesOnlyAfterAYesAndLeavesTheirPictures()
    {
        Assert.Equal("99%", Words(Tile(Oldest.Picture))[0]);
        Assert.True(Tile(Oldest.Picture).Find("Card/Marks/img-Compete-bg")!.IsActive);
        game.Tap("deleteButton", $"{Oldest.FileName}/Card", $"{Newest.FileName}/Card", $"{Newest.FileName}/Card", "btn_remove", "btn_no");
        Assert.True(SafeFile.Exists(Oldest.FileName));

        game.Tap("btn_remove", "btn_yes");
        Assert.Equal([true, true, false], new[] { Newest, Turned, Oldest }.Select(save => SafeFile.Exists(save.FileName)));
        Assert.True(Tile(Oldest.Picture).Find("Card/Marks/img-Compete-bg")!.IsActive);
        Assert.Equal("140", Words(Tile(Oldest.Picture))[0]);

        game.Tap("deleteButton", "btn_all", "btn_remove", "btn_yes");
        Assert.All(Tiles, tile => Assert.Null(tile.Save));
        Assert.Contains(Tiles, tile => tile.Node.Name == Newest.Picture);
    }

    [Fact]
    public void ARemovedFreePictureStaysHiddenWithItsGamesKeptUntilItIsBroughtBack()
    {
        game.Tap("deleteButton", $"Tiles/{Newest.Picture}/Card", "btn_remove");
        game.Restart();
        EpisodeScreen.Instance!.ShowMyPuzzles();
        game.Host.Run(1);
        Assert.DoesNotContain(Tiles, tile => tile.IsLive && tile.Node.Name == Newest.Picture);
        Assert.True(SafeFile.Exists(Newest.FileName));

        game.Tap("deleteButton", "btn_all", "btn_remove", "btn_yes");
        Assert.Equal(FreePictures.All.Count - 1, Tiles.Count(tile => tile.IsLive));
        game.Tap("deleteButton", "btn_all", "btn_remove");
        Assert.DoesNotContain(Tiles, tile => tile.IsLive);
        Assert.False(MyPuzzles.Find("MainContent/Header/deleteButton")!.IsActive);

        game.Tap("btn_bringBack");
        Assert.Equal(FreePictures.All.Count, Tiles.Count(tile => tile.IsLive));
    }

    [Fact]
    public void EscapeEndsTheChoosingBeforeItLeavesTheList()
    {
        game.Tap("deleteButton", "btn_all");
        game.Host.Press(Key.Escape);
        Assert.False(MyPuzzles.Get<Bin>()!.IsChoosing);

        game.Tap("deleteButton", "btn_remove");
        Assert.Same(MyPuzzles, StackManager.Instance.PeekScreen());
    }

    [Fact]
    public void WheelDragAndKeysScrollUntilEveryPictureHasCome()
    {
        var middle = List.Node.PixelBounds.Center;
        Action[] ways = [() => game.Host.Wheel(middle, -1), () => game.Host.Press(Key.Down), () => game.Host.Drag(middle, middle - new Vector2(0, 80))];
        foreach (var scroll in ways)
        {
            List.Offset = 0;
            scroll();
            game.Host.Run(0.2);
            Assert.True(List.Offset > 20);
        }

        game.Host.Press(Key.End);
        game.Host.Run(1);
        Assert.Equal(FreePictures.All.Select(picture => picture.Name), Tiles.Where(tile => tile.Save is null).Select(tile => tile.Node.Name));
        Assert.NotNull(Tiles.Last().Node.GetBelow<RawImage>()!.Texture);

        game.Host.Resize(640, 1136);
        game.Host.Run(1);
        Assert.InRange(Tiles.Count(tile => tile.Node.GetBelow<RawImage>()!.Texture is not null), 1, 20);
    }

    [Fact]
    public void TheWheelScrollsFromBesideTheListButNotFromBesideAPopup()
    {
        var beside = new Vector2(20, Screen.Height / 2);
        game.Host.Wheel(beside, -1);
        game.Host.Run(1);
        var list = List;
        Assert.Equal(list.WheelStep, list.Offset);

        game.Tap($"{Turned.FileName}/Card");
        game.Host.Wheel(beside, -1);
        game.GoBack();
        Assert.Equal(list.WheelStep, list.Offset);
    }

    [Fact]
    public void ThePicturesStayInPlaceWhenStartedGamesAreAddedAbove()
    {
        List.Offset = List.MaxOffset;
        game.Host.Step();
        var before = Tile(Oldest.Picture).PixelBounds.Center.Y;

        Array.ForEach([24, 35, 140, 176], count => SampleGames.Save(Newest with { Pieces = count }, locked: 1));
        game.Host.Step();
        Assert.Equal(before, Tile(Oldest.Picture).PixelBounds.Center.Y, tolerance: 1);
    }

    private static Node Tile(string name) => Tiles.Single(tile => tile.Node.Name == name).Node;

    private static string[] Words(Node root) => [.. root.Tree().Where(node => node.IsActive).Select(node => node.Get<Text>()?.Value).OfType<string>().Distinct()];
}
