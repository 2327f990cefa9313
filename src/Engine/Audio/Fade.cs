namespace Pexlor.Engine;

/// <summary>A change of volume, eased out; with <paramref name="Stops"/> the sound ends with it.</summary>
internal sealed record Fade(float From, float To, float Seconds, bool Stops = false)
{
    public static Fade Steady(float volume) => new(volume, volume, 0);

    public float At(double elapsed)
    {
        var left = elapsed >= Seconds ? 0 : 1 - (float)elapsed / Seconds;
        return To + (From - To) * left * left;
    }

    /// <summary>What is left of it. The curve is such that the rest of a fade is again a fade.</summary>
    public Fade Rest(double elapsed) => this with { From = At(elapsed), Seconds = (float)Math.Max(Seconds - elapsed, 0) };

    public bool HasStopped(double elapsed) => Stops && elapsed >= Seconds;
}
