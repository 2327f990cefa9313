namespace Pexlor;

// The pictures of matches that are on this device.
public sealed partial class DataManagerScript
{
    private const int BuiltInMatchPictures = 10;

    /// <summary>The packaged ones, then the downloaded. Those go when another pack is to be fetched in place of theirs.</summary>
    public List<MultiplayerImageManage> multiPlayerImages
    {
        get
        {
            field ??= [.. MatchPictures.PackagedIds.Select(id => new MultiplayerImageManage(id, ""))];
            if (MatchPictures.StoredCount == 0 && field.Count > BuiltInMatchPictures)
            {
                field.RemoveRange(BuiltInMatchPictures, field.Count - BuiltInMatchPictures);
            }

            return field;
        }
    }

    /// <summary>The size of the match pack; the constants table may name another.</summary>
    public int numberOfImagesNeedToDownload = 30;

    /// <summary>Made by the first download into it.</summary>
    public string multiplayerImagesStoragePath => Path.Combine(Folders.Persistent, "MultiplayerImages");

    /// <summary>A stored picture; a blank one of 2 x 2 for an empty file, and null for one that is missing or damaged.</summary>
    public static Texture? DownloadImageFromPath(string path) =>
        new FileInfo(Path.Combine(Folders.Persistent, path)) is { Exists: true, Length: 0 } ? Texture.Draw(2, 2, _ => { }) : StoredPicture.Load(path);
}
