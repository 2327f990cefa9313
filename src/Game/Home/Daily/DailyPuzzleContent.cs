namespace Pexlor;

/// <summary>The catalogue's tab with every daily picture, newest first. Fetching and playing are the popup's.</summary>
public sealed class DailyPuzzleContent : StartedGamesView
{
    [Child("MainContent/Sheet/List/Viewport/Content/PhotoContent")] private TileGrid PhotoContent = null!;

    protected override void Enable()
    {
        DataManagerScript.Instance.DeleteImagesFromStorage();
        DataManagerScript.OnDailyPicturesChanged += Refresh;
        DataBaseManager.OnDailyPuzzleDownloaded += OpenDailyPuzzlePopup;
        base.Enable();
    }

    protected override void Disable()
    {
        DataManagerScript.OnDailyPicturesChanged -= Refresh;
        DataBaseManager.OnDailyPuzzleDownloaded -= OpenDailyPuzzlePopup;
        base.Disable();
    }

    protected override void Show(IReadOnlyList<StartedGame> games)
    {
        var pictures = Enumerable.Reverse(DataManagerScript.Instance.dailyPuzzleImageList).ToList();
        PhotoContent.Show<DailyTile>(pictures.Count, (tile, index) => tile.Show(pictures[index]));
    }

    private void OpenDailyPuzzlePopup(string PuzzleId)
    {
        if (StackManager.Instance.PeekScreen() == Node)
        {
            DailyPopup.Open(PuzzleId, fromCatalogue: true);
        }
    }
}
