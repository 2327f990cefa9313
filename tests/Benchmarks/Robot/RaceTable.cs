namespace Pexlor.Benchmarks;

/// <summary>
/// Measures how many matches against the computer a player wins, on points and against the clock, by the seconds that they take for a piece.
/// Both are played by the rules and with the settings of the game, without a screen.
/// </summary>
internal static class RaceTable
{
    private const int Players = 32;
    private const int MatchesEach = 60;

    /// <summary>Beyond all steps by which the computer may follow the player's level.</summary>
    private const int Level = 30;

    private static readonly double[] Paces = [2, 3, 5, 8];
    private static readonly RemoteConfig Settings = PackagedSettings();

    private delegate bool Match(MatchRoom room, int row, double pace, Random random);

    public static int Run()
    {
        Rng.Seed(1);
        Console.WriteLine($"{"",-7}  {"won on points",-28}  races won");
        Console.WriteLine($"{"pieces",-7}  {Join(Paces.Select(pace => $"{pace} s"))}  {Join(Paces.Select(pace => $"{pace} s"))}");
        foreach (var room in MatchRoom.ForTwo)
        {
            var (points, races) = (Paces.Select(pace => Share(room, pace, WinsOnPoints)).ToList(), Paces.Select(pace => Share(room, pace, WinsRace)).ToList());
            Console.WriteLine($"{room.Pieces,3}{(room.Rotates ? " ↻" : ""),-4}  {Join(points)}  {Join(races)}");
        }

        return 0;

        static string Join(IEnumerable<string> cells) => string.Concat(cells.Select(cell => $"{cell,7}"));
    }

    /// <summary>The share of matches that such players win, each of whom meets one opponent after the other as their row of wins or losses brings them.</summary>
    /// <param name="pace">Seconds a piece in the smallest room. A larger board takes everybody longer.</param>
    private static string Share(MatchRoom room, double pace, Match match)
    {
        var (streaks, won) = (new int[Players], 0);
        for (var round = 0; round < MatchesEach; round++)
        {
            // The choice takes its dice from the one generator of the game, which is not for several threads.
            int[] rows = [.. streaks.Select(streak => OpponentChoice.Pick(streak, default, Settings).Settle(Level, Settings).Row)];
            bool[] wins = [.. rows.AsParallel().AsOrdered().Select((row, player) => match(room, row, pace * Settings.roomTypeAIManageList[room.Index], new Random(round * Players + player)))];
            won += wins.Count(isWon => isWon);
            streaks = [.. streaks.Zip(wins, MatchBooks.StreakAfter)];
        }

        return $"{won / (double)(Players * MatchesEach):0 %}";
    }

    private static RemoteConfig PackagedSettings()
    {
        var (settings, packaged) = (new RemoteConfig(), SettingsFile.Read(Path.Combine(Folders.Resources, "DataFiles", RemoteConfig.FileName)));
        foreach (var setting in RemoteSetting.All.Where(setting => packaged.ContainsKey(setting.Key)))
        {
            setting.Set(settings, packaged[setting.Key]);
        }

        return settings;
    }

    private static ComputerPace PaceOf(int row, Random random) => new(row, row == 13 ? AIPlayerType.Impossible : AIPlayerType.OtherAIPlayer, isFirstLaunch: false, Settings, random);

    private static double Delay(double pace, Random random) => pace * (0.5 + random.NextDouble());

    private static bool WinsRace(MatchRoom room, int row, double pace, Random random)
    {
        var computer = PaceOf(row, random);
        var factor = computer.FactorFor(Level, room.Index) * computer.RaceFactor();
        var (own, other, next, others) = (0, 0, Delay(pace, random), 1.5 + 2 * random.NextDouble());
        while (own < room.Pieces && other < room.Pieces)
        {
            if (next <= others)
            {
                own++;
                next += Delay(pace, random);
            }
            else
            {
                others += factor * computer.Next(own, other, room.Pieces - other);
                other++;
            }
        }

        return own == room.Pieces;
    }

    /// <summary>The player takes any piece of the tray, as the robot does, and never misses.</summary>
    private static bool WinsOnPoints(MatchRoom room, int row, double pace, Random random)
    {
        var board = new BoardState(ReadXml.Read(room.Pieces, new(0, false))!, rotateMode: false, random) { LocksAnywhere = true };
        var computer = PaceOf(row, random);
        var choice = new PieceChoice(Settings.playerPieceStealCountList, random);
        var factor = computer.FactorFor(Level, room.Index);
        var score = new MatchScore(GameMode.PieceBase);
        var (now, next, others) = (0.0, Delay(pace, random), 1.5 + 2 * random.NextDouble());
        while (!board.IsComplete)
        {
            now = Math.Min(next, others);
            if (next <= others)
            {
                var piece = board.Tray[random.Next(board.Tray.Count)];
                var move = board.FixWithPosition(piece, piece._DummyPosition);
                score.Count(move, board, now);
                choice.Watch(move);
                next += Delay(pace, random);
            }
            else
            {
                var piece = choice.Find_PieceId_ToPut(board, held: null)!;
                others += factor * computer.Next(score.PlayerCount, score.OtherPlayerCount, board.UnlockedCount);
                score.CountOther(score.OtherPlayerCount + PieceScore.Of(piece, board));
                board.PlaceForOther(piece);
            }
        }

        return score.Decide(new(now)) == MatchOutcome.Won;
    }
}
