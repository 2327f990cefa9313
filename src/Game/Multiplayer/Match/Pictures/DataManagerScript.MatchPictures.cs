namespace Pexlor;

// The downloaded pictures of matches from earlier runs.
public sealed partial class DataManagerScript
{
    private bool ismultiplayerImagesStoragePath;

    /// <summary>Once in a run, lists the pack in its order. Files beyond its count are left over from an earlier pack.</summary>
    public void GetMultiplayerImagesFromStorePath()
    {
        if (ismultiplayerImagesStoragePath)
        {
            return;
        }

        ismultiplayerImagesStoragePath = true;
        multiPlayerImages.RemoveAll(picture => picture.downloadPath.Length > 0);
        multiPlayerImages.AddRange(Enumerable.Range(1, Math.Max(0, MatchPictures.StoredCount))
            .Select(number => new MultiplayerImageManage($"{number}.jpg", Path.Combine(multiplayerImagesStoragePath, $"{number}.jpg")))
            .Where(picture => SafeFile.Exists(picture.downloadPath)));
    }
}
