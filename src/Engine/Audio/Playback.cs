namespace Pexlor.Engine;

/// <summary>The game's side of a <see cref="Voice"/>. It answers by the clock, so the game behaves alike with and without a device.</summary>
internal sealed class Playback
{
    private readonly AudioClip clip;
    private readonly Voice? voice;
    private readonly double begins;
    private readonly float pitch;
    private readonly bool loops;

    public Playback(AudioClip clip, float volume, float pitch, float delay, bool loops)
    {
        this.clip = clip;
        this.pitch = pitch;
        this.loops = loops;
        begins = Clock.RealTime + delay;
        if (Sound.Output is not { } mixer)
        {
            // Nobody else would load it, and the frame that asks for its end must not wait for the file.
            if (!clip.IsLoaded)
            {
                MainQueue.Run(() => clip.IsReadable, _ => { });
            }

            return;
        }

        voice = new Voice(clip, Fade.Steady(volume), pitch, delay, loops);
        mixer.Add(voice);
    }

    /// <summary>Never waits for a clip that is still loading: that one has not ended yet.</summary>
    public bool HasEnded => clip.IsLoaded && (!clip.IsReadable || (!loops && Clock.RealTime >= begins + clip.Seconds / pitch));

    public void Follow(Fade fade) => voice?.Fade = fade;
}
