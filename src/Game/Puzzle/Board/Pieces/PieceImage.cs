namespace Pexlor;

/// <summary>The face of one piece, on an object whose units are board units.</summary>
public sealed class PieceImage : Graphic
{
    private SharpPieces sharp = null!;

    public PiceDetails Piece { get; private set; } = null!;

    // The hair of shadow is never thinner than a pixel, which is several units when zoomed out.
    public override float Overhang => sharp.Art.Press.Look.Hair + 3;

    /// <summary>Makes an object, named by the piece's number, that shows it.</summary>
    public static PieceImage Create(Node parent, PiceDetails piece, SharpPieces sharp, Vector2 position = default)
    {
        var node = new Node($"{piece._PiceName}", parent) { Size = piece._MaskSprite.Size, AnchoredPosition = position };
        return node.Add(new PieceImage { Piece = piece, sharp = sharp });
    }

    public override void Draw(SKCanvas canvas, SKRect rect) => sharp.SpriteOf(Piece).Draw(canvas);
}
