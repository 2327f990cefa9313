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

        game.Host.Run(0.6);
        Assert.Null(Toast.ShownId);
    }
}
