using static Pexlor.Tests.TestProfile;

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

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void PrizesThatAGuestHasNotCollectedAreStillPaidToTheAccountAndOnce(bool wasPlayedHere)
    {
        var code = AccountCode.New();
        TestCloud.Ask(game, backEnd => SocialSamples.AddPlayer(backEnd, code.Id, "Anna", level: 5, coins: 900));
        Tournament.ScoreUpdate(5000);
        Week.WeeklyTournamamentScoreIncement(9_000_000);
        game.Rest();
        var guest = DataBaseManager.Instance.UniqueId;
        TestCloud.Fail(which: call => call is { Name: "Query", Target: Tables.TournamentSlots or Tables.WeeklySlots });
        game.Host.Away(TimeSpan.FromDays(3).TotalSeconds);
        if (wasPlayedHere)
        {
            Prefs.SetInt(AwayPlayers.KeyOf("VIPBadgeSelection", code.Id), 0);
        }

        game.SignIn("Anna", code);
        var before = Stock;

        // The account may not write the guest's rows.
        TestCloud.Fail(Failure.Refused, call => call.Arguments[0] is RowUpdate update && update.Key.Any(field => field.Value.Equals(guest)));
        game.Restart();
        WaitAtHomeFor(nameof(weeklyCompetitionResult));
        game.Tap("btn_collect");
        WaitAtHomeFor(nameof(Congratulation_Leaderboard));
        var after = new Payout(before.Coins + 26_000, before.Tickets + 20, before.Hints + 5);
        Assert.Equal((after, false), (Stock, Tournament.HasEnded || Week.HasEnded));

        game.Restart();
        game.Host.RunUntil(() => GameStart.IsReady);
        game.Host.Run(20);
        Assert.Equal(after, Stock);
    }

    /// <summary>Seven minutes before midnight on a Sunday, when nobody joins a round any more.</summary>
    [Theory]
    [InlineData(Tables.TournamentSlots)]
    [InlineData(Tables.WeeklySlots)]
    public void ASignInThatBreaksOffAtTheVeryEndLeavesTheGuestInBothRounds(string deletedIn)
    {
        var code = AccountCode.New();
        TestCloud.Ask(game, backEnd => SocialSamples.AddPlayer(backEnd, code.Id, "Anna", level: 5, coins: 900));
        game.Host.Away(TimeSpan.FromDays(2).TotalSeconds);
        game.Host.RunUntil(() => Tournament.IsRunning);
        Tournament.ScoreUpdate(500);
        Week.WeeklyTournamamentScoreIncement(300);
        game.Rest();
        game.Host.Away((new DateTime(2030, 1, 6, 23, 53, 0, DateTimeKind.Utc) - Clock.TrustedUtcNow).TotalSeconds);
        game.Rest();
        var before = (Tournament.Current.Start, Week.Current.Start, 500, 300);

        TestCloud.Fail(which: call => call.Name == "Delete" && call.Target != deletedIn);
        TestAccount.Social.handleFacebookLoginResult(new(code, "Anna"));
        game.Host.RunUntil(() => TestGame.Top == "UserLoingSyncFailed");
        TestCloud.Mend();
        Assert.Contains(null, new[] { Rows().Day, Rows().Week });
        game.GoBack();
        game.Host.Run(60);
        Assert.Equal(before, (Tournament.Current.Start, Week.Current.Start, Rows().Day!.Int("Score"), Rows().Week!.Int("Score")));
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
