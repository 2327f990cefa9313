namespace Pexlor;

/// <summary>Pieces that lie to each other as in the picture, over their shadows, with one of them at an object's origin.</summary>
public sealed class PieceCluster
{
    private readonly PieceShadow[] shadows;
    private readonly PieceImage[] faces;

    public PieceCluster(Node node, IReadOnlyList<PiceDetails> pieces, PiceDetails pivot, SharpPieces sharp)
    {
        Node = node;
        var members = pieces.ToHashSet();
        Vector2 PlaceOf(PiceDetails piece) => piece._DummyPosition - pivot._DummyPosition;
        bool IsEnclosed(PiceDetails piece) => piece._AllAdjacentPieces.Count(members.Contains) == 8;

        shadows = [.. pieces.Where(piece => !IsEnclosed(piece)).Select(piece => PieceShadow.Create(node, piece, sharp.Art, PlaceOf(piece)))];

        // Each piece's hair of shadow falls on those before it; in the picture's order, all seams look alike.
        faces = [.. pieces.OrderBy(piece => piece._PiceName).Select(piece => PieceImage.Create(node, piece, sharp, PlaceOf(piece)))];
    }

    public Node Node { get; }

    /// <summary>From 0, lying, to 1, held.</summary>
    public void SetHeight(float height)
    {
        foreach (var shadow in shadows)
            shadow.Height = height;
    }

    public void LeaveOut(IReadOnlySet<PiceDetails> pieces)
    {
        foreach (var shadow in shadows)
            shadow.Node.ActiveSelf = !pieces.Contains(shadow.Piece);
        foreach (var face in faces)
            face.Node.ActiveSelf = !pieces.Contains(face.Piece);
    }
}
