/*
 * Tests when the game reports a pause or a resume and when a new session begins. The host plays
 * the player: Away is a gap in the running, LeaveAlone is time without input, and Restart is
 * quitting and launching again. The tests collect the events of IpAddressManager, true for a pause
 * and false for a resume, and read the counts from the current SessionInfo.
 */
namespace Pexlor.Tests;

public sealed class PauseAndSessionTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly List<bool> heard = [];

    public PauseAndSessionTests() => IpAddressManager.OnAppPauseResumeHandle += heard.Add;

    private static SessionInfo Session => SessionManager.Instance.currentSessionInfo;

    public void Dispose()
    {
        IpAddressManager.OnAppPauseResumeHandle -= heard.Add;
        game.Dispose();
    }

    /// <summary>
    /// The limit itself counts: 119 seconds go on with the session, 120 begin a new one. Either way
    /// there is one pair of events and the clock runs at full speed again.
    /// </summary>
    [Theory]
    [InlineData(119, 1)]
    [InlineData(120, 2)]
    public void TwoMinutesAwayAreOnePauseOneResumeAndANewSession(int seconds, int sessions)
    {
        game.Host.Away(seconds);
        game.Host.Run(1);

        Assert.Equal([true, false], heard);
        Assert.Equal((seconds, 1f), (IpAddressManager.Instance.RemainingTime, Clock.Scale));
        Assert.Equal((sessions, sessions == 1), (Session.currentSessionCount, Session.isFreshLaunchSession));
    }

    /// <summary>
    /// Behind other windows a session lasts two minutes without input, in front thirty. The game
    /// keeps running, so no pause is reported.
    /// </summary>
    [Theory]
    [InlineData(true, 1.9, 1)]
    [InlineData(true, 2.1, 2)]
    [InlineData(false, 29, 1)]
    [InlineData(false, 31, 2)]
    public void ASessionEndsBehindOtherWindowsOrLongAfterTheLastInput(bool isBehind, double minutes, int sessions)
    {
        game.Host.LeaveAlone(minutes * 60, isBehind);

        Assert.Equal(sessions, Session.currentSessionCount);
        Assert.Empty(heard);
    }

    /// <summary>
    /// What is on screen at the pause decides for both events. A video that closes before the
    /// resume still silences it, and one that opens in between does not.
    /// </summary>
    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 2)]
    public void AVideoNeverSplitsAPair(bool isOnScreenAtPause, int events)
    {
        ShowVideo(isOnScreenAtPause);
        Runtime.Pause();
        ShowVideo(!isOnScreenAtPause);
        Runtime.Resume();

        Assert.Equal((events, 1f), (heard.Count, Clock.Scale));

        static void ShowVideo(bool shown)
        {
            if (shown)
            {
                StackManager.Instance.SpawnUIScreen(nameof(RewardedVideo));
            }
            else if (StackManager.Instance.Find(nameof(RewardedVideo)) is { } video)
            {
                StackManager.Instance.Close(video);
            }
        }
    }

    [Fact]
    public void QuittingPausesAndTheNextLaunchCountsOnByDay()
    {
        game.Host.Run(3);
        game.Restart();
        // Quitting reports a pause, and the new launch reports no resume to match it.
        Assert.Equal([true], heard);
        Assert.Equal((2, 2, 3), (Session.currentSessionCount, Session.sessionCountOfDay, (int)Session.lastSessionLength.TotalSeconds));

        game.Restart(TimeSpan.FromDays(1));
        // The count of all sessions goes on while that of the day starts again at 1.
        Assert.Equal((3, 1), (Session.currentSessionCount, Session.sessionCountOfDay));
        Assert.Single(Prefs.Keys, key => key.StartsWith("SD2", StringComparison.Ordinal));
    }
}
