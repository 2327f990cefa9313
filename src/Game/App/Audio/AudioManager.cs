/*
 * Holds the live state of the three switches and ties it to the preferences. Each setter changes
 * the live state first, and Announce then stores it and raises the event, so listeners such as
 * MusicButton find both up to date. The sound state itself lives in Sound.Enabled.
 * StopSoundWhenPlayVideo goes round the setters, because the stored values are what it restores
 * from.
 */
namespace Pexlor;

/// <summary>The player's switches for effects, music and vibration. A switch only gates what starts after it.</summary>
public static class AudioManager
{
    private const string SoundKey = "isSoundEnabled";
    private const string MusicKey = "isMusicEnabled";
    private const string VibrateKey = "isVibrateEnabled";

    /// <summary>
    /// Sets back the two states that are held here: music on, vibration off.
    /// </summary>
    static AudioManager() => Runtime.Resetting += () => (MusicStatus, VibrateStatus) = (true, false);

    public static event Action<bool>? OnSoundStatusChangedEvent;

    public static event Action<bool>? OnMusicStatusChangedEvent;

    public static event Action<bool>? OnVibrateStatusChangedEvent;

    public static bool SoundStatus => Sound.Enabled;

    public static bool MusicStatus { get; private set; } = true;

    public static bool VibrateStatus { get; private set; }

    public static bool isSoundEnabled => SoundStatus;

    public static bool isMusicEnabled => MusicStatus;

    public static bool isVibrateEnabled => VibrateStatus;

    /// <summary>
    /// Goes through the setters, so loading also writes the values back and raises all three
    /// events. A missing vibration key is read as 1, which means off.
    /// </summary>
    public static void initAudioStatus()
    {
        SetSoundStatus(Read(SoundKey, fallback: true));
        SetMusicStatus(Read(MusicKey, fallback: true));
        SetVibrateStatus(Read(VibrateKey, fallback: false));
    }

    public static void SetSoundStatus(bool on)
    {
        Sound.Enabled = on;
        Announce(SoundKey, on, OnSoundStatusChangedEvent);
    }

    public static void SetMusicStatus(bool on)
    {
        MusicStatus = on;
        Announce(MusicKey, on, OnMusicStatusChangedEvent);
    }

    public static void SetVibrateStatus(bool on)
    {
        VibrateStatus = on;
        Announce(VibrateKey, on, OnVibrateStatusChangedEvent);
    }

    public static void ToggleSoundStatus() => SetSoundStatus(!SoundStatus);

    public static void ToggleMusicStatus() => SetMusicStatus(!MusicStatus);

    public static void ToggleVibrateStatus() => SetVibrateStatus(!VibrateStatus);

    /// <summary>Silences the game for a video with a sound of its own, and afterwards restores it. The preferences stay as they are.</summary>
    public static void StopSoundWhenPlayVideo(bool playAgain)
    {
        (MusicStatus, Sound.Enabled) = (playAgain && Read(MusicKey, fallback: true), playAgain && Read(SoundKey, fallback: true));
        // The switches do not touch what is already playing, so the volume is turned down too.
        UIAudioController.Existing?.SetSoundVolume(playAgain ? 1 : 0);
        // The events are raised although nothing is stored, so the music stops with the video and
        // comes back after it only if the player had it on.
        Runtime.Raise(OnMusicStatusChangedEvent, MusicStatus, MusicKey);
        Runtime.Raise(OnSoundStatusChangedEvent, SoundStatus, SoundKey);
    }

    // The preferences hold 0 for on and 1 for off.
    private static bool Read(string key, bool fallback) => Prefs.GetInt(key, fallback ? 0 : 1) == 0;

    /// <summary>
    /// Stores before raising, so a listener that reads the preferences gets the new value.
    /// </summary>
    private static void Announce(string key, bool on, Action<bool>? changed)
    {
        Prefs.SetInt(key, on ? 0 : 1);
        Runtime.Raise(changed, on, key);
    }
}
