using System.Diagnostics;

namespace Pexlor.Benchmarks;

/// <summary>Kills a playing process again and again, and measures how much of its game each restart has lost.</summary>
internal static class KillTest
{
    public const string VictimSwitch = "--victim";

    private const double MostSecondsLost = 3;
    private const double LongestLife = 5;
    private const string Mark = "state ";

    private static readonly TimeSpan LongestStart = TimeSpan.FromSeconds(60);

    /// <summary>Returns the exit code. After a failure the saved files stay, to be looked at.</summary>
    public static int Run(int kills)
    {
        var folder = Directory.CreateTempSubdirectory("pexlor-kills-").FullName;
        var random = new Random(1);
        var (earlier, killedAt) = Live(folder, random);
        var worst = 0.0;
        for (var kill = 1; kill <= kills; kill++)
        {
            var (story, end) = Live(folder, random);
            var lost = earlier.AgeOf(story.First, killedAt);
            Console.WriteLine($"kill {kill}: {lost:0.00} s lost, went on with {story.First}");
            if (lost > MostSecondsLost)
            {
                Console.Error.WriteLine($"The game was not found as it was left. Its files are in {folder}.");
                return 1;
            }

            (worst, earlier, killedAt) = (Math.Max(worst, lost), story, end);
        }

        Console.WriteLine($"{kills} kills, at most {worst:0.00} s lost.");
        Directory.Delete(folder, recursive: true);
        return 0;
    }

    /// <summary>Plays at the pace of the wall clock. It returns only when nobody is left to kill it.</summary>
    public static int BeVictim(string folder, int seed)
    {
        var options = new GameOptions { Scene = GameStart.EmptyScene, Data = folder, Seed = seed };
        var host = new HeadlessHost(options.ForHeadlessHost() with { UtcNow = DateTime.UtcNow });
        host.StartGame(options, HeadlessHost.FrameTime);
        var frame = Stopwatch.StartNew();
        foreach (var _ in new DoomedPlayer(seed, fingerprint => Console.WriteLine(Mark + fingerprint)).Play())
        {
            Thread.Sleep(TimeSpan.FromSeconds(HeadlessHost.FrameTime));
            var seconds = frame.Elapsed.TotalSeconds;
            frame.Restart();
            host.Step(seconds);
            if (Clock.RealTime > 2 * LongestStart.TotalSeconds)
            {
                break;
            }
        }

        return 1;
    }

    private static (LifeStory Story, double KilledAt) Live(string folder, Random random)
    {
        var story = new LifeStory();
        var clock = Stopwatch.StartNew();
        using var playing = new ManualResetEventSlim();
        using var victim = OwnProgram.Start(VictimSwitch, folder, $"{random.Next()}");
        victim.OutputDataReceived += (_, line) =>
        {
            if (line.Data?.StartsWith(Mark, StringComparison.Ordinal) == false)
            {
                return;
            }

            if (line.Data is not null)
            {
                story.Add(clock.Elapsed.TotalSeconds, line.Data[Mark.Length..]);
            }

            playing.Set();
        };
        victim.BeginOutputReadLine();

        playing.Wait(LongestStart);
        if (victim.WaitForExit(TimeSpan.FromSeconds(random.NextDouble() * LongestLife)))
        {
            throw new RobotException($"the game ended by itself; its files are in {folder}");
        }

        victim.Kill();
        var killedAt = clock.Elapsed.TotalSeconds;
        victim.WaitForExit();
        return (story, killedAt);
    }
}
