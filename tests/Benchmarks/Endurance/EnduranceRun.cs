/*
 * Runs two copies of the program as child processes side by side, each with its own folder, until
 * the given time is up. One plays through in a single process; the other is killed and started
 * again on the same saved files, so that a new start can be held to what the last life left. What
 * the children print feeds one tally per player, and the killed player's tally also tells the
 * killing loop when to strike. Once both loops have ended, the gaps in the two tallies are listed
 * and the faults decide the exit code.
 */
using System.Diagnostics;

namespace Pexlor.Benchmarks;

/// <summary>Lets two players tour the whole game side by side: one in a single process, one that is killed again and again.</summary>
internal sealed class EnduranceRun(string folder, TimeSpan length, int seed)
{
    private const double LongestLife = 45;
    private const double LongestStart = 3;
    private const double LongestPayment = 0.1;

    private static readonly TimeSpan LongestEnd = TimeSpan.FromSeconds(90);

    private readonly Stopwatch clock = Stopwatch.StartNew();
    private readonly Tally lasting = new();
    private readonly Tally killed = new();
    /// <summary>
    /// Raised from both loops, hence with Interlocked, and read only after both have ended.
    /// </summary>
    private int faults;

    private TimeSpan Left => length - clock.Elapsed;

    /// <summary>Returns the exit code. After a fault the saved files stay, to be looked at.</summary>
    public static int Run(double minutes, int seed)
    {
        var folder = Directory.CreateTempSubdirectory("pexlor-endure-").FullName;
        Console.WriteLine($"Playing for {minutes} minutes with seed {seed} in {folder}.");
        var run = new EnduranceRun(folder, TimeSpan.FromMinutes(minutes), seed);
        Task.WaitAll(Task.Run(run.Last), Task.Run(run.KillAgainAndAgain));

        Console.WriteLine($"\nThe lasting player\n{run.lasting}\n\nThe killed player\n{run.killed}\n");
        Console.WriteLine($"Never booked: {string.Join(", ", Entries.All.Where(entry => !run.HasSeen(Tally.Booked, entry)))}");
        Console.WriteLine($"Never opened: {string.Join(", ", AllScreens().Where(screen => !run.HasSeen(Tally.Screens, screen)))}");
        Console.WriteLine($"Never opened wide: {string.Join(", ", AllScreens().Where(screen => run.HasSeen(Tally.Screens, screen) && !run.HasSeen(Tally.WideScreens, screen)))}\n\n{run.faults} faults.");
        if (run.faults == 0)
        {
            Directory.Delete(folder, recursive: true);
        }

        return run.faults == 0 ? 0 : 1;
    }

    private static IEnumerable<string> AllScreens() => Directory.EnumerateFiles(Path.Combine(Folders.Resources, "Prefabs"), "*.xml").Select(Path.GetFileNameWithoutExtension).Order()!;

    private bool HasSeen(string kind, string what) => lasting.Has(kind, what) || killed.Has(kind, what);

    private void Last()
    {
        using var player = Start("lasting", seed, lasting);
        if (!player.WaitForExit(length + LongestEnd))
        {
            // A killed process does not end with 0, so CountFault below turns the hang into a
            // fault.
            Console.WriteLine("lasting: FAULT: the game hangs");
            player.Kill();
        }

        CountFault(player);
    }

    private void KillAgainAndAgain()
    {
        var random = new Random(seed);
        using var payday = new ManualResetEventSlim();
        var isCut = false;
        // Subscribed once for all lives, and called on the thread that reads the output.
        // Random.Shared may be used there, while the seeded random belongs to the loop.
        killed.Added += what =>
        {
            isCut |= what == Mishaps.Cut;
            if (isCut || (what == Mishaps.Payday && Random.Shared.OneIn(15)))
            {
                payday.Set();
            }
        };
        while (Left > TimeSpan.Zero)
        {
            isCut = false;
            payday.Reset();
            using var player = Start(EnduranceLife.Mortal, random.Next(), killed);
            // One life in six gets at most 3 s, which can hit the start; the others get up to 45
            // s. A draw of 0.5 gives 1.5 s or 22.5 s, unless payday is set sooner.
            var isAimed = payday.Wait(TimeSpan.FromSeconds(random.NextDouble() * (random.OneIn(6) ? LongestStart : LongestLife)));
            // The short random delay spreads the kills over the moments after a payday. A player
            // that ends by itself meanwhile is judged by its exit code instead.
            if (player.WaitForExit(TimeSpan.FromSeconds(random.NextDouble() * LongestPayment)))
            {
                CountFault(player);
                continue;
            }

            player.Kill();
            // Without a time limit this also waits for the rest of the output, so no late line can
            // set isCut or payday for the next life.
            player.WaitForExit();
            Diary.NoteKill(EnduranceLife.DiaryIn(Path.Combine(folder, EnduranceLife.Mortal)));
            if (!isCut)
            {
                killed.Add(isAimed ? "kills at a payday" : "kills at random");
            }
        }
    }

    private Process Start(string name, int playerSeed, Tally tally)
    {
        var player = OwnProgram.Start(EnduranceLife.Switch, Path.Combine(folder, name), $"{playerSeed}", $"{Left.TotalSeconds}", name);
        player.OutputDataReceived += (_, line) =>
        {
            // Data is null when the output closes. Lines that the tally does not take are passed
            // on under the player's name.
            if (line.Data is not null && !tally.Hear(line.Data))
            {
                Console.WriteLine($"{name}: {line.Data}");
            }
        };
        player.BeginOutputReadLine();
        return player;
    }

    private void CountFault(Process player)
    {
        player.WaitForExit();
        if (player.ExitCode != 0)
        {
            // A game that has found a fault says so itself, and ends with 1.
            Console.WriteLine($"A game has ended with {player.ExitCode}.");
            Interlocked.Increment(ref faults);
        }
    }
}
