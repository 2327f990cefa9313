namespace Pexlor.Benchmarks;

/// <summary>
/// Measures how fair a race against the computer is: finds the pace that wins six matches of ten on points against a row of the table,
/// and tells how many races that pace wins. Both are played by the rules that the match uses, without a screen.
/// </summary>
internal static class RaceTable
{
    private const int Matches = 2000;
    private const double Share = 0.6;

    /// <summary>A level at which the computer is neither hurried nor slowed.</summary>
    private const int Level = 2;

    private static readonly RemoteConfig Settings = new();

    public static int Run()
    {
        Console.WriteLine("pieces  row  seconds a piece  points won  races won  fair factor");
        foreach (var room in new[] { MatchRoom.ForTwo[0], MatchRoom.ForTwo[3] })
        {
            foreach (var row in new[] { 1, 5, 9, 13 })
            {
                var pace = Solve(0.3, 15, seconds => Won(seed => WinsOnPoints(room, row, seconds, seed)));
                var factor = Solve(3, 0.2, tried => Won(seed => WinsRace(room, row, pace, seed, (float)tried)));
                var races = Won(seed => WinsRace(room, row, pace, seed));
                Console.WriteLine($"{room.Pieces,6}  {row,3}  {pace,15:0.00}  {Won(seed => WinsOnPoints(room, row, pace, seed + Matches)),10:0 %}  {races,9:0 %}  {factor,11:0.00}");
            }
        }

        return 0;
    }

    /// <summary>The value at which the share of wins falls to six of ten.</summary>
    private static double Solve(double winning, double losing, Func<double, double> won)
    {
        for (var step = 0; step < 12; step++)
        {
            var middle = (winning + losing) / 2;
            (winning, losing) = won(middle) > Share ? (middle, losing) : (winning, middle);
        }

        return (winning + losing) / 2;
    }

    private static double Won(Func<int, bool> isWon) => ParallelEnumerable.Range(0, Matches).Count(isWon) / (double)Matches;

    private static ComputerPace PaceOf(int row, Random random) => new(row, row == 13 ? AIPlayerType.Impossible : AIPlayerType.OtherAIPlayer, isFirstLaunch: false, Settings, random);

    private static double Delay(double pace, Random random) => pace * (0.5 + random.NextDouble());

    private static bool WinsRace(MatchRoom room, int row, double pace, int seed, float? raceFactor = null)
    {
        var random = new Random(seed);
        var computer = PaceOf(row, random);
        var factor = computer.FactorFor(Level, room.Index) * (raceFactor ?? computer.RaceFactor());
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
    private static bool WinsOnPoints(MatchRoom room, int row, double pace, int seed)
    {
        var random = new Random(seed);
        var board = new BoardState(ReadXml.Read(room.Pieces, new(0, false))!, rotateMode: false, random) { LocksAnywhere = true };
        var computer = PaceOf(row, random);
        var choice = new PieceChoice(Settings.playerPieceStealCountList, random);
        var factor = computer.FactorFor(Level, room.Index);
        var score = new MatchScore(GameMode.PieceBase);
        var (next, others) = (Delay(pace, random), 1.5 + 2 * random.NextDouble());
        while (!board.IsComplete)
        {
            if (next <= others)
            {
                var piece = board.Tray[random.Next(board.Tray.Count)];
                var move = board.FixWithPosition(piece, piece._DummyPosition);
                score.Count(move, board, next);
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

        return score.PlayerCount > score.OtherPlayerCount;
    }
}
