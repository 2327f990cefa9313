/*
 * Plays matches by finding an opponent, moving pieces with a Robot until there is a result, and
 * sometimes going on to a rematch. SeekMatch picks the room and AwaitOpponent waits for the board;
 * both answer whether it was reached. PlayMatchBoard needs that board on top when it is called,
 * because it takes the current match and the top screen as its own. The level event errand uses
 * the same methods, but plays in earnest.
 */
namespace Pexlor.Benchmarks;

// Matches against the computer, from the choice of a room to the result.
internal sealed partial class Tourist
{
    private static readonly string[] WaysToMatches = ["btn-pieceMode", "btn-timeMode", "FourPlayerObject"];

    private void PlayMatch()
    {
        // The small rooms, which are soon played and can be afforded.
        var isOnBoard = SeekMatch(random.Pick(WaysToMatches), room: random.OneIn(4) ? 1 : 0);
        while (isOnBoard && PlayMatchBoard() && random.OneIn(3) && Follow(random.OneIn(2) ? "btn_rematch" : "Buttons/btn_play"))
        {
            isOnBoard = AwaitOpponent();
        }
    }

    /// <summary>False when it does not come to a match, for want of coins or of a line.</summary>
    private bool SeekMatch(string way, int room)
    {
        Open(way);
        if (Hands.Top.GetBelow<ScrollMovement>() is not { } rooms)
        {
            return false;
        }

        // The sign gives the direction: from page 2 to room 0 steps is 2, so Left is pressed
        // twice; from page 0 to room 1 it is -1, so Right is pressed once.
        for (var steps = rooms._currentPage - room; steps != 0; steps -= Math.Sign(steps))
        {
            hands.Press(steps > 0 ? Key.Left : Key.Right);
        }

        hands.Press(Key.Enter);
        return AwaitOpponent();
    }

    private bool AwaitOpponent()
    {
        // The result screen counts as waiting too, because a rematch starts from there. Another
        // screen on top ends the wait, as does the limit of 30.
        for (var until = Clock.RealTime + 30; Clock.RealTime < until && TopName is MatchFlow.SearchScreen or nameof(WinnerScreen);)
        {
            hands.Wait(1);
            MainQueue.WaitForWorkers();
            if (random.OneIn(12))
            {
                mishaps.BeforePaying();
            }
        }

        return TopName == GamePlay.ScreenName;
    }

    /// <summary>Plays fast, or so slowly as to lose, or walks away. True when it ends on the result.</summary>
    private bool PlayMatchBoard(bool isInEarnest = false)
    {
        var (match, board) = (GamePlayContoller.Instance!, Hands.Top);
        var (robot, thinking) = (new Robot(match.Game, random.Next()), !isInEarnest && random.OneIn(4) ? 4 : 0.1);
        while (Hands.Top == board && !match.Game.gameComplete && match.Result is null)
        {
            // Moves wait until the pieces are dealt and uncovered. The wait also ends when the
            // screen changes or a result comes, and continue lets the loop test for both again.
            if (match.Game is not { PieceGenerateAnimFlag: true, IsCovered: false })
            {
                hands.WaitUntil(() => Hands.Top != board || match.Result is not null || match.Game is { PieceGenerateAnimFlag: true, IsCovered: false }, "the deal", patience: 90);
                hands.Wait(1);
                continue;
            }

            ClearTheView(match.Game);
            if (match.Game.Board.UnlockedCount == 1)
            {
                mishaps.BeforePaying();
            }

            // Out of 200 turns about one leaves the match, one goes to the monkey, six (2 to 7)
            // bring a mishap and the rest are moves. In earnest, int.MaxValue lands in default, so
            // each turn is a move.
            switch (isInEarnest ? int.MaxValue : random.Next(200))
            {
                case 0:
                    Follow("Tools/Buttons/Menu", "Tiles/Leave", "btn_leave");
                    break;
                case 1:
                    LetMonkeyPlay(60);
                    break;
                case < 8:
                    Mishap();
                    break;
                default:
                    hands.Play(robot.Move());
                    hands.Wait(thinking);
                    break;
            }
        }

        hands.WaitUntil(() => Hands.Top != board, "the result of the match");
        hands.Wait(2);
        // The result screen may exist beneath something else; up to three Escapes clear the way to
        // it.
        for (var left = 3; left > 0 && WinnerScreen.Instance is not null && TopName != nameof(WinnerScreen); left--)
        {
            hands.Press(Key.Escape);
        }

        if (match.Result is { } result)
        {
            tally.Add($"matches: {(result.Room.IsForFour ? "for four" : result.Puzzle.Kind.Mode == GameMode.TimeBase ? "race" : "on points")} {(result.isPlayerWon ? "won" : "not won")}");
        }

        hands.Wait(random.Next(8));
        if (Follow("Offer/videoBtn"))
        {
            Follow("btn_great");
        }

        return TopName == nameof(WinnerScreen);
    }
}
