namespace Pexlor.Engine;

/// <summary>Plays effects by name, and is the one door to the mixer. Main thread only.</summary>
public static class Sound
{
    private const int Remembered = 256;

    private static readonly List<PlayedSound> History = [];

    /// <summary>The player's switch for effects.</summary>
    public static bool Enabled { get; set; } = true;

    /// <summary>Asked before every play for a clip to be heard instead.</summary>
    public static Func<AudioClip, AudioClip>? Replacement { get; set; }

    /// <summary>What was started lately, effects and music alike, oldest first.</summary>
    public static IReadOnlyList<PlayedSound> Played => History;

    /// <summary>None while there is no device; sounds then only run by the clock.</summary>
    internal static Mixer? Output { get; set; }

    /// <summary>Plays an effect over whatever else sounds. A pitch of 2 is an octave higher; the delay is in real seconds.</summary>
    public static void Play(string name, float pitch = 1, float delay = 0, float volume = 1)
    {
        if (Enabled)
        {
            Start(AudioClip.Named(name), volume, pitch, delay, loops: false);
        }
    }

    public static void ForgetPlayed() => History.Clear();

    internal static Playback Start(AudioClip clip, float volume, float pitch, float delay, bool loops)
    {
        clip = Replacement?.Invoke(clip) ?? clip;
        if (History.Count == Remembered)
        {
            History.RemoveAt(0);
        }

        History.Add(new PlayedSound(clip.Name, pitch, delay));
        return new Playback(clip, volume, pitch > 0 ? Math.Min(pitch, 8) : 1, Math.Max(delay, 0), loops);
    }

    internal static void Reset()
    {
        Enabled = true;
        Replacement = null;
        History.Clear();
    }
}
