namespace Pexlor.Tests;

public sealed class TwoFormsTests
{
    [Theory]
    [InlineData("awards-some")]
    [InlineData("settings")]
    [InlineData("shop")]
    [InlineData("home-full")]
    [InlineData("catalogue-new")]
    public void AWindowThatGrowsAndShrinksGivesEveryPartItsPlaceBack(string scene)
    {
        using var game = TestGame.Showing(scene);
        var narrow = PictureAt(1000, 1136);
        var wide = PictureAt(1440, 900);
        Assert.NotEqual(narrow, wide);
        Assert.Equal(narrow, PictureAt(1000, 1136));
        Assert.Equal(wide, PictureAt(1440, 900));

        string PictureAt(int width, int height)
        {
            game.Host.Resize(width, height);
            game.Host.Run(0.5);
            return string.Join('\n', StackManager.Instance.PeekScreen()!.Tree().Where(node => node.IsActive).Select(node =>
                $"{node.Path} {Vector2.Round(node.PixelBounds.Min)} {Vector2.Round(node.PixelBounds.Max)}").Order());
        }
    }
}
