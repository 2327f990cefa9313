namespace Pexlor.Tests;

public sealed class DailyStoreTests : IDisposable
{
    private readonly TestGame game = new(utcNow: new DateTime(2026, 3, 10, 12, 0, 0, DateTimeKind.Utc));

    /// <summary>The list, with the pictures that are only on offer in brackets.</summary>
    internal static string Listed => string.Join(' ', DataManagerScript.Instance.dailyPuzzleImageList.Select(picture => picture.isLocal ? $"{picture.Number}" : $"({picture.Number})"));

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("", 0, "(1) (2)")]
    [InlineData("", 1, "(1) (2)")]
    [InlineData("1", 0, "1 (2)")]
    [InlineData("1", 1, "1 (2) (3)")]
    [InlineData("2", 1, "2 (3) (4)")]
    [InlineData("1 2", 0, "1 2")]
    [InlineData("1 2", 31, "1 2 (3) (4)")]
    public void TheOfferFollowsTheDateWhetherTheGameRestartsOrStaysOpen(string fetched, int daysLater, string listed)
    {
        Fetch([.. fetched.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)]);
        game.Host.Away(TimeSpan.FromDays(daysLater).TotalSeconds);
        game.Host.Step();
        Assert.Equal(listed, Listed);

        game.Restart();
        Assert.Equal(listed, Listed);
    }

    [Theory]
    [InlineData(-8)]
    [InlineData(13)]
    public void PicturesThatPlayersShareTurnForAllAtOnceAndTheHomeShowsTheirDate(int zone)
    {
        static string Shown() => EpisodeScreen.Instance!.Node.GetBelow<DailyButton>()!.Node.Child("Note")!.Get<Text>()!.Value;

        game.Restart(prepare: () =>
        {
            Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("far away", TimeSpan.FromHours(zone), null, null);
            TestCloud.UseSettings("STORE=shared.db");
        });
        StackManager.Instance.SpawnUIScreen(EpisodeScreen.ScreenName);
        game.Host.Run(1);
        Assert.Equal(("10 March", "(1) (2)"), (Shown(), Listed));

        Fetch(2);
        game.Host.Away(12 * 3600);
        game.Host.Run(1);
        Assert.Equal(("11 March", "2 (3) (4)"), (Shown(), Listed));
    }

    [Fact]
    public void StrayFilesAreSkippedAndElevenIsNotTakenForOne()
    {
        Prefs.SetInt(DataManagerScript.LastDailyKey, 11);
        foreach (var name in (string[])["11.jpg", "Thumbs.db", "02.jpg", "-1.jpg", "99999999999.jpg"])
        {
            SafeFile.Write(Path.Combine(DataManagerScript.DailyPuzzleImageStoreFolderPath, name), "anything");
        }

        game.Restart();
        Assert.Equal("11 (1) (2)", Listed);
    }

    [Theory]
    [InlineData(50, "1 3 11 13 30 (31) (32)")]
    [InlineData(4, "13 30 (31) (32)")]
    [InlineData(0, "(31) (32)")]
    [InlineData(-1, "1 3 11 13 30 (31) (32)")]
    public void TheOldestGoWithAllTheirSavesUntilTheLimitHolds(int limit, string listed)
    {
        DailySamples.Store(1, 3, 11, 13, 30);
        SaveName[] saves = [new("3.jpg", 24, IsDaily: true), new("3.jpg", 70, Rotates: true, IsDaily: true), new("13.jpg", 24, IsDaily: true)];
        Array.ForEach(saves, save => save.Saved(locked: 5));
        FirebaseController.remoteConfig.DailyPuzzleMaxShowImageCount = limit;
        DataManagerScript.Instance.DeleteImagesFromStorage();

        game.Restart();
        Assert.Equal(listed, Listed);
        Assert.All(saves, save => Assert.Equal(DataManagerScript.Instance.FindDaily(save.Picture) is not null, TestSaves.Saves.Find(save) is not null));
    }

    [Fact]
    public void APictureThatWasJustLeftOrWaitsToBeUnwrappedIsNotTrimmedNorAnyPhotoOfSomebodys()
    {
        DailySamples.Store(1, 2, 3, 4);
        SafeFile.Write(DailyPuzzleImageManage.PictureOf("4.jpg"), [0xFF, 0xD8, 0xFF]);
        (DataManagerScript.Instance.currentPlayDailyPuzzle, DataManagerScript.Instance.previouslyPlayedDailyPuzzle) = ("3.jpg", "1.jpg");
        FirebaseController.remoteConfig.DailyPuzzleMaxShowImageCount = 0;
        DataManagerScript.Instance.DeleteImagesFromStorage();
        Assert.Equal("1 3 (5) (6)", Listed);
        Assert.Equal(["1.jpg", "3.jpg", "4.jpg"], SafeFile.List(DataManagerScript.DailyPuzzleImageStoreFolderPath));
    }

    [Fact]
    public void TheSeriesStaysAheadOfCalendarAndPlayerAndGoesRoundItsPool()
    {
        var pool = PackagedContent.Read(Folders.Resources).DailyPool;
        Fetch(16, 17);
        Assert.Equal("16 (1) (2)", Listed);

        Prefs.SetInt(DataManagerScript.LastDailyKey, pool.Count);
        game.Restart(later: TimeSpan.FromDays(1));
        Fetch(pool.Count + 1);
        Assert.Equal(Packaged.ReadBytes(pool[0]), StoredPicture.ReadBytes(DailyPuzzleImageManage.PictureOf($"{pool.Count + 1}.jpg")));

        game.Restart(later: TimeSpan.FromDays(99));
        Fetch(216, 217);
        Assert.Equal([true, false], [DataManagerScript.Instance.FindDaily("216.jpg") is not null, DataManagerScript.Instance.FindDaily("217.jpg") is not null]);
    }

    [Fact]
    public void ALostProgressFileIsMadeAgain()
    {
        DailySamples.Store(1, 2);
        PuzzleDataHandler.Instance.AddPuzzleInfo(new PuzzleInfo("1.jpg", puzzleSelect: 70, puzzleMode: 1), overrightIfExists: true);
        new SaveName("2.jpg", 70, IsDaily: true).Saved(locked: 28);
        SafeFile.Delete(DailyStandings.FileName);

        game.Restart();
        Assert.Equal([new(0, "70_1", true, "70_1"), new DailyStanding(40)], DataManagerScript.Instance.dailyPuzzleImageList.Take(2).Select(picture => picture.Standing));
    }

    private void Fetch(params int[] numbers)
    {
        foreach (var number in numbers)
        {
            DataBaseManager.Instance.DownLoadDailyPuzzleImage($"{number}.jpg");
            TestCloud.Settle(game);
        }
    }
}
