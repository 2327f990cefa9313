/*
 * Sample scenes for the end of a puzzle. Three open a board with one piece missing and, half a
 * second later, hand that piece to the running game's PlusPower; the fourth skips the board and
 * opens the result with fixed figures.
 */
using System.Collections;

namespace Pexlor;

/// <summary>The end of a puzzle, from the last piece on, and the screens that follow it.</summary>
internal static class CompletionSamples
{
    /// <summary>Opens a board that lacks one piece, and returns that piece.</summary>
    public static PiceDetails OpenAlmostSolved(PuzzleStart start)
    {
        // Whole-number division gives 90 for 140 pieces and 557 for 840. Fewer than 5 pieces would
        // make it negative, and the list lookup below would throw.
        var last = start.Pieces * 2 / 3 - 3;
        var game = GamePlay.Open(start with { Prepare = board => board.PlaceInAdvance(Enumerable.Range(0, start.Pieces).Where(number => number != last)) })!;
        return game.Board.totalPiecesList[last];
    }

    [SampleScene("finish")]
    private static IEnumerator LastPiece() => Finish(new(BoardSamples.Picture, 140) { PlayedSeconds = 1458 });

    [SampleScene("finish-840")]
    private static IEnumerator LastOfTheLargest() => Finish(new(BoardSamples.Picture, 840) { PlayedSeconds = 12_345 });

    [SampleScene("finish-tutorial")]
    private static IEnumerator LastOfTheTutorial() => Finish(new(TutorialPuzzle.Picture, TutorialPuzzle.Pieces));

    [SampleScene("puzzle-finished")]
    private static void Result()
    {
        var layout = ReadXml.Read(140, new LayoutOptions(0, false, ""))!;
        // The result counts its coins as already paid, so this matches the 30 passed to it.
        UserProfile.AddCoins(30);
        welldoneScreen.Open(new FinishedPuzzle(new(BoardSamples.Picture, 140), PuzzlePictures.Load(BoardSamples.Picture)!, layout, Seconds: 1458, Streak: 9, Combo: 4, Coins: 30));
    }

    private static IEnumerator Finish(PuzzleStart start)
    {
        var piece = OpenAlmostSolved(start);
        yield return Wait.Seconds(0.5);
        GamePlay.Instance!.PlusPower(piece);
    }
}
