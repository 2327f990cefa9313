namespace Pexlor;

/// <summary>Starts the game in the present host: the loading scene, then the main scene with the home screen.</summary>
public static class GameStart
{
    public const string MainScene = "MainScene";
    public const string LoadingScene = "Scene/Loading";

    /// <summary>The sample scene without any screen, on which tests and benchmarks begin.</summary>
    public const string EmptyScene = "empty";

    private static readonly List<string> WaitingLinks = [];

    static GameStart()
    {
        Scene.Loaded += OnSceneLoaded;
        Runtime.Resetting += () =>
        {
            Options = new GameOptions();
            WaitingLinks.Clear();
        };
    }

    public static string Version => typeof(GameStart).Assembly.GetName().Version!.ToString(3);

    public static GameOptions Options { get; private set; } = new();

    /// <summary>Whether the main scene is up, so that screens can be opened.</summary>
    public static bool IsReady => StackManager.Existing is not null;

    /// <summary>Whether a sample scene or a test decides what is shown, so that nothing should open by itself.</summary>
    public static bool IsStaged => Options.Scene is not null;

    public static void Run(GameOptions options)
    {
        Options = options;

        // The key comes first: with it, files that were set aside for want of it may return.
        _ = SaveKey.Value;
        if (options.Link is { } link)
        {
            OpenLink(link);
        }

        if (!Erasure.IsAnyPending)
        {
            Begin();
            return;
        }

        var cover = Template.Spawn("Scene/Waiting");
        Erasure.SettleThen(() =>
        {
            cover?.DestroyNow();
            Begin();
        });
    }

    /// <summary>Forgets everything in memory and starts again, ahead of the next frame.</summary>
    public static void Restart()
    {
        var options = Options with { Link = null };
        Runtime.Restart(() => Run(options));
    }

    public static void ShowScreen(string name)
    {
        if (name != MainScene)
        {
            StackManager.Instance.SpawnUIScreen(name);
        }
    }

    /// <summary>Takes a link from the command line, of this process or of a second start.</summary>
    public static void OpenLink(string link)
    {
        if (FirebaseController.Instance is not null)
        {
            Deliver(link);
        }
        else
        {
            WaitingLinks.Add(link);
        }
    }

    private static void Begin()
    {
        if (IsStaged)
        {
            Template.Spawn(MainScene, name: MainScene);
            OnSceneLoaded(MainScene);
        }
        else
        {
            Preload(MainScene);
            Preload(EpisodeScreen.ScreenName, LastPuzzleContinue.ScreenName);
            Template.Spawn(LoadingScene);
        }
    }

    private static void Deliver(string link)
    {
        if (!GDPRController.Instance.onDeepLinkActivated(link))
        {
            FirebaseController.Instance?.OnDynamicLink(link);
        }
    }

    private static void OnSceneLoaded(string name)
    {
        if (name != MainScene)
        {
            return;
        }

        if (Options.Language is { } code && LocaleManager.Instance is { } languages)
        {
            languages.ChangeLocaleNow(languages.GetLocaleFromCode(code));
        }

        WaitingLinks.ForEach(Deliver);
        WaitingLinks.Clear();
        if (Options.Scene != EmptyScene)
        {
            StackManager.Instance.SpawnUIScreen(EpisodeScreen.ScreenName);
        }

        Preload(GamePlay.ScreenName, DownloadMorePuzzleScreen.ScreenName, PieceSelectPopupFilter.ScreenName);
    }

    private static void Preload(params string[] templates) => _ = Task.Run(() => Array.ForEach(templates, Template.Preload));
}
