using System.Collections;

namespace Pexlor;

/// <summary>Does what the command line asks, from choosing the folders to the exit code.</summary>
internal static class Launcher
{
    private const string Title = "Pexlor Puzzle";

    public static int Launch(GameOptions options)
    {
        if (options.Help || options.ListScenes)
        {
            Console.WriteLine(options.Help ? CommandLine.Usage : string.Join(Environment.NewLine, SampleScenes.Names));
            return 0;
        }

        if (options.Live)
        {
            LiveReload.UseSourceFolder();
        }

        if (options.Scene is { } scene && !SampleScenes.Exists(scene))
        {
            throw new UsageException($"There is no scene {scene}; --list-scenes names them.");
        }

        if (options.Language is { } code && !LocaleData.ReadList().Any(locale => locale.languageLocale.Equals(code, StringComparison.OrdinalIgnoreCase)))
        {
            throw new UsageException($"There is no language {code}.");
        }

        var warmUp = Renderer.WarmUp();
        var temporary = options is { ForDeveloper: true, Data: null } ? Directory.CreateTempSubdirectory("pexlor-") : null;
        try
        {
            return LaunchIn(options with { Data = options.Data ?? temporary?.FullName });
        }
        catch (Exception error) when (!options.ForDeveloper && error is (TimeoutException or IOException))
        {
            // Whoever starts the game by its icon sees no console.
            WindowHost.Alert(Title, error.Message);
            throw;
        }
        finally
        {
            // A later start, which only hands over its link, is done sooner than they are.
            Task.WaitAny(warmUp);
            temporary?.Delete(recursive: true);
        }
    }

    private static int LaunchIn(GameOptions options)
    {
        if (options.Data is { } data)
        {
            Folders.Use(data);
        }
        else
        {
            UserFolders.Use(Title);
        }

        WindowHost? host = null;
        using var claim = SingleInstance.Claim(Folders.Persistent, options.Link, link =>
        {
            host?.ComeForward();
            if (link is not null)
            {
                GameStart.OpenLink(link);
            }
        });
        if (claim is null)
        {
            Console.WriteLine($"{Title} is already running on this folder. A second player needs another: --data DIR.");
            return options.Shot is null ? 0 : 1;
        }

        // A file that cannot be read may be sound. Going on without it would begin anew, and one day write over it.
        if (SafeFile.FindUnreadable([Prefs.FileName, .. DocumentsIn(Folders.Persistent)]) is { } unreadable)
        {
            throw new IOException($"A file of your game, {unreadable}, cannot be read. Check its permissions, or end the program that holds it, and start again. Nothing has been changed.");
        }

        // Without the key to the saved games it must not begin.
        _ = SaveKey.Value;
        if (options.Shot is { } file)
        {
            return Shot.Take(options, file) ? 0 : 1;
        }

        using (host = new WindowHost(Title, options.Size))
        {
            using var live = options.Live ? new LiveReload() : null;
            do
            {
                host.Run(() => StartInWindow(host, options));
            }
            while (live?.TakeChange() == true);
        }

        return 0;
    }

    private static string[] DocumentsIn(string folder)
    {
        try
        {
            return [.. Register.FilesOf().SelectMany(name => name.Contains('*') ? Directory.GetFiles(folder, name) : [name])];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new IOException($"The folder of your saved games, {folder}, cannot be opened. Check its drive and its permissions, and start again. Nothing has been changed.", error);
        }
    }

    // Any earlier, and it would only get in the way of the start.
    private static IEnumerator PrecompileOnceStarted()
    {
        yield return Wait.Until(() => GameStart.IsReady);
        yield return Wait.EndOfFrame;
        Precompiler.Start(FirstTouch.Types);
    }

    private static void StartInWindow(WindowHost host, GameOptions options)
    {
        host.UseIcon("Pictures/AppIcon.png");
        var start = SceneStarter.Begin(options);
        start.StartRoutine(PrecompileOnceStarted());
        if (options.At is not { } seconds)
        {
            return;
        }

        start.RunThrough(seconds, () =>
        {
            MainQueue.WaitForWorkers();
            Runtime.Step(HeadlessHost.FrameTime);
        });
    }
}
