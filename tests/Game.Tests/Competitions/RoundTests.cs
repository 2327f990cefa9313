using static Pexlor.Tests.TestProfile;

namespace Pexlor.Tests;

/// <summary>What the tournament and the week have in common: no wrong date and no late finish takes anything from the player.</summary>
public sealed class RoundTests : CompetitionTest
{
    [Theory]
    [InlineData(-3650)]
    [InlineData(-2)]
    public void AStartWithADateThatIsPastPaysNothingEarlyAndLeavesBothRoundsAsTheyWere(int days)
    {
        var before = (Tournament.Current.Start, Week.Current.Start, Stock.Coins);
        Tournament.ScoreUpdate(700);
        Week.WeeklyTournamamentScoreIncement(9000);
        StartWith(days);
        Tournament.ScoreUpdate(5);
        StartWith(-days);
        Assert.Equal(before, (Tournament.Current.Start, Week.Current.Start, Stock.Coins));
        Assert.Equal((700, 9000), (Tournament.ModeScore, Week.Weekly_TournamentTotalScore));
    }

    [Fact]
    public void WhatIsFinishedAfterTheEndCountsForTheRoundThatRunsThenWithoutAVisitHome()
    {
        var last = CompletionSamples.OpenAlmostSolved(TestBoard.Plain(24) with { SavedValues = new Dictionary<string, string> { ["TournamentScore"] = "300" } });
        game.Host.Away(TimeSpan.FromDays(3).TotalSeconds);

        // In the very frame in which the computer wakes up.
        GamePlay.Instance!.PlusPower(last);
        MatchBooks.Settle(MatchSamples.WonResult());
        game.Host.RunUntil(() => Tournament.IsRunning && Week.IsOpen);
        Assert.Equal((300, true), (Tournament.ModeScore, Week.Weekly_TournamentTotalScore > 0));

        // Points from between two rounds belong to neither when the next was joined much later.
        Tournament.Forget();
        EarlyPoints.Add("TournamentScore early", 40);
        game.Host.Away(TimeSpan.FromDays(1).TotalSeconds);
        game.Host.RunUntil(() => Tournament.IsRunning);
        Assert.Equal(0, Tournament.ModeScore);
    }

    private void StartWith(int days)
    {
        game.Restart(TimeSpan.FromDays(days));
        game.Host.RunUntil(() => GameStart.IsReady);
        EpisodeScreen.Instance!.DestroyOtherScreen();
        game.Host.Run(15);
    }
}
