namespace Pexlor.Tests;

public sealed class AccountPrizeTests : CompetitionTest
{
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
