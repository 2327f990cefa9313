/*
 * Mirrors the board's state in two layers. Each piece has a face under the locked node, made once
 * in Begin and switched on or off, while each loose group has a cluster, kept by group. Refresh
 * has to be called after the state changes: it retires clusters of groups that are gone, then lays
 * the present ones in order. LateUpdate follows the zoom and has the pieces in sight prepared at
 * the new size.
 */
namespace Pexlor;

/// <summary>Shows the pieces that lie on the board, on an object whose units are board units.</summary>
public sealed class BoardView : Component
{
    private readonly Dictionary<PieceGroup, PieceCluster> clusters = [];
    /// <summary>
    /// One list, refilled by each FindInSight, so a result holds only until the next call.
    /// </summary>
    private readonly List<PiceDetails> inSight = [];

    [Child("Locked")] private Node locked = null!;
    [Child("Loose")] private Node loose = null!;
    [Child("..")] private DraftLayer draft = null!;

    private BoardState? board;
    private IReadOnlySet<PiceDetails> inAir = null!;
    private SharpPieces sharp = null!;
    private PieceImage[] lockedFaces = [];
    /// <summary>
    /// The view for which the pieces in sight were last prepared; null asks for it again, even if
    /// the view has not moved.
    /// </summary>
    private Matrix3x2? preparedFor;

    public float LockedAlpha { get => locked.Group().Alpha; set => locked.Group().Alpha = value; }

    /// <param name="leftOut">The pieces that are in the air, and so not shown here.</param>
    public void Begin(BoardState state, PieceArt art, IReadOnlySet<PiceDetails> leftOut)
    {
        (board, inAir, sharp) = (state, leftOut, new SharpPieces(art, FindInSight));
        sharp.Follow(Node.PixelsPerUnit);
        lockedFaces = [.. state.totalPiecesList.Select(piece => PieceImage.Create(locked, piece, sharp, piece._DummyPosition))];
        Refresh();
    }

    /// <summary>Shows pieces on any other object, from the same pixels as on the board.</summary>
    public PieceCluster ShowPieces(Node node, IReadOnlyList<PiceDetails> pieces, PiceDetails pivot) => new(node, pieces, pivot, sharp);

    /// <summary>Shows the state as it is now.</summary>
    public void Refresh()
    {
        foreach (var face in lockedFaces)
        {
            face.Node.ActiveSelf = face.Piece._IsFixed && !inAir.Contains(face.Piece);
        }

        // A group is never altered, only replaced, so it is out of date once its first member
        // points elsewhere. The list is copied because Retire changes the dictionary.
        foreach (var group in clusters.Keys.Where(group => group.Members[0].Group != group).ToList())
        {
            Retire(group);
        }

        var covering = board!.FindCovering(inAir);
        for (var index = 0; index < board.LooseGroups.Count; index++)
        {
            Lay(board.LooseGroups[index], index, isRimmed: covering.Contains(board.LooseGroups[index]));
        }

        preparedFor = null;
    }

    protected override void LateUpdate()
    {
        if (board is null)
        {
            return;
        }

        if (sharp.Follow(Node.PixelsPerUnit))
        {
            preparedFor = null;
            // The search starts at the table, not here, because ShowPieces also puts faces from
            // the same pixels on other objects.
            foreach (var face in Node.GetAbove<TableView>()!.Node.AllBelow<PieceImage>())
            {
                face.Invalidate();
            }
        }

        draft.Enabled = !sharp.IsSettled;
        if (preparedFor != Node.LocalToPixels && sharp.IsSettled)
        {
            preparedFor = Node.LocalToPixels;
            sharp.Prepare(FindInSight());
        }
    }

    protected override void Destroyed() => sharp?.Dispose();

    /// <summary>A group that makes up most of a new one hands its objects on, so that joining a large group costs no more than joining a small one.</summary>
    private void Retire(PieceGroup group)
    {
        clusters.Remove(group, out var cluster);
        // The old group must be more than half of the heir: 60 pieces of 100 hand over, 50 do not.
        // All its members must have gone there too, or the cluster would show strangers. TryAdd
        // comes last since it already changes the dictionary.
        if (group.Members[0].Group is { } heir && 2 * group.Members.Count > heir.Members.Count
            && group.Members.All(piece => piece.Group == heir) && clusters.TryAdd(heir, cluster!))
        {
            cluster!.Add(heir.Members);
        }
        else
        {
            cluster!.Node.DestroyNow();
        }
    }

    private void Lay(PieceGroup group, int level, bool isRimmed)
    {
        if (!clusters.TryGetValue(group, out var cluster))
        {
            clusters[group] = cluster = ShowPieces(new Node("Group", loose), group.Members, group.Members[0]);
        }

        // The order among siblings follows LooseGroups. Groups are laid from index 0 up, so the
        // places below this level are already right.
        if (loose.Children[level] != cluster.Node)
        {
            cluster.Node.SiblingIndex = level;
        }

        cluster.Node.AnchoredPosition = cluster.Pivot.Position;
        cluster.Node.Rotation = cluster.Pivot.Angle;
        cluster.LeaveOut(inAir);
        cluster.SetRimmed(isRimmed);
    }

    private List<PiceDetails> FindInSight()
    {
        // Pixels count downwards and board units upwards, so the window's lower left corner is at
        // its full height.
        var window = new Rect(Node.FromPixels(new Vector2(0, Screen.Height)), Node.FromPixels(new Vector2(Screen.Width, 0)));
        var sight = window.Grown(board!.Layout.BoxSize.Y);
        inSight.Clear();
        // There is a face for each piece of the puzzle, shown or not, so this loop finds loose
        // pieces as well as locked ones.
        foreach (var face in lockedFaces)
        {
            if (face.Piece._IsInPieceHolder && sight.Contains(face.Piece.Position))
            {
                inSight.Add(face.Piece);
            }
        }

        return inSight;
    }
}
