namespace Pexlor.Tests;

public sealed class AccountPrizeTests : CompetitionTest
{
    [Fact]
    public void AGuestsPointsGoOnInTheAccountAndDoNotCompeteWithIt()
    {
        var code = AccountCode.New();
        TestCloud.Ask(game, backEnd => SocialSamples.AddPlayer(backEnd, code.Id, "Anna", level: 5, coins: 900));
        Tournament.ScoreUpdate(500);
        Week.WeeklyTournamamentScoreIncement(300);
        game.Rest();
        var guests = Rows();
        Assert.Equal((500, 300), (guests.Day!.Int("Score"), guests.Week!.Int("Score")));
        var keys = (Day: DayKey, Week: WeekKey);

        game.SignIn("Anna", code);
        Assert.Equal((true, 500, 300), (Tournament.IsRunning, Tournament.ModeScore, Week.Weekly_TournamentTotalScore));
        Assert.Equal((500, 300), (Rows().Day!.Int("Score"), Rows().Week!.Int("Score")));
        Assert.Equal((null, null), (Ask(keys.Day.Table, keys.Day.Key), Ask(keys.Week.Table, keys.Week.Key)));
    }

    private static RoundRow DayKey => DataBaseManager.SlotRow(Tournament.Current.PlayerId, Tournament.Current.Text("Tournament_Id"));

    private static RoundRow WeekKey => DataBaseManager.WeeklyRow(Week.Current.PlayerId, Week.Current.Start);

    private (Row? Day, Row? Week) Rows() => (Ask(DayKey.Table, DayKey.Key), Ask(WeekKey.Table, WeekKey.Key));

    [Fact]
    public void APrizeThatFallsDueWhileAnotherAccountIsPlayedWaitsForItsOwn()
    {
        var code = game.SignIn("Anna");
        game.Host.RunUntil(() => Tournament.IsRunning);
        Tournament.ScoreUpdate(5000);
        game.Rest();
        var coins = UserProfile.CoinBalance;
        TestAccount.Social.Logout();

        game.SignIn("Ben");
        Assert.Equal(0, Tournament.ModeScore);
        game.Restart(TimeSpan.FromDays(1));
        game.Host.RunUntil(() => GameStart.IsReady);
        game.Rest();
        TestAccount.Social.Logout();

        game.SignIn("Anna", code);
        game.Restart();
        WaitAtHomeFor(nameof(Congratulation_Leaderboard));
        Assert.Equal(coins + 500, UserProfile.CoinBalance);
    }
}
