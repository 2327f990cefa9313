using System.Collections.Concurrent;

namespace Pexlor.Engine;

/// <summary>Sums the playing voices. <see cref="Mix"/> runs on the sound device's thread and never waits for the game.</summary>
internal sealed class Mixer
{
    public const int Rate = 44100;

    private const int MostVoices = 48;

    /// <summary>Sums above this level are bent towards full scale rather than cut off.</summary>
    private const float Knee = 0.7f;

    private readonly ConcurrentQueue<Voice> arriving = new();
    private readonly List<Voice> voices = new(MostVoices);

    /// <summary>Whether clips that need loading are loaded on a worker, so that no frame waits for them.</summary>
    public bool LoadsAside { get; init; }

    public void Add(Voice voice)
    {
        if (LoadsAside && !voice.Clip.IsUnpacked)
        {
            Task.Run(() => Admit(voice));
        }
        else
        {
            Admit(voice);
        }
    }

    public void Mix(Span<Vector2> output)
    {
        while (arriving.TryDequeue(out var voice))
        {
            // In a flood of effects nobody misses one more; music is always let in.
            if (voices.Count < MostVoices || !voice.Clip.IsUnpacked)
            {
                voices.Add(voice);
            }
        }

        output.Clear();
        for (var i = voices.Count - 1; i >= 0; i--)
        {
            if (Sounds(voices[i], output))
            {
                continue;
            }

            voices[i].Close();
            voices.RemoveAt(i);
        }

        foreach (ref var frame in output)
        {
            frame = new Vector2(Limit(frame.X), Limit(frame.Y));
        }
    }

    private static bool Sounds(Voice voice, Span<Vector2> output)
    {
        try
        {
            return voice.AddTo(output);
        }
        catch (Exception exception)
        {
            Log.Warn($"The sound {voice.Clip.Name} broke off: {exception.Message}");
            return false;
        }
    }

    private static float Limit(float sample)
    {
        var excess = MathF.Abs(sample) - Knee;
        return excess <= 0 ? sample : MathF.CopySign(Knee + (1 - Knee) * MathF.Tanh(excess / (1 - Knee)), sample);
    }

    private void Admit(Voice voice)
    {
        if (voice.Open())
        {
            arriving.Enqueue(voice);
        }
    }
}
