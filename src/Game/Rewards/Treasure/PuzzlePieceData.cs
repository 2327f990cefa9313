namespace Pexlor;

/// <summary>A treasure: a picture whose pieces come from chests, and which unlocks pictures of the catalogue once it is full.</summary>
/// <param name="piecesPlaced">The numbers of its filled slots, from 1, in the order won.</param>
public sealed record PuzzlePieceData(int id, int totalPieces, IReadOnlyList<int> piecesPlaced, PuzzleStatus status)
{
    public const int Slots = 15;

    public int Missing => totalPieces - piecesPlaced.Count;
}
