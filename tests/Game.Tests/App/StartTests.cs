namespace Pexlor.Tests;

public sealed class StartTests
{
    [Fact]
    public void TheLoadingScreenGivesWayWithinAFewFrames()
    {
        using var game = new TestGame(new GameOptions());

        Assert.Null(Scene.Find<LoadingScreen>());
        Assert.NotNull(StackManager.Instance.Find(EpisodeScreen.ScreenName));
        Assert.True(FirebaseController.remoteConfig.isServiceReady);
        Assert.InRange(Clock.RealTime, 0, 0.1);
    }

    [Fact]
    public void WhereNoFolderCanBeMadeTheGameStartsAndSaysThatItCannotSave()
    {
        var file = Path.GetTempFileName();
        try
        {
            var options = new GameOptions { Data = Path.Combine(file, "no", "folder") };
            using var host = new HeadlessHost(options.ForHeadlessHost());
            SceneStarter.Begin(options).RunThrough(1, () => host.Step());

            Assert.NotNull(StackManager.Instance.Find(EpisodeScreen.ScreenName));
            Assert.False(UnsavedWork.IsSavedOrAsk("txt_quit", () => { }));
            Assert.Equal("txt_notSavedNotWritable", UnsavedWork.Reason);
        }
        finally
        {
            File.Delete(file);
        }
    }
}
