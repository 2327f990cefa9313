namespace Pexlor;

/// <summary>A solved puzzle as its result shows it. Its coins are already paid.</summary>
public sealed record FinishedPuzzle(PuzzleStart Puzzle, Texture Picture, PuzzleLayout Layout, float Seconds, int Streak, int Combo, int Coins) : BookedResult
{
    public int Pieces => Layout.totalPiecesList.Count;

    /// <summary>What a watched video pays on top.</summary>
    public int VideoCoins => 3 * Coins;
}
