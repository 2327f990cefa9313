using System.Collections;

namespace Pexlor;

/// <summary>Where a daily picture is chosen, fetched, set up and, once it is solved, unwrapped.</summary>
public sealed partial class DailyPopup : Component, IBackHandler
{
    public const string ScreenName = "DailyPuzzlePopup";

    private const string Card = "MainContent/Card/";

    /// <summary>The ribbon's time, and a moment more to look at the picture.</summary>
    private const float UnwrappedSeconds = 1.6f;

    private readonly List<DailyTile> tiles = [];

    [Child(Card + "Carousel/Pages")] private ScrollDailyPopup carousel = null!;
    [Child(Card + "Carousel/btn_earlier")] private Node earlier = null!;
    [Child(Card + "Carousel/btn_later")] private Node later = null!;
    [Child(Card + "Carousel/Status/Label")] private Text statusText = null!;

    private bool isfromDiscovery;
    private bool isRevealing;

    public static DailyPopup? instance => StackManager.Existing?.Find(ScreenName)?.Get<DailyPopup>();

    public DailyPuzzleImageManage Selected { get; private set; } = null!;

    private static DataManagerScript Data => DataManagerScript.Instance;

    /// <param name="picture">The one to open on; without it, the last one chosen or else today's.</param>
    /// <param name="fromCatalogue">Whether the catalogue's daily tab lies beneath.</param>
    public static void Open(string? picture = null, bool fromCatalogue = false)
    {
        Data.currentPlayDailyPuzzle = picture ?? Data.currentPlayDailyPuzzle;
        StackManager.Instance.SpawnUIScreen<DailyPopup>(ScreenName, popup => popup.isfromDiscovery = fromCatalogue);
    }

    public bool OnBackButton() => !PuzzleLauncher.Instance.IsLoading;

    protected override void Enable()
    {
        Data.thisGameMode = GameMode.Regular;
        Data.DeleteImagesFromStorage();
        isRevealing = Data.FindDaily(Data.previouslyPlayedDailyPuzzle) is not null;
        AddDailyPuzzleInContainer(isRevealing ? Data.previouslyPlayedDailyPuzzle : Data.currentPlayDailyPuzzle);
        DataManagerScript.OnDailyPicturesChanged += OnPicturesChanged;
        DataBaseManager.OnDailyPuzzleDownloaded += OnDownloaded;
        DataBaseManager.OnDailyPuzzleDownloadException += OnDownloadFailed;
        if (isRevealing)
        {
            StartRoutine(AnimationForOpenDailyPuzzle(tiles[carousel._currentPage]));
        }
    }

    protected override void Disable()
    {
        DataManagerScript.OnDailyPicturesChanged -= OnPicturesChanged;
        DataBaseManager.OnDailyPuzzleDownloaded -= OnDownloaded;
        DataBaseManager.OnDailyPuzzleDownloadException -= OnDownloadFailed;

        // A picture is unwrapped once, also for a player who does not stay to watch.
        Data.previouslyPlayedDailyPuzzle = "";
    }

    private void OnPicturesChanged() => AddDailyPuzzleInContainer(Selected.puzzleID);

    private void AddDailyPuzzleInContainer(string wanted)
    {
        var pictures = Data.dailyPuzzleImageList;
        var spare = tiles.ToDictionary(tile => tile.Entry.puzzleID);
        tiles.Clear();
        foreach (var picture in pictures)
        {
            tiles.Add(spare.Remove(picture.puzzleID, out var kept) ? kept : Template.Spawn<DailyTile>("Daily/Page", carousel.Node));
            tiles[^1].Show(picture, awaitsReveal: picture.puzzleID == Data.previouslyPlayedDailyPuzzle);
        }

        foreach (var tile in spare.Values)
        {
            tile.Node.DestroyNow();
        }

        var page = pictures.IndexOf(Data.FindDaily(wanted) ?? pictures.Find(picture => picture.Number == DataManagerScript.DailyOffer) ?? pictures[^1]);
        carousel.Show(tiles.Select(tile => tile.Node), page);
        GetImageSelectedData(page);
    }

    private void GetImageSelectedData(int currentImage)
    {
        var isAnother = Selected?.puzzleID != tiles[currentImage].Entry.puzzleID;
        Selected = tiles[currentImage].Entry;
        if (Selected.isLocal)
        {
            Data.currentPlayDailyPuzzle = Selected.puzzleID;
        }

        // What was chosen before a download still stands after it.
        Choice = isAnother ? getMaximumProgress() : Choice;
        onLoadSaveXML();
    }

    private void ShowPosition(int page) => statusText.Value = $"{page + 1}/{tiles.Count}";

    private void ShowArrows()
    {
        carousel.IsLocked = isRevealing || IsDownloading;
        earlier.ActiveSelf = !carousel.IsLocked && carousel._currentPage > 0;
        later.ActiveSelf = !carousel.IsLocked && carousel._currentPage < tiles.Count - 1;
    }

    private void Turn(int by) => carousel.Turn(by);

    private IEnumerator AnimationForOpenDailyPuzzle(DailyTile tile)
    {
        yield return Wait.Seconds(0.8);
        tile.Node.OrNull()?.Get<Clips>()!.Play("unwrap");
        Effects.Spawn("sparkle", carousel.Node.Parent!, scale: 4);
        yield return Wait.Seconds(UnwrappedSeconds);
        (isRevealing, Data.previouslyPlayedDailyPuzzle) = (false, "");
        OnPicturesChanged();
        if (tiles.FindIndex(other => !other.Entry.Standing.IsDisplayRibbon) is >= 0 and var next)
        {
            carousel.ScrollTo(next, seconds: 0.35f);
        }
    }
}
