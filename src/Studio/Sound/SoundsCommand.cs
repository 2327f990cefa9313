namespace Pexlor.Studio;

/// <summary>Renders effects and music, and measures the files it wrote.</summary>
internal sealed class SoundsCommand : Command
{
    private const float HighestPeak = 0.9f;
    private const float LargestJump = 0.008f;

    /// <summary>Shorter effects answer a click or a move. They are not packed, since to unpack them all would be a twentieth of the game's start.</summary>
    private const double LongestPlain = 0.6;

    public override string Name => "sounds";

    public override string Summary => "[NAME…]  synthesises the effects and the music";

    public override int Run(string[] args)
    {
        bool Wanted(string name) => args.Length == 0 || args.Contains(name);
        List<bool> results =
        [
            .. Effects.All.Where(effect => Wanted(effect.Name)).Select(effect => Make(effect.Name, effect.Render(), 0.6f, music: false)),
            .. Scores.All.Where(score => Wanted(score.Name)).Select(score => Make(score.Name, score.Render(), score.Quality, music: true)),
        ];
        if (results.Count < args.Length)
        {
            Console.Error.WriteLine("Not every name is that of an effect or a score.");
        }

        return results.Count >= args.Length && results.TrueForAll(good => good) ? 0 : 1;
    }

    private static bool Make(string name, Track track, float quality, bool music)
    {
        var folder = Directory.CreateDirectory(Path.Combine(ResourceFolder, music ? "Music" : "Sounds"));
        var (plain, packed) = (Path.Combine(folder.FullName, name + ".wav"), Path.Combine(folder.FullName, name + ".ogg"));
        var heard = track;
        if (!music && track.Seconds < LongestPlain)
        {
            // An effect that has become shorter or longer leaves no older file behind.
            File.Delete(packed);
            WaveFile.Write(plain, track);
        }
        else
        {
            File.Delete(plain);
            OggFile.Write(packed, track, quality);
            heard = OggFile.Read(packed);
        }

        var loudness = music ? Loudness.Overall(heard) : Loudness.Loudest(heard);
        var jump = Math.Max(Jump(heard.Left, music), Jump(heard.Right, music));
        var fault = heard.Peak > HighestPeak ? "clips"
            : jump > LargestJump ? "clicks"
            : heard.Length < track.Length || (music && heard.Length != track.Length) ? $"is {heard.Length - track.Length} frames off"
            : null;
        Console.WriteLine($"{name,-16}{heard.Seconds,7:F2} s  loudness {loudness:F1}  peak {20 * Math.Log10(heard.Peak),5:F1}  jump {jump:F4}  {fault}");
        return fault is null;
    }

    /// <summary>The break in the wave where a loop comes round, or where an effect leaves and meets silence.</summary>
    private static float Jump(float[] samples, bool loops) => loops
        ? Math.Abs(samples[0] - (2 * samples[^1] - samples[^2]))
        : Math.Max(Math.Abs(samples[0]), Math.Abs(samples[^1]));
}
