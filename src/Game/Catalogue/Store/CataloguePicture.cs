using System.Text.RegularExpressions;

namespace Pexlor;

/// <summary>Where the catalogue's pictures lie, and how saved games name them. Their files hold the bytes in reverse order. Any thread.</summary>
public static partial class CataloguePicture
{
    public const string Root = "Discovery";

    private const string Thumbnails = "Thumbnail";
    private const string Banners = "BannerImages";

    /// <summary>The one way from an id to a path; none when a part is not a plain name.</summary>
    public static string? PathIn(params string[] parts) => parts.All(SafeName.IsValid) ? Path.Combine([Root, .. parts]) : null;

    /// <param name="categoryId">Of a pack's picture, the pack's id.</param>
    /// <param name="photoId">The picture.</param>
    public static string? FullFile(string categoryId, string photoId) => PathIn(categoryId, "BigImages", $"{photoId}.jpg");

    public static string? ThumbnailFile(string categoryId, string photoId) => PathIn(categoryId, Thumbnails, $"{photoId}.jpg");

    /// <summary>Where the banner keeps its picture once the player has removed it from the collection.</summary>
    public static string? BannerFile(string categoryId, string photoId) => PathIn(Banners, $"{NameOf(categoryId, photoId)}.jpg");

    public static bool IsInBanner(string categoryId, string photoId) => BannerFile(categoryId, photoId) is { } file && SafeFile.Exists(file);

    /// <summary>"Mountain lake,img_12_7", or "img_12_7" without the title.</summary>
    public static string NameOf(string categoryId, string photoId, string title = "") => $"{(title == "" ? "" : $"{title},")}{photoId}_{categoryId}";

    public static (string CategoryId, string PhotoId)? Parse(string name) =>
        Form().Match(name) is { Success: true, Groups: var groups } ? (groups["category"].Value, groups["photo"].Value) : null;

    public static bool CheckIsImageExistinPersistant(string categoryId, string photoId) => FullFile(categoryId, photoId) is { } file && SafeFile.Exists(file);

    public static Texture? FindImageInPersistantPath(string categoryId, string photoId, int maxSide = 0)
    {
        var picture = Load(FullFile(categoryId, photoId), maxSide) ?? Load(BannerFile(categoryId, photoId), maxSide);
        picture?.Name = NameOf(categoryId, photoId);
        return picture;
    }

    /// <summary>None when the file is missing. One that does not decode is set aside, so that it is fetched again.</summary>
    public static Texture? Load(string? file, int maxSide = 0) => file is null ? null : SafeFile.ReadBinary(file, bytes =>
    {
        Array.Reverse(bytes);
        return Texture.FromBytes(bytes, maxSide);
    }).Value;

    /// <summary>Past the safe writer, so that saved games and payments never queue behind hundreds of thumbnails. A torn one is only fetched again.</summary>
    public static void KeepThumbnail(string file, byte[] encoded)
    {
        try
        {
            var path = Path.Combine(Folders.Persistent, file);
            var beside = $"{path}.{Environment.CurrentManagedThreadId}.new";
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);

            // A link that stands there would be followed, and the folder may have come from somebody else.
            File.Delete(beside);
            using (var stream = new FileStream(beside, FileMode.CreateNew))
            {
                stream.Write(StoredPicture.Reversed(encoded));
            }

            File.Move(beside, path, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Info($"A thumbnail was not kept: {error.Message}");
        }
    }

    /// <summary>Removes our own thumbnails only: a category's folder may be a link to one that holds other things too.</summary>
    /// <param name="isChosen">Asked with the name of each category's folder.</param>
    /// <returns>False when some could not be removed.</returns>
    public static bool DeleteThumbnails(Func<string, bool> isChosen)
    {
        try
        {
            var root = new DirectoryInfo(Path.Combine(Folders.Persistent, Root));
            foreach (var category in root.Exists ? root.GetDirectories().Where(folder => isChosen(folder.Name)) : [])
            {
                var folder = new DirectoryInfo(Path.Combine(category.FullName, Thumbnails));
                if (!folder.Exists || Folders.IsBehindStrangeLink(folder.FullName))
                {
                    continue;
                }

                Array.ForEach(folder.GetFiles("img_*.jpg", new EnumerationOptions { MatchCasing = MatchCasing.CaseSensitive }), thumbnail => thumbnail.Delete());
                if (folder.LinkTarget is null && !folder.EnumerateFileSystemInfos().Any())
                {
                    folder.Delete();
                }
            }

            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"Old thumbnails could not be removed: {error.Message}");
            return false;
        }
    }

    [GeneratedRegex("(^|,)(?<photo>img_[^_,]+)_(?<category>[^,]+)$")]
    private static partial Regex Form();
}
