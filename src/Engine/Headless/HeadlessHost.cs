using System.Globalization;

namespace Pexlor.Engine;

/// <summary>The engine without a window: the caller moves the clock and gives the input. A fault in the game is thrown at the caller.</summary>
public sealed partial class HeadlessHost : IDisposable
{
    public const double FrameTime = 1.0 / 60;

    private readonly List<Exception> faults = [];
    private readonly List<LogEntry> log = [];
    private readonly bool ownsData;
    private bool disposed;

    public HeadlessHost(HeadlessOptions? options = null)
    {
        options ??= new HeadlessOptions();
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.GetCultureInfo("en-US");
        ownsData = options.Data is null;
        Data = options.Data ?? Directory.CreateTempSubdirectory("pexlor-").FullName;
        Folders.Use(Data);
        Disk.Syncs = options.SyncsDisk;
        Disk.Patience = TimeSpan.FromSeconds(0.2);
        Platform.Current = new HeadlessPlatform();
        Runtime.Reset(options.UtcNow);
        Screen.Resize(options.Width, options.Height);
        Rng.Seed(options.Seed);
        Runtime.Faulted += faults.Add;
        Log.Written += Record;
    }

    public string Data { get; }

    /// <summary>Whether each frame first waits for the workers, so that their results arrive in the same frame on every machine.</summary>
    public bool WaitsForWorkers { get; set; } = true;

    /// <summary>Everything logged since the host began.</summary>
    public IReadOnlyList<LogEntry> Logged
    {
        get
        {
            lock (log)
            {
                return [.. log];
            }
        }
    }

    /// <summary>Runs one frame.</summary>
    public void Step(double seconds = FrameTime)
    {
        if (WaitsForWorkers)
        {
            MainQueue.WaitForWorkers();
        }

        Runtime.Step(seconds);
        ThrowFaults();
    }

    /// <summary>Runs frames for a stretch of real time.</summary>
    public void Run(double seconds)
    {
        for (var frames = (int)Math.Ceiling(seconds / FrameTime - 1e-6); frames > 0; frames--)
        {
            Step();
        }
    }

    /// <summary>Runs frames until a condition holds, and throws when it does not within the time.</summary>
    public void RunUntil(Func<bool> condition, double seconds = 30, [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (var end = Clock.RealTime + seconds; !condition(); Step())
        {
            if (Clock.RealTime > end)
            {
                throw new TimeoutException($"Still not true after {seconds} s: {what}");
            }
        }
    }

    public void Resize(int width, int height)
    {
        Screen.Resize(width, height);
        Step();
    }

    /// <summary>Minimises the window for a while.</summary>
    public void Away(double seconds)
    {
        Runtime.Pause();
        Clock.Skip(seconds);
        Runtime.Resume();
        Step();
    }

    /// <summary>Leaves the game running without input, or behind other windows, and comes back with a move of the mouse.</summary>
    public void LeaveAlone(double seconds, bool isBehind)
    {
        Attendance.HasFocus = !isBehind;
        Step(0);
        for (var end = Clock.RealTime + seconds; Clock.RealTime < end;)
        {
            Step(Math.Min(1, end - Clock.RealTime));
        }

        Attendance.HasFocus = true;
        Hover(Input.MousePosition + Vector2.One);
    }

    /// <summary>Quits as closing the window does.</summary>
    public void Dispose()
    {
        if (disposed)
        {
            return;
        }

        disposed = true;
        Runtime.Close();
        MainQueue.WaitForWorkers();
        Disk.Syncs = true;
        Disk.Patience = Disk.UsualPatience;
        Runtime.Faulted -= faults.Add;
        Log.Written -= Record;
        if (ownsData)
        {
            Directory.Delete(Data, recursive: true);
        }

        ThrowFaults();
    }

    public void ForgetLogged()
    {
        lock (log)
        {
            log.Clear();
        }
    }

    private void Record(LogEntry entry)
    {
        lock (log)
        {
            log.Add(entry);
        }
    }

    private void ThrowFaults()
    {
        if (faults.Count == 0)
        {
            return;
        }

        var thrown = new AggregateException("The game threw inside a callback.", faults);
        faults.Clear();
        throw thrown;
    }
}
