namespace Pexlor;

/// <summary>One piece on the board, as a saved game keeps it.</summary>
public readonly record struct currGame(int Name, float XPosition, float YPosition, float ZRotation, bool IsFixed, string ConnectedPices);
