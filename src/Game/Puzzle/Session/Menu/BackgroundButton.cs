/*
 * Swaps the chooser of backgrounds with the further rows. A click only toggles the status in
 * GameplaySettingManager; its event then brings the tile, the panel and the rows into line.
 */
namespace Pexlor;

/// <summary>The menu's switch that shows the chooser of backgrounds in place of the further rows.</summary>
public sealed class BackgroundButton : MenuTile
{
    public Node BackgroundPanal { get; set; } = null!;

    public Node Rows { get; set; } = null!;

    public void OnCheckForBackgroundStatus() => GameplaySettingManager.ToggleBackgroundStatus();

    protected override void Enable()
    {
        GameplaySettingManager.OnBackgroundStatusChangedEvent += OnBackgroundStatusChanged;
        // The event is heard only while enabled, so the current status is read here, without the
        // sound that a change makes.
        ShowChooser(GameplaySettingManager.BackgroundStatus);
    }

    protected override void Disable()
    {
        GameplaySettingManager.OnBackgroundStatusChangedEvent -= OnBackgroundStatusChanged;
        // Hides the panel but leaves the status alone, so the next Enable can show it again.
        BackgroundPanal.ActiveSelf = false;
    }

    private void OnBackgroundStatusChanged(bool isOn)
    {
        ShowChooser(isOn);
        var sounds = GamePlaySounds.instance;
        UIAudioController.Instance.OnPlayAudioOneShot(isOn ? sounds.Setting_BG_Chang_Whoosh_in : sounds.Setting_BG_Chang_Whoosh_out);
    }

    private void ShowChooser(bool isOn)
    {
        Show(isOn);
        BackgroundPanal.ActiveSelf = isOn;
        Rows.ActiveSelf = !isOn;
    }
}
