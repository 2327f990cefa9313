namespace Pexlor;

/// <summary>The categories on the two banners: first those related to the picture solved last, then others at random, none of them twice.</summary>
public sealed record BannerChoice(IReadOnlyList<DiscoveryCategory> Related, IReadOnlyList<DiscoveryCategory> Others)
{
    public const int PerBanner = 6;

    private const string LastPlayedKey = "LastPlayedImageName";

    /// <summary>The player's day on which it was solved.</summary>
    private const string LastPlayedDayKey = "LastPlayedImageDay";

    /// <summary>The name of the catalogue picture that was solved last; empty before the first.</summary>
    public static string LastPlayed => Prefs.GetString(LastPlayedKey, "");

    public static bool IsLastPlayed(DiscoveryImageDownload picture) => CataloguePicture.Parse(LastPlayed)?.PhotoId == picture.Photoid;

    /// <summary>Gives the first banner to a picture, or to none, and drops the file that it may have kept of the one before.</summary>
    public static void LastPlayedImageInBanner(DiscoveryImageDownload? picture)
    {
        if (CataloguePicture.Parse(LastPlayed) is var (categoryId, photoId) && photoId != picture?.Photoid && CataloguePicture.IsInBanner(categoryId, photoId))
        {
            SafeFile.Delete(CataloguePicture.BannerFile(categoryId, photoId)!);
        }

        Prefs.SetString(LastPlayedKey, picture?.Item.PictureName ?? "");
        Prefs.SetInt(LastPlayedDayKey, PlayDay.Today.DayNumber);
    }

    /// <summary>None while there are too few categories for two banners.</summary>
    public static BannerChoice? Draw(IReadOnlyList<DiscoveryCategory> all, DownloadStore store, string lastPlayed)
    {
        if (all.Count <= PerBanner)
        {
            return null;
        }

        var relatedIds = CataloguePicture.Parse(lastPlayed) is var (categoryId, _) ? CategoryOrder.Resolve(categoryId, all, store)?.RelatedIds ?? [] : [];
        var shuffled = all.ToArray();
        Rng.Shared.Shuffle(shuffled);
        var ranked = shuffled.OrderByDescending(category => relatedIds.Contains(category.CategoryId)).ToList();
        return new(ranked[..PerBanner], [.. ranked.Skip(PerBanner).Take(PerBanner)]);
    }

    public static bool IsSolved(string picture) =>
        (DiscoveryPuzzle.RecordOf(picture)?.Standing.CompletedPieces ?? 0) > 0 || PuzzleDataHandler.Instance.IsPuzzleInfoByIDAvailable(picture);

    /// <summary>The pictures for banners: on the day on which it was solved the catalogue picture solved last, then free ones that change from day to day, the unsolved first.</summary>
    public static List<string> DiscoveryBannerImage()
    {
        var last = new SaveName(LastPlayed, 0).Picture;
        var listed = DiscoveryScreenManager.Instance.FreeStandings.Offered.Select(entry => entry.ImgName).ToList();
        var free = listed.FindAll(picture => !IsSolved(picture)) is { Count: > 0 } unsolved ? unsolved : listed;
        var ofTheDay = Enumerable.Range(0, 3).Select(page => free[(PlayDay.Today.DayNumber + page * free.Count / 3) % free.Count]).ToList();
        return last != "" && Prefs.GetInt(LastPlayedDayKey) == PlayDay.Today.DayNumber && PuzzlePictures.Exists(last) ? [last, .. ofTheDay[1..]] : ofTheDay;
    }
}
