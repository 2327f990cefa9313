using System.Collections;
using System.Diagnostics;

namespace Pexlor.Benchmarks;

/// <summary>Acts in the running game with a stopwatch, which runs from the start of the process unless it is started again.</summary>
internal sealed partial class WaitingPlayer(long started) : Component
{
    private const double Patience = 30;

    private TimeSpan processorBefore;
    private TimeSpan mainThreadBefore;
    private double? waitedMs;
    private double mainThreadMs;
    private double processorMs;
    private double longestFrameMs;

    public void Begin(IEnumerator act)
    {
        Runtime.Faulted += _ => GiveUp();
        new Node(nameof(WaitingPlayer)) { SurvivesSceneChange = true }.Add(this);
        Invoke(GiveUp, Patience);
        StartRoutine(Time(act));
    }

    public WaitResult? Result(string name, double goalMs) =>
        waitedMs is { } waited ? new(name, goalMs, waited, longestFrameMs, mainThreadMs, processorMs, OwnProgram.PeakMemoryMb) : null;

    public IEnumerator AwaitHome() => AwaitFrame(() => StackManager.Existing?.PeekScreen()?.Get<EpisodeScreen>() is not null);

    public IEnumerator AwaitConsent() => AwaitFrame(() => StackManager.Existing?.PeekScreenName() == NewGdprPopup.ScreenName);

    public IEnumerator AwaitBoard() => AwaitFrame(() => GamePlay.Instance is { GameplayReady: true });

    public IEnumerator OpenAtOnce(int pieces)
    {
        yield return AwaitHome();
        PuzzleLauncher.Instance.Continue(new SaveName(BoardSamples.Picture, pieces));
        yield return AwaitBoard();
    }

    /// <summary>Looks at the home and the setup as briefly as a player in a hurry, and starts or continues the puzzle.</summary>
    public IEnumerator PressPlay(int pieces)
    {
        yield return AwaitHome();
        yield return Wait.RealSeconds(0.7);
        var setup = PieceSelectPopupFilter.Open(new SaveName(BoardSamples.Picture, pieces))!;
        yield return Wait.RealSeconds(0.7);
        var play = setup.Node.AllBelow<Button>().First(button => button.Node is { Name: "btn_new" or "btn_continue", IsActive: true });
        StartAgain();
        Input.Press(play.Node.PixelBounds.Center);
        Input.Release(play.Node.PixelBounds.Center);
        yield return AwaitBoard();
    }

    /// <summary>The first frame of the list of the player's own photos.</summary>
    public IEnumerator PressPhotos()
    {
        yield return AwaitHome();
        yield return Wait.RealSeconds(2);
        StartAgain();
        StackManager.Instance.SpawnUIScreen(nameof(OwnPuzzleScreen));
        yield return AwaitFrame(() => Scene.Find<OwnPuzzleScreen>() is not null);
    }

    /// <summary>The first frame of the list that a shelf of the shop opens.</summary>
    public IEnumerator PressInShop(string shelf)
    {
        yield return AwaitHome();
        var button = StackManager.Instance.SpawnUIScreen(nameof(ShopScreenMain))!.Tree().First(node => node.Name == shelf);
        yield return Wait.RealSeconds(1);
        StartAgain();
        Input.Press(button.PixelBounds.Center);
        Input.Release(button.PixelBounds.Center);
        yield return AwaitFrame(() => Scene.Find<BelongingShop>() is not null);
    }

    public IEnumerator PressWorldRanking()
    {
        yield return AwaitHome();
        yield return Wait.Until(() => WeeklyTournamentController.Instance.IsOpen);
        var button = StackManager.Instance.SpawnUIScreen(nameof(WeeklyCompetitionScreen))!.Tree().First(node => node.Name == "btn_world");
        yield return Wait.RealSeconds(1);
        StartAgain();
        Input.Press(button.PixelBounds.Center);
        Input.Release(button.PixelBounds.Center);
        yield return AwaitFrame(() => Scene.Find<RankList>()?.Node.Get<ScrollView>()!.ContentLength > 9000);
    }

    /// <summary>The frame of the release, for the third piece that is dropped against a loose group of 400.</summary>
    public IEnumerator JoinLargeGroup()
    {
        yield return AwaitHome();
        var game = GamePlay.Open(new(BoardSamples.Picture, 840) { Prepare = MoveBenchmarks.LayLargeGroup })!;
        foreach (var piece in game.Board.totalPiecesList.Where(piece => new CellBox(4, 4, 8, 10).Contains(piece._ColumnId, piece._RowId)))
        {
            var air = game.Raise(piece);
            yield return Wait.RealSeconds(0.7);
            StartAgain();
            game.Drop(air, piece._DummyPosition);
            yield return Wait.EndOfFrame;
        }
    }

    /// <summary>The frame that answers an action, done for the first time, on a board of 840 that lacks one piece.</summary>
    public IEnumerator OnBoard(Action<GamePlay> act)
    {
        yield return AwaitHome();
        CompletionSamples.OpenAlmostSolved(new(BoardSamples.Picture, 840));
        yield return Wait.RealSeconds(2);
        StartAgain();
        act(GamePlay.Instance!);
        yield return Wait.EndOfFrame;
    }

    public IEnumerator DropPhoto()
    {
        yield return AwaitHome();
        StackManager.Instance.SpawnUIScreen(nameof(CreateOwnPuzzlePopup));
        yield return Wait.RealSeconds(1.5);
        StartAgain();
        Input.DropFile(PhotoBenchmarks.PhotoPath);
        yield return AwaitFrame(() => Scene.Find<DiscoveryCameraScreen>() is { isImageLoaded: true });
    }

    /// <summary>The first save of a sitting, until it is on the disk.</summary>
    public IEnumerator Save(int pieces)
    {
        yield return OpenAtOnce(pieces);
        yield return Wait.RealSeconds(1.5);
        StartAgain();
        GamePlay.Instance!.SaveGame();
        SafeFile.Flush();
    }

    private static IEnumerator AwaitFrame(Func<bool> shows)
    {
        while (!shows())
        {
            yield return null;
        }

        yield return Wait.EndOfFrame;
    }

    private static TimeSpan MainThreadTime()
    {
        using var process = Process.GetCurrentProcess();
        return process.Threads[0].TotalProcessorTime;
    }

    private void StartAgain() => (mainThreadBefore, processorBefore, started) = (MainThreadTime(), Environment.CpuUsage.TotalTime, Stopwatch.GetTimestamp());

    private IEnumerator Time(IEnumerator act)
    {
        yield return act;
        var waited = Stopwatch.GetElapsedTime(started).TotalMilliseconds;
        processorMs = (Environment.CpuUsage.TotalTime - processorBefore).TotalMilliseconds;
        mainThreadMs = (MainThreadTime() - mainThreadBefore).TotalMilliseconds;

        for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < 1;)
        {
            // A running tween keeps the window from slowing down on a standing screen.
            Node.FadeTo(1, 1);
            var before = watch.Elapsed;
            yield return null;
            yield return Wait.EndOfFrame;
            longestFrameMs = Math.Max(longestFrameMs, (watch.Elapsed - before).TotalMilliseconds);
        }

        waitedMs = waited;
        Runtime.Quit();
    }

    private void GiveUp()
    {
        StopAllRoutines();
        Runtime.Quit();
    }
}
