/*
 * Turns a list's text into rows and maps each row to its two files in one folder. Parse strips all
 * spaces from the fields except the game's name, which is trimmed only at its end, so a video
 * field "my clip" leads to "myclip.mp4".
 */
namespace Pexlor;

/// <summary>One row of the list of videos about other games.</summary>
public sealed record VideoDetailsForWSA(int id, string gameName, string gameVideoName, string windowStoreId, string gameImageName)
{
    public const string Folder = "VideoAdsWSA";

    public string VideoFile => gameVideoName + ".mp4";

    public string ImageFile => gameImageName + ".png";

    /// <summary>
    /// Both files are needed, as the interlude shows the picture as well.
    /// </summary>
    public bool isVideoDownloaded => SafeFile.Exists(PathOf(VideoFile)) && SafeFile.Exists(PathOf(ImageFile));

    public static string PathOf(string file) => Path.Combine(Folder, file);

    /// <summary>The rows about other games than ours that name bare files.</summary>
    public static List<VideoDetailsForWSA> Parse(string text) =>
    [
        .. from fields in CsvRows.Of(text, leastFields: 5)
           let bare = Array.ConvertAll(fields, value => value.Replace(" ", "").TrimEnd())
           where int.TryParse(bare[0], out _) && SafeName.IsValid(bare[2] + ".mp4") && SafeName.IsValid(bare[4] + ".png") && bare[3] != SpotAdCatalogue.WindowsAppId
           select new VideoDetailsForWSA(bare[0].TryParseInt(), fields[1].TrimEnd(), bare[2], bare[3], bare[4]),
    ];
}
