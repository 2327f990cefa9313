namespace Pexlor.Tests;

public sealed class LevelUpScreenTests
{
    [Theory]
    [InlineData(3, 10, "txt_levelUp", 5)]
    [InlineData(4, 15, "txt_promoted", 5)]
    [InlineData(99, 55, "txt_promoted", 0.4)]
    public void ItShowsTheRiseAndPaysNothingOfItsOwn(int from, int coins, string title, double watched)
    {
        using var game = new TestGame();
        var (profile, before) = (UserProfile.Instance, UserProfile.CoinBalance);
        profile.userData.UserRank = from;
        profile.CalculateAndUpdateXPPoints(0, "", LevelTable.XpToLeave(from));
        game.Host.RunUntil(() => StackManager.Instance.PeekScreenName() == nameof(LevelUpScreen));
        var screen = StackManager.Instance.PeekScreen()!;
        game.Host.Run(watched);
        game.Host.Click(new Vector2(20, 20));
        game.Host.Run(1.5);

        Text TextAt(string path) => screen.Find(path)!.Get<Text>()!;
        Assert.Equal((title, $"{from + 1}", $"+{coins}"), (TextAt("Title").Id, TextAt("StarEffect/Badge/Level").Value, TextAt("Reward/Amount").Value));
        Assert.Equal(before + coins, screen.GetBelow<BalanceLabel>()!.Shown);
        Assert.Null(AchievementNotification.Instance);

        game.Host.Click("btn_continue");
        game.Host.Step();
        Assert.Equal(from >= 4, AchievementNotification.Instance is not null);
        Assert.Equal((before + coins, false), (UserProfile.CoinBalance, profile.isCalledLevelUpScreen));
    }

    [Theory]
    [InlineData("match-result")]
    [InlineData("four-result")]
    public void ANewMatchThatIsAskedForAtOnceBeginsOnceTheLevelHasBeenSeen(string scene)
    {
        using var game = TestGame.Showing(scene);
        var profile = UserProfile.Instance;
        profile.CalculateAndUpdateXPPoints(0, "", LevelTable.XpToLeave(profile.userData.UserRank));
        game.Host.Click("Buttons/btn_play");
        game.Host.RunUntil(() => TestGame.Top == nameof(LevelUpScreen));
        game.Host.Run(3);
        Assert.Equal((nameof(LevelUpScreen), null), (TestGame.Top, opponentFindScreen.Instance));

        game.GoBack();
        game.Host.RunUntil(() => TestGame.Top == nameof(opponentFindScreen), seconds: 2);
    }
}
