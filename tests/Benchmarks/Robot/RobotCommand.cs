/*
 * Runs one game from start to exit code, headless or in a window. Both ways call Begin, which
 * starts the scene and the routine Play; that waits until the game is ready, then steps through
 * Solve or PlayMatch and quits. The field robot stays null until there is a game to play, and
 * frame times are gathered only from then on. A fault goes to Fail, which also quits, and Report
 * turns the outcome and the times into the printed line.
 */
using System.Collections;
using System.Diagnostics;

namespace Pexlor.Benchmarks;

/// <summary>Starts the game, lets the robot solve one puzzle or play one match, and reports in one line.</summary>
internal sealed class RobotCommand(RobotOptions options) : Component
{
    private const string PackagedPicture = "collections_1";

    private readonly List<double> frameTimes = [];
    private Robot? robot;
    private string? failure;
    private string success = "solved";
    private bool hasSucceeded;

    /// <summary>The exit code is 0 only for a solved puzzle, or a match that has reached its result.</summary>
    public static int Run(RobotOptions? options)
    {
        // Options that made no sense arrive as null and give 2, apart from the 1 of a game that
        // failed.
        if (options is null)
        {
            Console.Error.WriteLine(RobotOptions.Usage);
            return 2;
        }

        var run = new RobotCommand(options);
        if (options.Window)
        {
            run.PlayInWindow();
        }
        else
        {
            run.PlayHeadless();
        }

        Console.WriteLine(run.Report());
        return run.hasSucceeded ? 0 : 1;
    }

    private void PlayHeadless()
    {
        try
        {
            using var host = new HeadlessHost();
            Begin();
            var wallClock = Stopwatch.StartNew();
            while (!Runtime.IsQuitting)
            {
                // Offline each frame is a fixed step, so the game need not wait for real time.
                var seconds = options.Server is null ? HeadlessHost.FrameTime : AwaitNextFrame(wallClock);

                // The robot's checking happens inside the frame, and is not the game's cost.
                MainQueue.WaitForWorkers();
                // Null before the robot exists, which keeps the frames of loading out of the
                // times.
                var before = robot?.TimeSpentChecking;
                var start = Stopwatch.GetTimestamp();
                host.Step(seconds);
                host.Draw();
                if (before is not null)
                {
                    // A frame of 12 ms in which the robot checked for 4 ms counts as 8 ms.
                    frameTimes.Add((Stopwatch.GetElapsedTime(start) - (robot!.TimeSpentChecking - before.Value)).TotalMilliseconds);
                }
            }
        }
        catch (AggregateException faults)
        {
            Fail($"FAILED ({faults.InnerException!.Message})");
        }
    }

