using System.Text.Json.Nodes;

namespace Pexlor.Tests;

/// <summary>The whole game, started without a window on a temporary folder that outlasts restarts.</summary>
internal sealed class TestGame : IDisposable
{
    /// <summary>Longer than a double click, and than any screen takes to come or go.</summary>
    private const double Pause = 0.6;

    private readonly GameOptions options;

    /// <param name="options">Without any, the game starts on the empty scene; <c>new GameOptions()</c> starts it as a player does.</param>
    /// <param name="prepare">Runs in the new host before the game starts: the place for files and preferences that should be there.</param>
    /// <param name="utcNow">The time of the first start, where the date matters.</param>
    /// <param name="hasConsented">Whether a start as a player's is spared the consent popup.</param>
    public TestGame(GameOptions? options = null, Action? prepare = null, DateTime? utcNow = null, bool hasConsented = true)
    {
        this.options = (options ?? new GameOptions { Scene = GameStart.EmptyScene }) with { Data = Directory.CreateTempSubdirectory("pexlor-test-").FullName };
        Start(utcNow ?? new HeadlessOptions().UtcNow, () =>
        {
            if (hasConsented && this.options.Scene is null)
            {
                GDPRController.StoreConsent();
            }

            prepare?.Invoke();
        });
    }

    /// <summary>The name of the top screen.</summary>
    public static string Top => StackManager.Instance.PeekScreenName();

    public HeadlessHost Host { get; private set; } = null!;

    public HeadlessPlatform Desktop => (HeadlessPlatform)Platform.Current;

    internal SceneStarter Starter { get; private set; } = null!;

    /// <summary>Starts on a sample scene or screen, and returns when it is set up and has settled.</summary>
    public static TestGame Showing(string scene)
    {
        var game = new TestGame(new GameOptions { Scene = scene });
        game.Starter.RunThrough(null, () => game.Host.Step());
        return game;
    }

    /// <summary>Does something again and again in a new game, which dies one disk step later each time.</summary>
    public static void CrashAtEveryStep(Action prepare, Action act, Action afterRestart)
    {
        var steps = 0;
        for (var struck = true; struck; steps++)
        {
            using var game = new TestGame();
            prepare();
            struck = game.CrashDuring(act, steps);
            afterRestart();
        }

        Assert.True(steps > 1, "Nothing was saved.");
    }

    /// <summary>Clicks one object after another as a calm player does, with a pause after each.</summary>
    public void Tap(params string[] paths)
    {
        foreach (var path in paths)
        {
            Host.Click(path);
            Host.Run(Pause);
        }
    }

    /// <inheritdoc cref="Tap(string[])"/>
    public void Tap(Node control)
    {
        Host.Click(control);
        Host.Run(Pause);
    }

    /// <summary>Presses Escape, and pauses.</summary>
    public void GoBack()
    {
        Host.Press(Key.Escape);
        Host.Run(Pause);
    }

    /// <summary>Closes the video on screen before its end, and confirms that.</summary>
    public void StopVideo()
    {
        GoBack();
        Tap("btn_yes");
    }

    /// <summary>Quits as closing the window does, and starts again on the same folder.</summary>
    public void Restart(TimeSpan later = default, Action? prepare = null) => Return(Leave() + later, prepare);

    /// <summary>Quits as closing the window does, and answers the time. Another device may be played until this one's return.</summary>
    public DateTime Leave()
    {
        var now = Clock.TrustedUtcNow;
        Host.Dispose();
        return now;
    }

    public void Return(DateTime utcNow, Action? prepare = null) => Start(utcNow, prepare);

    /// <summary>Ends as a power cut does, with nothing saved on the way out, and starts again on the same folder.</summary>
    public void CrashAndRestart() => CrashDuring(() => { }, 0);

    /// <summary>Does something, dies after that many disk steps of it, and starts again. False when all was saved before.</summary>
    public bool CrashDuring(Action action, int diskSteps)
    {
        var now = Clock.TrustedUtcNow;
        bool struck;
        using (var kill = DiskFault.KillAfter(diskSteps))
        {
            action();
            SafeFile.Flush();
            struck = kill.Struck;
            kill.Strike();
            Host.Dispose();
        }

        Start(now, null);
        return struck;
    }

    public void Dispose()
    {
        List<string> unknown = [];
        try
        {
            Host.Dispose();
            unknown = [.. PreferencesIn(options.Data!).Where(key => Register.Find(key) is null)];
        }
        finally
        {
            Directory.Delete(options.Data!, recursive: true);
        }

        Assert.True(unknown.Count == 0, $"Whose are these preferences? Enter them in {nameof(Register)}: {string.Join(", ", unknown)}");
    }

    private static IEnumerable<string> PreferencesIn(string folder)
    {
        var file = Path.Combine(folder, Prefs.FileName);
        return File.Exists(file) ? [.. JsonNode.Parse(File.ReadAllBytes(file))!.AsObject().SelectMany(section => section.Value!.AsObject().Select(value => value.Key))] : [];
    }

    private void Start(DateTime utcNow, Action? prepare)
    {
        Host = new HeadlessHost(options.ForHeadlessHost() with { UtcNow = utcNow, SyncsDisk = false });
        prepare?.Invoke();
        Starter = SceneStarter.Begin(options);
        Starter.RunThrough(HeadlessHost.FrameTime, () => Host.Step());
    }
}
