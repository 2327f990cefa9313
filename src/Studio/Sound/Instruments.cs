namespace Pexlor.Studio;

/// <summary>The voices of the game: struck things as sums of dying partials, paper and air as filtered noise.</summary>
internal static partial class Instruments
{
    private const double HighestPartial = 9000;

    /// <summary>A piano with felt between hammer and strings; a harder touch is brighter as well as louder.</summary>
    public static float[] Piano(double hertz, double held, double touch)
    {
        const double damper = 0.45;
        const double stiffness = 0.0003;
        var voice = new float[Track.Frames(held + damper)];
        var sustain = 2.6 * Math.Pow(262 / hertz, 0.55);
        var felt = 420 + 900 * touch + 0.45 * hertz;
        for (var n = 1; n <= 16; n++)
        {
            var partial = hertz * n * Math.Sqrt(1 + stiffness * n * n);
            var hammerPlace = 0.25 + Math.Abs(Math.Sin(n * Math.PI / 8.3));
            var level = touch * hammerPlace / Math.Pow(n, 1.15) / (1 + Math.Pow(partial / felt, 2.4));
            var decay = sustain / (1 + 0.3 * (n - 1));
            // Three strings, barely out of tune: one gives the prompt sound, two the slowly beating aftersound.
            Ring(voice, partial, level * 0.6, decay * 0.22);
            Ring(voice, partial * 1.0004, level * 0.3, decay);
            Ring(voice, partial * 0.9995, level * 0.13, decay * 1.1);
        }

        Ring(voice, 95, touch * 0.035, 0.025);
        Ring(voice, 170, touch * 0.025, 0.015);
        return Envelope.Release(Envelope.Attack(voice, 0.007), damper);
    }

    public static float[] Marimba(double hertz) =>
        Strike(hertz, 0.2 * Math.Sqrt(523 / hertz), 0.0015, (1, 1, 1), (3.98, 0.2, 0.22), (9.6, 0.04, 0.07), (0.62, 0.12, 0.05));

    public static float[] Bell(double hertz) =>
        Strike(hertz, 0.28, 0.003, (1, 0.7, 1), (1.002, 0.3, 1.2), (2, 0.16, 0.55), (3.01, 0.06, 0.3), (4.17, 0.035, 0.14));

    /// <summary>A small hardwood block: over in a moment, but with a pitch that can be followed.</summary>
    public static float[] Wood(double hertz, double decay = 0.024) =>
        Strike(hertz, decay, 0.0006, (1, 1, 1), (1.58, 0.32, 0.45), (2.71, 0.38, 0.35), (4.35, 0.2, 0.2), (6.9, 0.1, 0.12), (0.41, 0.4, 0.5));

    /// <summary>Something laid on a table with a felt cover.</summary>
    public static float[] Thud(double hertz, double decay = 0.022) =>
        Strike(hertz, decay, 0.002, (1, 1, 1), (1.72, 0.55, 0.7), (2.9, 0.3, 0.45), (4.6, 0.12, 0.3));

    public static float[] Coin(double hertz) =>
        Strike(hertz, 0.075, 0.0008, (1, 1, 1), (1.007, 0.5, 1.2), (1.73, 0.3, 0.6), (2.33, 0.2, 0.45), (3.91, 0.07, 0.25));

    /// <summary>A held, breathing tone that lies under the music.</summary>
    public static float[] Pad(double hertz, double held)
    {
        // Half a bar at the most, or the harmony would come after its own chord.
        var swell = Math.Min(1.8, held / 2);
        var voice = new float[Track.Frames(held + swell)];
        for (var n = 1; n <= 4; n++)
        {
            Ring(voice, hertz * n * 0.9988, 0.6 / (n * n), 30);
            Ring(voice, hertz * n * 1.0015, 0.3 / (n * n), 30);
        }

        return Envelope.Release(Envelope.Attack(voice, swell), swell);
    }

    /// <summary>The edge of a card meeting something.</summary>
    public static float[] Click(double hertz) => Paper(0.014, hertz, hertz * 0.7, rise: 0.06, grain: 0);

    /// <summary>Noise whose colour glides between two frequencies; <paramref name="grain"/> turns air into rubbed paper.</summary>
    public static float[] Paper(double seconds, double from, double to, double rise = 0.35, double grain = 0.5)
    {
        var random = new Random((int)(from * 7 + to));
        var voice = new float[Track.Frames(seconds)];
        var colour = new Filter();
        var softener = new Filter();
        var fibre = 1.0;
        for (var i = 0; i < voice.Length; i++)
        {
            if (random.Next(110) == 0)
            {
                fibre = 1 + grain * (random.NextDouble() * 2 - 1);
            }

            var hertz = from * Math.Pow(to / from, (double)i / voice.Length);
            var band = colour.Step((random.NextDouble() * 2 - 1) * fibre, hertz, 1.3).Band;
            voice[i] = (float)(softener.Step(band, Math.Min(hertz * 2.2, 6500), 0.7).Low * Math.Sqrt(12000 / hertz));
        }

        return Envelope.Release(Envelope.Attack(voice, seconds * rise), seconds * (1 - rise));
    }

    /// <summary>Each mode gives its frequency and its decay as multiples of the first one's.</summary>
    private static float[] Strike(double hertz, double decay, double attack, params (double Ratio, double Level, double Decay)[] modes)
    {
        var voice = new float[Track.Frames(decay * 8)];
        foreach (var mode in modes)
        {
            Ring(voice, hertz * mode.Ratio, mode.Level, decay * mode.Decay);
        }

        return Envelope.Release(Envelope.Attack(voice, attack), decay);
    }

    /// <summary>Adds a sine that sinks to 1/e within <paramref name="decay"/> seconds.</summary>
    private static void Ring(float[] voice, double hertz, double level, double decay)
    {
        if (hertz > HighestPartial)
        {
            return;
        }

        var turn = Complex.FromPolarCoordinates(Math.Exp(-1 / (decay * Track.Rate)), Math.Tau * hertz / Track.Rate);
        Complex phasor = level;
        var frames = Math.Min(voice.Length, Track.Frames(decay * 12));
        for (var i = 0; i < frames; i++)
        {
            voice[i] += (float)phasor.Imaginary;
            phasor *= turn;
        }
    }
}
