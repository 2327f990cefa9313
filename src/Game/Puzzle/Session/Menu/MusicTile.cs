namespace Pexlor;

/// <summary>Crosses the music tile's sign out while the music is off.</summary>
public sealed class MusicTile : Component
{
    [Child("Icon")] private Image icon = null!;

    protected override void Enable()
    {
        AudioManager.OnMusicStatusChangedEvent += Show;
        Show(AudioManager.MusicStatus);
    }

    protected override void Disable() => AudioManager.OnMusicStatusChangedEvent -= Show;

    private void Show(bool isOn) => icon.Icon = isOn ? "music" : "music-off";
}
