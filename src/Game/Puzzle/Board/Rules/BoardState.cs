namespace Pexlor;

/// <summary>
/// The truth about one puzzle: where every piece is and what a move does. A piece in the player's hand stays here
/// where it was taken until it is let go, so the state is whole, and can be saved, at any moment.
/// </summary>
public sealed partial class BoardState
{
    private readonly List<PieceGroup> looseGroups = [];

    /// <summary>A new game: every piece off the board, shuffled once and, in rotate mode, turned at random.</summary>
    public BoardState(PuzzleLayout layout, bool rotateMode, Random random, bool portrait = false)
    {
        Layout = layout;
        isRotateMode = rotateMode;
        isPortrait = portrait;

        var shuffled = totalPiecesList.ToArray();
        random.Shuffle(shuffled);
        trayOrder = [.. shuffled];
        foreach (var piece in totalPiecesList)
        {
            piece.Turns = rotateMode ? random.Next(4) : 0;
        }

        PiceListMaintainer();
    }

    /// <summary>Anything changed: pieces, tray, filter or part. Raised once a move, when the state is whole again.</summary>
    public event Action? OnChanged;

    public PuzzleLayout Layout { get; }

    public IReadOnlyList<PiceDetails> totalPiecesList => Layout.totalPiecesList;

    public bool isRotateMode { get; }

    public bool InParts => Layout.Options.InParts;

    /// <summary>The loose pieces on the board from bottom to top: the larger a group, the lower it lies.</summary>
    public IReadOnlyList<PieceGroup> LooseGroups => looseGroups;

    public int fixedPieceCount { get; private set; }

    public int UnlockedCount => totalPiecesList.Count - fixedPieceCount;

    public bool IsComplete => UnlockedCount == 0;

    /// <summary>The topmost loose piece under a point; failing that, the one whose outline is nearest, within reach.</summary>
    public PiceDetails? LoosePieceAt(Vector2 point, float reach = 0)
    {
        PiceDetails? nearest = null;
        for (var index = looseGroups.Count - 1; index >= 0; index--)
        {
            foreach (var piece in looseGroups[index].Members)
            {
                var mask = piece._MaskSprite;
                var local = piece.ToMask(point);
                if (local.Length() > mask.Size.Length() / 2 + reach)
                {
                    continue;
                }

                if (mask.Contains(local))
                {
                    return piece;
                }

                if (mask.DistanceToRim(local) is var distance && distance < reach)
                {
                    (nearest, reach) = (piece, distance);
                }
            }
        }

        return nearest;
    }

    /// <summary>The loose piece whose centre is nearest to a point, within a radius: what a finger that missed meant.</summary>
    public PiceDetails? LoosePieceNear(Vector2 point, float radius) => looseGroups
        .SelectMany(group => group.Members)
        .Where(piece => Vector2.Distance(piece.Position, point) < radius)
        .MinBy(piece => Vector2.Distance(piece.Position, point));

    public PiceDetails? LockedPieceAt(Vector2 point)
    {
        var owner = OwnerOfCellAt(point);
        return owner._AllAdjacentPieces.Prepend(owner)
            .FirstOrDefault(piece => piece._IsFixed && piece._MaskSprite.Contains(piece.ToMask(point)));
    }

    /// <summary>The piece that belongs in the cell nearest to a point.</summary>
    public PiceDetails OwnerOfCellAt(Vector2 point) => totalPiecesList[Layout.FindRowId(point.Y) * Layout.totalColumn + Layout.FindColumnId(point.X)];

    /// <summary>Makes the pieces one group, in place of the groups they were in, on top of all that are no smaller.</summary>
    private void Unite(IReadOnlyList<PiceDetails> members)
    {
        var group = new PieceGroup(members);
        foreach (var piece in members)
        {
            piece.Group = group;
        }

        ForgetDissolvedGroups();
        looseGroups.Insert(looseGroups.FindLastIndex(other => other.Members.Count >= members.Count) + 1, group);
    }

    private void Lock(IEnumerable<PiceDetails> pieces)
    {
        foreach (var piece in pieces.Where(piece => !piece._IsFixed))
        {
            piece._IsFixed = true;
            piece.Group = null;
            piece.Position = piece._DummyPosition;
            piece.Turns = 0;
            fixedPieceCount++;
        }

        ForgetDissolvedGroups();
    }

    private void ForgetDissolvedGroups() => looseGroups.RemoveAll(group => group.Members[0].Group != group);

    /// <summary>Puts a piece's body at a point, turned as given, and its group around it exactly as in the picture.</summary>
    private static void Place(PiceDetails piece, Vector2 bodyCentre, int turns)
    {
        piece.Turns = turns;
        piece.Position = bodyCentre + QuarterTurns.Rotate(piece._DiffPosition, turns);
        Arrange(piece.Group?.Members ?? [], around: piece);
    }

    private static void Arrange(IReadOnlyList<PiceDetails> pieces, PiceDetails around)
    {
        foreach (var piece in pieces)
        {
            piece.Turns = around.Turns;
            piece.Position = around.PlaceOf(piece);
        }
    }

    private void Announce()
    {
        PiceListMaintainer();
        OnChanged?.Invoke();
    }
}
