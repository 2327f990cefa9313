using Pexlor.Benchmarks;
using Pexlor.Rooms;

namespace Pexlor.Tests;

/// <summary>Whole games in one room for four, while something happens to the master half-way.</summary>
public sealed class FourGamesTests
{
    private const int LongestEvening = 60 * 400;

    [Theory]
    [InlineData(2, "leaves")]
    [InlineData(3, "dies")]
    [InlineData(2, "drops")]
    [InlineData(2, "minimises")]
    public void TheComputerPlayersPlayOnAndAllWhoStayGetOneRanking(int people, string master)
    {
        var rooms = new LocalRooms(() => NetworkManager.LocalTime);
        Dictionary<string, string> rankings = [];
        IEnumerable<object?>[] evenings =
        [
            Play(rooms, "Anna", 1, master, rankings),
            GameCopy.Second.Run(typeof(FourGamesTests), nameof(Play), rooms, "Ben", 2, "", rankings),
            GameCopy.Third.Run(typeof(FourGamesTests), nameof(Play), rooms, "Cleo", 3, "", rankings),
        ];
        var games = evenings.Take(people).Select(evening => evening.GetEnumerator()).ToList();
        var staying = master is "leaves" or "dies" ? people - 1 : people;
        try
        {
            for (var frame = 0; frame < LongestEvening && rankings.Count < staying; frame++)
            {
                games.ForEach(game => game.MoveNext());
            }
        }
        finally
        {
            games.ForEach(game => game.Dispose());
        }

        Assert.Equal(staying, rankings.Count);
        var ranking = Assert.Single(rankings.Values.Distinct()).Split(' ');
        Assert.Equal((4, 4 - people), (ranking.Length, ranking.Count(entry => char.IsDigit(entry[0]))));
    }

    [Fact]
    public void ThreeWhoSearchInTheSameMomentMeet()
    {
        var rooms = new LocalRooms(() => NetworkManager.LocalTime);
        Dictionary<string, string> tables = [];
        var games = new[]
        {
            Search(rooms, "Anna", 1, tables),
            GameCopy.Second.Run(typeof(FourGamesTests), nameof(Search), rooms, "Ben", 2, tables),
            GameCopy.Third.Run(typeof(FourGamesTests), nameof(Search), rooms, "Cleo", 3, tables),
        }.Select(search => search.GetEnumerator()).ToList();
        try
        {
            while (tables.Count < 3 && games.TrueForAll(game => game.MoveNext()))
            {
            }
        }
        finally
        {
            games.ForEach(game => game.Dispose());
        }

        Assert.Equal("0 Anna Ben Cleo", Assert.Single(tables.Values.Distinct()));
    }

    private static IEnumerable<object?> Search(LocalRooms rooms, string name, int seed, Dictionary<string, string> tables)
    {
        using var game = new TestGame(new GameOptions { Scene = EpisodeScreen.ScreenName, Seed = seed });
        FirebaseController.remoteConfig.FourPlayer_playerSearchTimeOut = new RemoteConfig().FourPlayer_playerSearchTimeOut;
        NetworkManager.Client.Line = rooms.LineFor(name);
        MatchFlow.Choose(GameMode.PieceBase, MultiplayerType.FourPlayer);
        MatchFlow.Search(MatchPlan.Present);
        foreach (var frame in Frames(40))
        {
            game.Host.Step();
            if (StatsHelper.dataCount == AIHelper.Seats)
            {
                tables[name] = string.Join(' ', StatsHelper.playerUids.Order(StringComparer.Ordinal));
            }

            yield return frame;
        }
    }

    private static IEnumerable<object?> Play(LocalRooms rooms, string name, int seed, string mishap, Dictionary<string, string> rankings)
    {
        using var game = new TestGame(new GameOptions { Scene = EpisodeScreen.ScreenName, Seed = seed });
        Prefs.SetInt("isFirstTimeYouWin", 2);
        Prefs.SetInt("isVideoBtnPopupShow", 2);
        Prefs.SetInt(MatchRoom.FirstMatchOfFourKey, 1);
        UserProfile.Instance.SetNickname(name);
        UserProfile.ResetCoins(500);
        var line = rooms.LineFor(name);
        NetworkManager.Client.Line = line;

        var robot = new MatchRobot(new RobotOptions(0) { Players = 4, Seed = seed, Thinking = 1.5 * seed });
        using var moves = Frames(0.5 * seed).Concat(robot.FromTheHome().Cast<object?>()).GetEnumerator();
        var play = Endless(moves.MoveNext);
        int ComputerPoints() => StatsHelper.allPlayerStats.Where(player => player.isAi).Sum(player => player.score);

        IEnumerable<object?> Evening()
        {
            foreach (var frame in play.TakeWhile(_ => GamePlay.Instance?.Board is not { fixedPieceCount: >= 20 }))
            {
                yield return frame;
            }

            var before = ComputerPoints();
            Assert.True(seed > 1 || AI_Controller.isAiController);
            foreach (var frame in Suffer(mishap, line).Concat(play.TakeWhile(_ => !WinnerScreenManager.GameResultsReceived)))
            {
                yield return frame;
            }

            Assert.Equal(seed == 2, NetworkManager.Client.IsMaster);
            Assert.True(ComputerPoints() > before + 10, $"The computer players went from {before} to {ComputerPoints()} points.");
            Assert.True(GamePlay.Instance!.Board.IsComplete);
            while (moves.MoveNext())
            {
                yield return null;
            }

            rankings[name] = string.Join(' ', robot.Result!.Ranking!.Seats.Select(seat => $"{seat.Player.userUID}={seat.Player.score}"));
        }

        foreach (var frame in Evening().Concat(Frames(400)))
        {
            game.Host.Step();
            yield return frame;
        }
    }

    private static IEnumerable<object?> Suffer(string mishap, LocalLine line)
    {
        Action begin = mishap switch
        {
            "leaves" => () => GamePlay.Instance!.onExit(),
            "dies" or "drops" => () => line.IsMuted = true,
            "minimises" => Runtime.Pause,
            _ => () => { }
            ,
        };
        begin();
        foreach (var frame in Frames(mishap switch { "leaves" or "dies" => 400, "" => 0, _ => 20 }))
        {
            yield return frame;
        }

        line.IsMuted = false;
        Runtime.Resume();
    }

    private static IEnumerable<object?> Frames(double seconds) => Enumerable.Repeat<object?>(null, (int)(seconds * 60));

    private static IEnumerable<object?> Endless(Func<bool> step)
    {
        while (step())
        {
            yield return null;
        }
    }
}
