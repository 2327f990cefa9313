namespace Pexlor.Benchmarks;

/// <summary>The largest room's board while both sides are busy.</summary>
internal static class MatchBenchmarks
{
    /// <summary>As quick as the quickest computer opponent, so that one of its pieces is always in the air.</summary>
    private const int FramesPerPiece = 20;

    [BenchmarkScene("match-drag")]
    private static Action<int> DragWhilePiecesFlyIn(HeadlessHost host)
    {
        host.StartGame(new GameOptions { Scene = EpisodeScreen.ScreenName });
        var match = MatchSamples.Open(new PuzzleStart(BoardSamples.Picture, 176), room: 4);
        match.Node.Get<ComputerOpponent>()!.Enabled = false;
        var board = match.Game.Board;
        board.PlaceInAdvance(Enumerable.Range(0, 80));
        host.Run(2);

        var held = board.Tray[0];
        Input.Press(new Robot(match.Game).PixelOf(held));
        return frame =>
        {
            Input.Move(TableBenchmarks.Circling(frame, 280));
            if (frame % FramesPerPiece == 0 && board.Tray.FirstOrDefault(piece => piece != held) is { } taken)
            {
                match.GameController_OnOtherPlayerCompletedPieceReceived(new(taken._PiceName, match.Score.OtherPlayerCount + PieceScore.Of(taken, board)));
            }
        };
    }
}
