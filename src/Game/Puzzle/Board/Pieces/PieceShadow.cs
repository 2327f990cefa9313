namespace Pexlor;

/// <summary>The shadow of one loose piece, which deepens as the piece is lifted.</summary>
public sealed class PieceShadow : Graphic
{
    private SharpPieces sharp = null!;

    public PiceDetails Piece { get; private set; } = null!;

    /// <summary>From 0, lying, to 1, held.</summary>
    public float Height { get; set => Change(ref field, value); }

    public override float Overhang => (Height > 0 ? sharp.Art.HeldShadows : sharp.Art.LyingShadows).Reach;

    public static PieceShadow Create(Node parent, PiceDetails piece, SharpPieces sharp, Vector2 position = default)
    {
        var node = new Node($"Shadow_{piece._PiceName}", parent) { Size = piece._MaskSprite.Size, AnchoredPosition = position };
        return node.Add(new PieceShadow { Piece = piece, sharp = sharp });
    }

    public override void Draw(SKCanvas canvas, SKRect rect)
    {
        sharp.Art.LyingShadows.Draw(canvas, Piece, 1 - Height, sharp.ShadowOf(Piece));
        sharp.Art.HeldShadows.Draw(canvas, Piece, Height);
    }
}
