namespace Pexlor.Benchmarks;

/// <summary>Fills the embedded store, before the game has opened it, with categories named "large0" onwards.</summary>
internal static class LargeCatalogue
{
    public static void Prepare(int categories, int picturesEach)
    {
        Onboarding.SolveTutorial();
        Prefs.SetInt("CallDailyPuzzleHelp", 2);
        using var store = new EmbeddedStore(new(Path.Combine(Folders.Persistent, DataBaseManager.Folder, "store.db"), Folders.Resources) { SyncsDisk = false });
        foreach (var category in Enumerable.Range(0, categories))
        {
            Stock(store, category, picturesEach).Wait();
        }
    }

    private static async Task Stock(IBackEnd store, int number, int pictures)
    {
        var id = $"large{number}";
        await store.Put(Tables.Categories, new()
        {
            ["CategoryId"] = id,
            ["CategoryName"] = id,
            ["CategoryType"] = "Normal",
            ["PromotedFlag"] = 1,
            ["OrderNo"] = 5000 - number,
            ["PhotoId"] = PhotoId(1),
            ["PhotoCount"] = pictures,
            ["CategoryUpdateDate"] = "2027-01-01 00:00:00",
        });
        var numbers = Enumerable.Range(1, pictures).ToList();
        await store.PutMany(Tables.Discovery, [.. numbers.Select(i => new Row { ["PhotoId"] = PhotoId(i), ["CategoryId"] = id, ["PhotoName"] = $"Picture {i}", ["OrderNo"] = i })]);
        await Task.WhenAll(numbers.Select(i => store.Publish(Buckets.Thumbnails, $"{PhotoId(i)}.jpg", $"{FreePictures.All[i % FreePictures.All.Count].ThumbnailPath}.jpg")));

        string PhotoId(int i) => $"img_{100_000 + number * pictures + i}";
    }
}
