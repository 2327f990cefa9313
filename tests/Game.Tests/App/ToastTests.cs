namespace Pexlor.Tests;

public sealed class ToastTests
{
    [Theory]
    [InlineData("txtNotEnoughCoins", 2.9)]
    [InlineData("txt_noFileDialog", 5.7)]
    public void ALongNoticeStaysLongEnoughToBeRead(string textId, double seconds)
    {
        using var game = new TestGame();
        Toast.Show(textId);
        game.Host.Run(seconds - 0.5);
        Assert.Equal(textId, Toast.ShownId);

        game.Host.Run(0.7);
        Assert.Null(Toast.ShownId);
    }

    [Theory]
    [InlineData("puzzle-setup", "txt_photoCopied")]
    [InlineData("account-code", "txt_codeCopied")]
    [InlineData("daily-new", "txt_dailyNotFetched")]
    [InlineData("friends-invite", "txt_awardCopied")]
    [InlineData("hint-shop", "txtNotEnoughTickets")]
    [InlineData("puzzle-finished", "txt_pictureSaved")]
    [InlineData("rooms", "txtNotEnoughCoins")]
    [InlineData("board-24", "txt_noEdgePieces")]
    [InlineData("match", "txtNotEnoughCoins")]
    public void ItHidesNoButtonAndNoWords(string scene, string textId)
    {
        using var game = TestGame.Showing(scene);
        foreach (var language in new[] { "EN", "DE" })
        {
            LocaleManager.Instance!.ChangeLocaleNow(LocaleManager.Instance.GetLocaleFromCode(language));
            foreach (var (width, height) in new[] { (1920, 1080), (1024, 768), (640, 1136) })
            {
                Screen.Resize(width, height);
                game.Host.Run(0.5);
                Toast.Show(textId);
                game.Host.Run(0.5);
                Assert.Empty(TestNotices.HiddenBy(Scene.Find<Toast>()!));
            }
        }
    }

    [Fact]
    public void ItMovesWhenAPopupOpensBeneathIt()
    {
        using var game = TestGame.Showing("home");
        Screen.Resize(640, 1136);
        Toast.Show("txt_noFileDialog");
        game.Host.Run(0.5);
        StackManager.Instance.SpawnUIScreen(QuitConfirmGame.ScreenName);
        game.Host.Run(0.6);
        Assert.Empty(TestNotices.HiddenBy(Scene.Find<Toast>()!));
    }
}
