using static Pexlor.Tests.TestSaves;

namespace Pexlor.Tests;

public sealed class SetupPopupTests : IDisposable
{
    private readonly TestGame game = new();

    private static PieceSelectPopupFilter Popup => PieceSelectPopupFilter.instance!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void ItOpensOnTheFurthestGameOfTheLastModeOrElseOnTheLastChoice()
    {
        SaveName Preselected(string picture) => SetupChoice.For(picture, Saves.StartedGames, new FreePuzzle());

        new SaveName("tie", 140).Saved(locked: 56);
        new SaveName("tie", 70).Saved(locked: 28);
        new SaveName("tie", 280, InParts: true).Saved(locked: 200);
        new SaveName("both", 24).Saved(locked: 20);
        new SaveName("both", 176, Rotates: true).Saved(locked: 0);
        var otherView = new SaveName("parts", 280, InParts: true).Saved(locked: 9);
        SetupChoice.Remember(new SaveName("", 630, Rotates: true));

        Assert.Equal(new SaveName("tie", 70), Preselected("tie"));
        Assert.Equal(new SaveName("both", 176, Rotates: true), Preselected("both"));
        Assert.Equal(otherView, Preselected("parts"));
        Assert.Equal(new SaveName("new", 630, Rotates: true), Preselected("new"));
    }

    [Fact]
    public void TheOfferFollowsTheChoiceAndTheBoardIsWhatWasChosen()
    {
        Open(new SaveName(Picture, 70, InParts: true).Saved(locked: 24));
        Assert.Equal("34%", Find("Preview/Progress/Label").Get<Text>()!.Value);
        Assert.Equal((true, false), Offer());
        game.Tap("View/Whole");
        Assert.Equal((false, true), Offer());
        game.Tap("View/Parts", "Counts/35");
        Assert.False(Popup.Choice.InParts || Find("Options/Ways/View").IsActive);

        game.Tap("Counts/140", "Mode/Rotate");
        Assert.Equal("35", Find("Options/Reward/Amount").Get<Text>()!.Value);
        var previewed = Find("Preview/Picture/Cut").Get<CutLines>()!.Layout!.Options.Flip;
        game.Host.Press(Key.Enter);
        var board = game.AwaitBoard();

        Assert.Equal(new SaveName(Picture, 140, Rotates: true, InParts: true), board.SaveName);
        Assert.Equal(previewed, board.Board.Layout.Options.Flip);
        Assert.Null(PieceSelectPopupFilter.instance);
    }

    [Fact]
    public void EscapeClosesHelpAndPanelFirstAndCancelsWhatWasTried()
    {
        Open(new SaveName(Picture, 70));
        var plain = PreviewPixel();
        game.Tap("btn_viewHelp");
        game.GoBack();
        game.Tap("btn_filter", "Effects/Mono");
        Assert.NotEqual(plain, PreviewPixel());

        game.GoBack();
        Assert.Equal((plain, FilterDetails.None, (false, true)), (PreviewPixel(), Popup.ChosenEffect, Offer()));
        game.GoBack();
        Assert.Null(PieceSelectPopupFilter.instance);
    }

    [Fact]
    public void AnAppliedEffectIsInThePiecesAndComesBackWithTheSave()
    {
        var name = new SaveName(Picture, 24);
        Open(name);
        game.Tap("btn_filter", "Effects/Mono");
        Find("FilterContainer/Brightness/Slider").Get<Slider>()!.Value = 70;
        game.Tap("btn_apply", "btn_new");
        game.AwaitBoard().Board.Drop(0);

        game.Restart();
        var resumed = game.Launch(name);
        game.Host.Run(2);
        Assert.Equal(new FilterDetails("Mono", 1.2f), resumed.Effect);
        using var window = game.Host.Render();
        var at = resumed.Table.piceHolder.ToPixels(resumed.Board.totalPiecesList[0].BodyCentre);
        var shown = window.Pixel((int)at.X, (int)at.Y);
        Assert.InRange(shown.Red - shown.Blue, -3, 3);
    }

    [Fact]
    public void AMirroredCutNeverComesTwiceInARow()
    {
        MirrorVariant.Remember(2);
        var random = new Random(1);
        Assert.Equal([0, 1, 3], Enumerable.Range(0, 50).Select(_ => MirrorVariant.Draw(random)).Distinct().Order());

        // Each new game must be remembered for the next one to differ from it.
        var flips = Enumerable.Range(0, 16).Select(_ =>
        {
            var board = game.Launch(new SaveName(TestSaves.Picture, 24));
            var flip = board.Puzzle.Flip;
            board.onExit();
            return flip;
        }).ToList();
        Assert.Contains(flips, flip => flip != 0);
        Assert.All(flips.Zip(flips.Skip(1)), pair => Assert.True(pair.First == 0 || pair.First != pair.Second));
    }

    private static Node Find(string path) => Popup.Node.Find($"MainContent/Card/{path}")!;

    private static (bool Continue, bool Start) Offer() => (Find("Options/btn_continue").IsActive, Find("Options/btn_new").IsActive);

    private static SKColor PreviewPixel() => Find("Preview/Picture").Get<RawImage>()!.Texture!.Pixel(100, 100);

    private void Open(SaveName choice)
    {
        PieceSelectPopupFilter.Open(choice);
        game.Host.Run(0.5);
    }
}
