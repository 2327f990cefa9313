/*
 * Checks the disk cache of a puzzle's atlas, which is a picture and a JSON file of rectangles
 * under one name. Cache sets one up over a plain coloured picture, and Keep loads or builds the
 * atlas and has it stored. MiddleOfAPiece then reads one pixel, whose colour tells whether an
 * atlas came from disk or was built anew.
 */
namespace Pexlor.Tests;

public sealed class AtlasCacheTests : IDisposable
{
    private const string Name = "sunset_24_0_zoom";

    private readonly HeadlessHost host = new();

    private static string[] Files => [.. Directory.GetFiles(Folders.Cache).Select(file => Path.GetFileName(file)).Order()];

    private static string PictureFile => Path.Combine(Folders.Cache, Name + ".png");

    [Fact]
    public async Task OnlyThePuzzleLeftLastIsKeptAndItsPairIsReadNotRewritten()
    {
        await Keep(Cache("other_24_0", SKColors.Red));
        await Keep(Cache(Name, SKColors.Red));
        Assert.Equal([Name + ".json", Name + ".png"], Files);
        // The picture lies on disk back to front: a PNG starts with one byte and then P, N, G, so
        // the file ends in G, N, P and that byte.
        Assert.Equal("GNP"u8.ToArray(), File.ReadAllBytes(PictureFile)[^4..^1]);

        // Pixels that no press would make prove where the atlas came from.
        using (var built = await Cache(Name, SKColors.Red).LoadOrBuild())
        using (var marked = Texture.Draw(built.Texture.Width, built.Texture.Height, canvas => canvas.Clear(SKColors.Blue)))
        {
            // The size is that of the built atlas, so the kept rectangles still fit, and the bytes
            // are reversed as the cache expects them.
            File.WriteAllBytes(PictureFile, [.. Enumerable.Reverse(marked.EncodePng())]);
        }

        await Keep(Cache(Name, SKColors.Red));
        Assert.Equal(SKColors.Blue, MiddleOfAPiece(await Cache(Name, SKColors.Red).LoadOrBuild()));

        AtlasCache.Delete(Name);
        host.Step();
        Assert.Empty(Files);
    }

    [Theory]
    [InlineData("another effect")]
    [InlineData("another mirror variant")]
    [InlineData("torn picture")]
    [InlineData("empty picture")]
    [InlineData("torn rectangles")]
    [InlineData("no rectangles")]
    public async Task APairThatDoesNotFitIsThrownAwayAndTheAtlasBuiltAnew(string fault)
    {
        await Keep(Cache(Name, fault == "another effect" ? SKColors.Gray : SKColors.Red, flip: fault == "another mirror variant" ? 3 : 0));
        var rectangles = Path.ChangeExtension(PictureFile, "json");
        if (fault.EndsWith("picture", StringComparison.Ordinal))
        {
            // As the file is reversed, its last 300 bytes are the start of the PNG: the header is
            // intact and the rest is missing.
            File.WriteAllBytes(PictureFile, fault == "torn picture" ? File.ReadAllBytes(PictureFile)[^300..] : []);
        }
        else if (fault == "torn rectangles")
        {
            File.WriteAllText(rectangles, "{\"rects\":[{");
        }
        else if (fault == "no rectangles")
        {
            File.Delete(rectangles);
        }

        Assert.Equal(SKColors.Red, MiddleOfAPiece(await Cache(Name, SKColors.Red).LoadOrBuild()));
        // LoadOrBuild writes nothing itself, so an empty folder shows that the misfit pair was
        // deleted and not yet replaced.
        Assert.Empty(Files);
    }

    [Fact]
    public async Task ANameCannotLeadOutOfTheCacheFolder()
    {
        await Keep(Cache("../escape_24_0", SKColors.Red));
        Assert.Empty(Directory.GetFiles(host.Data, "escape*", SearchOption.AllDirectories));
    }

    public void Dispose() => host.Dispose();

    private static AtlasCache Cache(string name, SKColor color, int flip = 0)
    {
        var layout = ReadXml.Read(24, new(flip))!;
        return new AtlasCache(name, new PiecePress(Texture.Draw(300, 216, canvas => canvas.Clear(color)), PieceLook.Of(layout)), layout);
    }

    private static Task Keep(AtlasCache cache) => cache.Keep(cache.LoadOrBuild());

    /// <summary>
    /// The rectangles are fractions of the texture, so their middle is scaled by its width and
    /// height to get a pixel.
    /// </summary>
    private static SKColor MiddleOfAPiece(PuzzleAtlas atlas) =>
        atlas.Texture.Pixel((int)(atlas.atlasTexturesRects[8].MidX * atlas.Texture.Width), (int)(atlas.atlasTexturesRects[8].MidY * atlas.Texture.Height));
}
