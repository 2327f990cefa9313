namespace Pexlor.Tests;

public sealed class RemoteConfigTests : IDisposable
{
    private readonly TestGame game = new();

    private static RemoteConfig Settings => FirebaseController.remoteConfig;

    public void Dispose() => game.Dispose();

    [Fact]
    public void ThePackagedFileIsSoundAndAbsentKeysTakeTheirDefaults()
    {
        Assert.Empty(Settings.UnknownKeys);
        Assert.DoesNotContain(game.Host.Logged, entry => entry.Level != LogLevel.Info);
        Assert.Equal((60, 2, 1), (Settings.video_event_timer, Settings.abtest_old_new_both_gameplay_flow, Settings.abtest_gameplay_flow));
        Assert.Equal([8, 20, 50], Settings.rate_popup_freq_sessionList);
        Assert.Equal(2, Prefs.GetInt("rateus_disable_forever_after_notnow_pp"));
    }

    [Fact]
    public void AnOverrideWinsAtEveryStartAndIsGoneWithItsFile()
    {
        Prefs.SetInt("isFirstTimeGameLaunch", 1);
        RestartWith("abtest_old_new_both_gameplay_flow = 0", "LeaderboardEnabled=0", "ImpossibleAISpeed = 0.25, 1", "userRenkSpeedManage = 3_0.5;x_2");
        Assert.Equal((0, 0, 0), (Settings.abtest_old_new_both_gameplay_flow, Settings.abtest_gameplay_flow, Prefs.GetInt("LeaderboardEnabled", -1)));
        Assert.Equal([0.25f, 1], Settings.ImpossibleAISpeedList);
        Assert.Equal(new Dictionary<int, float> { [3] = 0.5f, [1] = 2 }, Settings.userRenkSpeedManageList);

        RestartWith();
        Assert.Equal((2, 1), (Settings.abtest_old_new_both_gameplay_flow, Settings.LeaderboardEnabled));
    }

    [Fact]
    public void BrokenLinesAreReportedAndCostOnlyThemselves()
    {
        RestartWith("opponent_find_otherplayer_time = soon", "prizeValueListString = 1,,2", "gameupdate_coins = 1", "nonsense", "gameupdate_coin = 7", "video_event_flag = 0", "rateus_popup_enable = 1", "disc_banner_delay = NaN");

        Assert.Equal((4, 9, 7), (Settings.opponent_find_otherplayer_time, Settings.prizeValueList.Count, Settings.gameupdate_coin));
        Assert.Equal(7, game.Host.Logged.Count(entry => entry.Level == LogLevel.Warning));
    }

    private void RestartWith(params string[] lines) =>
        game.Restart(prepare: () => File.WriteAllLines(Path.Combine(Folders.Persistent, RemoteConfig.FileName), lines));
}
