using System.Collections;

namespace Pexlor;

/// <summary>Moments of play. Each move is let go one second into its scene, so <c>--at 1.3</c> shows its effects.</summary>
internal static class MoveSamples
{
    [SampleScene("move-held")]
    private static IEnumerator Held()
    {
        var game = Open(locked: 45);
        yield return Wait.Seconds(1);
        Input.Press(game.Table.TraySlotCentre(2));
        Input.Move(game.Table.piceHolder.ToPixels(new Vector2(200, 160)));
    }

    [SampleScene("move-streak")]
    private static IEnumerator Streak()
    {
        var game = Open(locked: 45);
        for (var number = 45; number < 51; number++)
        {
            yield return Wait.Seconds(1f / 6);
            Drop(game, number);
        }
    }

    [SampleScene("move-combo")]
    private static IEnumerator Combo()
    {
        var game = Open(locked: 45);
        foreach (var number in (int[])[45, 46, 47, 59, 60, 61])
        {
            var piece = game.Board.totalPiecesList[number];
            game.Board.FixWithPosition(piece, piece._DummyPosition - game.Board.Layout.BoxSize * new Vector2(0, 1));
        }

        yield return Wait.Seconds(1);
        Drop(game, 46);
    }

    [SampleScene("move-part-done")]
    private static IEnumerator PartDone()
    {
        var game = GamePlay.Open(new(BoardSamples.Picture, 140) { InParts = true, Prepare = board => board.PlaceInAdvance(board.PresentPart.Pieces.Skip(1)) })!;
        yield return Wait.Seconds(1);
        Drop(game, 0);
    }

    private static GamePlay Open(int locked) =>
        GamePlay.Open(new(BoardSamples.Picture, 140) { Prepare = board => board.PlaceInAdvance(Enumerable.Range(0, locked)) })!;

    private static void Drop(GamePlay game, int number)
    {
        var piece = game.Board.totalPiecesList[number];
        game.Drop(game.Raise(piece), piece._DummyPosition);
    }
}
