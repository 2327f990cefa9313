namespace Pexlor.Tests;

public sealed class WidgetTests
{
    [Fact]
    public void TheControlsOfTheGalleryAnswerToPointerAndKeys()
    {
        using var game = TestGame.Showing("gallery");
        var host = game.Host;
        var live = Scene.Find("Live")!;

        host.Click("Sound/Switch");
        host.Click("Segments/Rotate");
        host.Click("Live/Dropdown");
        host.Click("70 pieces");
        host.Click("Live/Field");
        host.Type("Café");
        host.Press(Key.Enter);
        host.Press(Key.End);
        host.Run(1);

        Assert.False(live.Find("Sound/Switch")!.Get<Toggle>()!.IsOn);
        Assert.Equal(1, live.GetBelow<ToggleGroup>()!.Index);
        Assert.Equal("70 pieces", live.Find("Dropdown/Label")!.Get<Text>()!.Value);
        Assert.Equal("Café", live.Find("Field/View/Label")!.Get<Text>()!.Value);
        Assert.True(Mask.Shows(Scene.Find("Content/vi")!));
    }

    [Theory]
    [InlineData(1440, 900, 740)]
    [InlineData(640, 1136, 608)]
    public void APopupNarrowsWithTheStageAndKeepsItsCloseButtonInTheWindow(int width, int height, float cardWidth)
    {
        using var game = TestGame.Showing("gallery-popup");

        game.Host.Resize(width, height);

        Assert.Equal(cardWidth, Scene.Find("Popup/Card")!.Width, tolerance: 0.1);
        Assert.InRange(Scene.Find("Card/btn_close")!.PixelBounds.Max.X, 0, width);
        Assert.Equal("Dim", HitTest.At(new Vector2(2, 2))?.Name);
    }
}
