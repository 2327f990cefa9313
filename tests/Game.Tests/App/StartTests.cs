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
}
