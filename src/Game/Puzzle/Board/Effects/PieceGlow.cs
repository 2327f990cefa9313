namespace Pexlor;

/// <summary>A light that swells and fades on some pieces. It lies over them, so the table beneath need not be drawn anew.</summary>
public sealed class PieceGlow : Graphic
{
    /// <summary>The share of its time in which it swells.</summary>
    private const float Attack = 0.25f;

    private readonly SKPaint paint = new() { IsAntialias = true };
    private PiceDetails[] pieces = [];
    private SKPath shape = null!;
    private float strength;

    /// <param name="board">An object whose local coordinates are board units.</param>
    public static void Show(Node board, PiceDetails[] pieces, float strength, float seconds, float delay = 0)
    {
        if (pieces.Length == 0)
        {
            return;
        }

        var shape = Outline(pieces);
        var bounds = shape.Bounds;
        var node = new Node(nameof(PieceGlow), board) { Size = new Vector2(bounds.Width, bounds.Height) };
        node.LocalPosition = new Vector2(bounds.MidX, -bounds.MidY);
        var glow = node.Add(new PieceGlow { pieces = pieces, shape = shape, Color = Theme.Color("white") });

        void Shine(float share) => glow.Change(ref glow.strength, strength * Math.Min(share / Attack, (1 - share) / (1 - Attack)));
        Tweens.Number(glow, nameof(strength), () => 0, Shine, 1, seconds).After(delay).Eased(Ease.Linear).OnComplete(node.Destroy);
    }

    /// <summary>Puts out the lights on pieces that are about to move.</summary>
    public static void Remove(Node board, IReadOnlySet<PiceDetails> pieces)
    {
        foreach (var child in board.Children)
        {
            if (child.Get<PieceGlow>() is { } glow && pieces.Overlaps(glow.pieces))
            {
                child.Destroy();
            }
        }
    }

    public override void Draw(SKCanvas canvas, SKRect rect)
    {
        paint.Color = Color.WithAlpha((byte)(255 * Math.Clamp(strength, 0, 1)));
        canvas.Save();
        canvas.Translate(-shape.Bounds.MidX, -shape.Bounds.MidY);
        canvas.DrawPath(shape, paint);
        canvas.Restore();
    }

    protected override void Destroyed()
    {
        shape.Dispose();
        paint.Dispose();
    }

    private static SKPath Outline(PiceDetails[] pieces)
    {
        using var builder = new SKPathBuilder();
        foreach (var piece in pieces)
        {
            using var path = piece._MaskSprite.ToPath();
            builder.AddPath(path, SKMatrix.CreateRotationDegrees(-piece.Angle).PostConcat(SKMatrix.CreateTranslation(piece.Position.X, -piece.Position.Y)));
        }

        return builder.Detach();
    }
}
