namespace Pexlor.Tests;

public sealed class CommandLineTests
{
    [Theory]
    [InlineData("--frobnicate")]
    [InlineData("--scene")]
    [InlineData("--data --offline")]
    [InlineData("--size 1440")]
    [InlineData("--size 0x900")]
    [InlineData("--at -1")]
    [InlineData("--at NaN")]
    [InlineData("--seed many")]
    [InlineData("--language XX")]
    [InlineData("--scene no-such-scene")]
    public void NonsenseIsRefused(string line) =>
        Assert.Throws<UsageException>(() => Launcher.Launch(CommandLine.Parse(line.Split(' '))));

    [Theory]
    [InlineData("", false)]
    [InlineData("--link pexlor://puzzle", false)]
    [InlineData("--offline", true)]
    [InlineData("--seed 0", true)]
    [InlineData("--at 0", true)]
    [InlineData("--language DE", true)]
    public void EveryDeveloperSwitchKeepsAwayFromThePlayersFolder(string line, bool keepsAway) =>
        Assert.Equal(keepsAway, CommandLine.Parse(line.Split(' ', StringSplitOptions.RemoveEmptyEntries)).ForDeveloper);

    [Fact]
    public void AFolderThatCannotBeMadeIsNamed()
    {
        var file = Path.GetTempFileName();
        var refusal = Assert.Throws<IOException>(() => Launcher.Launch(CommandLine.Parse(["--data", file, "--shot", "never.png"])));
        File.Delete(file);
        Assert.Contains($"{Path.Combine(file, "Persistent")}, cannot be opened", refusal.Message);
    }

    [Fact]
    public void AShotIsAPictureOfTheAskedSize()
    {
        var folder = Directory.CreateTempSubdirectory("pexlor-shot-");
        var file = Path.Combine(folder.FullName, "new", "shot.png");

        Assert.Equal(0, Launcher.Launch(CommandLine.Parse(["--scene", "gallery", "--size", "640x700", "--at", "0.5", "--shot", file])));

        using var picture = SKBitmap.Decode(file);
        folder.Delete(recursive: true);
        Assert.Equal((640, 700), (picture.Width, picture.Height));
        Assert.True(picture.Pixels.Distinct().Count() > 1000);
    }
}
