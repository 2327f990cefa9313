namespace Pexlor;

/// <summary>One part of the split view; in the whole view, the only one.</summary>
/// <param name="Pieces">The numbers of the pieces that belong to it.</param>
/// <param name="Box">Their cells.</param>
/// <param name="Window">The cells shown while it is played: its box, grown left and up to the size all parts share.</param>
public sealed record BoardPart(IReadOnlyList<int> Pieces, CellBox Box, CellBox Window);
