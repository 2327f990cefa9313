namespace Pexlor.Engine.Tests;

public sealed class DesktopTests : IDisposable
{
    private static readonly SKRectI[] TwoScreens = [SKRectI.Create(0, 0, 1920, 1080), SKRectI.Create(-1280, 0, 1280, 720)];

    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void LaterStartsHandTheirLinkToTheFirstUntilItEnds()
    {
        var links = new List<string?>();
        using var arrived = new SemaphoreSlim(0);
        void Count() => arrived.Release();
        MainQueue.Posted += Count;
        using (var first = SingleInstance.Claim(Folders.Persistent, null, links.Add))
        {
            Assert.NotNull(first);

            // The second start comes by a symbolic link, which Windows lets few make.
            var otherWay = Path.Combine(Folders.Cache, "way");
            var folder = OperatingSystem.IsWindows() ? Folders.Persistent : Directory.CreateSymbolicLink(otherWay, Folders.Persistent).FullName;
            foreach (var link in (string?[])["pexlor://puzzle?data=富士", null])
            {
                Assert.Null(SingleInstance.Claim(folder, link, links.Add));
                Assert.True(arrived.Wait(TimeSpan.FromSeconds(10)));
            }

            using var otherProfile = SingleInstance.Claim(Folders.Cache, "not for the first", links.Add);
            Assert.NotNull(otherProfile);
        }

        MainQueue.Posted -= Count;
        host.Step();

        Assert.Equal(["pexlor://puzzle?data=富士", null], links);
        using var next = SingleInstance.Claim(Folders.Persistent, null, links.Add);
        Assert.NotNull(next);
    }

    [Theory]
    [InlineData(100, 80, 1000, 700, true)]
    [InlineData(-1200, 30, 1000, 650, true)]
    [InlineData(2500, 80, 1000, 700, false)]
    [InlineData(100, -300, 1000, 700, false)]
    [InlineData(0, 0, 3000, 2000, false)]
    [InlineData(100, 80, 10, 10, false)]
    public void ARememberedWindowStaysWhereItWasOnlyIfItCanBeUsedThere(int x, int y, int width, int height, bool stays)
    {
        var left = new WindowPlacement(SKRectI.Create(x, y, width, height), FullScreen: true);
        left.Save();

        var opened = WindowPlacement.Load()!.Value.On(TwoScreens);

        Assert.Equal(stays, opened == left);
        Assert.True(opened.FullScreen);
        Assert.Contains(TwoScreens, screen => screen.Contains(opened.Bounds));
        Assert.True(opened.Bounds is { Width: >= 640, Height: >= 600 });
    }

    [Fact]
    public void AWindowFromALargeScreenIsWhollyInSightOnASmallOne()
    {
        var usual = WindowPlacement.Centred(WindowPlacement.Usual, SKRectI.Create(2560, 1440));
        Assert.Equal(SKRectI.Create(240, 90, 1440, 900), usual.On([SKRectI.Create(1920, 1080)]).Bounds);
    }

    [Theory]
    [InlineData(1920, 1080, 1, 640, 600)]
    [InlineData(3840, 2160, 2, 1280, 1200)]
    [InlineData(1366, 768, 1.5f, 960, 728)]
    [InlineData(1024, 600, 2, 1024, 560)]
    public void TheSmallestWindowGrowsWithTheScreensScaleAsFarAsTheScreenAllows(int width, int height, float scale, int smallestWidth, int smallestHeight) =>
        Assert.Equal(new SKSizeI(smallestWidth, smallestHeight), WindowPlacement.SmallestOn(SKRectI.Create(width, height), scale));

    [Fact]
    public void ACopiedPictureIsTheSameAsABitmap()
    {
        using var picture = Texture.Draw(5, 3, canvas =>
        {
            canvas.Clear(SKColors.Orange);
            canvas.DrawPoint(1, 0, SKColors.Navy);
        });
        using var bitmap = SKBitmap.Decode(SdlClipboardPicture.ToBitmap(picture.Image.Encode(SKEncodedImageFormat.Png, 100).ToArray()));
        using var original = SKBitmap.FromImage(picture.Image);
        Assert.Contains(SKColors.Navy, original.Pixels);
        Assert.Equal(original.Pixels, bitmap.Pixels);
    }

    [Theory]
    [InlineData("https://example.org/help", true)]
    [InlineData("mailto:help@example.org", true)]
    [InlineData("file:///bin/sh", false)]
    [InlineData("/bin/sh", false)]
    [InlineData("--help", false)]
    public void OnlyWebAndMailAddressesAreOpened(string url, bool opened) => Assert.Equal(opened, Platform.Current.OpenUrl(url));
}
