namespace Pexlor;

// A board that others play on too.
public sealed partial class BoardState
{
    /// <summary>A piece at its place locks though neither the border nor a locked piece holds it there.</summary>
    public bool LocksAnywhere { get; init; }

    /// <summary>The open pieces that could be built on: those of the border and those beside a locked one, in a new order at each call.</summary>
    public PiceDetails[] remainingPieces(Random random)
    {
        var open = totalPiecesList.Where(piece => !piece._IsFixed && (piece._IsCornerPice || piece._AdjacentPieces.Any(side => side._IsFixed))).ToArray();
        random.Shuffle(open);
        return open;
    }

    /// <summary>Locks exactly one piece for somebody else, wherever it is. What was joined to it stays; a locked piece changes nothing.</summary>
    public DropResult PlaceForOther(PiceDetails piece)
    {
        var result = new DropResult { Piece = piece, Dropped = [piece], isOwnedPieceFlag = false };
        if (piece._IsFixed)
        {
            return result;
        }

        var part = PresentPart;
        updateConnectedPicesList(piece);
        Lock([piece]);
        getPresentPart();
        return Conclude(result with { Joined = piece._AdjacentPieces.Any(side => side._IsFixed), Locked = [piece] }, part);
    }

    /// <summary>Lays a loose group on the lattice without making a move of it: nothing joins, nothing locks.</summary>
    /// <param name="piece">A member of the group.</param>
    /// <param name="position">That piece's centre.</param>
    public void LayDown(PiceDetails piece, Vector2 position)
    {
        Unite(piece.Group!.Members);
        Place(piece, Snap(position - QuarterTurns.Rotate(piece._DiffPosition, piece.Turns)), piece.Turns);
        Announce();
    }

    private static List<PiceDetails> FindConnectPiece(PiceDetails start, HashSet<PiceDetails> unvisited)
    {
        List<PiceDetails> found = [start];
        for (var index = 0; index < found.Count; index++)
        {
            found.AddRange(found[index]._AdjacentPieces.Where(unvisited.Remove));
        }

        return found;
    }

    /// <summary>Takes a piece out of its group, whose other members fall into the groups that still hang together.</summary>
    private void updateConnectedPicesList(PiceDetails taken)
    {
        var members = taken.Group?.Members ?? [];
        var unvisited = members.Where(member => member != taken).ToHashSet();
        taken.Group = null;
        foreach (var start in members.Where(unvisited.Remove))
        {
            Unite(FindConnectPiece(start, unvisited));
        }
    }
}
