namespace Pexlor;

/// <summary>Sample scenes of the daily puzzle. Packaged pictures stand in for the series.</summary>
internal static class DailySamples
{
    /// <summary>Puts pictures on the disk as if they had been fetched on earlier days.</summary>
    public static void Store(params IEnumerable<int> numbers)
    {
        foreach (var number in numbers)
        {
            var file = Texture.FindResource(FreePictures.All[number * 5 % FreePictures.All.Count].ThumbnailPath)!;
            SafeFile.Write(DailyPuzzleImageManage.PictureOf($"{number}.jpg"), StoredPicture.Reversed(File.ReadAllBytes(file)), keepBackup: false);
        }

        DataManagerScript.Instance.RenewDailyPictures();
    }

    [SampleScene("daily-new")]
    private static void FirstDay() => DailyPopup.Open();

    [SampleScene("daily-popup")]
    private static void Started()
    {
        PlaySomeDays();
        DailyPopup.Open("5.jpg");
    }

    [SampleScene("daily-reveal")]
    private static void Reveal()
    {
        PlaySomeDays();
        DataManagerScript.Instance.previouslyPlayedDailyPuzzle = "4.jpg";
        DailyPopup.Open();
    }

    [SampleScene("daily-tab")]
    private static void Tab()
    {
        PlaySomeDays();
        EpisodeScreen.Instance!.ShowCatalogue(DiscoveryTopTabSelection.Daily);
    }

    [SampleScene("daily-welcome")]
    private static void Welcome() => StackManager.Instance.SpawnUIScreen(nameof(WelcomeDailyPuzzlePopup));

    private static void PlaySomeDays()
    {
        Store(Enumerable.Range(1, 7));
        foreach (var (number, pieces, mode) in new[] { (1, 24, 0), (2, 70, 1), (3, 35, 0), (4, 24, 0), (6, 70, 0) })
        {
            PuzzleDataHandler.Instance.AddPuzzleInfo(new PuzzleInfo($"{number}.jpg", puzzleSelect: pieces, puzzleMode: mode), overrightIfExists: true);
            DiscoveryScreenManager.Instance.DailyStandings.Restate($"{number}.jpg");
        }

        SampleGames.Save(new SaveName("5.jpg", 70, IsDaily: true), locked: 28);
    }
}
