namespace Pexlor;

/// <summary>Shows a moving bar while the main scene is read; the main scene replaces it in the frame in which it is ready.</summary>
public sealed class LoadingScreen : Component
{
    private readonly LoadingPace pace = new();
    private SceneLoad? load;

    [Child("Stage/Progress/Fill")] private Image bar = null!;
    [Child("Stage/Progress/Label")] private Text label = null!;

    public void ShowProgress()
    {
        pace.ShowProgress((load?.Progress ?? 0) * 100);
        bar.FillTo(pace.lastLoadingPercentage / 100, LoadingPace.TickSeconds).Eased(Ease.Linear);
        label.Value = Localisation.Percent((int)pace.lastLoadingPercentage);
    }

    protected override void Start()
    {
        load = Scene.Load(GameStart.MainScene);
        InvokeRepeating(nameof(ShowProgress), 0, LoadingPace.TickSeconds);
    }
}