    /// <summary>A server and the other player live by the wall clock. Answers with the seconds since the last frame.</summary>
    private static double AwaitNextFrame(Stopwatch wallClock)
    {
        // If a frame were 16 ms and the wall clock 4 ms ahead of the game's, it would sleep for 12
        // ms. When the frame is overdue it does not sleep, and the longer step returned lets the
        // game catch up.
        Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, HeadlessHost.FrameTime - (wallClock.Elapsed.TotalSeconds - Clock.RealTime))));
        return wallClock.Elapsed.TotalSeconds - Clock.RealTime;
    }

    private void PlayInWindow()
    {
        var data = Directory.CreateTempSubdirectory("pexlor-robot-");
        try
        {
            // Set before the host is made, so that the run works in a fresh folder. The host is
            // disposed at the end of the try block, before the folder is deleted.
            Folders.Use(data.FullName);
            using var host = new WindowHost("Pexlor Puzzle", new SKSizeI(1440, 900));
            host.Run(Begin);
        }
        finally
        {
            data.Delete(recursive: true);
        }
    }

    private void Begin()
    {
        // Subscribed before the scene starts, so that a fault during the start is reported too.
        Runtime.Faulted += fault => Fail($"FAILED ({fault.Message})");
        SceneStarter.Begin(new GameOptions { Scene = options.Players > 1 ? EpisodeScreen.ScreenName : GameStart.EmptyScene, Seed = options.Seed, Server = options.Server });
        // The routine belongs to this component, so its node has to outlive the changes of scene
        // on the way into a game.
        new Node(nameof(Robot)) { SurvivesSceneChange = true }.Add(this);
        StartRoutine(Play());
    }

    private IEnumerator Play()
    {
        while (!GameStart.IsReady)
        {
            yield return null;
        }

        foreach (var frame in options.Players > 1 ? PlayMatch() : Solve())
        {
            // A window rests when nothing changes, and it cannot know that a player is about to act.
            Scene.Touch();
            yield return frame;
            if (options.Window && robot is not null)
            {
                // The real time between two frames, in milliseconds; unlike the headless figure,
                // it includes the robot's checking.
                frameTimes.Add(Clock.RealDelta * 1000);
            }
        }

        // Reached only when the routine has run to its end, and even then an earlier fault keeps
        // the run from counting as solved.
        hasSucceeded = failure is null;
        Runtime.Quit();
    }

    private IEnumerable PlayMatch()
    {
        // No beginner, whose first two opponents are always the same; the streak decides how strong this one is.
        Prefs.SetInt("isFirstTimeYouWin", 2);
        Prefs.SetInt("AIPlayerCountForFirstTime", 3);
        Prefs.SetInt(MatchRoom.FirstMatchOfFourKey, options.Seed % 2);
        Prefs.SetInt("isVideoBtnPopupShow", 1);
        UserProfile.Instance.SetNickname(nameof(Robot));
        UserProfile.Instance.userData.WinStrike = options.Server is null ? Rng.Range(-3, 10) : 0;
        var player = new MatchRobot(options);
        // Pays in the room's fee beforehand, so that the match does not depend on the coins in the
        // profile.
        UserProfile.AddCoins(player.Room.Fee);
        foreach (var frame in player.FromTheHome())
        {
            // Later on, whoever is left alone among four goes on offline.
            if (options.Server is not null && robot is null && (Constants.isAIPlayer || PhotonHelper.useOfflinemode))
            {
                throw new RobotException("nobody came, and the opponent is the computer");
            }

            if (robot is null && player.Player is not null && NetworkManager.Client.IsMaster)
            {
                Console.WriteLine("leads the room");
            }

            // Set after the two checks above, which ask for a null robot; that is why the line
            // about leading the room is printed only once.
            robot = player.Player;
            yield return frame;
        }

        success = player.Result!.Ranking is { } ranking
            ? $"place {ranking.Place} of {string.Join(' ', ranking.Seats.Select(seat => $"{seat.Player.userUID}={seat.Player.score}"))}"
            : $"{player.Result.Outcome} {player.Result.Score.PlayerCount}:{player.Result.Score.OtherPlayerCount}".ToLowerInvariant();
    }

    /// <summary>
    /// Not an iterator: the puzzle is opened and robot is set at the call, before the first frame
    /// of the routine, so it must not be called until the game is ready.
    /// </summary>
    private IEnumerable Solve()
    {
        var picture = options.Picture is { } file ? Texture.FromFile(file) ?? throw new RobotException($"{file} is no picture") : null;
        var start = new PuzzleStart(picture is null ? PackagedPicture : "robot", options.Count)
        {
            Rotate = options.Rotate,
            InParts = options.InParts,
            Flip = options.Flip,
            Picture = picture,
        };
        var game = GamePlay.Open(start) ?? throw new RobotException("the puzzle did not open");
        robot = new Robot(game, options.Seed)
        {
            Interruptions = options.Interrupt ? 0.15 : 0,
            Helps = options.Helps ? 0.15 : 0,
            MayResize = !options.Window,
        };
        return robot.Solve();
    }

    private void Fail(string how)
    {
        // Keeps the first fault, since later ones may only follow from it.
        failure ??= how;
        hasSucceeded = false;
        Runtime.Quit();
    }

    private string Report()
    {
        // The figures below are read by position and need ascending order. Of 200 frames, the
        // median is at index 100, the 95 % at 190 and the longest at 199.
        frameTimes.Sort();
        var times = frameTimes.Count == 0 ? "" :
            $", median {frameTimes[frameTimes.Count / 2]:F1} ms, 95 % {frameTimes[frameTimes.Count * 95 / 100]:F1} ms, longest {frameTimes[^1]:F1} ms";
        // Neither success nor a recorded failure means that the game ended before the routine did,
        // which is reported as closed.
        return $"{(hasSucceeded ? success : failure ?? "FAILED (closed)")}: {options}; {robot?.Drops ?? 0} drops, {robot?.Resizes ?? 0} resizes, {robot?.HelpsUsed ?? 0} helps, {frameTimes.Count} frames{times}";
    }
}
