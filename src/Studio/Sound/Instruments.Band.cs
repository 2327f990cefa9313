namespace Pexlor.Studio;

// The instruments of the shop's music. Each takes a pitch, the seconds for which it is held, and a touch from 0 to 1.
internal static partial class Instruments
{
    public static float[] Guitar(double hertz, double held, double touch) => Pluck(hertz, held, touch, place: 0.19, brightness: 1300, sustain: 1.3, damper: 0.25);

    public static float[] Harp(double hertz, double held, double touch) => Pluck(hertz, held + 0.2, touch, place: 0.42, brightness: 1500, sustain: 1.5, damper: 0.5);

    public static float[] Zither(double hertz, double held, double touch) => Pluck(hertz, held + 0.6, touch, place: 0.11, brightness: 2200, sustain: 1.1, damper: 0.6);

    public static float[] ElectricPiano(double hertz, double held, double touch) =>
        Waver(Ringing(hertz, held, touch, 1.7, 0.004, (1, 1, 1), (2, 0.55 * touch, 0.45), (3, 0.25 * touch, 0.25), (7, 0.035, 0.04)), rate: 3.6, depth: 0.12);

    public static float[] MusicBox(double hertz, double held, double touch) =>
        Ringing(hertz, held + 1.2, touch, 0.8, 0.0012, (1, 1, 1), (1.003, 0.25, 1.2), (2, 0.05, 0.4), (6.27, 0.1, 0.09));

    public static float[] Celesta(double hertz, double held, double touch) =>
        Ringing(hertz, held + 0.6, touch, 1, 0.005, (1, 1, 1), (2, 0.14, 0.5), (4.01, 0.05, 0.2));

    public static float[] Kalimba(double hertz, double held, double touch) =>
        Ringing(hertz, held + 0.5, touch, 0.55, 0.003, (1, 1, 1), (2, 0.1, 0.4), (5.4, 0.12, 0.06), (0.5, 0.08, 0.04));

    public static float[] SoftMarimba(double hertz, double held, double touch) =>
        Ringing(hertz, held + 0.5, touch, 0.33, 0.004, (1, 1, 1), (3.98, 0.28 * touch, 0.22), (9.6, 0.02, 0.06));

    public static float[] Vibraphone(double hertz, double held, double touch) =>
        Waver(Ringing(hertz, held + 0.3, touch, 2.2, 0.003, (1, 1, 1), (4, 0.2, 0.25), (10, 0.025, 0.05)), rate: 4.6, depth: 0.28);

    public static float[] Handpan(double hertz, double held, double touch) =>
        Ringing(hertz, held + 0.8, touch, 1, 0.006, (1, 1, 1), (2.004, 0.5, 0.9), (2.99, 0.22, 0.6), (4.1, 0.03, 0.1));

    public static float[] Flute(double hertz, double held, double touch) =>
        Hold(hertz, held, touch, attack: 0.09, vibrato: 0.0035, breath: 0.05, [1, 0.32, 0.1, 0.035, 0.012]);

    public static float[] Clarinet(double hertz, double held, double touch) =>
        Hold(hertz, held, touch, attack: 0.06, vibrato: 0.0006, breath: 0.02, [1, 0.04, 0.36, 0.04, 0.12, 0.02, 0.03]);

    public static float[] Viola(double hertz, double held, double touch) =>
        Hold(hertz, held, touch, attack: 0.11, vibrato: 0.007, breath: 0.025, [1, 0.6, 0.32, 0.26, 0.13, 0.09, 0.06, 0.035, 0.02, 0.012]);

    /// <summary>Two reeds to a note, tuned a little apart.</summary>
    public static float[] Concertina(double hertz, double held, double touch)
    {
        float[] Reed(double tuning) => Hold(hertz * tuning, held, touch, attack: 0.08, vibrato: 0, breath: 0.01, [1, 0.4, 0.24, 0.09, 0.05, 0.02]);
        return [.. Reed(1).Zip(Reed(1.004), (first, second) => first + 0.4f * second)];
    }

    public static float[] Glass(double hertz, double held, double touch) =>
        Waver(Hold(hertz, held + 0.5, touch, attack: 0.2, vibrato: 0, breath: 0.01, [1, 0.24, 0.12, 0.05]), rate: 2.2, depth: 0.1);

    /// <summary>A string plucked at a share of its length; the partials that have a node there are missing.</summary>
    private static float[] Pluck(double hertz, double held, double touch, double place, double brightness, double sustain, double damper)
    {
        var voice = new float[Track.Frames(held + damper)];
        for (var n = 1; n <= 14; n++)
        {
            var level = touch * Math.Sin(n * Math.PI * place) / Math.Pow(n, 1.35) / (1 + Math.Pow(hertz * n / brightness, 2));
            Ring(voice, hertz * n, level * (1 + Math.Pow(hertz / brightness, 2)), sustain * Math.Sqrt(262 / hertz) / (1 + 0.45 * (n - 1)));
        }

        Ring(voice, 105, touch * 0.03, 0.04);
        return Envelope.Release(Envelope.Attack(voice, 0.003), damper);
    }

    /// <summary>A bar or tine that rings until it is damped, longer the lower it is.</summary>
    private static float[] Ringing(double hertz, double held, double touch, double decay, double attack, params (double Ratio, double Level, double Decay)[] modes)
    {
        const double damper = 0.35;
        var voice = new float[Track.Frames(held + damper)];
        foreach (var mode in modes)
        {
            Ring(voice, hertz * mode.Ratio, touch * mode.Level, decay * mode.Decay * Math.Pow(440 / hertz, 0.4));
        }

        return Envelope.Release(Envelope.Attack(voice, attack), damper);
    }

    /// <summary>A blown or bowed note. Its vibrato sets in late, and it eases off towards its end as a breath does.</summary>
    private static float[] Hold(double hertz, double held, double touch, double attack, double vibrato, double breath, double[] partials)
    {
        var release = Math.Max(0.12, attack);
        var voice = new float[Track.Frames(held + release / 2)];
        var random = new Random((int)hertz);
        var air = new Filter();
        var phase = 0.0;
        for (var i = 0; i < voice.Length; i++)
        {
            var time = (double)i / Track.Rate;
            phase += Math.Tau * hertz / Track.Rate * (1 + vibrato * Math.Clamp(time * 2 - 0.5, 0, 1) * Math.Sin(Math.Tau * 5.1 * time));
            var sample = breath * 6 * air.Step(random.NextDouble() * 2 - 1, hertz * 2, 2.5).Band;
            // What is high fades first, as when breath or bow ease off.
            var ease = 0.55 + 0.45 * Math.Exp(-time / 1.2);
            var share = 1.0;
            for (var n = 0; n < partials.Length; n++, share *= ease)
            {
                sample += partials[n] * share * Math.Sin(phase * (n + 1));
            }

            voice[i] = (float)(sample * touch * ease);
        }

        return Envelope.Release(Envelope.Attack(voice, attack), Math.Max(release, held * 0.3));
    }

    private static float[] Waver(float[] voice, double rate, double depth)
    {
        for (var i = 0; i < voice.Length; i++)
        {
            voice[i] *= (float)(1 - depth * (0.5 - 0.5 * Math.Cos(Math.Tau * rate * i / Track.Rate)));
        }

        return voice;
    }
}
