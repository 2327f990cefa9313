namespace Pexlor;

/// <summary>Starts the run afresh in the same window whenever a template, a table or the theme is saved.</summary>
internal sealed class LiveReload : IDisposable
{
    // Editors save in several steps; only the last one should count.
    private static readonly TimeSpan Quiet = TimeSpan.FromMilliseconds(150);

    private readonly FileSystemWatcher watcher = new(Folders.Resources) { IncludeSubdirectories = true, Filters = { "*.xml", "*.json" } };
    private readonly Timer settled;
    private bool changed;

    public LiveReload()
    {
        settled = new Timer(_ => MainQueue.Post(EndRun));
        watcher.Changed += Saved;
        watcher.Created += Saved;
        watcher.Renamed += Saved;
        watcher.EnableRaisingEvents = true;
        Input.KeyPressed += ToggleOverlay;
    }

    /// <summary>Reads the resources where they are edited, rather than the build's copy of them.</summary>
    public static void UseSourceFolder()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            if (File.Exists(Path.Combine(folder.FullName, "Pexlor.slnx")))
            {
                Folders.Resources = Path.Combine(folder.FullName, "src", "Game", "Resources");
                return;
            }
        }
    }

    /// <summary>Whether the run ended for a saved file; if so, what was read from the old files is forgotten.</summary>
    public bool TakeChange()
    {
        if (!changed)
        {
            return false;
        }

        changed = false;
        Template.Forget();
        Theme.Reload();
        return true;
    }

    public void Dispose()
    {
        Input.KeyPressed -= ToggleOverlay;
        watcher.Dispose();
        settled.Dispose();
    }

    private static void ToggleOverlay(KeyEvent pressed)
    {
        if (pressed is { Key: >= Key.F1 and <= Key.F3, IsRepeat: false })
        {
            Renderer.Overlay ^= pressed.Key switch
            {
                Key.F1 => Overlays.Rectangles,
                Key.F2 => Overlays.HitAreas,
                _ => Overlays.FrameTimes,
            };
        }
    }

    private void Saved(object sender, FileSystemEventArgs change) => settled.Change(Quiet, Timeout.InfiniteTimeSpan);

    private void EndRun()
    {
        changed = !Runtime.IsQuitting;
        Runtime.Quit();
    }
}
