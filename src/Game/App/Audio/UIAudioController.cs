using System.Collections;

namespace Pexlor;

/// <summary>Plays the taps and effects of the interface, and its music (see the other file of this class).</summary>
public sealed partial class UIAudioController : Singleton<UIAudioController>
{
    public AudioClip ButtonTapSound = AudioClip.Named("tap");

    private readonly JoinScale joins = new();

    public AudioSource thisAudioSource { get; private set; } = null!;

    public static AudioClip IsReplacedAudioAvailable(AudioClip clip) => Sound.Replacement?.Invoke(clip) ?? clip;

    public void OnButtonTap() => OnPlayAudioOneShot(ButtonTapSound);

    /// <summary>Also notes the tap in the log of what the player did last.</summary>
    public void OnButtonTap(Node control, ButtonTypes kind, bool playTap)
    {
        var named = control is { Name: "btn-buy", Parent: { } offer } ? offer : control;
        FirebaseController.Instance?.LogCrashlyticsLogs($"{StackManager.Existing?.PeekScreenName()}_{named.Name}");
        OnButtonTap(control, kind, playTap, swapClip: null);
    }

    public void OnButtonTap(Node control, ButtonTypes kind, bool playTap, AudioClip? swapClip)
    {
        if (playTap)
        {
            OnPlayAudioOneShot(swapClip ?? ButtonTapSound);
        }
    }

    public void OnPlayAudioOneShot(AudioClip clip) => PlayEffect(clip, pitch: 1);

    /// <summary>Plays after game seconds, if sound is on both now and then.</summary>
    public void OnPlayAudioOneShot(AudioClip clip, float delay)
    {
        if (AudioManager.SoundStatus)
        {
            StartRoutine(OnPlayAudioOneShotwithDelay(clip, delay));
        }
    }

    /// <summary>Plays the sound of a snap, one note higher than the one before while the player keeps them coming.</summary>
    public void OnPlayJoin(AudioClip clip)
    {
        // The last piece rings a chord, which has to stay in the key of the fanfare that follows it.
        var climbs = clip != GamePlaySounds.instance.puzzle_Right_place_match_Last_Piece;
        PlayEffect(clip, climbs ? joins.NextPitch(Clock.GameTime) : 1);
    }

    public void StopPlaying() => thisAudioSource.Stop();

    public void SetSoundVolume(float volume) => thisAudioSource.Volume = BGAudioSource.Volume = volume;

    protected override void Wake()
    {
        base.Wake();
        if (Existing != this)
        {
            return;
        }

        AudioManager.initAudioStatus();
        thisAudioSource = Node.Add(new AudioSource { clip = AudioClip.Named("switch") });
        BGAudioSource = Node.Add(new AudioSource { loop = true, releaseSeconds = HandOverSeconds });
    }

    private void PlayEffect(AudioClip clip, float pitch)
    {
        if (AudioManager.SoundStatus)
        {
            thisAudioSource.PlayOneShot(clip, pitch);
        }
    }

    private IEnumerator OnPlayAudioOneShotwithDelay(AudioClip clip, float delay)
    {
        yield return null;
        if (delay > 0)
        {
            yield return Wait.Seconds(delay);
        }

        OnPlayAudioOneShot(clip);
    }
}
