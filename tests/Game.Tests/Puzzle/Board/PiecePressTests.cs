/*
 * Checks how pieces are cut out of a picture, one by one through PiecePress and together in an
 * atlas. The pictures are known beforehand, a colour ramp, plain grey or plain red, so a pixel
 * read back tells where it was cut or how it was lit. Their sides stand at 25 to 18. xUnit makes a
 * new instance of the class for each case, so each has its own host, which Dispose ends.
 */
namespace Pexlor.Tests;

public sealed class PiecePressTests : IDisposable
{
    private readonly HeadlessHost host = new();

    [Theory]
    [InlineData(24, 0, 0.5f)]
    [InlineData(140, 1, 0.77f)]
    [InlineData(280, 2, 0.31f)]
    [InlineData(840, 3, 1f)]
    public void PiecesOfEveryMirrorVariantCloseUpToTheUnmirroredPicture(int count, int flip, float density)
    {
        var layout = ReadXml.Read(count, new(flip))!;
        using var picture = Ramp(750, 540);
        var press = new PiecePress(picture, PieceLook.Of(layout));
        var size = PuzzleLayout.BoardSize * density;
        var middle = Vector2.Round(size / 2);
        using var whole = Texture.Draw((int)size.X, (int)size.Y, canvas =>
        {
            foreach (var piece in layout.totalPiecesList)
            {
                // Board places count upwards from the middle and canvas rows count downwards,
                // hence the negative density for y.
                var centre = middle + piece._DummyPosition * new Vector2(density, -density);
                canvas.SetMatrix(SKMatrix.CreateScaleTranslation(density, density, centre.X, centre.Y));
                press.Press(piece, density, turns: 0).Draw(canvas);
            }
        });

        // The outer rim has no neighbour to close it up, so two pixels are left out there. Further
        // in, an alpha below 235 would be a gap between pieces.
        using var inside = whole.Cropped(new SKRectI(2, 2, whole.Width - 2, whole.Height - 2));
        Assert.InRange(inside.ReadPixels().Min(pixel => pixel.Alpha), 235, 255);
        Assert.All(layout.totalPiecesList, piece =>
        {
            // Turns a place measured from the middle into a share from the upper left: (0, 0)
            // becomes (0.5, 0.5), where red and green are near 127. The tolerance of 6 in 255 is
            // about 2.4 percent of a side.
            var share = layout.CellCentre(piece._ColumnId, piece._RowId) / PuzzleLayout.BoardSize * new Vector2(1, -1) + new Vector2(0.5f);
            var shown = whole.Pixel((int)(share.X * size.X), (int)(share.Y * size.Y));
            Assert.InRange(Vector2.Distance(new Vector2(shown.Red, shown.Green), share * 255), 0, 6);
        });
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    [InlineData(2, 2)]
    [InlineData(3, 3)]
    public void LightFallsFromTheUpperLeftHoweverAPieceIsMirroredOrTurned(int flip, int turns)
    {
        var layout = ReadXml.Read(24, new(flip))!;
        using var grey = Texture.Draw(150, 108, canvas => canvas.Clear(SKColors.Gray));
        using var pressed = new Texture(new PiecePress(grey, PieceLook.Of(layout)).Press(layout.totalPiecesList[8], 1, turns).Image);

        // Takes the opaque pixels of the columns in the middle half, from top to bottom. The
        // fourth from either end is held against the plain grey of 128: brighter above, darker
        // below.
        var columns = Enumerable.Range(pressed.Width / 4, pressed.Width / 2)
            .Select(x => Enumerable.Range(0, pressed.Height).Select(y => pressed.Pixel(x, y)).Where(pixel => pixel.Alpha == 255).ToList())
            .ToList();
        Assert.InRange(columns.Average(column => column[3].Red), 145, 255);
        Assert.InRange(columns.Average(column => column[^4].Red), 0, 115);
    }

    [Theory]
    [InlineData(24, 2250, 1)]
    [InlineData(840, 1200, 0.8f)]
    [InlineData(840, 4000, 1)]
    public void TheAtlasHoldsEveryPieceApartAndUnshrunk(int count, int pictureWidth, float density)
    {
        var layout = ReadXml.Read(count, new())!;
        using var picture = Texture.Draw(pictureWidth, pictureWidth * 18 / 25, canvas => canvas.Clear(SKColors.Red));
        using var atlas = PuzzleAtlas.capturePieceGenerate(new PiecePress(picture, PieceLook.Of(layout)), layout.totalPiecesList);

        Assert.InRange(Math.Max(atlas.Texture.Width, atlas.Texture.Height), 1, PuzzleAtlas.LargestSide);
        var rects = atlas.atlasTexturesRects;
        Assert.All(layout.totalPiecesList, piece =>
        {
            var rect = rects[piece._PiceName];
            // The rectangles are shares of the atlas, and the one that each meets is itself. Times
            // the atlas width, it may exceed the mask by up to 20 pixels but never be narrower.
            Assert.Single(rects, rect.IntersectsWith);
            Assert.InRange(rect.Width * atlas.Texture.Width - piece._MaskSprite.Size.X * density, 0, 20);
            Assert.Equal(SKColors.Red, atlas.Texture.Pixel((int)(rect.MidX * atlas.Texture.Width), (int)(rect.MidY * atlas.Texture.Height)));
        });
    }

    public void Dispose() => host.Dispose();

    /// <summary>Red grows to the right and green downwards, so a pixel says where it was cut.</summary>
    private static Texture Ramp(int width, int height) => Texture.Draw(width, height, canvas =>
    {
        using var across = SKShader.CreateLinearGradient(default, new SKPoint(width, 0), [SKColors.Black, SKColors.Red], SKShaderTileMode.Clamp);
        using var down = SKShader.CreateLinearGradient(default, new SKPoint(0, height), [SKColors.Black, SKColors.Lime], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = SKShader.CreateCompose(across, down, SKBlendMode.Plus) };
        canvas.DrawPaint(paint);
    });
}
