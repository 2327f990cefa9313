using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Pexlor.Benchmarks;

/// <summary>One process of an endurance run: starts the game as a player does, and tours it until its time is up or it is killed.</summary>
internal static class EnduranceLife
{
    public const string Switch = "--endure-alone";

    /// <summary>The name of the player who is killed.</summary>
    public const string Mortal = "killed";

    private const int PuzzlesToWarmUp = 10;

    /// <summary>With the usual twenty free pictures a day no price would ever be asked; friends and ratings are off as the game comes.</summary>
    private const string Settings = """
        disc_subfreeimage_count = 1
        isFriendChallengEnable = true
        review_page_url = https://example.org/review
        """;

    public static string DiaryIn(string folder) => Path.Combine(folder, "diary.txt");

    /// <summary>Returns the exit code. A fault leaves a picture of the window in the folder.</summary>
    public static int Run(string folder, int seed, double seconds, bool isMortal)
    {
        Log.ToConsole = false;
        Directory.CreateDirectory(folder);
        var options = new GameOptions { Data = Path.Combine(folder, "data"), Seed = seed };
        var (random, calendar) = (new Random(seed), new Calendar(Path.Combine(folder, "date.txt")));
        var host = new HeadlessHost(options.ForHeadlessHost() with { UtcNow = calendar.Begin(random) });
        try
        {
            Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById(calendar.Place);
            File.WriteAllText(Path.Combine(Folders.Persistent, "RemoteConfig.txt"), Settings);
            host.StartGame(options, HeadlessHost.FrameTime);
            if (host.Logged.FirstOrDefault(Auditor.IsComplaint) is { Message: not null } complaint)
            {
                throw new RobotException($"the log of the start says: {complaint}");
            }

            // An odd seed plays the same way again; an even one lets the workers race the player, as they do in a window.
            host.WaitsForWorkers = seed % 2 == 1;
            if (!isMortal)
            {
                FirstUses.BringForward(host);
            }

            Tour(host, folder, calendar, random, seconds, isMortal);
            host.Dispose();
            return 0;
        }
        catch (Exception fault)
        {
            Console.WriteLine($"FAULT with seed {seed} at {Screen.Width}x{Screen.Height} on {string.Join(" over ", StackManager.Existing?.GameWindowStack.Select(screen => screen.Name) ?? [])}: {fault}");

            // The next start must not be held to a diary that has already been found wanting.
            if (File.Exists(DiaryIn(folder)))
            {
                File.Move(DiaryIn(folder), Path.Combine(folder, $"fault-{seed}.txt"), overwrite: true);
            }

            host.SaveShot(Path.Combine(folder, $"fault-{seed}.png"));
            return 1;
        }
    }

    private static void Tour(HeadlessHost host, string folder, Calendar calendar, Random random, double seconds, bool isMortal)
    {
        var clock = Stopwatch.StartNew();
        var tally = new Tally(Console.WriteLine);
        using var diary = new Diary(DiaryIn(folder));
        if (File.Exists(DiaryIn(folder)))
        {
            tally.Add($"restarts that lost: up to {Math.Ceiling(diary.CheckLastRun(tally) * 2) / 2:0.0} s");
        }

        using var auditor = new Auditor(diary, tally);
        using var mishaps = new Mishaps(random, auditor, tally, calendar, isMortal);
        var hands = new Hands(host, random, look: () =>
        {
            calendar.Keep();
            mishaps.DieIfCut();
            auditor.Check();
            if (clock.Elapsed.TotalSeconds > seconds)
            {
                throw new OperationCanceledException();
            }
        });
        var tourist = new Tourist(hands, new Monkey(hands, random), mishaps, random, tally);
        var samples = new List<MemorySample>();
        try
        {
            tourist.Arrive();
            while (true)
            {
                tourist.MakeRound();

                // Only this host keeps every line in memory, and that must not count against the game.
                host.ForgetLogged();
                var sample = RestAndMeasure(hands, tourist);
                Console.WriteLine($"{clock.Elapsed:mm\\:ss}, {hands.Frames} frames, {tourist.Solved} solved: {sample}");
                if (RuntimeFeature.IsDynamicCodeSupported && Leftovers.Find() is [_, ..] leftovers)
                {
                    throw new RobotException(string.Join("; ", leftovers));
                }

                if (tourist.Solved >= PuzzlesToWarmUp)
                {
                    samples.Add(sample);
                }
            }
        }
        catch (OperationCanceledException) when (clock.Elapsed.TotalSeconds > seconds)
        {
            mishaps.End();
        }

        var trends = MemorySample.Trends(samples).ToList();
        trends.ForEach(trend => Console.WriteLine($"over {samples.Count} rounds after the tenth puzzle, {trend}"));
        if (trends.FindAll(trend => trend.HasGrown) is [_, ..] grown)
        {
            throw new RobotException(string.Join("; ", grown));
        }
    }

    /// <summary>Measures on the home, in the same window each time, once notices and flights have gone.</summary>
    private static MemorySample RestAndMeasure(Hands hands, Tourist tourist)
    {
        Screen.Resize(1440, 900);
        hands.Wait(4);
        MainQueue.WaitForWorkers();
        tourist.GoHome();

        // Otherwise it is up to the last errand whether the caches hold what closed screens have left, or lack what the home shows.
        Housekeeping.Request();
        Renderer.InvalidateAll();
        if (!hands.HasCome(() => !Housekeeping.IsDue))
        {
            throw new RobotException($"the home does not stand still: {Unrest.Find(hands)}");
        }

        Housekeeping.Returning.Wait();

        // These are as large as what the player copied or chose last, up to 1.5 MB each, and would hide or feign a growth: the clipboard,
        // which is the desktop's, and the one track that waits for the next board.
        Platform.Current.ClipboardText = "";
        UIAudioController.Instance.MusicPlayerSelectedSound = null;
        var sample = MemorySample.Take();
        UIAudioController.Instance.TakeUpChosenTrack();
        return sample;
    }
}
