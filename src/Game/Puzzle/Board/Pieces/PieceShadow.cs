namespace Pexlor;

/// <summary>The shadow of one loose piece, which deepens as the piece is lifted.</summary>
public sealed class PieceShadow : Graphic
{
    /// <summary>How far the rim shows beyond the piece, in board units; less would be lost among 840 pieces.</summary>
    private const float LeastRim = 4.5f;
    private const float RimShare = 0.028f;

    private SharpPieces sharp = null!;
    private SKPath? outline;
    private SKPaint? pen;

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
            var rim = Math.Max(LeastRim, RimShare * sharp.Art.Layout.BoxSize.X);
            Stroke(canvas, 3 * rim, "navyDeep/70");
            Stroke(canvas, 2 * rim, "white");
        }
    }

    protected override void Destroyed()
    {
        outline?.Dispose();
        pen?.Dispose();
    }

    private void Stroke(SKCanvas canvas, float width, string colour)
    {
        outline ??= Piece._MaskSprite.ToPath();
        pen ??= new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round };
        (pen.StrokeWidth, pen.Color) = (width, Theme.Color(colour));
        canvas.DrawPath(outline, pen);
    }
}
