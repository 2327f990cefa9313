namespace Pexlor;

/// <summary>Beside a toggle: makes it the switch for effects.</summary>
public sealed class SoundButton : Component
{
    private Toggle toggle = null!;

    protected override void Wake()
    {
        toggle = Node.Get<Toggle>()!;
        toggle.OnChange += OnSwitched;
    }

    protected override void Enable()
    {
        toggle.Show(AudioManager.SoundStatus);
        AudioManager.OnSoundStatusChangedEvent += toggle.Show;
    }

    protected override void Disable() => AudioManager.OnSoundStatusChangedEvent -= toggle.Show;

    // The click comes after the change, so that switching on is heard and switching off is not.
    private static void OnSwitched(bool on)
    {
        AudioManager.SetSoundStatus(on);
        Sound.Play("switch");
    }
}
