using System.Collections;

namespace Pexlor.Benchmarks;

/// <summary>Finds its way from the home into a match, has a <see cref="Robot"/> play the board, and checks the coins on the result.</summary>
public sealed class MatchRobot(RobotOptions options)
{
    private const double Patience = 90;

    /// <summary>Longer than a double click, and than any screen takes to come.</summary>
    private const double Pause = 0.7;

    private int coins;
    private int level;
    private bool hadEvent;

    /// <summary>The one on the board, once there is a board.</summary>
    public Robot? Player { get; private set; }

    /// <summary>The seconds that it ponders each move; without any, no opponent stands a chance.</summary>
    public double Thinking { get; init; } = options.Thinking;

    public MatchResult? Result { get; private set; }

    /// <summary>The room of the mode that is asked for.</summary>
    public MatchRoom Room { get; } = MatchRoom.Offered(options.Players).Where(room => room.Rotates == options.Rotate).ElementAt(options.Room);

    private static string Top => StackManager.Instance.PeekScreenName();

    public IEnumerable FromTheHome() => InTurn(
        () => Click(options.Players == 4 ? "FourPlayerObject" : options.Race ? "btn-timeMode" : "btn-pieceMode"),
        ChooseRoom,
        PlayToTheResult);

    public IEnumerable Rematch() => InTurn(() => Click("btn_rematch"), PlayToTheResult);

    public IEnumerable NewMatch() => InTurn(() => Click("Buttons/btn_play"), PlayToTheResult);

    private static IEnumerable InTurn(params Func<IEnumerable>[] routines) => routines.SelectMany(routine => routine().Cast<object?>());

    private static IEnumerable Rest(double seconds)
    {
        var end = Clock.GameTime + seconds;
        return Until(() => Clock.GameTime >= end, "a rest to end");
    }

    private static IEnumerable Until(Func<bool> condition, string what)
    {
        for (var start = Clock.GameTime; !condition();)
        {
            if (Clock.GameTime - start > Patience)
            {
                throw new RobotException($"waited in vain for {what}, on {Top}");
            }

            yield return null;
        }
    }

    private static IEnumerable Click(string path)
    {
        Node? Reachable() => Scene.FindAll(path).LastOrDefault(HitTest.Reaches);
        return InTurn(() => Rest(Pause), () => Until(() => InputController.canInput && Reachable() is not null, path), () =>
        {
            var pixel = Reachable()!.PixelBounds.Center;
            Input.Move(pixel);
            Input.Press(pixel);
            Input.Release(pixel);
            return Rest(Pause);
        });
    }

    private static IEnumerable Press(Key key)
    {
        Input.KeyDown(new KeyEvent(key));
        Input.KeyUp(new KeyEvent(key));
        return Rest(Pause);
    }

    /// <summary>An event that the game has only heard of during the match owes nothing for it.</summary>
    private int UnpaidEventCoins() => hadEvent ? Payout.Of(LevelTournamentManager.Instance.CurrentTournamentDetails?.rewards ?? []).Coins : 0;

    private IEnumerable ChooseRoom()
    {
        var carousel = StackManager.Instance.PeekScreen()!.Get<SelectRoomScreen>()?.scrollMovement ?? throw new RobotException($"{Top} came in place of the rooms");
        var steps = Room.Index - carousel._currentPage;
        return InTurn([.. Enumerable.Repeat(() => Press(steps > 0 ? Key.Right : Key.Left), Math.Abs(steps)), () => Press(Key.Enter)]);
    }

    public IEnumerable PlayToTheResult()
    {
        hadEvent = LevelTournamentManager.Instance.CurrentTournamentDetails is not null;
        (coins, level, Result) = (UserProfile.CoinBalance + UnpaidEventCoins() - Room.Fee, UserProfile.Instance.userData.UserRank, null);
        return InTurn(() => Until(() => GamePlay.Instance is { PieceGenerateAnimFlag: true }, "the deal"), () => Rest(1), PlayTheBoard, SeeTheResult);
    }

    private IEnumerable PlayTheBoard()
    {
        var match = GamePlayContoller.Instance!;
        Player = new Robot(match.Game, options.Seed) { Interruptions = options.Interrupt ? 0.15 : 0, MayResize = !options.Window };
        match.Game.OnPieceDropped += _ => Player.Check();
        for (var moves = 0; !match.Game.gameComplete; moves++)
        {
            if (moves > 30 * Room.Pieces)
            {
                throw new RobotException($"stuck with {match.Game.Board.UnlockedCount} pieces left");
            }

            foreach (var frame in InTurn(() => Until(() => !match.Game.IsCovered, "the line"), Player.Move, () => Rest(Thinking)))
            {
                yield return frame;
            }
        }
    }

    /// <summary>What the robot's place is worth, if the ranking agrees with the scores.</summary>
    private int ShareBy(MatchRanking ranking)
    {
        var scores = ranking.Seats.Select(seat => seat.Player.score).ToList();
        var (own, best) = (Result!.Score.PlayerCount, Result.Score.OtherPlayerCount);
        if (scores.Count != 4 || !scores.SequenceEqual(scores.OrderDescending()) || ranking.OwnScore != own || scores[0] < Math.Max(own, best))
        {
            throw new RobotException($"place {ranking.Place} of {string.Join(':', scores)} with {own} points against {best}");
        }

        return Room.Prize / (ranking.Place switch { 1 => 2, 2 => 8, 3 => 20, _ => 40 });
    }

    private IEnumerable SeeTheResult()
    {
        foreach (var frame in InTurn(() => Until(() => WinnerScreen.Instance is not null, "the result"), () => Rest(Room.IsForFour ? 6 : 2)))
        {
            yield return frame;
        }

        // A new level, a draw or the level event comes first.
        var screen = WinnerScreen.Instance!;
        for (var presses = 0; presses < 10 && (Top != nameof(WinnerScreen) || screen.doLevelUpCall); presses++)
        {
            foreach (var frame in InTurn(() => Top == nameof(WinnerScreen) ? Rest(Pause) : Press(Key.Escape), () => Rest(Pause)))
            {
                yield return frame;
            }
        }

        Result = screen.Result;
        var prize = Result.Ranking is { } ranking ? ShareBy(ranking) : Result.isPlayerWon ? Room.Prize : 0;
        var due = coins - UnpaidEventCoins() + prize + prize / 10 + Result.EventBonus + new LevelRise(level, UserProfile.Instance.userData.UserRank).Coins;
        if (UserProfile.CoinBalance != due)
        {
            throw new RobotException($"{UserProfile.CoinBalance} coins in place of {due}");
        }

        foreach (var frame in Until(() => screen.Node.GetBelow<BalanceLabel>()!.Shown == due, "the coins to arrive"))
        {
            yield return frame;
        }
    }
}
