namespace Pexlor.Tests;

public sealed class VideoHelpTests
{
    [Theory]
    [InlineData("the button", true)]
    [InlineData("beside it", false)]
    [InlineData("Escape", false)]
    public void OnlyItsButtonStartsTheVideo(string answer, bool starts)
    {
        using var game = TestGame.Showing("settings");
        var screen = StackManager.Instance.PeekScreen()!;
        var button = screen.AllBelow<Button>().First(it => it.Node.IsActive).Node;
        var hasStarted = false;
        var help = WinnerVideoHelpScreen.Show(screen, [button], _ => hasStarted = true)!;
        game.Host.Run(1);

        if (answer == "Escape")
        {
            game.GoBack();
        }
        else
        {
            game.Host.Click(starts ? button.ToPixels(button.Rect.Center) : new(2, 2));
            game.Host.Run(1);
        }

        Assert.Equal((starts, false, screen), (hasStarted, help.IsLive, StackManager.Instance.PeekScreen()));
    }
}
