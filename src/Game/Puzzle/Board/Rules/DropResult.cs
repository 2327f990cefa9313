namespace Pexlor;

/// <summary>What one move changed: a drop, a turn, or a piece placed by a help or by another player.</summary>
public sealed record DropResult
{
    /// <summary>The piece by which the move was made.</summary>
    public required PiceDetails Piece { get; init; }

    /// <summary>That piece and whatever was joined to it before the move.</summary>
    public required IReadOnlyList<PiceDetails> Dropped { get; init; }

    /// <summary>Turned neighbouring groups that were drawn into line, each with the way it went.</summary>
    public IReadOnlyList<(IReadOnlyList<PiceDetails> Pieces, Vector2 Shift)> Aligned { get; init; } = [];

    /// <summary>It met at least one neighbour, loose or locked, that it was not joined to before.</summary>
    public bool Joined { get; init; }

    /// <summary>The pieces that this move locked.</summary>
    public IReadOnlyList<PiceDetails> Locked { get; init; } = [];

    /// <summary>An upright piece was dragged onto a cell of the picture that is not its own, and met nothing there.</summary>
    public bool IsMiss { get; init; }

    /// <summary>The move was the player's own, and not that of somebody else on the same board.</summary>
    public bool isOwnedPieceFlag { get; init; } = true;

    public bool IsHintPower { get; init; }

    /// <summary>The present part was finished and another one follows.</summary>
    public bool PartCompleted { get; init; }

    public bool PuzzleCompleted { get; init; }
}
