/*
 * Ties the toggle and the music switch together in both directions. A press goes to AudioManager,
 * whose event comes back here to update the toggle and to start or stop the music.
 */
namespace Pexlor;

/// <summary>Beside a toggle: makes it the music switch, which also starts and stops the music.</summary>
public sealed class MusicButton : Component
{
    private Toggle toggle = null!;

    protected override void Wake()
    {
        toggle = Node.Get<Toggle>()!;
        toggle.OnChange += AudioManager.SetMusicStatus;
    }

    protected override void Enable()
    {
        // Changes made while this was disabled were not heard, so the toggle catches up here.
        toggle.Show(AudioManager.MusicStatus);
        AudioManager.OnMusicStatusChangedEvent += OnMusicStatusChanged;
    }

    protected override void Disable() => AudioManager.OnMusicStatusChangedEvent -= OnMusicStatusChanged;

    private void OnMusicStatusChanged(bool on)
    {
        toggle.Show(on);
        var audio = UIAudioController.Instance;
        if (!on)
        {
            audio.DisableBGSoundForUI();
        }
        else if (StackManager.HasBoard)
        {
            audio.EnableBGSoundForGamePlay();
        }
        else
        {
            audio.EnableBGSoundForUI();
        }
    }
}
