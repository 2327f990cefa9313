namespace Pexlor;

/// <summary>Joins in a row climb a five-note scale; after a pause they begin at the bottom again.</summary>
public sealed class JoinScale
{
    private const double PauseSeconds = 7;

    /// <summary>After the octave the row sways among the upper notes, rather than turning shrill.</summary>
    private static readonly int[] Climb = [0, 2, 4, 7, 9, 12];
    private static readonly int[] Sway = [9, 14, 12, 7, 9, 12];

    private double lastJoin = double.NegativeInfinity;
    private int step;

    public float NextPitch(double now)
    {
        step = now - lastJoin > PauseSeconds ? 0 : step + 1;
        lastJoin = now;
        var semitones = step < Climb.Length ? Climb[step] : Sway[(step - Climb.Length) % Sway.Length];
        return MathF.Pow(2, semitones / 12f);
    }
}
