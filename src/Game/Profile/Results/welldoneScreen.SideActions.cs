namespace Pexlor;

// What else the player can do with a result: keep the picture, share it, choose the next one.
public sealed partial class welldoneScreen
{
    [Child("Side/btn_save/Icon")] private Image saveIcon = null!;
    [Child("DiscoveryContent")] private Node DiscoveryContent = null!;
    [Child("DiscoveryContent/Tiles")] private PictureTile[] suggestions = [];

    /// <summary>The picture has been saved at this showing, or is being saved.</summary>
    private bool isSaved;

    private void OnSaveButtonPressed()
    {
        if (isSaved || puzzle is null)
        {
            return;
        }

        isSaved = true;
        PictureExport.Save(puzzle.Picture, saved =>
        {
            isSaved = saved;
            if (saved && !IsDestroyed)
            {
                saveIcon.Icon = "check-bold";
            }
        });
    }

    private void OnShareButtonPressed()
    {
        LogSelection("share_click");
        NativeShareController.ShareWithImage(LocalizationExtention.GetTextFromID("txtOfflineWinShare"), puzzle?.Picture);
    }

    private void ShowSuggestions()
    {
        var untouched = puzzle?.Suggestions(DiscoveryScreenManager.Instance.myCollectionImgList) ?? [];

        DiscoveryContent.ActiveSelf = untouched.Count > 0;
        foreach (var (index, tile) in suggestions.Index())
        {
            tile.Node.ActiveSelf = index < untouched.Count;
            if (index < untouched.Count)
            {
                tile.Show(untouched[index]);
            }
        }
    }
}
