namespace Pexlor;

/// <summary>Covers the window while a puzzle is prepared, and leaves as soon as it is ready.</summary>
public sealed class LoadingScreenEpisode : Component
{
    // A puzzle that is ready within this time opens without the overlay flashing up.
    private const float Patience = 0.2f;
    private const float FadeSeconds = 0.2f;

    [Child("Cover")] private CanvasGroup cover = null!;

    public bool IsShown { get; private set; }

    public void Show(bool atOnce = false)
    {
        HoldInput(true);
        cover.Node.ActiveSelf = true;
        cover.Alpha = atOnce ? 1 : cover.Alpha;
        cover.FadeTo(1, FadeSeconds).After(Patience).InRealTime();
    }

    public void Hide()
    {
        HoldInput(false);
        cover.FadeTo(0, FadeSeconds).InRealTime().OnComplete(() => cover.Node.ActiveSelf = false);
    }

    protected override void Enable() => PuzzleLauncher.OnLoadingChanged += OnLoadingChanged;

    protected override void Disable() => PuzzleLauncher.OnLoadingChanged -= OnLoadingChanged;

    private void HoldInput(bool isShown)
    {
        IsShown = cover.TakesPointer = isShown;
        InputController.Instance.SetLoading(this, isShown);
    }

    private void OnLoadingChanged(bool isLoading)
    {
        if (isLoading)
        {
            Show();
        }
        else
        {
            Hide();
        }
    }
}
