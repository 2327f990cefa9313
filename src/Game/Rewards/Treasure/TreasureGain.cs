namespace Pexlor;

/// <summary>The slots of one treasure that some pieces have filled. A surplus has gone on to the next.</summary>
public sealed record TreasureGain(int TreasureId, int TotalPieces, IReadOnlyList<int> Before, IReadOnlyList<int> Added)
{
    public bool IsCompleted => Before.Count + Added.Count == TotalPieces;
}
