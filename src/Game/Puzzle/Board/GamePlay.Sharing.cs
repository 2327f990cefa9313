namespace Pexlor;

// What a board needs that is not played alone: a deal that waits, moves of others, and an end before the last piece.
public sealed partial class GamePlay
{
    private const float OtherFlightSeconds = 0.45f;

    private bool hasPlayEnded;

    /// <summary>Play is over, with the last piece or before it. Raised once, ahead of <see cref="OnPuzzleCompleted"/>.</summary>
    public event Action? OnPlayEnded;

    /// <summary>The pieces have been dealt, and can be taken.</summary>
    public bool PieceGenerateAnimFlag { get; private set; }

    /// <summary>A notice lies over the board, which takes neither presses nor Escape until it has gone.</summary>
    public bool IsCovered { get; set; }

    /// <summary>The player may act: the pieces are dealt, play goes on, and nothing lies over the board.</summary>
    public bool TakesMoves => PieceGenerateAnimFlag && !gameComplete && !IsCovered;

    /// <summary>Deals the tray and starts the clock. A solo puzzle does so as it opens; a match calls it when its countdown ends.</summary>
    public void Deal()
    {
        if (PieceGenerateAnimFlag || gameComplete)
        {
            return;
        }

        PieceGenerateAnimFlag = true;
        Tray.PieceGenerateAnim();
        playTime = new PlayTime(this);
        Lessons.Begin();
    }

    /// <summary>Ends play, whatever still lies loose.</summary>
    public void EndPlay()
    {
        if (hasPlayEnded)
        {
            return;
        }

        hasPlayEnded = true;
        Hand.Cancel();
        StopIdleHint();
        Runtime.Raise(OnPlayEnded, this);
    }

    /// <summary>Flies one piece into its place for somebody else: from the tray, from the board or out of the player's hand.</summary>
    /// <param name="piece">A locked one is left alone.</param>
    /// <param name="setOut">Told the pixel from which the piece sets out.</param>
    /// <param name="landed">Called when it has come to rest.</param>
    public DropResult PlaceForOther(PiceDetails piece, Action<Vector2>? setOut = null, Action? landed = null)
    {
        if (piece._IsFixed)
        {
            return Board.PlaceForOther(piece);
        }

        var heldAt = Hand.Holds(piece) ? Hand.Position : null;
        var companions = heldAt is null ? [] : piece.Group?.Members ?? [];
        var air = Hand.GiveUp(piece) ?? Raise(piece, [piece]);
        setOut?.Invoke(heldAt ?? Table.piceHolder.ToPixels(air.Pose.Body));
        air.Pose = air.Pose with { Height = 1 };
        Tray.LeaveVacant(piece);
        var drop = Board.PlaceForOther(piece);
        air.Land(OtherFlightSeconds, () =>
        {
            landed?.Invoke();
            Runtime.Raise(OnPieceLanded, drop, this);
        });
        AnnounceMove(drop);

        // What the hand was holding over its very place has been put there by the player.
        foreach (var placed in companions.Where(other => !other._IsFixed && Fit.IsAtPlace(other) && !gameComplete))
        {
            Drop(Raise(placed), placed.Position);
        }

        return drop;
    }
}
