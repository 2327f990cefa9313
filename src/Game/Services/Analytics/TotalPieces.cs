namespace Pexlor;

/// <summary>The puzzle sizes as events name them.</summary>
public enum TotalPieces
{
    Pieces_24,
    Pieces_35,
    Pieces_70,
    Pieces_140,
    Pieces_176,
    Pieces_280,
    Pieces_630,
    Pieces_840,
}
