using static Pexlor.Tests.TestGame;

namespace Pexlor.Tests;

public sealed class ButtonPlaceTests : CompetitionTest
{
    private static readonly string[] Buttons = ["btn-freeCoins", "btn-awards", "btn-ranking", "btn-weekly", "LevelTournament"];

    [Theory]
    [InlineData(1440, 900)]
    [InlineData(640, 1136)]
    public void NoRoundButtonOfTheHomeMovesWhileAStartHearsOfTheRounds(int width, int height)
    {
        game.Host.Resize(width, height);
        LevelEventSamples.Join(7);
        game.Host.Run(0.1);
        var places = Places();
        Assert.Equal(Buttons.Length, places.Distinct().Count());

        // On the next day, with a new tournament.
        game.Restart(TimeSpan.FromHours(14), () => TestCloud.Fail(which: call => call.Target == Tables.Tournaments));
        game.Host.Resize(width, height);
        game.Host.Step();
        EpisodeScreen.Instance!.DestroyOtherScreen();
        game.Host.Step();
        Assert.Equal((false, 0), (Tournament.IsRunning, CanvasGroup.AlphaOf(Find("btn-ranking"))));
        Assert.Equal(places, Places());
        game.Host.Click(Find("btn-ranking").PixelBounds.Center);
        Assert.Null(StackManager.Instance.Find(leaderBoard.ScreenName));

        TestCloud.Mend();
        game.Host.RunUntil(() => Tournament.IsRunning, seconds: 60);
        game.Host.Run(0.6);
        EpisodeScreen.Instance!.DestroyOtherScreen();
        game.Host.Step();
        Assert.Equal(places, Places());
        game.Host.Click("btn-ranking");
        Assert.Equal(leaderBoard.ScreenName, Top);
    }

    [Fact]
    public void AButtonThatDoesNotComeBackLeavesItsPlaceWhenThePlayerComesHome()
    {
        game.Restart(TimeSpan.FromHours(14), () => File.WriteAllText(Path.Combine(Folders.Persistent, RemoteConfig.FileName), "LeaderboardEnabled = 0"));
        game.Host.Run(5);
        EpisodeScreen.Instance!.DestroyOtherScreen();
        ComeHome();
        Assert.True(Find("btn-ranking").ActiveSelf, "It may only be late.");

        game.Host.Run(30);
        Assert.True(Find("btn-ranking").ActiveSelf, "The player is looking.");
        ComeHome();
        Assert.Equal((false, true), (Find("btn-ranking").ActiveSelf, Find("btn-weekly").ActiveSelf));

        void ComeHome()
        {
            StackManager.Instance.SpawnUIScreen(nameof(SettingsScreen));
            game.Host.Run(1);
            game.GoBack();
        }
    }

    private static Node Find(string button) => EpisodeScreen.Instance!.Node.Tree().First(node => node.Name == button);

    private static Vector2[] Places()
    {
        var hero = EpisodeScreen.Instance!.Node.Find("Content/Rows/Hero")!;
        return [.. Buttons.Select(button => hero.FromWorld(Find(button).WorldPosition)).Select(place => new Vector2(MathF.Round(place.X), MathF.Round(place.Y)))];
    }
}
