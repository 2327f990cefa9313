using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Pexlor.Engine;

/// <summary>The computer's sound device. Without one the game simply stays silent.</summary>
public static unsafe class Speaker
{
    private static readonly Vector2[] Block = new Vector2[512];
    private static readonly Mixer Mixer = new() { LoadsAside = true };
    private static readonly Lock Gate = new();
    private static SDL_AudioStream* stream;
    private static Thread? opening;
    private static bool paused;

    static Speaker()
    {
        Runtime.Paused += () => SetPaused(true);
        Runtime.Resumed += _ => SetPaused(false);
        Runtime.Closed += Close;
    }

    /// <summary>Returns at once, since a sound server may take its time to answer. The device closes with the run.</summary>
    public static void Open()
    {
        Sound.Output = Mixer;
        paused = false;
        opening = new Thread(OpenDevice) { IsBackground = true, Name = "Speaker" };
        opening.Start();
    }

    /// <summary>The short effects answer a click or a move, and must not come late. The others are unpacked by a worker when they are first played.</summary>
    internal static void LoadShortEffects()
    {
        foreach (var path in Packaged.List("Sounds", "*.wav"))
        {
            AudioClip.Named(Path.GetFileName(path)).Open()?.Dispose();
        }
    }

    /// <summary>Holds all sound where it is, for as long as the game is paused.</summary>
    private static void SetPaused(bool value)
    {
        lock (Gate)
        {
            paused = value;
            if (stream is null)
            {
                return;
            }

            if (paused)
            {
                SDL_PauseAudioStreamDevice(stream);
            }
            else
            {
                SDL_ResumeAudioStreamDevice(stream);
            }
        }
    }

    private static void Close()
    {
        opening?.Join(TimeSpan.FromSeconds(2));
        Sound.Output = null;
        lock (Gate)
        {
            if (stream is not null)
            {
                SDL_DestroyAudioStream(stream);
            }

            stream = null;
        }
    }

    private static void OpenDevice()
    {
        // About 12 ms, so that a snap is heard as it is seen.
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "512");
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = Mixer.Rate };
        var opened = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)
            ? SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, 0)
            : null;

        // Without a device too: a silent sound is still asked for its length, in the frame that plays it.
        Task.Run(LoadShortEffects);
        if (opened is null)
        {
            Sound.Output = null;
            Log.Info($"There is no sound device: {SDL_GetError()}");
            return;
        }

        lock (Gate)
        {
            stream = opened;
            SetPaused(paused);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(nint user, SDL_AudioStream* target, int bytesNeeded, int bytesInAll)
    {
        for (var frames = bytesNeeded / sizeof(Vector2); frames > 0; frames -= Block.Length)
        {
            var count = Math.Min(frames, Block.Length);
            Mixer.Mix(Block.AsSpan(0, count));
            fixed (Vector2* data = Block)
            {
                SDL_PutAudioStreamData(target, (nint)data, count * sizeof(Vector2));
            }
        }
    }
}
