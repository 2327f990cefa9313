using System.Collections;

namespace Pexlor;

/// <summary>Starts the game in the present host as the options say, and then the scene that they name, if any.</summary>
internal sealed class SceneStarter : Component
{
    private const double LongestStart = 60;
    private const double LongestSample = 120;
    private const double TimeToSettle = 1;
    private const int FramesForHome = 3;

    private Routine routine = null!;
    private bool sceneBegun;

    public static SceneStarter Begin(GameOptions options)
    {
        Platform.Current.Online = !options.Offline;
        if (options.Seed is { } seed)
        {
            Rng.Seed(seed);
        }

        GameStart.Run(options);
        var starter = new Node(nameof(SceneStarter)) { SurvivesSceneChange = true }.Add<SceneStarter>();
        starter.routine = starter.StartRoutine(starter.Show(options.Scene));
        return starter;
    }

    /// <summary>Runs frames without waiting: for the seconds from the scene's beginning, or else until it is set up and has settled.</summary>
    public void RunThrough(double? seconds, Action step)
    {
        RunFor(LongestStart, () => sceneBegun);
        if (!sceneBegun)
        {
            throw new TimeoutException("The game did not finish starting.");
        }

        if (seconds is null)
        {
            RunFor(LongestSample, () => routine.IsDone);
        }

        RunFor(seconds ?? TimeToSettle, () => false);

        void RunFor(double longest, Func<bool> done)
        {
            for (var frames = Math.Round(longest / HeadlessHost.FrameTime); frames > 0 && !done(); frames--)
            {
                step();
            }
        }
    }

    private IEnumerator Show(string? scene)
    {
        while (!GameStart.IsReady)
        {
            yield return null;
        }

        // A popup keeps a still of the home beneath it, so the home is laid out first.
        for (var frame = 0; scene is not null && frame < FramesForHome; frame++)
        {
            yield return null;
        }

        sceneBegun = true;
        if (scene is not null)
        {
            yield return SampleScenes.Show(scene);
        }
    }
}
