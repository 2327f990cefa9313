namespace Pexlor;

/// <summary>A daily picture, wrapped until it is solved. Beneath the wrapping nothing is loaded, so nothing can shine through.</summary>
public sealed class DailyTile : Component
{
    [Child("Picture")] private Thumbnail photo = null!;
    [Child("img_puzzle")] private Node cover = null!;
    [Child("Marks")] private TileMarks? marks = null;
    [Child("img-Compete-bg")] private Node? tick = null;
    [Child("New")] private Node? isNew = null;
    [Child("img-photodownload")] private Node? downloading = null;

    public DailyPuzzleImageManage Entry { get; private set; } = null!;

    /// <param name="entry">The picture.</param>
    /// <param name="awaitsReveal">It is solved, but the player has yet to see it unwrapped.</param>
    public void Show(DailyPuzzleImageManage entry, bool awaitsReveal = false)
    {
        var standing = entry.Standing;
        var isOpen = standing.IsDisplayRibbon && entry.isLocal;
        if (photo.Picture != entry.puzzleID)
        {
            // A tile that is used again lets go of its last picture.
            photo.Node.ActiveSelf = false;
        }

        (Entry, Node.Name) = (entry, entry.puzzleID);
        photo.Show(isOpen ? entry.puzzleID : "");
        (photo.Node.ActiveSelf, cover.ActiveSelf) = (isOpen, !isOpen || awaitsReveal);
        marks?.Show(standing.Progress, standing.CompletedPieces, standing.IsCompletedRotated, isSolved: standing.IsDisplayRibbon);
        tick?.ActiveSelf = !cover.ActiveSelf;
        isNew?.ActiveSelf = !entry.isLocal;
        downloading?.ActiveSelf = DataBaseManager.Instance.IsDownloadingDaily(entry.puzzleID);
    }
}
