namespace Pexlor;

// The daily pictures: those on the disk by their numbers, then those on offer today, which are the two after the highest one fetched.
public sealed partial class DataManagerScript
{
    public const string downloadURLForDailyPuzzle = Buckets.DailyPictures;
    public const string LastDailyKey = "LastDownloadedDailyPuzzle";

    private const string DailyOfferKey = "CurrentDownloadeableImages";
    private const string DailyDateKey = "CurrentDateForDailyPuzzle";

    public readonly List<DailyPuzzleImageManage> dailyPuzzleImageList = [];

    /// <summary>The solved picture that has yet to be unwrapped in the popup.</summary>
    public string previouslyPlayedDailyPuzzle = "";

    /// <summary>The picture that the popup opens on.</summary>
    public string currentPlayDailyPuzzle = "";

    /// <summary>The list has changed, or a download has begun or ended.</summary>
    public static event Action? OnDailyPicturesChanged;

    public static string DailyPuzzleImageStoreFolderPath => Path.Combine(Constants.PersistentPath, "DailyPuzzleImages");

    public static string DailyPuzzleImageThumbnilStoreFolderPath => Path.Combine(Constants.PersistentPath, "DailyPuzzleThumbImages");

    /// <summary>The date of the daily pictures: the player's own, but where several share a back end the same for all of them.</summary>
    public static DateOnly DailyDate => DataBaseManager.Instance.Settings.IsCommon ? DateOnly.FromDateTime(IpAddressManager.Instance.newServerTime) : PlayDay.Today;

    public static bool IsNewDailyDate => PlayDay.IsNew(Prefs.GetString(DailyDateKey), DailyDate);

    /// <summary>The first of today's two numbers.</summary>
    public static int DailyOffer => Math.Max(1, Prefs.GetString(DailyOfferKey).Split('_')[0].TryParseInt());

    public IEnumerable<DailyPuzzleImageManage> TodaysPictures => dailyPuzzleImageList.Where(picture => picture.Number >= DailyOffer);

    public DailyPuzzleImageManage? FindDaily(string puzzleID) => dailyPuzzleImageList.Find(picture => picture.puzzleID == puzzleID);

    public void RenewDailyPictures()
    {
        using (SafeFile.Together())
        {
            GetDailyPuzzleDataFromStorePath();
            FillCurrentDayPuzzleData();
        }

        AnnounceDailyPictures();
    }

    public void AnnounceDailyPictures() => Runtime.Raise(OnDailyPicturesChanged, this);

    /// <summary>Removes the oldest pictures, with their saves, for as long as there are too many; below 0 the setting means no limit. Today's stay, and so does one that is being played, was just left, or waits to be unwrapped.</summary>
    public void DeleteImagesFromStorage()
    {
        var most = FirebaseController.remoteConfig.DailyPuzzleMaxShowImageCount;
        string?[] inHand = [GamePlay.Instance?.Puzzle.PictureName, currentPlayDailyPuzzle, previouslyPlayedDailyPuzzle];
        var doomed = dailyPuzzleImageList
            .Where(picture => picture.isLocal && picture.Number < DailyOffer && !inHand.Contains(picture.puzzleID))
            .Take(most < 0 ? 0 : dailyPuzzleImageList.Count - most)
            .ToList();
        foreach (var picture in doomed)
        {
            using var step = SafeFile.Together();
            SaveGameFileFinder.Instance.DeleteAll(save => save.IsDaily && save.Picture == picture.puzzleID);
            StoredPicture.Delete(picture.downloadPath);
            StoredPicture.Delete(picture.thumbnilPath);
            dailyPuzzleImageList.Remove(picture);
        }

        if (doomed.Count > 0)
        {
            AnnounceDailyPictures();
        }
    }

    private static void OfferAfter(int number) => Prefs.SetString(DailyOfferKey, $"{number + 1}_{number + 2}");

    private void GetDailyPuzzleDataFromStorePath()
    {
        var numbers = SafeFile.List(DailyPuzzleImageStoreFolderPath).Select(DailyPuzzleImageManage.NumberOf).OfType<int>().Order().ToList();
        dailyPuzzleImageList.Clear();
        dailyPuzzleImageList.AddRange(numbers.Select(number => new DailyPuzzleImageManage(number) { isLocal = true }));
        if (numbers is [.., var highest] && highest > Prefs.GetInt(LastDailyKey))
        {
            Prefs.SetInt(LastDailyKey, highest);
            OfferAfter(highest);
        }
    }

    private void FillCurrentDayPuzzleData()
    {
        if (IsNewDailyDate)
        {
            Prefs.SetString(DailyDateKey, $"{DailyDate:O}");
            OfferAfter(Prefs.GetInt(LastDailyKey));
            currentPlayDailyPuzzle = "";
        }

        var missing = Enumerable.Range(DailyOffer, 2).Except(dailyPuzzleImageList.Select(picture => picture.Number)).ToList();
        dailyPuzzleImageList.AddRange(missing.Select(number => new DailyPuzzleImageManage(number)));
    }
}
