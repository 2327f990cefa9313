namespace Pexlor.Tests;

public sealed class ServerSettingTests
{
    [Theory]
    [InlineData("http://127.0.0.1:5870", true)]
    [InlineData("https://rooms.example.com", true)]
    [InlineData("http://rooms.example.com", false)]
    [InlineData("rooms.example.com", false)]
    public void OnlyAnAddressThatKeepsTheSecretIsUsed(string address, bool isUsed)
    {
        using var game = new TestGame(prepare: () =>
        {
            SafeFile.Write("BackEnd/settings.txt", $"SERVER = {address}");
            SafeFile.Flush();
        });

        Assert.Equal(isUsed, NetworkManager.HasServer);
        Assert.Equal(isUsed, Record.Exception(() => CommandLine.Parse(["--server", address])) is null);
    }

    [Fact]
    public void EachServerHasASecretOfItsOwnThatLastsAndIsNotStoredInTheClear()
    {
        var (one, other) = (new Uri("https://one.example.com"), new Uri("https://other.example.com"));
        using var game = new TestGame();
        var secret = RoomServerLink.SecretFor(one);
        game.Restart();

        Assert.Equal(secret, RoomServerLink.SecretFor(one));
        Assert.DoesNotContain(Convert.ToHexString(secret), SafeFile.ReadText(Path.Combine("Servers", SafeFile.List("Servers", "*.secret").Single())));
        Assert.NotEqual(secret, RoomServerLink.SecretFor(other));
    }
}
