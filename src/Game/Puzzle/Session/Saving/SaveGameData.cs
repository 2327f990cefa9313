using System.Collections.ObjectModel;

namespace Pexlor;

/// <summary>All that a saved game holds: a snapshot that never changes, so that any thread may write it.</summary>
public sealed record SaveGameData
{
    /// <summary>The pieces on the board.</summary>
    public IReadOnlyList<currGame> _currGameList { get; init; } = [];

    /// <summary>The numbers of the other pieces, in the tray's order.</summary>
    public IReadOnlyList<int> TrayOrder { get; init; } = [];

    /// <summary>In rotate mode, the quarter turns of each piece of <see cref="TrayOrder"/>.</summary>
    public IReadOnlyList<int> TrayTurns { get; init; } = [];

    /// <summary>A locked piece counts one, a piece in a loose group a half.</summary>
    public int inProgress { get; init; }

    /// <summary>The seconds played, over all sittings.</summary>
    public float gameplayTime { get; init; }

    /// <summary>The mirror variant of the cut, 0 to 3.</summary>
    public int PieceFlip { get; init; }

    public int presentPartPortrait { get; init; }

    public int presentPartLandscape { get; init; }

    public FilterDetails Effect { get; init; } = FilterDetails.None;

    /// <summary>When it was saved, in UTC.</summary>
    public DateTime LastPlayed { get; init; }

    /// <summary>How often the date had been set back by then: of two games, the one of the later era was played later, whatever their dates say.</summary>
    public int Era { get; init; }

    /// <summary>What other parts of the game keep with it, by the names of their elements.</summary>
    public IReadOnlyDictionary<string, string> Values { get; init; } = ReadOnlyDictionary<string, string>.Empty;

    /// <summary>Reads a board, and changes nothing in it.</summary>
    public static SaveGameData Of(BoardState board) => new()
    {
        _currGameList = board.BoardPieces(),
        TrayOrder = [.. board.TrayOrder],
        TrayTurns = board.isRotateMode ? [.. board.TrayOrder.Select(number => board.totalPiecesList[number].Turns)] : [],
        inProgress = board.inProgress,
        PieceFlip = board.Layout.Options.Flip,
        presentPartPortrait = board.presentPartPortrait,
        presentPartLandscape = board.presentPartLandscape,
    };

    /// <summary>Puts everything where it was, on a new board of the same cut. The present parts follow from the locked pieces.</summary>
    public void LayOut(BoardState board)
    {
        foreach (var (number, turns) in TrayOrder.Zip(TrayTurns))
        {
            board.RestoreTrayTurn(number, turns);
        }

        board.Restore(_currGameList, TrayOrder);
    }
}
