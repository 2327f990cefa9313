namespace Pexlor;

/// <summary>Lets a tile of the daily tab open the popup, unless its picture is just being fetched.</summary>
public sealed class DailyTabTile : Component
{
    [Child(".")] private DailyTile tile = null!;

    private void OnPhotoContentButtonPressed()
    {
        if (!DataBaseManager.Instance.IsDownloadingDaily(tile.Entry.puzzleID))
        {
            DailyPopup.Open(tile.Entry.puzzleID, fromCatalogue: true);
        }
    }
}
