namespace Pexlor;

/// <summary>The sizes of solo puzzles, as chests and their counters name them.</summary>
public enum Room_SinglePlayer
{
    piece_24,
    piece_35,
    piece_70,
    piece_140,
    piece_176,
    piece_280,
    piece_630,
    piece_840,
}
