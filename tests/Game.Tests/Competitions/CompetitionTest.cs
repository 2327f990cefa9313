namespace Pexlor.Tests;

/// <summary>A player past the first steps, who starts the game on a Friday afternoon and is drawn into both competitions.</summary>
public abstract class CompetitionTest : IDisposable
{
    private protected readonly TestGame game = new(new GameOptions(), Onboarding.Skip, new DateTime(2030, 1, 4, 17, 0, 0, DateTimeKind.Utc));

    protected CompetitionTest()
    {
        game.Host.RunUntil(() => GameStart.IsReady && Tournament.IsRunning && Week.IsOpen);
        UserProfile.Instance.SetNickname("Anna");
        Prefs.SetInt(TournamentController.IntroducedKey, 1);
        EpisodeScreen.Instance!.DestroyOtherScreen();
        game.Host.Run(1);
    }

    protected static TournamentController Tournament => TournamentController.Instance;

    protected static WeeklyTournamentController Week => WeeklyTournamentController.Instance;

    public void Dispose()
    {
        game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Comes home, and closes whatever else greets the player there until that screen is in front.</summary>
    protected void WaitAtHomeFor(string screen)
    {
        game.Host.RunUntil(() => GameStart.IsReady && EpisodeScreen.Instance is not null);
        for (var second = 0; second < 40 && TestGame.Top != screen; second++)
        {
            if (TestGame.Top != EpisodeScreen.ScreenName)
            {
                EpisodeScreen.Instance!.DestroyOtherScreen();
            }

            game.Host.Run(1);
        }

        game.Host.RunUntil(() => InputController.canInput);
        Assert.Equal(screen, TestGame.Top);
    }

    /// <summary>From now on scores and paid claims do not reach their rows. Reservations do.</summary>
    protected static void LoseUpdates(string table) =>
        TestCloud.Fail(Failure.Refused, call => call.Target == table && call.Arguments[0] is RowUpdate { Expected.Count: 0 });

    protected Row? Ask(string table, Row key) => TestCloud.Ask(game, backEnd => backEnd.Get(table, key));
}
