namespace Pexlor;

// The picture that this player proposes for the next match.
public sealed partial class UserProfile
{
    private const string NextPictureKey = "multiplayerCount";
    private const string LastFlipKey = "PieceFlipOnline";

    private int preindex = -1;
    private int multiplayerCount;

    public string PuzzleImageName { get; private set; } = "";

    /// <summary>The mirror variant of the cut, 0 to 3.</summary>
    public int PieceFilp { get; private set; }

    /// <summary>Travels with the room; no match hides pieces.</summary>
    public string HiddenPiecesList => "";

    /// <summary>Chooses the next picture in turn, and a variant. The turn moves on only with <see cref="CountMatchPicture"/>.</summary>
    public void SetGamePuzzleImage()
    {
        var pictures = DataManagerScript.Instance.multiPlayerImages;
        var next = Math.Clamp(Prefs.GetInt(NextPictureKey), 0, pictures.Count - 1);

        // A search that was given up has shown its picture, but not moved the turn on.
        preindex = next == preindex ? (next + 1) % pictures.Count : next;
        PuzzleImageName = pictures[preindex].puzzleID;
        multiplayerCount = (preindex + 1) % pictures.Count;

        var (flip, last) = (Rng.Range(0, 4), Prefs.GetInt(LastFlipKey, -1));
        PieceFilp = flip == last ? 0 : flip;
        Prefs.SetInt(LastFlipKey, PieceFilp);
        Prefs.Increase(MatchPictures.ChoicesKey);
    }

    /// <summary>A match has really begun.</summary>
    public void CountMatchPicture() => Prefs.SetInt(NextPictureKey, multiplayerCount);

    /// <summary>The next match takes the first downloaded picture, even if one with another is about to begin.</summary>
    internal void TurnToMatchPack()
    {
        (preindex, multiplayerCount) = (-1, MatchPictures.PackagedIds.Count());
        CountMatchPicture();
    }

    /// <summary>Gives a downloaded picture up for a packaged one, unless everybody in the room has it.</summary>
    internal void AgreeOnMatchPicture(IEnumerable<IReadOnlyDictionary<string, object>> players) =>
        PuzzleImageName = MatchPictures.CommonTo(players, PuzzleImageName);
}
