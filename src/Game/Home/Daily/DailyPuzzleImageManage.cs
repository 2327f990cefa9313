namespace Pexlor;

/// <summary>One picture of the daily series, stored or on offer.</summary>
public sealed class DailyPuzzleImageManage(int number)
{
    private const string Extension = ".jpg";
    private const int HighestNumber = 99_999;

    public int Number => number;

    /// <summary>The file's name, which is also the picture's name in saves and in the registry.</summary>
    public string puzzleID { get; } = $"{number}{Extension}";

    public string downloadPath => isLocal ? PictureOf(puzzleID) : $"{DataManagerScript.downloadURLForDailyPuzzle}/{puzzleID}";

    public string thumbnilPath => isLocal ? ThumbnailOf(puzzleID) : "";

    public bool isLocal { get; set; }

    public DailyStanding Standing => DiscoveryScreenManager.Instance.ReadDiscDailyPuzzleData(puzzleID);

    /// <summary>The number in a name such as "7.jpg"; none for every other name.</summary>
    public static int? NumberOf(string name) =>
        name.EndsWith(Extension, StringComparison.Ordinal) && int.TryParse(name[..^Extension.Length], out var number) && number is > 0 and <= HighestNumber && name == $"{number}{Extension}"
            ? number
            : null;

    public static string PictureOf(string puzzleID) => Path.Combine(DataManagerScript.DailyPuzzleImageStoreFolderPath, puzzleID);

    public static string ThumbnailOf(string puzzleID) => Path.Combine(DataManagerScript.DailyPuzzleImageThumbnilStoreFolderPath, puzzleID);

    /// <summary>Stores the small copy of a picture. For workers.</summary>
    public static void WriteThumbnail(string puzzleID, Texture picture)
    {
        using var small = picture.Scaled(2 * Constants.thumbnilWidth, 2 * Constants.thumbnilHeight);
        StoredPicture.Write(ThumbnailOf(puzzleID), small.EncodeJpeg());
    }
}
