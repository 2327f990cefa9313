namespace Pexlor.Benchmarks;

/// <summary>The costliest moves: those with a loose group of 400 out of 840 pieces.</summary>
internal static class MoveBenchmarks
{
    /// <summary>Lays 400 of 840 pieces together in the middle of the board, where they stay loose.</summary>
    public static void LayLargeGroup(BoardState board)
    {
        foreach (var piece in board.totalPiecesList.Where(piece => new CellBox(5, 29, 4, 19).Contains(piece._ColumnId, piece._RowId)))
        {
            board.FixWithPosition(piece, piece._DummyPosition);
        }
    }

    /// <summary>Every frame lifts the whole group and drops it, which searches, regroups and shows it anew as a join does.</summary>
    [BenchmarkScene("drop-400")]
    private static Action<int> Drop(HeadlessHost host)
    {
        var game = OpenWithLargeGroup(host);
        var piece = game.Board.LooseGroups[0].Members[0];
        return _ => game.Drop(game.Raise(piece), piece.Position);
    }

    [BenchmarkScene("drag-400")]
    private static Action<int> Drag(HeadlessHost host)
    {
        var game = OpenWithLargeGroup(host);
        var start = game.Table.piceHolder.ToPixels(Vector2.Zero);
        Input.Press(start);
        return frame => Input.Move(start + 80 * new Vector2(MathF.Sin(frame / 20f), MathF.Cos(frame / 20f)));
    }

    private static GamePlay OpenWithLargeGroup(HeadlessHost host)
    {
        host.StartGame(new GameOptions { Scene = GameStart.EmptyScene });
        var game = GamePlay.Open(new(BoardSamples.Picture, 840) { Prepare = LayLargeGroup })!;
        host.Run(2);
        return game;
    }
}
