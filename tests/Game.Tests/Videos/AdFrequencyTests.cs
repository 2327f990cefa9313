/*
 * Checks when adverts and videos come due. Most tests feed texts straight into a fresh
 * AdsFrequenciesManager and step it by hand with Count and TakeTurn; the last one runs a whole
 * game, to see which results AdsManager counts and when the count starts afresh.
 */
namespace Pexlor.Tests;

public sealed class AdFrequencyTests
{
    /// <summary>
    /// The numbers after @ are gaps between due games, and the last one repeats: 3,1,4 gives 3, 4,
    /// 8, 12. Zeros and non-numbers are skipped, and of two entries for one place the later holds.
    /// </summary>
    [Theory]
    [InlineData("gamecomplete@1,2", "1 3 5 7 9 11")]
    [InlineData("gamecomplete@1,0,x,2", "1 3 5 7 9 11")]
    [InlineData("playClick@1,1_gamecomplete@2,3", "2 5 8 11")]
    [InlineData("gamecomplete@1,1_gamecomplete@3,1,4", "3 4 8 12")]
    [InlineData("gamecomplete@4", "4 8 12")]
    [InlineData("gamecomplete@0,0", "")]
    [InlineData("gamecomplete", "")]
    [InlineData("elsewhere@1,1", "")]
    public void ATextNamesTheGamesAtWhichAnAdvertIsDue(string text, string games)
    {
        var rules = new AdsFrequenciesManager();
        rules.Load("0", text, "");
        // The predicate ignores its number and moves the rules on by one game, so each element
        // must be visited once. The uncounted question before Count has to foretell the counted
        // answer after it.
        Assert.Equal(games, string.Join(' ', Enumerable.Range(1, 12).Where(_ =>
        {
            var isDueBefore = rules.IsDue("gamecomplete", isCounted: false, bigFrom: 140);
            rules.Count(24);
            Assert.Equal(isDueBefore, rules.IsDue("gamecomplete", isCounted: true, bigFrom: 140));
            return isDueBefore;
        })));
    }

    [Fact]
    public void ABigGameSwitchesTheListUntilAnAdvertHasBeenDue()
    {
        var rules = new AdsFrequenciesManager();
        rules.Load("0", "here@5,5_there@1,1", "here@2,1");
        // The game of 140 pieces brings in the third text, and the 24 after it do not switch back:
        // at the second game "here@2,1" is due, and "there" is not listed.
        rules.Count(140);
        rules.Count(24);
        Assert.Equal((true, false), (rules.IsDue("here", true, 140), rules.IsDue("there", true, 140)));

        rules.TakeTurn();
        Assert.Equal((false, true), (rules.IsDue("here", true, 140), rules.IsDue("there", true, 140)));
    }

    /// <summary>
    /// Each pair shows videos, then adverts: "3_2-1" gives two videos (10, 20), one advert (21),
    /// and a new round at 10.
    /// </summary>
    [Theory]
    [InlineData("3_2-1", "10 20 21 10")]
    [InlineData("3_", "10 11 10 11")]
    [InlineData("2", "10 00 10 00")]
    [InlineData("7", "00 00 00 00")]
    public void VideosAndAdvertsTakeTurns(string type, string counters)
    {
        var rules = new AdsFrequenciesManager();
        rules.Load(type, "", "");
        Assert.Equal(counters, string.Join(' ', Enumerable.Range(0, 4).Select(_ =>
        {
            rules.TakeTurn();
            return $"{rules.interstitial_video_count}{rules.interstitial_count}";
        })));
    }

    [Fact]
    public void ResultsCountAfterTheChestLessonUntilTheNextSession()
    {
        using var game = new TestGame();
        game.Host.Run(2);
        var ads = AdsManager.Instance;
        Prefs.DeleteKey("ChestBoxHelp_mainmenu");
        ads.UpdateGameplayedCount_Solo(24);
        Assert.Equal(0, ads.solo_AdsFreq.totalGamesPlayedCount);

        Prefs.SetInt("ChestBoxHelp_mainmenu", 2);
        ads.StartRoutine(SampleScenes.Show("puzzle-finished"));
        game.Host.RunUntil(() => welldoneScreen.Instance is not null);
        Assert.True(ads.DoShowAd_SoloCheck(Solo_Ads_Location.gamecompleteAction, isCounted: true));

        // The same question was answered with true just above, so this false shows the preference
        // at work.
        Prefs.SetInt("IsInterstitialAdsEnabled", 0);
        Assert.False(ads.DoShowAd_SoloCheck(Solo_Ads_Location.gamecompleteAction, isCounted: true));

        game.Host.Away(180);
        Assert.Equal(0, ads.solo_AdsFreq.totalGamesPlayedCount);
    }
}
