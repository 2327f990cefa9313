namespace Pexlor;

/// <summary>Shows a moving bar while the main scene is read; the main scene replaces it in the frame in which it is ready.</summary>
public sealed class LoadingScreen : Component
{
    private readonly LoadingPace pace = new();
    private SceneLoad? load;

    protected override void Start()
    {
        load = Scene.Load(GameStart.MainScene);
        InvokeRepeating(nameof(ShowProgress), 0, LoadingPace.TickSeconds);
    }

    private void ShowProgress() => pace.ShowProgress(load!.Progress * 100);
}
