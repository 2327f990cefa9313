namespace Pexlor;

// The picture that this player proposes for the next match.
public sealed partial class UserProfile
{
    public string PuzzleImageName { get; private set; } = "";

    /// <summary>The mirror variant of the cut, 0 to 3.</summary>
    public int PieceFilp { get; private set; }

    /// <summary>Travels with the room; no match hides pieces.</summary>
    public string HiddenPiecesList => "";
}
