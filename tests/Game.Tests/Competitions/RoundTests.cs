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
    public void RoundsThatWereJoinedUnderWrongDatesHoldNoPlaceForGood()
    {
        foreach (var mark in RoundKeys.AsideMarks)
        {
            Prefs.SetString($"Tournament_StartTime{mark}", "2031-05-01 00:00:00");
            Prefs.SetString($"Tournament_PlayerId{mark}", Tournament.Current.PlayerId);
        }

        var before = Tournament.Current.Start;
        game.Restart(TimeSpan.FromDays(1));
        game.Host.RunUntil(() => GameStart.IsReady && Tournament.IsRunning);
        Assert.NotEqual(before, Tournament.Current.Start);
    }

    [Fact]
    public void AWeekThatWaitsForItsDateIsNotJoinedASecondTimeWhenThatComes()
    {
        // Half an hour before the week begins, when nobody joins the one before it any more.
        game.Restart(new DateTime(2029, 12, 30, 23, 30, 0, DateTimeKind.Utc) - Clock.TrustedUtcNow);
        game.Host.RunUntil(() => GameStart.IsReady && !Week.Current.Exists);

        Clock.Skip(TimeSpan.FromHours(1).TotalSeconds);
        Week.Look();
        game.Host.Run(3);
        Assert.Equal([Week.Current], Week.Unpaid);
        Assert.True(Week.IsOpen);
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
        EarlyPoints.Add("TournamentScore_early", 40);
        game.Host.Away(TimeSpan.FromDays(1).TotalSeconds);
        game.Host.RunUntil(() => Tournament.IsRunning);
        Assert.Equal(0, Tournament.ModeScore);
    }

    /// <summary>By turns the game is closed overnight, left open, played past midnight without a visit home, and started once with a wrong date.</summary>
    [Fact]
    public void DayAfterDayEveryPrizeIsPaidOnce()
    {
        const int days = 31;
        var (before, weeks) = (Stock, 0);
        for (var day = 0; day < days; day++)
        {
            Tournament.ScoreUpdate(5000);
            Week.WeeklyTournamamentScoreIncement(9_000_000);
            var week = Week.Current.Start;
            switch (day % 4)
            {
                case 0:
                    game.Restart(TimeSpan.FromDays(1));
                    break;
                case 1:
                    game.Host.Away(TimeSpan.FromDays(1).TotalSeconds);
                    break;
                case 2:
                    GamePlay.Open(TestBoard.Plain(24));
                    game.Host.Away(TimeSpan.FromDays(1).TotalSeconds);
                    game.Host.Run(2);
                    game.Restart();
                    break;
                default:
                    StartWith(-3650);
                    game.Restart(TimeSpan.FromDays(3651));
                    break;
            }

            game.Host.RunUntil(() => GameStart.IsReady && Tournament.IsRunning && Week.IsOpen);
            weeks += week == Week.Current.Start ? 0 : 1;
            for (var second = 0; second < 60 && (Tournament.HasEnded || Week.HasEnded); second++)
            {
                if (TestGame.Top == nameof(weeklyCompetitionResult))
                {
                    game.Tap("btn_collect");
                }
                else if (TestGame.Top != EpisodeScreen.ScreenName)
                {
                    EpisodeScreen.Instance!.DestroyOtherScreen();
                }

                game.Host.Run(1);
            }
        }

        // Nothing else brings hints, and nothing else as many coins as a week.
        Assert.Equal((days, weeks), ((Stock.Hints - before.Hints) / 5, (Stock.Coins - before.Coins) / 25_500));
        Assert.True(weeks > 0);
    }

    private void StartWith(int days)
    {
        game.Restart(TimeSpan.FromDays(days));
        game.Host.RunUntil(() => GameStart.IsReady);
        EpisodeScreen.Instance!.DestroyOtherScreen();
        game.Host.Run(15);
    }
}
