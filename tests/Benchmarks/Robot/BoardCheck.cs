namespace Pexlor.Benchmarks;

/// <summary>Checks that a board is whole: every piece in exactly one place, every group in one piece.</summary>
public static class BoardCheck
{
    /// <summary>What is wrong, in words; nothing for a sound board.</summary>
    public static IEnumerable<string> Faults(BoardState board) => PlaceFaults(board).Concat(GroupFaults(board)).Concat(TrayFaults(board));

    private static IEnumerable<string> PlaceFaults(BoardState board)
    {
        var places = board.totalPiecesList.Select(piece => piece._IsFixed ? 1 : 0).ToArray();
        if (places.Sum() != board.fixedPieceCount)
        {
            yield return $"{places.Sum()} pieces are locked, but {board.fixedPieceCount} are counted";
        }

        foreach (var number in board.TrayOrder)
        {
            places[number]++;
        }

        foreach (var piece in board.LooseGroups.SelectMany(group => group.Members))
        {
            places[piece._PiceName]++;
        }

        foreach (var piece in board.totalPiecesList)
        {
            if (places[piece._PiceName] != 1)
            {
                yield return $"{piece} is in {places[piece._PiceName]} places";
            }

            if (piece._IsFixed && (piece.Position != piece._DummyPosition || piece.Turns != 0))
            {
                yield return $"{piece} is locked out of its place";
            }

            if (piece.Turns != 0 && !board.isRotateMode)
            {
                yield return $"{piece} is turned outside rotate mode";
            }
        }
    }

    private static IEnumerable<string> GroupFaults(BoardState board)
    {
        var sizeBelow = int.MaxValue;
        foreach (var group in board.LooseGroups)
        {
            var first = group.Members[0];
            if (group.Members.Count > sizeBelow)
            {
                yield return $"the group of {first} lies above a smaller one";
            }

            sizeBelow = group.Members.Count;

            if (group.Members.Any(piece => piece.Group != group || !Fit.CheckPosition(first, piece, Fit.LockDistance)))
            {
                yield return $"the group of {first} has come apart";
            }

            if (CountConnected(first) != group.Members.Count)
            {
                yield return $"the group of {first} holds pieces that do not touch it";
            }
        }
    }

    private static int CountConnected(PiceDetails start)
    {
        HashSet<PiceDetails> reached = [start];
        Stack<PiceDetails> open = new(reached);
        while (open.TryPop(out var piece))
        {
            foreach (var neighbour in piece._AdjacentPieces)
            {
                if (neighbour.Group == start.Group && reached.Add(neighbour))
                {
                    open.Push(neighbour);
                }
            }
        }

        return reached.Count;
    }

    private static IEnumerable<string> TrayFaults(BoardState board)
    {
        var open = board.PresentPart.Pieces.Select(number => board.totalPiecesList[number]).Where(piece => !piece._IsFixed).ToList();
        if (open.Count == 0 && !board.IsComplete)
        {
            yield return "the present part is finished";
        }

        var due = open.Where(piece => piece._IsInScroll && (piece._IsCornerPice || !board.cornerStatus)).ToHashSet();
        if (due.Count != board.Tray.Count || !due.SetEquals(board.Tray))
        {
            yield return $"the tray offers {board.Tray.Count} pieces, not the {due.Count} that are due";
        }
    }
}
