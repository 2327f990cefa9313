namespace Pexlor;

/// <summary>All pieces of a puzzle, upright, in one texture.</summary>
public sealed class PuzzleAtlas : IDisposable
{
    public const int LargestSide = 4096;

    private const int Padding = 2;

    /// <summary>Pieces come from here only while the board is being zoomed, which hides that they are a little soft. At 1.75 every cut would still fit.</summary>
    private const float HighestDensity = 1;

    private readonly PieceSprite[] sprites;

    private PuzzleAtlas(Texture texture, Plan plan)
    {
        Texture = texture;
        atlasTexturesRects = plan.Fractions;
        sprites = [.. plan.Frames.Select((frame, index) => new PieceSprite(texture.Image, plan.Places[index], frame.ToPiece))];
    }

    public Texture Texture { get; }

    /// <summary>Each piece's rectangle, as shares of the texture from its upper left corner.</summary>
    public IReadOnlyList<SKRect> atlasTexturesRects { get; }

    public PieceSprite this[PiceDetails piece] => sprites[piece._PiceName];

    /// <summary>Presses every piece straight into its place, on all cores.</summary>
    public static PuzzleAtlas capturePieceGenerate(PiecePress press, IReadOnlyList<PiceDetails> pieces)
    {
        var plan = Pack(press, pieces);
        using var bitmap = new SKBitmap(Texture.Format(plan.Size.Width, plan.Size.Height));
        bitmap.Erase(SKColors.Empty);
        var (pixels, rowBytes) = (bitmap.GetPixels(), bitmap.RowBytes);
        Parallel.For(0, pieces.Count, index =>
            press.Press(pieces[index], plan.Frames[index], pixels + plan.Places[index].Top * rowBytes + plan.Places[index].Left * sizeof(uint), rowBytes));
        bitmap.SetImmutable();
        return new PuzzleAtlas(new Texture(SKImage.FromBitmap(bitmap)), plan);
    }

    /// <summary>Takes a stored texture over; none when its rectangles are not the ones these pieces need.</summary>
    public static PuzzleAtlas? Adopt(Texture texture, IReadOnlyList<SKRect> rects, PiecePress press, IReadOnlyList<PiceDetails> pieces)
    {
        static SKPoint Corner(SKRect rect) => rect.Location;

        var plan = Pack(press, pieces);
        if (plan.Size == new SKSizeI(texture.Width, texture.Height) && rects.Select(Corner).SequenceEqual(plan.Fractions.Select(Corner)))
        {
            return new PuzzleAtlas(texture, plan);
        }

        texture.Dispose();
        return null;
    }

    public void Dispose() => Texture.Dispose();

    /// <summary>Lays the pieces on shelves, the tallest first, in a texture that comes out about square.</summary>
    private static Plan Pack(PiecePress press, IReadOnlyList<PiceDetails> pieces)
    {
        var frames = pieces.Select(piece => press.FrameOf(piece, Math.Min(press.Density, HighestDensity), turns: 0)).ToArray();
        var area = frames.Sum(frame => (frame.Size.Width + Padding) * (frame.Size.Height + Padding));
        var width = Math.Min(LargestSide, (int)Math.Sqrt(area) + frames.Max(frame => frame.Size.Width));
        var places = new SKRectI[frames.Length];
        var (x, y, size) = (0, 0, SKSizeI.Empty);
        foreach (var index in Enumerable.Range(0, frames.Length).OrderByDescending(index => frames[index].Size.Height))
        {
            if (x + frames[index].Size.Width > width)
            {
                (x, y) = (0, size.Height + Padding);
            }

            var place = places[index] = SKRectI.Create(new SKPointI(x, y), frames[index].Size);
            x = place.Right + Padding;
            size = new SKSizeI(Math.Max(size.Width, place.Right), Math.Max(size.Height, place.Bottom));
        }

        return new Plan(size, frames, places);
    }

    private sealed record Plan(SKSizeI Size, PieceFrame[] Frames, SKRectI[] Places)
    {
        public SKRect[] Fractions => Array.ConvertAll(Places, place => SKRect.Create(
            (float)place.Left / Size.Width, (float)place.Top / Size.Height, (float)place.Width / Size.Width, (float)place.Height / Size.Height));
    }
}
