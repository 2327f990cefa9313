using System.Text;

namespace Pexlor.Tests;

public sealed class AudioReplaceTests : IDisposable
{
    private static readonly byte[] Wave = [.. "RIFF\0\0\0\0WAVEfmt \u0010\0\0\0\u0001\0\u0001\0\0\u0020\0\0\0\u0040\0\0\u0002\0\u0010\0data\u0002\0\0\0\0\0"u8];

    private readonly TestGame game = new();
    private readonly Dictionary<string, byte[]> server = new()
    {
        ["AudioDetails.xml"] = Encoding.UTF8.GetBytes("""
            <list>
              <audio tag="tap" audioToReplace="new tap" />
              <audio tag="tap" audioToReplace="second" />
              <audio tag="coin" audioToReplace="gone" />
              <audio tag="star" audioToReplace="../escape" />
            </list>
            """),
        [""] = Encoding.UTF8.GetBytes("""<a href="gone.wav"> <a href='new%20tap.wav'> <a href="second.wav"> <a href="../escape.wav">"""),
        ["new tap.wav"] = Wave,
        ["second.wav"] = Wave,
        ["../escape.wav"] = Wave,
    };

    public void Dispose() => game.Dispose();

    [Fact]
    public void ListedSoundsStandInAndAreKeptUntilANewListArrives()
    {
        var status = Replace();
        Assert.Equal("Replaced sounds are : \nNot there error gone.wav\ntap-->new tap", status);
        Assert.Equal(["new tap.wav"], SafeFile.List("Sounds", "*.wav"));
        Assert.False(SafeFile.Exists("escape.wav"));
        Assert.Equal("new tap", Tap());

        server.Clear();
        Assert.Equal("Audio file not found ... ", Replace());
        game.Restart();
#if DEBUG
        Assert.Equal("new tap", Tap());
#else
        Assert.Equal("tap", Tap());
#endif

        SafeFile.Write("Sounds/mine.wav", Wave);
        server["AudioDetails.xml"] = [.. "<list />"u8];
        Assert.StartsWith("No sounds available", Replace());
        Assert.Equal("tap", Tap());
        Assert.Equal(["mine.wav"], SafeFile.List("Sounds", "*.wav"));
    }

    private static string Tap()
    {
        UIAudioController.Instance.OnButtonTap();
        return Sound.Played[^1].Name;
    }

    private string Replace()
    {
        var manager = AudioReplaceManager.Instance;
        manager.Fetch = address => server.TryGetValue(Uri.UnescapeDataString(address.Split('/')[^1]), out var file)
            ? Task.FromResult(file)
            : Task.FromException<byte[]>(new HttpRequestException("Not there"));
        manager.StartReplacingAudio();
        game.Host.RunUntil(() => !manager.IsRunning);
        return manager.Status;
    }
}
