namespace Pexlor.Benchmarks;

/// <summary>The largest puzzle under the player's hand, wheel and window.</summary>
internal static class TableBenchmarks
{
    private const int Pieces = 840;

    [BenchmarkScene("board-drag")]
    private static Action<int> DragOverLoosePieces(HeadlessHost host)
    {
        var game = Open(host, locked: 0, loose: Pieces);
        Input.Press(game.Table.piceHolder.ToPixels(game.Board.LooseGroups[^1].Members[0].BodyCentre));
        return frame => Input.Move(Circling(frame, 330));
    }

    [BenchmarkScene("board-drag-group")]
    private static Action<int> DragHalfThePicture(HeadlessHost host)
    {
        var game = Open(host, locked: 0, loose: 0);
        var half = game.Board.totalPiecesList.Take(Pieces / 2).ToList();
        game.Board.Restore(half.Select(piece => new currGame(piece._PiceName, piece._DummyPosition.X, piece._DummyPosition.Y - 90, 0, false, "half")), []);
        Input.Press(game.Table.piceHolder.ToPixels(half[Pieces / 4 + 17].BodyCentre));
        return frame => Input.Move(Circling(frame, 150));
    }

    [BenchmarkScene("board-pan")]
    private static Action<int> PanZoomedIn(HeadlessHost host)
    {
        Open(host, locked: 0.6f, loose: 200);
        host.Wheel(Circling(0, 0), 6);
        host.Run(1);
        Input.Press(Circling(0, 400), PointerButton.Right);
        return frame => Input.Move(Circling(frame, 400));
    }

    [BenchmarkScene("board-zoom")]
    private static Action<int> ZoomInAndOut(HeadlessHost host)
    {
        Open(host, locked: 0.6f, loose: 200);
        return frame => Input.Wheel(Circling(0, 100), new Vector2(0, frame % 100 < 50 ? 0.2f : -0.2f));
    }

    /// <summary>A few notches at a time, so that the pieces turn sharp in between.</summary>
    [BenchmarkScene("board-zoom-rests")]
    private static Action<int> ZoomWithRests(HeadlessHost host)
    {
        Open(host, locked: 0.6f, loose: 200);
        return frame =>
        {
            if (frame % 50 == 0)
            {
                Input.Wheel(Circling(0, 100), new Vector2(0, frame % 400 < 200 ? 4 : -4));
            }

            // Standing frames cost nothing, and would be over before any worker is.
            if (frame % 50 == 45)
            {
                MainQueue.WaitForWorkers();
                Measurement.BeginFrameNow();
            }
        };
    }

    [BenchmarkScene("board-tray")]
    private static Action<int> ScrollTheTray(HeadlessHost host)
    {
        var tray = Open(host, locked: 0, loose: 0).Tray;
        return frame => tray.Scroll.Share = 0.5f + 0.5f * MathF.Sin(frame / 200f);
    }

    /// <summary>From the last piece to the result, over and over.</summary>
    [BenchmarkScene("board-finish")]
    private static Action<int> Finish(HeadlessHost host)
    {
        StartGame(host);
        return frame =>
        {
            if (frame % 300 > 0)
            {
                return;
            }

            Measurement.LeaveFrameOut();
            GamePlay.Instance?.onExit();
            var last = CompletionSamples.OpenAlmostSolved(new PuzzleStart(BoardSamples.Picture, Pieces));
            GamePlay.Instance!.PlusPower(last);
        };
    }

    /// <summary>Starts the game and runs it until its home screen stands.</summary>
    private static void StartGame(HeadlessHost host) =>
        host.StartGame(new GameOptions { Scene = EpisodeScreen.ScreenName });

    private static GamePlay Open(HeadlessHost host, float locked, int loose)
    {
        StartGame(host);
        var game = BoardSamples.Open(new PuzzleStart(BoardSamples.Picture, Pieces), locked, loose);
        host.Run(1);
        return game;
    }

    internal static Vector2 Circling(int frame, float radius) =>
        new Vector2(0.48f * Screen.Width, 0.5f * Screen.Height) + new Vector2(MathF.Cos(frame / 30f), MathF.Sin(frame / 30f)) * radius * Screen.Height / 900;
}
