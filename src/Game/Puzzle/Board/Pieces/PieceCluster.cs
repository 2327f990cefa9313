namespace Pexlor;

/// <summary>Pieces that lie to each other as in the picture, over their shadows, with one of them at an object's origin.</summary>
public sealed class PieceCluster
{
    private readonly List<PieceShadow> shadows = [];
    private readonly List<PieceImage> faces = [];
    private readonly HashSet<PiceDetails> members = [];
    private readonly SharpPieces sharp;

    public PieceCluster(Node node, IReadOnlyList<PiceDetails> pieces, PiceDetails pivot, SharpPieces sharp)
    {
        (Node, Pivot, this.sharp) = (node, pivot, sharp);
        Add(pieces);
    }

    public Node Node { get; }

    /// <summary>The piece at the origin.</summary>
    public PiceDetails Pivot { get; }

    /// <summary>Takes in those of the pieces that are new. The others stay as they are, and so are not drawn again.</summary>
    public void Add(IReadOnlyList<PiceDetails> pieces)
    {
        var added = pieces.Except(members).OrderBy(piece => piece._PiceName).ToList();
        members.UnionWith(added);

        foreach (var hidden in shadows.FindAll(shadow => IsEnclosed(shadow.Piece)))
        {
            shadows.Remove(hidden);
            hidden.Node.DestroyNow();
        }

        foreach (var piece in added.Where(piece => !IsEnclosed(piece)))
        {
            shadows.Add(PieceShadow.Create(Node, piece, sharp, PlaceOf(piece)));
            shadows[^1].Node.SiblingIndex = shadows.Count - 1;
        }

        // Each piece's hair of shadow falls on those before it; in the picture's order, all seams look alike.
        foreach (var piece in added)
        {
            var index = faces.FindLastIndex(face => face.Piece._PiceName < piece._PiceName) + 1;
            faces.Insert(index, PieceImage.Create(Node, piece, sharp, PlaceOf(piece)));
            faces[index].Node.SiblingIndex = shadows.Count + index;
        }
    }

    /// <summary>From 0, lying, to 1, held.</summary>
    public void SetHeight(float height)
    {
        foreach (var shadow in shadows)
        {
            shadow.Height = height;
        }
    }

    /// <summary>Sets the pieces off with a bright rim, where a shadow alone would be lost.</summary>
    public void SetRimmed(bool isRimmed)
    {
        foreach (var shadow in shadows)
        {
            shadow.IsRimmed = isRimmed;
        }
    }

    public void LeaveOut(IReadOnlySet<PiceDetails> pieces)
    {
        foreach (var shadow in shadows)
        {
            shadow.Node.ActiveSelf = !pieces.Contains(shadow.Piece);
        }

        foreach (var face in faces)
        {
            face.Node.ActiveSelf = !pieces.Contains(face.Piece);
        }
    }

    private Vector2 PlaceOf(PiceDetails piece) => piece._DummyPosition - Pivot._DummyPosition;

    private bool IsEnclosed(PiceDetails piece) => piece._AllAdjacentPieces.Length == 8 && members.IsSupersetOf(piece._AllAdjacentPieces);
}
