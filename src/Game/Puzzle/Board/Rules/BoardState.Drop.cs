namespace Pexlor;

// Snapping, joining and locking.
public sealed partial class BoardState
{
    /// <summary>In the split view fewer pieces than this do not lock on their own.</summary>
    private const int LeastPiecesToLock = 3;

    /// <summary>A turned neighbour is drawn into line when it is less than this share of a cell from where it would fit.</summary>
    private const float AlignmentReach = 0.75f;

    /// <summary>Lets go of a piece, from the tray or the board, and of its group: it settles on the lattice, joins and locks.</summary>
    /// <param name="position">The piece's centre at the release.</param>
    public DropResult FixWithPosition(PiceDetails piece, Vector2 position)
    {
        var bodyCentre = position - QuarterTurns.Rotate(piece._DiffPosition, piece.Turns);
        var drop = MaintainOrder(piece, Snap(bodyCentre), piece.Turns, isHintPower: false);
        return drop with { IsMiss = !drop.Joined && !piece._IsFixed && piece.Turns == 0 && IsOverPicture(piece) && !Fit.IsAtPlace(piece) };
    }

    public bool CanTurn(PiceDetails piece) => isRotateMode && piece.Group is not null && !piece._IsRotated;

    /// <summary>A tap on a loose piece: it turns clockwise with its group if it may, and is then laid down anew.</summary>
    public DropResult Tap(PiceDetails piece) => CanTurn(piece)
        ? MaintainOrder(piece, Snap(piece.BodyCentre), QuarterTurns.Normalise(piece.Turns - 1), isHintPower: false)
        : MaintainOrder(piece, piece.BodyCentre, piece.Turns, isHintPower: false);

    /// <summary>A help puts a piece, from anywhere and with its group, upright into its place.</summary>
    public DropResult PlusPower(PiceDetails piece) =>
        MaintainOrder(piece, piece._DummyPosition - piece._DiffPosition, turns: 0, isHintPower: true);

    private Vector2 Snap(Vector2 bodyCentre)
    {
        if (!InParts)
        {
            return Layout.NearestCellCentre(bodyCentre);
        }

        var window = PresentPart.Window;
        return Layout.CellCentre(
            Math.Clamp(Layout.FindColumnId(bodyCentre.X), window.FirstColumn, window.LastColumn),
            Math.Clamp(Layout.FindRowId(bodyCentre.Y), window.FirstRow, window.LastRow));
    }

    private DropResult MaintainOrder(PiceDetails piece, Vector2 bodyCentre, int turns, bool isHintPower)
    {
        if (piece._IsFixed)
        {
            return new DropResult { Piece = piece, Dropped = [piece], IsHintPower = isHintPower };
        }

        var dropped = piece.Group?.Members ?? [piece];
        Unite(dropped);
        Place(piece, bodyCentre, turns);
        var aligned = turns == 0 ? [] : CheckJoinAvalability(dropped);

        var touchGroup = MakeArray(piece, _ => true);
        var locks = MayLock(piece, touchGroup, isHintPower);
        if (!locks && (InParts || dropped.Count > 1))
        {
            touchGroup = MakeArray(piece, other => other == piece || !IsCovered(other));
        }

        var loose = touchGroup.FindAll(member => !member._IsFixed);
        var part = PresentPart;
        if (locks)
        {
            Lock(loose);
            getPresentPart();
        }
        else if (loose.Count > dropped.Count)
        {
            Arrange(loose, around: piece);
            Unite(loose);
        }

        var result = new DropResult
        {
            Piece = piece,
            Dropped = dropped,
            Aligned = aligned,
            Joined = touchGroup.Count > dropped.Count,
            Locked = locks ? loose : [],
            IsHintPower = isHintPower,
        };
        return Conclude(result, part);
    }

    /// <summary>Ends a move that began in the given part.</summary>
    private DropResult Conclude(DropResult move, BoardPart part)
    {
        var result = move with { PartCompleted = !IsComplete && !ReferenceEquals(part, PresentPart), PuzzleCompleted = IsComplete };
        if (result.PartCompleted)
        {
            MovementOfPieceRelateWithCurrentPart();
        }

        Announce();
        return result;
    }

    /// <summary>The piece and all that fit to it, near or through others. The search stops at locked pieces.</summary>
    private static List<PiceDetails> MakeArray(PiceDetails start, Func<PiceDetails, bool> mayTake)
    {
        List<PiceDetails> found = [start];
        HashSet<PiceDetails> seen = [start];
        for (var index = 0; index < found.Count; index++)
        {
            var piece = found[index];
            if (piece._IsFixed)
            {
                continue;
            }

            foreach (var neighbour in piece._AdjacentPieces)
            {
                if (neighbour._IsInPieceHolder && !seen.Contains(neighbour)
                    && Fit.CheckPosition(piece, neighbour, Fit.JoinDistance) && mayTake(neighbour))
                {
                    seen.Add(neighbour);
                    found.Add(neighbour);
                }
            }
        }

        return found;
    }

    /// <summary>Pieces lock in their place once something holds them there: the border or a piece locked before.</summary>
    private bool MayLock(PiceDetails piece, List<PiceDetails> touchGroup, bool isHintPower)
    {
        if (!Fit.IsAtPlace(piece))
        {
            return false;
        }

        var areEnough = isHintPower || !InParts || touchGroup.Count >= LeastPiecesToLock;
        return LocksAnywhere || touchGroup.Exists(member => member._IsFixed || (member._IsCornerPice && areEnough));
    }

    /// <summary>A lone piece with another lying on it: the player cannot see it, and would not expect it to join.</summary>
    private bool IsCovered(PiceDetails piece)
    {
        if (piece.Group is not { IsLone: true })
        {
            return false;
        }

        for (var index = looseGroups.Count - 1; looseGroups[index] != piece.Group; index--)
        {
            if (IsWithin(looseGroups[index].Members[0].BodyCentre - piece.BodyCentre, cells: 0.5f))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Cells are not square, so pieces lying on their side do not meet on the lattice: neighbours close the gap.</summary>
    private List<(IReadOnlyList<PiceDetails>, Vector2)> CheckJoinAvalability(IReadOnlyList<PiceDetails> dropped)
    {
        List<(IReadOnlyList<PiceDetails>, Vector2)> aligned = [];
        HashSet<PieceGroup> settled = [dropped[0].Group!];
        foreach (var member in dropped)
        {
            foreach (var neighbour in member._AdjacentPieces)
            {
                var shift = member.PlaceOf(neighbour) - neighbour.Position;
                if (neighbour.Group is not { } group || neighbour.Turns != member.Turns
                    || !IsWithin(shift, AlignmentReach) || !settled.Add(group))
                {
                    continue;
                }

                Arrange(group.Members, around: member);
                aligned.Add((group.Members, shift));
            }
        }

        return aligned;
    }

    private bool IsWithin(Vector2 offset, float cells) => Vector2.LessThanAll(Vector2.Abs(offset), Layout.BoxSize * cells);
}
