using System.Collections;
using System.Diagnostics;

namespace Pexlor.Benchmarks;

/// <summary>Times what a player waits for. Every run is a new process that starts as the game does and keeps real time.</summary>
internal static class WaitBenchmarks
{
    public const string AloneSwitch = "--wait-alone";

    private const int Runs = 5;

    private static readonly Case[] Cases =
    [
        new("start-first", 500, player => player.AwaitConsent(), Prepare: null),
        new("start-tutorial", 500, player => player.AwaitBoard(), () => { }),
        new("start-home", 500, player => player.AwaitHome(), Onboarding.SolveTutorial),
        new("start-840", 800, player => player.OpenAtOnce(840), Onboarding.SolveTutorial),
        new("open-24", 200, player => player.PressPlay(24), Onboarding.SolveTutorial),
        new("open-280", 500, player => player.PressPlay(280), Onboarding.SolveTutorial),
        new("open-840", 500, player => player.PressPlay(840), Onboarding.SolveTutorial),
        new("resume-24", 200, player => player.PressPlay(24), () => LeavePuzzle(24)),
        new("resume-280", 250, player => player.PressPlay(280), () => LeavePuzzle(280)),
        new("resume-840", 250, player => player.PressPlay(840), () => LeavePuzzle(840)),
        new("join-400", 16, player => player.JoinLargeGroup(), SkipLessons),
        new("press-menu", 100, player => player.OnBoard(game => game.Menu.onSettingButton()), SkipLessons),
        new("press-background", 100, player => player.OnBoard(game => game.manageGameplayBackGround("bg_2")), SkipLessons),
        new("press-last-piece", 100, player => player.OnBoard(game => game.PlusPower(game.Board.Tray[0])), SkipLessons),
        new("photo-open", 700, player => player.DropPhoto(), () => { SkipLessons(); PhotoBenchmarks.WritePhoto(); }),
        new("photo-list-800", 100, player => player.PressPhotos(), () => { Onboarding.SolveTutorial(); PhotoSamples.StoreMany(800); }),
        new("shop-portraits", 150, player => player.PressInShop("btn-avatars"), Onboarding.SolveTutorial),
        new("shop-tables", 150, player => player.PressInShop("btn-backgrounds"), Onboarding.SolveTutorial),
        new("ranking-100", 100, player => player.PressWorldRanking(), Onboarding.SolveTutorial),
        new("catalogue-rows", 300, player => player.AskForRows(), () => LargeCatalogue.Prepare(categories: 0, picturesEach: 0)),
        new("catalogue-rows-20000", 450, player => player.AskForRows(), () => LargeCatalogue.Prepare(categories: 40, picturesEach: 500)),
        new("catalogue-tab", 300, player => player.PressCatalogueTab(), () => LargeCatalogue.Prepare(categories: 0, picturesEach: 0)),
        new("catalogue-take", 300, player => player.TakePicture(), () => LargeCatalogue.Prepare(categories: 0, picturesEach: 0)),
        new("save-840", 100, player => player.Save(840), () => LeavePuzzle(840)),
    ];

    public static IEnumerable<string> Names => Cases.Select(wait => wait.Name);

    public static WaitResult? Measure(string name, BenchmarkOptions options)
    {
        var runs = new List<WaitResult>();
        while (runs.Count < Runs)
        {
            if (RunOnce(Find(name), options) is not { } run)
            {
                return null;
            }

            runs.Add(run);
        }

        return WaitResult.MedianOf(runs);
    }

    /// <param name="started">The timestamp at which this process was asked for.</param>
    public static int RunAlone(string name, string folder, long started, BenchmarkOptions options)
    {
        var wait = Find(name);
        var player = new WaitingPlayer(started);
        Runtime.Resetting += () => player.Begin(wait.Act(player));
        Launcher.Launch(new GameOptions { Data = folder, Size = options.Size });
        return OwnProgram.Answer(player.Result(name, wait.GoalMs));
    }

    private static Case Find(string name) => Array.Find(Cases, wait => wait.Name == name)!;

    private static WaitResult? RunOnce(Case wait, BenchmarkOptions options)
    {
        var folder = Directory.CreateTempSubdirectory("pexlor-wait-");
        try
        {
            if (wait.Prepare is { } prepare)
            {
                using var host = new HeadlessHost(new HeadlessOptions { Data = folder.FullName, UtcNow = DateTime.UtcNow });
                host.StartGame(new GameOptions { Scene = GameStart.EmptyScene }, 0);
                GDPRController.StoreConsent();
                prepare();
            }

            return OwnProgram.Ask<WaitResult>(options, AloneSwitch, wait.Name, folder.FullName, $"{Stopwatch.GetTimestamp()}");
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>The lesson that zooms the board would be timed along with the move.</summary>
    private static void SkipLessons()
    {
        Onboarding.Skip();
        LessonPlan.MarkLearnt(LessonPlan.ZoomLesson);
        LessonPlan.MarkLearnt(LessonPlan.MenuLesson);
    }

    private static void LeavePuzzle(int pieces)
    {
        Onboarding.SolveTutorial();
        BoardSamples.Open(new PuzzleStart(BoardSamples.Picture, pieces), locked: 0.7f, loose: pieces / 10).onExit();
        SaveGameFileFinder.Instance.ForgetLastSaved();
    }

    /// <param name="Prepare">What an earlier sitting leaves in the player's folder.</param>
    private sealed record Case(string Name, double GoalMs, Func<WaitingPlayer, IEnumerator> Act, Action? Prepare);
}
