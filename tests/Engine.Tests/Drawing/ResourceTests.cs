namespace Pexlor.Engine.Tests;

public sealed class ResourceTests : IDisposable
{
    private readonly HeadlessHost host = new(new HeadlessOptions { Width = 200, Height = 200 });

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData("ink", 0xFF1E2A45)]
    [InlineData("ink/40", 0x661E2A45u)]
    [InlineData("#102030", 0xFF102030)]
    [InlineData("#10203040", 0x40102030u)]
    [InlineData("ink/", null)]
    [InlineData("#12", null)]
    [InlineData("mauve", null)]
    public void ColoursAreReadByNameOrDigits(string name, uint? expected) =>
        Assert.Equal(expected, Theme.TryColor(name, out var color) ? (uint)color : null);

    [Fact]
    public void ABrokenThemeIsNamedInTheLogAndTheOldOneStays()
    {
        var (packaged, ink) = (Folders.Resources, Theme.Color("ink"));
        var file = Path.Combine(Directory.CreateDirectory(Path.Combine(host.Data, "Theme")).FullName, "theme.json");
        File.WriteAllText(file, """{ "colors": { "ink": 3 """);
        Theme.Load();
        Folders.Resources = host.Data;
        Theme.Reload();
        Folders.Resources = packaged;

        Assert.Equal(ink, Theme.Color("ink"));
        Assert.Contains(host.Logged, entry => entry.Message.Contains(file));
    }

    [Theory]
    [InlineData("skin")]
    [InlineData("icon")]
    [InlineData("art")]
    [InlineData("picture")]
    public void AnUnknownLookIsLoggedAndShowsAStandIn(string kind)
    {
        Template.FromText($"""<Node><Canvas fit="window" /><Image {kind}="no-such-{kind}" /></Node>""");

        Assert.Contains(host.Render().ReadPixels(), pixel => pixel != SKColors.Black);
        Assert.Contains(host.Logged, entry => entry.Message.Contains($"no-such-{kind}"));
    }

    [Fact]
    public void EveryPackagedDrawingCanBeRead() => Assert.All(
        Directory.GetFiles(Path.Combine(Folders.Resources, "Pictures", "Art")),
        file => Assert.NotNull(VectorArt.Find(Path.GetFileNameWithoutExtension(file))));

    [Fact]
    public void PicturesAreScaledDownWhileDecodingAndDamagedOnesRefused()
    {
        var jpeg = RedAndBlue().EncodeJpeg();

        var small = Texture.FromBytes(jpeg, maxSide: 70)!;

        Assert.Equal(new Vector2(70, 35), small.Size);
        Assert.True(small.Pixel(10, 10).Red > 240 && small.Pixel(60, 10).Blue > 240);
        Assert.Null(Texture.FromBytes(jpeg[..(jpeg.Length - 200)]));
        Assert.Null(Texture.FromBytes([]));
        Assert.Null(Texture.FromFile(Path.Combine(host.Data, "absent.png")));
        Assert.Contains(host.Logged, entry => entry.Message.Contains("absent.png"));
    }

    [Fact]
    public void ASmallFileThatWouldTakeHundredsOfMegabytesIsRefused()
    {
        using var one = new SKBitmap(new SKImageInfo(10_000, 10_000, SKColorType.Gray8, SKAlphaType.Opaque));
        var file = one.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        Assert.True(file.Length < 200_000);
        Assert.Null(Texture.FromBytes(file, maxSide: 300));
    }

    [Theory]
    [InlineData(PictureFit.Cover, 0, 0xFFFF0000)]
    [InlineData(PictureFit.Cover, 1, 0xFF0000FF)]
    [InlineData(PictureFit.Contain, 1, 0xFF000000)]
    [InlineData(PictureFit.Stretch, 1, 0xFFFF0000)]
    public void ARawImageFitsItsPictureCachedOrNot(PictureFit fit, float focus, uint upperLeft)
    {
        var window = Template.FromText("""<Node><Canvas fit="window" /></Node>""");
        var image = window.Add(new RawImage { Texture = RedAndBlue(), Fit = fit, Focus = new Vector2(focus) });
        Assert.Equal(upperLeft, (uint)host.Render().Pixel(20, 20));

        image.Cached = false;
        Assert.Equal(upperLeft, (uint)host.Render().Pixel(20, 20));

        image.Texture!.Dispose();
        Assert.Equal(SKColors.Black, host.Render().Pixel(100, 100));
    }

    /// <summary>Their wrappers alone are far too small to call the collector.</summary>
    [Fact]
    public void ForgottenPicturesDoNotPileUp()
    {
        var forgotten = Enumerable.Range(0, 40).Select(_ => new WeakReference(Texture.Draw(1000, 1000, _ => { }))).ToList();

        Assert.True(SpinWait.SpinUntil(() => forgotten.Exists(picture => !picture.IsAlive), TimeSpan.FromSeconds(20)));
    }

    [Fact]
    public void APartlyFilledImageShowsOnlyItsShare()
    {
        Template.FromText("""<Node><Canvas fit="window" /><Image fillAmount="0.3" /></Node>""");

        Assert.Equal(SKColors.White, host.Render().Pixel(20, 180));
        Assert.Equal(SKColors.Black, host.Render().Pixel(180, 20));
    }

    private static Texture RedAndBlue() => Texture.Draw(800, 400, canvas =>
    {
        canvas.Clear(SKColors.Blue);
        canvas.ClipRect(new SKRect(0, 0, 400, 400));
        canvas.Clear(SKColors.Red);
    });
}
