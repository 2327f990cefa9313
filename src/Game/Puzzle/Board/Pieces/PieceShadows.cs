namespace Pexlor;

/// <summary>One kind of soft shadow for every piece. A blur has no detail, so a few pixels serve at every zoom.</summary>
public sealed class PieceShadows(PuzzleLayout layout, Shadow shadow) : IDisposable
{
    private const float SigmaPixels = 1.5f;
    private const float SigmasKept = 2.5f;

    private readonly PieceSprite?[] sprites = new PieceSprite?[layout.totalPiecesList.Count];
    private readonly SKPaint paint = new();

    /// <summary>How far it reaches beyond a piece, in board units.</summary>
    public float Reach => shadow.Y + shadow.Sigma * 4;

    /// <summary>Draws it with the canvas's origin at the piece's centre. It falls downwards however the piece is turned.</summary>
    /// <param name="enlarged">What <see cref="Enlarge"/> made, to be drawn in place of the few pixels.</param>
    public void Draw(SKCanvas canvas, PiceDetails piece, float opacity, PieceSprite? enlarged = null)
    {
        if (opacity <= 0)
        {
            return;
        }

        var pixelsPerUnit = new Vector2(canvas.TotalMatrix.ScaleX, canvas.TotalMatrix.SkewY).Length();
        var sprite = enlarged ?? SpriteOf(piece);
        paint.Color = SKColors.White.Faded(opacity);
        sprite.Draw(canvas, paint, new Vector2(0.3f, 1) * shadow.Y * pixelsPerUnit);
    }

    /// <summary>The shadow at a density and the piece's turn, in an image that the caller disposes. Several pieces may be done at once.</summary>
    public PieceSprite Enlarge(PiceDetails piece, float density)
    {
        var frame = PieceFrame.Around(piece, density, piece.Turns, marginPixels: shadow.Sigma * density * SigmasKept);
        using var surface = SKSurface.Create(Texture.Format(frame.Size.Width, frame.Size.Height));
        surface.Canvas.Clear();
        surface.Canvas.SetMatrix(frame.FromPiece.ToSkia());
        SpriteOf(piece).Draw(surface.Canvas);
        return new PieceSprite(surface.Snapshot(), SKRect.Create(frame.Size), frame.ToPiece);
    }

    public void Dispose()
    {
        foreach (var sprite in sprites)
        {
            sprite?.Image.Dispose();
        }

        paint.Dispose();
    }

    private PieceSprite SpriteOf(PiceDetails piece) => sprites[piece._PiceName] ??= Blur(piece);

    private PieceSprite Blur(PiceDetails piece)
    {
        var density = SigmaPixels / shadow.Sigma;
        var frame = PieceFrame.Around(piece, density, turns: 0, marginPixels: SigmaPixels * SigmasKept);
        using var surface = SKSurface.Create(Texture.Format(frame.Size.Width, frame.Size.Height));
        using var outline = piece._MaskSprite.ToPath(density, new SKPoint(frame.FromPiece.M31, frame.FromPiece.M32));
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, SigmaPixels);
        using var ink = new SKPaint { Color = shadow.Color, MaskFilter = blur, IsAntialias = true };
        surface.Canvas.DrawPath(outline, ink);
        return new PieceSprite(surface.Snapshot(), SKRect.Create(frame.Size), frame.ToPiece);
    }
}
