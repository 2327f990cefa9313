namespace Pexlor;

/// <summary>The photos on the disk, the player's own and their friends', each with a thumbnail of the same name.</summary>
public static class PhotoStore
{
    private const int Quality = 90;

    /// <summary>A photo was stored or deleted.</summary>
    public static event Action? OnChanged;

    /// <summary>Newest first.</summary>
    public static IReadOnlyList<PhotoName> All => [.. List("*").OrderByDescending(photo => photo.Stamp, StringComparer.Ordinal).DistinctBy(photo => photo.Stamp)];

    /// <summary>The stamp of an own photo that is made now: the latest of all, also once the clock has been set back.</summary>
    public static string NextStamp()
    {
        var (now, latest) = (PhotoName.StampOf(Clock.Now), All.FirstOrDefault(photo => !photo.IsShared));
        return latest is null || string.CompareOrdinal(latest.Stamp, now) < 0 ? now : latest.OneSecondLater().Stamp;
    }

    /// <summary>Any thread.</summary>
    public static PhotoName? Find(string stamp) => PhotoName.IsStamp(stamp) ? List($"*_{stamp}_*").FirstOrDefault(photo => photo.Stamp == stamp) : null;

    public static string PathOf(PhotoName photo) => Path.Combine(DataManagerScript.ImageCaptureFolderPath, photo.FileName);

    /// <summary>The picture, named by its stamp; none when it is gone or damaged. Any thread.</summary>
    public static Texture? Load(string stamp, int maxSide = 0) => Find(stamp) is { } photo ? Read(PathOf(photo), stamp, maxSide) : null;

    /// <inheritdoc cref="Load"/>
    public static Texture? LoadThumbnail(string stamp) => Find(stamp) is { } photo ? Read(ThumbnailOf(photo), stamp, maxSide: 0) : null;

    /// <summary>Stores a picture under the first stamp from the wanted one on that no other photo has. A friend's photo that is here already stays.</summary>
    /// <param name="wanted">Its name.</param>
    /// <param name="picture">Made on a worker, and disposed there.</param>
    /// <param name="done">Told the name once the files stand; none when they could not be written, and then nothing is left of them.</param>
    public static void Save(PhotoName wanted, Func<Texture> picture, Action<PhotoName?> done) => MainQueue.Run(() => Encode(picture), files =>
    {
        var photo = wanted;
        for (; Find(photo.Stamp) is { } other; photo = photo.OneSecondLater())
        {
            if (photo.IsShared && other == photo)
            {
                done(photo);
                return;
            }
        }

        MainQueue.When(Write(photo, files.Full, files.Small), stands =>
        {
            if (!stands)
            {
                DeleteFiles(photo);
            }

            Runtime.Raise(OnChanged, nameof(PhotoStore));
            done(stands ? photo : null);
        });
    }, fault =>
    {
        // The screen waits for an answer, and takes no Escape until it has one.
        done(null);
        Runtime.Fault(nameof(PhotoStore), fault);
    });

    /// <summary>Deletes photos with all their saves and what was solved of them, in one step.</summary>
    public static void Delete(IEnumerable<PhotoName> photos)
    {
        using (SafeFile.Together())
        {
            foreach (var photo in photos)
            {
                SaveGameFileFinder.Instance.DeleteAll(save => save.Picture == photo.Stamp);
                PuzzleDataHandler.Instance.RemovePuzzleInfoByIDAvailable(photo.Stamp);
                DeleteFiles(photo);
                AtlasCache.DeleteOf(photo.Stamp);
            }
        }

        Runtime.Raise(OnChanged, nameof(PhotoStore));
    }

    private static IEnumerable<PhotoName> List(string pattern) =>
        SafeFile.List(DataManagerScript.ImageCaptureFolderPath, pattern + PhotoName.Extension).Select(PhotoName.Parse).OfType<PhotoName>();

    private static string ThumbnailOf(PhotoName photo) => Path.Combine(DataManagerScript.ImageCaptureFolderPathThumbnil, photo.FileName);

    private static Texture? Read(string path, string stamp, int maxSide)
    {
        var picture = SafeFile.ReadBytes(path) is { } bytes ? Texture.FromBytes(bytes, maxSide) : null;
        picture?.Name = stamp;
        return picture;
    }

    private static (byte[] Full, byte[] Small) Encode(Func<Texture> picture)
    {
        using var full = picture();
        using var small = full.Scaled(Constants.thumbnilWidth, Constants.thumbnilHeight);
        return (full.EncodeJpeg(Quality), small.EncodeJpeg(Quality));
    }

    private static Task<bool> Write(PhotoName photo, byte[] full, byte[] small)
    {
        using var step = SafeFile.Together();
        SafeFile.Write(PathOf(photo), full, keepBackup: false);
        SafeFile.Write(ThumbnailOf(photo), small, keepBackup: false);
        return step.Saved;
    }

    private static void DeleteFiles(PhotoName photo)
    {
        SafeFile.Delete(PathOf(photo));
        SafeFile.Delete(ThumbnailOf(photo));
    }
}
