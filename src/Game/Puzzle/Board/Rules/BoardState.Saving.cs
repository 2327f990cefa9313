namespace Pexlor;

// Handing the board to a saved game and taking it back.
public sealed partial class BoardState
{
    /// <summary>A locked piece counts one, a piece in a loose group a half.</summary>
    public int inProgress => fixedPieceCount + looseGroups.Where(group => !group.IsLone).Sum(group => group.Members.Count) / 2;

    /// <summary>How far the puzzle is, here as in every list. Only a full board is at 100, and only one without a piece on it at 0.</summary>
    public int Percent => IsComplete ? 100 : totalPiecesList.Any(piece => piece._IsInPieceHolder) ? PercentOf(inProgress, totalPiecesList.Count) : 0;

    /// <summary>The same of a saved game: 1 to 99, for a started game is neither untouched nor finished.</summary>
    public static int PercentOf(int inProgress, int pieces) => (int)Math.Clamp(inProgress * 100L / pieces, 1, 99);

    /// <summary>Every piece on the board, by number.</summary>
    public List<currGame> BoardPieces() =>
    [
        .. totalPiecesList.Where(piece => piece._IsInPieceHolder).Select(piece =>
            new currGame(piece._PiceName, piece.Position.X, piece.Position.Y, piece.Angle, piece._IsFixed, piece._ConnectedPices)),
    ];

    /// <summary>Locks pieces in their places without a move, as a lesson does before the player begins.</summary>
    public void PlaceInAdvance(IEnumerable<int> numbers)
    {
        foreach (var piece in numbers.Select(Find).OfType<PiceDetails>())
        {
            Lock(piece.Group?.Members ?? [piece]);
        }

        getPresentPart();
        Announce();
    }

    /// <summary>Gives a piece in the tray the turn that it had in a saved game.</summary>
    public void RestoreTrayTurn(int number, int turns)
    {
        if (isRotateMode && turns is >= 0 and <= 3 && Find(number) is { _IsInScroll: true } piece)
        {
            piece.Turns = turns;
        }
    }

    /// <summary>Lays out a saved game on a new board. A piece whose row makes no sense stays in the tray.</summary>
    /// <param name="savedTrayOrder">The pieces that come first in the tray; any others follow.</param>
    public void Restore(IEnumerable<currGame> rows, IEnumerable<int> savedTrayOrder)
    {
        Dictionary<PiceDetails, string> groupTexts = [];
        foreach (var row in rows)
        {
            if (Find(row.Name) is not { _IsInScroll: true } piece)
            {
                continue;
            }

            if (row.IsFixed)
            {
                // A finished puzzle has no save. A board that opened complete could be neither played nor left.
                if (UnlockedCount > 1)
                {
                    Lock([piece]);
                }
            }
            else if (float.IsFinite(row.XPosition + row.YPosition + row.ZRotation))
            {
                piece.Position = new Vector2(row.XPosition, row.YPosition);
                piece.Turns = isRotateMode ? QuarterTurns.FromAngle(row.ZRotation) : 0;
                groupTexts[piece] = row.ConnectedPices;
                Unite([piece]);
            }
        }

        // A group is what both its text and its pieces' places say, so a damaged text cannot tie strangers together.
        foreach (var (piece, text) in groupTexts)
        {
            if (text.Length > 0 && piece.Group!.IsLone)
            {
                Unite(MakeArray(piece, other => groupTexts.GetValueOrDefault(other) == text));
            }
        }

        var order = savedTrayOrder.Select(Find).OfType<PiceDetails>().Union(trayOrder).ToList();
        trayOrder.Clear();
        trayOrder.AddRange(order);
        getPresentPart();
        MovementOfPieceRelateWithCurrentPart();
        Announce();
    }

    private PiceDetails? Find(int number) => totalPiecesList.ElementAtOrDefault(number);
}
