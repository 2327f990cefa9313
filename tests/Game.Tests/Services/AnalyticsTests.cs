namespace Pexlor.Tests;

public sealed class AnalyticsTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void MilestonesAreReportedOncePerInstall()
    {
        Prefs.SetInt("Total_Solo_Count", 30);
        Report(level: 5);
        game.Restart();
        Report(level: 3);

        Assert.All(["tutorial_begin", "Solo_Games_5", "Solo_Games_25", "tutorial_0_completion", "level_up"], name => Assert.Single(Lines(name, "event")));
        Assert.All(["Solo_Games_5", "Solo_Games_25", "tutorial_0_completion"], name => Assert.Single(Lines(name, "app")));
        Assert.Equal((2, 2), (Lines("M_Solo_Games_All RoomName=Pieces_176").Count, Lines("M_Solo_Games_All fb_content_id=Pieces_176").Count));

        static void Report(int level)
        {
            LogEventsManager.Instance.LogOnSoloGamePlayed();
            LogEventsManager.Instance.Log_tutorial_0_Completion();
            LogEventsManager.Instance.Log_LevelUp(level);
            LogEventsManager.Instance.Log_M_Solo_Games_All("176");
        }
    }

    [Fact]
    public void EachMilestoneOfVideosReachesTheLogAndTheRowOnce()
    {
        TestCloud.Connect(game);
        Prefs.SetInt("Total_Video_Watched_Count", 23);
        for (var i = 0; i < 4; i++)
        {
            LogEventsManager.Instance.LogOnRewardedAdWatched();
            TestCloud.Settle(game);
        }

        var row = TestCloud.Ask(game, backEnd => backEnd.ScanAll(Tables.EventData)).Single();
        Assert.All([1, 5, 25], count => Assert.Equal((1, 1), (Lines($"RewardedAdView{count}", "event").Count, row.Int($"RewardedAdView_Count_{count}"))));
        Assert.Equal(27, row.Int("RewardedAdView_Total_Count"));
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void AVideoThatIsShownWithLittleMemoryLeavesATrace(bool isLow, int lines)
    {
        game.Desktop.IsSystemMemoryLow = isLow;
        RewardedAdListener.Instance.OnRewardedAdShow();

        Assert.Equal((lines, lines), (Lines("admob_video_show_low_memory", "event").Count, Lines("admob_video_show_low_memory", "note").Count));
    }

    [Fact]
    public void OfAQuickSeriesOfScreensOnlyTheLastIsAView()
    {
        StackManager.Instance.SpawnUIScreen(Question.ScreenName);
        game.Host.Run(0.2);
        StackManager.Instance.SpawnUIScreen(QuitConfirmGame.ScreenName);
        game.Host.Run(0.5);
        game.Host.Click("btn_keepPlaying");

        Assert.EndsWith("screen_name=QuitConfirm-Game", Assert.Single(Lines("screen_view")));
        Assert.Single(Lines("QuitConfirm-Game_btn_keepPlaying"));
    }

    [Theory]
    [InlineData("https://example.org/p?data=xxMy%20photo&apn=a", "My photo", false)]
    [InlineData("https://example.org/p?data=", "", true)]
    [InlineData("no link", "", false)]
    [InlineData("?data=xx..%2FUserData.xml", "", true)]
    [InlineData("?data=xx..", "", true)]
    [InlineData("?data=xxa%3Ab", "", true)]
    public void ALinkYieldsOnlyABarePictureName(string link, string name, bool isExpired)
    {
        GameStart.OpenLink(link);

        Assert.Equal((name, isExpired), (FirebaseController.Instance!.DynamicLinkFinalData, FirebaseController.Instance.IsDynamicLinkExpired));
        Assert.False(Onboarding.IsTutorialDone);
    }

    [Fact]
    public void TheLogRotatesAndKeepsTheNewestLines()
    {
        var folder = Path.Combine(Folders.Cache, "Logs");
        using (var log = new ActivityLog(Path.Combine(folder, "a.log"), sizeLimit: 500))
        {
            for (var i = 0; i < 100; i++)
            {
                log.Write("note", $"line\n{i}");
            }
        }

        Assert.Equal(2, Directory.GetFiles(folder).Count(file => new FileInfo(file).Length < 600));
        Assert.EndsWith("line 99", File.ReadLines(Path.Combine(folder, "a.log")).Last());
    }

    [Fact]
    public void TheLogFollowsNoLinkToAFileOfTheDevelopers()
    {
        var (outside, link) = (Path.Combine(Folders.Cache, "profile"), Path.Combine(Folders.Cache, "b.log"));
        File.WriteAllText(outside, "the developer's own");
        File.CreateSymbolicLink(link, outside);
        using (var log = new ActivityLog(link))
        {
            log.Write("note", "theirs");
        }

        Assert.Equal("the developer's own", File.ReadAllText(outside));
        Assert.EndsWith("theirs", File.ReadLines(link).Single());
    }

    [Fact]
    public void HalfACharacterCostsTheLogNothing()
    {
        GameStart.OpenLink("https://example.org/?data=a_Ann_20270310120000_\ud83e");
        Log.Warn("Later trouble");
        Assert.Single(Lines("Ann_20270310120000"));
        Assert.Single(Lines("Later trouble"));
    }

    [Fact]
    public void FaultsReachTheLogFromAnyThreadAndFromBeforeTheStartButARepeatedOneOnlyOnce()
    {
        game.Restart(prepare: () => Log.Warn("Early trouble"));
        Parallel.For(0, 20, _ => Log.Error("Endless trouble", new InvalidOperationException("the cause")));

        Assert.Single(Lines("Early trouble"));
        Assert.Contains("the cause", Assert.Single(Lines("Endless trouble")));
    }

    private static List<string> Lines(string containing, string kind) => Lines(containing).FindAll(line => line.Contains($"  {kind}  "));

    private static List<string> Lines(string containing)
    {
        using var reader = new StreamReader(new FileStream(ActivityLog.DefaultPath, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return [.. reader.ReadToEnd().Split('\n', StringSplitOptions.TrimEntries).Where(line => line.Contains(containing))];
    }
}
