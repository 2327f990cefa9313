namespace Pexlor;

/// <summary>A daily picture, wrapped until it is solved. Beneath the wrapping nothing is loaded, so nothing can shine through.</summary>
public sealed class DailyTile : Component
{
    [Child("Picture")] private Thumbnail photo = null!;
    [Child("img_puzzle")] private Node cover = null!;
    [Child("img-Process")] private PuzzleProgress? progress = null;
    [Child("Pieces")] private Node? pieces = null;
    [Child("img-Compete-bg")] private Node? tick = null;
    [Child("New")] private Node? isNew = null;
    [Child("img-photodownload")] private Node? downloading = null;

    public DailyPuzzleImageManage Entry { get; private set; } = null!;

    public void Show(DailyPuzzleImageManage entry)
    {
        var standing = entry.Standing;
        var isOpen = standing.IsDisplayRibbon && entry.isLocal;
        (Entry, Node.Name) = (entry, entry.puzzleID);
        photo.Node.ActiveSelf = isOpen;
        photo.Show(isOpen ? entry.puzzleID : "");
        cover.ActiveSelf = !isOpen || entry.puzzleID == DataManagerScript.Instance.previouslyPlayedDailyPuzzle;
        isNew?.ActiveSelf = !entry.isLocal;
        downloading?.ActiveSelf = DataBaseManager.Instance.IsDownloadingDaily(entry.puzzleID);
        progress?.Show(standing.Progress);
        tick?.ActiveSelf = standing.CompletedPieces > 0 && !cover.ActiveSelf;
        if (pieces is not null)
        {
            pieces.ActiveSelf = standing.CompletedPieces > 0;
            pieces.Child("Label")!.Get<Text>()!.Value = $"{standing.CompletedPieces}";
            pieces.Child("Icon")!.Get<Image>()!.Icon = standing.IsCompletedRotated ? "rotate-right" : "puzzle";
        }
    }
}
