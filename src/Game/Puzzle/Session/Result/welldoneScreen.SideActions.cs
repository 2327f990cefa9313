namespace Pexlor;

// What else the player can do with a result: keep the picture, share it.
public sealed partial class welldoneScreen
{
    [Child("Side/btn_save/Icon")] private Image saveIcon = null!;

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
}
