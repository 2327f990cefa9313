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

    [Theory]
    [InlineData(86399, "en", "23h 59m 59s")]
    [InlineData(86400, "en", "01d 00h 00m")]
    [InlineData(90000, "de", "25 : 00 : 00")]
    public void CountdownsAreWordedByLanguage(float seconds, string language, string expected)
    {
        using var host = new HeadlessHost();
        Localisation.Use(language, _ => null);
        Assert.Equal(expected, seconds.convertTimeString());
    }
}
