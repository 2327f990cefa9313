namespace Pexlor.Benchmarks;

/// <summary>The carousel of rooms in motion.</summary>
internal static class RoomBenchmarks
{
    [BenchmarkScene("rooms-turn")]
    private static Action<int> TurningTheCarousel(HeadlessHost host)
    {
        host.StartGame(new GameOptions { Scene = "rooms" });
        host.WaitsForWorkers = false;
        return frame =>
        {
            if (frame % 15 == 0)
            {
                host.Press(frame % 120 < 60 ? Key.Right : Key.Left);
            }
        };
    }
}
