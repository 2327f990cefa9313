namespace Pexlor;

/// <summary>The developers' screen that fetches replacement sounds and shows how that went.</summary>
public sealed class ReplaceSounds : Component
{
    [Child("MainContent/Card/Status/Viewport/Content/Words")] private Text replaceText = null!;
    [Child("MainContent/Card/btn_replace")] private Button replaceButton = null!;

    private AudioReplaceManager manager = null!;

    protected override void Enable()
    {
        manager = AudioReplaceManager.Instance;
        manager.OnStatusChanged += ShowStatus;
        ShowStatus();
    }

    protected override void Disable() => manager.OnStatusChanged -= ShowStatus;

    private void StartReplace() => manager.StartReplacingAudio();

    private void ShowStatus()
    {
        replaceText.Value = manager.Status.Length > 0 ? manager.Status : manager.Soundpath;
        replaceButton.Interactable = !manager.IsRunning;
    }
}
