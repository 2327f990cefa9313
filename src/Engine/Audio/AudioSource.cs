namespace Pexlor.Engine;

/// <summary>Plays one clip of its own and any number of overlapping one-shots, all at one volume. It asks no switch.</summary>
public sealed class AudioSource : Component
{
    public AudioClip? clip;
    public bool loop;
    public float pitch = 1;

    /// <summary>How long a stopped sound takes to die away. The source counts as idle at once, so the next one can overlap it.</summary>
    public float releaseSeconds = 0.03f;

    private readonly List<Playback> playing = [];
    private Playback? own;
    private Fade fade = Fade.Steady(1);
    private double fadeBegan;

    /// <summary>Setting it ends a fade, and with it the stop that the fade was to end in.</summary>
    public float Volume
    {
        get => fade.At(FadeElapsed);
        set => Follow(Fade.Steady(Math.Clamp(value, 0, 1)));
    }

    public bool IsPlaying
    {
        get
        {
            ForgetEnded();
            return playing.Count > 0;
        }
    }

    /// <summary>Whether it still sounds, but on its way to a stop.</summary>
    public bool IsFadingOut => IsPlaying && fade.Stops;

    private double FadeElapsed => Clock.RealTime - fadeBegan;

    /// <summary>Plays <see cref="clip"/> from its beginning, in place of the source's own clip before it.</summary>
    public void Play(float delay = 0)
    {
        if (own is not null && playing.Remove(own))
        {
            Release(own);
        }

        own = clip is null ? null : Begin(clip, pitch, delay, loop);
    }

    public void PlayOneShot(AudioClip shot, float pitch = 1) => Begin(shot, pitch * this.pitch, delay: 0, loops: false);

    /// <summary>Changes the volume over real seconds. The mixer does the work, so it is smooth whatever the frames do.</summary>
    public void FadeTo(float volume, float seconds) => Follow(new Fade(Volume, Math.Clamp(volume, 0, 1), seconds));

    /// <summary>Fades to silence, then stops.</summary>
    public void FadeOut(float seconds) => Follow(new Fade(Volume, 0, seconds, Stops: true));

    public void Stop()
    {
        playing.ForEach(Release);
        playing.Clear();
    }

    protected override void Disable() => Stop();

    private Playback Begin(AudioClip sound, float rate, float delay, bool loops)
    {
        ForgetEnded();
        // A stop that is still pending was meant for what played before.
        if (fade.Stops)
        {
            Stop();
            Volume = fade.From;
        }

        var playback = Sound.Start(sound, Volume, rate, delay, loops);
        playback.Follow(fade.Rest(FadeElapsed));
        playing.Add(playback);
        return playback;
    }

    private void Follow(Fade next)
    {
        ForgetEnded();
        (fade, fadeBegan) = (next, Clock.RealTime);
        foreach (var playback in playing)
        {
            playback.Follow(next);
        }
    }

    private void Release(Playback playback) => playback.Follow(new Fade(Volume, 0, releaseSeconds, Stops: true));

    private void ForgetEnded()
    {
        if (fade.HasStopped(FadeElapsed))
        {
            playing.Clear();
        }

        playing.RemoveAll(playback => playback.HasEnded);
    }
}
