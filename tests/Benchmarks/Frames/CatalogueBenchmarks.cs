/*
 * Each scene opens a catalogue screen and leaves the motion to Scroll, whose action moves the list
 * before each frame.
 */
namespace Pexlor.Benchmarks;

/// <summary>Scrolling briskly through the catalogue. The two categories differ only in length, so their memory can be compared.</summary>
internal static class CatalogueBenchmarks
{
    private const float UnitsPerFrame = 40;

    [BenchmarkScene("catalogue-list-2000")]
    private static Action<int> LongCategory(HeadlessHost host) => Category(host, 2000);

    [BenchmarkScene("catalogue-list-200")]
    private static Action<int> ShortCategory(HeadlessHost host) => Category(host, 200);

    [BenchmarkScene("catalogue-first-tab")]
    private static Action<int> Rows(HeadlessHost host)
    {
        host.StartGame(new GameOptions { Scene = "catalogue-new" });
        return Scroll(host);
    }

    private static Action<int> Category(HeadlessHost host, int pictures)
    {
        LargeCatalogue.Prepare(categories: 1, pictures);
        host.StartGame(new GameOptions { Scene = "home-new" });
        NewArrivalScreen.Open(new() { CategoryId = "large0", CategoryName = "Large" });
        host.Run(2);
        return Scroll(host);
    }

    /// <summary>
    /// Needs the screen to be open already, as it takes the list from whatever is on top.
    /// </summary>
    private static Action<int> Scroll(HeadlessHost host)
    {
        host.WaitsForWorkers = false;
        var list = StackManager.Instance.PeekScreen()!.GetBelow<ScrollView>()!;
        // A triangle wave that starts at the top: with a MaxOffset of 1000 the offset is 0 at
        // frame 0, 1000 at frame 25 and 0 again at frame 50. MaxOffset must be above zero, and is
        // read anew each frame.
        return frame => list.Offset = Math.Abs((frame * UnitsPerFrame + list.MaxOffset) % (2 * list.MaxOffset) - list.MaxOffset);
    }
}
