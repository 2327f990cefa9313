namespace Pexlor;

/// <summary>The shadow of one loose piece, which deepens as the piece is lifted.</summary>
public sealed class PieceShadow : Graphic
{
    /// <summary>How far the rim shows beyond the piece, in board units; less would be lost among 840 pieces.</summary>
    private const float LeastRim = 4.5f;
    private const float RimShare = 0.028f;

    private SharpPieces sharp = null!;
    private PieceSprite? rim;
    private float rimDensity;

    public PiceDetails Piece { get; private set; } = null!;

    /// <summary>From 0, lying, to 1, held.</summary>
    public float Height { get; set => Change(ref field, value); }

    /// <summary>Adds a bright rim, and lets the shadow fall as that of a piece which lies higher.</summary>
    public bool IsRimmed { get; set => Change(ref field, value); }

    public override float Overhang => (Height > 0 || IsRimmed ? sharp.Art.HeldShadows : sharp.Art.LyingShadows).Reach;

    public static PieceShadow Create(Node parent, PiceDetails piece, SharpPieces sharp, Vector2 position = default)
    {
        var node = new Node($"Shadow_{piece._PiceName}", parent) { Size = piece._MaskSprite.Size, AnchoredPosition = position };
        return node.Add(new PieceShadow { Piece = piece, sharp = sharp });
    }

    public override void Draw(SKCanvas canvas, SKRect rect)
    {
        sharp.Art.LyingShadows.Draw(canvas, Piece, 1 - Height, sharp.ShadowOf(Piece));
        sharp.Art.HeldShadows.Draw(canvas, Piece, IsRimmed ? 1 : Height);
        if (IsRimmed)
        {
            RimFor(new Vector2(canvas.TotalMatrix.ScaleX, canvas.TotalMatrix.SkewY).Length()).Draw(canvas);
        }
    }

    protected override void Destroyed() => rim?.Image.Dispose();

    /// <summary>Kept in pixels, and made anew when a zoom of about twice or half as much has come to rest: strokes are slow, and a table may hold hundreds.</summary>
    private PieceSprite RimFor(float pixelsPerUnit)
    {
        if (rim is { } drawn && (!sharp.IsSettled || (pixelsPerUnit <= rimDensity && pixelsPerUnit > rimDensity * 0.45f)))
        {
            return drawn;
        }

        rim?.Image.Dispose();
        rimDensity = MathF.Pow(2, MathF.Ceiling(MathF.Log2(pixelsPerUnit)));
        var width = Math.Max(LeastRim, RimShare * sharp.Art.Layout.BoxSize.X);
        var frame = PieceFrame.Around(Piece, rimDensity, turns: 0, marginPixels: (2 * width * rimDensity) + 1);
        using var surface = SKSurface.Create(Texture.Format(frame.Size.Width, frame.Size.Height));
        surface.Canvas.Clear();
        surface.Canvas.SetMatrix(frame.FromPiece.ToSkia());
        using var outline = Piece._MaskSprite.ToPath();
        using var pen = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round };
        foreach (var (share, colour) in new[] { (3, "navyDeep/70"), (2, "white") })
        {
            (pen.StrokeWidth, pen.Color) = (share * width, Theme.Color(colour));
            surface.Canvas.DrawPath(outline, pen);
        }

        var made = new PieceSprite(surface.Snapshot(), SKRect.Create(frame.Size), frame.ToPiece);
        rim = made;
        return made;
    }
}
