/*
 * Show starts the game in a prepared scene, and the returned actions then click, scroll or open
 * chests by frame number. The idle scene does nothing itself, so only what the game changes on its
 * own is measured.
 */
namespace Pexlor.Benchmarks;

/// <summary>The home and My puzzles in motion.</summary>
internal static class HomeBenchmarks
{
    [BenchmarkScene("home-tabs")]
    private static Action<int> SwitchingTabs(HeadlessHost host)
    {
        Show("home", host);
        return frame =>
        {
            if (frame % 20 == 0)
            {
                // Frames 0, 40 and 80 go to the friends, frames 20 and 60 back to the home.
                host.Click(frame % 40 == 0 ? "btn-friends" : "btn-home");
            }
        };
    }

    [BenchmarkScene("home-idle")]
    private static Action<int> CountdownsTicking(HeadlessHost host)
    {
        Show("home-veteran", host);
        return _ => { };
    }

    [BenchmarkScene("home-list")]
    private static Action<int> ScrollingMyPuzzles(HeadlessHost host)
    {
        Show("my-puzzles", host);
        var list = Scene.Find<ScrollView>()!;
        return frame => list.Offset = Math.Abs(((frame * 14) + list.MaxOffset) % (2 * list.MaxOffset) - list.MaxOffset);
    }

    [BenchmarkScene("chest-opening")]
    private static Action<int> OpeningAChest(HeadlessHost host)
    {
        Show("home", host);
        return frame =>
        {
            // The home on top means that no chest is being opened, so another is granted at once;
            // otherwise Space is pressed at frames 149, 299 and so on to move the opening along.
            if (StackManager.Instance.PeekScreenName() == EpisodeScreen.ScreenName)
            {
                ChestOpening.Open(ChestBoxController.Instance.Grant(ChestBoxRewardManager.GetNewVipChest(0), countsTickets: false, () => { }));
            }
            else if (frame % 150 == 149)
            {
                host.Press(Key.Space);
            }
        };
    }

    private static void Show(string scene, HeadlessHost host)
    {
        host.StartGame(new GameOptions { Scene = scene });
        // Set after the start, so it applies to the frames that follow.
        host.WaitsForWorkers = false;
    }
}
