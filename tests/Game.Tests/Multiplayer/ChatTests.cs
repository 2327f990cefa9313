namespace Pexlor.Tests;

public sealed class ChatTests
{
    private static bool IsOpen => Scene.Find("Chat Box") is not null;

    [Theory]
    [InlineData("match")]
    [InlineData("four")]
    [InlineData("match-result")]
    public void APressAnywhereBesideTheChatClosesIt(string scene)
    {
        using var game = TestGame.Showing(scene);
        foreach (var corner in new[] { new Vector2(2, 2), new Vector2(Screen.Width - 2, 2), new Vector2(2, Screen.Height - 2), new Vector2(Screen.Width - 2, Screen.Height - 2) })
        {
            game.Tap("btn_chat");
            Assert.True(IsOpen);
            game.Host.RunUntil(() => InputController.canInput);
            game.Host.Click(corner);
            Assert.False(IsOpen);
            game.Host.Run(1);
        }
    }
}
