namespace Pexlor.Studio;

/// <summary>A piece of music for two instruments, bells and a soft pad, played so that its end flows into its beginning.</summary>
internal sealed record Score(string Name, double Tempo, int Beats, Passage[] Passages)
{
    public const double Level = -25;

    public static readonly Dictionary<string, string> Voicings = new()
    {
        ["C"] = "C3 G3 C4 E4 G4",
        ["C9"] = "C3 G3 D4 E4 G4",
        ["C/E"] = "E3 G3 C4 D4 G4",
        ["Dm7"] = "D3 A3 C4 F4 A4",
        ["Em7"] = "E3 G3 B3 D4 G4",
        ["F"] = "F2 C3 A3 C4 F4",
        ["F7+"] = "F2 C3 A3 C4 E4",
        ["F9"] = "F2 C3 G3 A3 C4",
        ["G"] = "G2 D3 G3 B3 D4",
        ["G4"] = "G2 D3 G3 C4 D4",
        ["G/B"] = "B2 G3 B3 D4 G4",
        ["Am"] = "A2 E3 A3 C4 E4",
        ["Am7"] = "A2 E3 G3 C4 E4",
        ["Am9"] = "A2 E3 G3 B3 E4",
        ["C7+"] = "C3 G3 B3 E4 G4",
        ["Dm"] = "D3 A3 D4 F4 A4",
        ["Dm9"] = "D3 A3 C4 E4 A4",
        ["F/A"] = "A2 F3 A3 C4 F4",
        ["G9"] = "G2 D3 A3 B3 D4",
        ["G/D"] = "D3 G3 B3 D4 G4",
        ["G/F"] = "F2 D3 G3 B3 D4",
    };

    private static readonly Room Hall = new(Seconds: 3.2, Size: 1.3, Wet: 0.3);

    /// <summary>Semitones between the white keys that it is written on and what is heard.</summary>
    public int Shift { get; init; }

    public Player Lead { get; init; } = Player.Piano;

    public Player Backing { get; init; } = Player.Piano;

    /// <summary>How hard the tune is played, from 0 to 1.</summary>
    public double Touch { get; init; } = 0.6;

    /// <summary>The encoder's setting, from 0 to 1.</summary>
    public float Quality { get; init; } = 0.5f;

    private double Transposition => Math.Pow(2, Shift / 12.0);

    private double Beat => 60 / Tempo;

    private double Bar => Beats * Beat;

    public Track Render()
    {
        const double tail = 10;
        var seconds = Passages.Sum(passage => Notes.Words(passage.Chords).Length) * Bar;
        var track = new Track(seconds + tail);
        var hand = new Random(Name.Length);
        // The first note comes a moment after the seam, so that no attack is cut by it.
        var at = 0.1;
        foreach (var passage in Passages)
        {
            var chords = Notes.Words(passage.Chords);
            var tune = passage.Tune.Split('|');
            if (tune.Length != chords.Length || passage.Figure.Length != Beats * 2)
            {
                throw new FormatException($"{Name}: tune or figure does not fit the chords '{passage.Chords}'.");
            }

            for (var bar = 0; bar < chords.Length; bar++, at += Bar)
            {
                var swell = 0.88 + 0.16 * Math.Sin(Math.PI * (bar + 0.5) / chords.Length);
                // In the low keys the chords lie an octave higher, or their thirds would be mud.
                Accompany(track, [.. Notes.All(Voicings[chords[bar]]).Select(hertz => hertz * Transposition * (Shift < 0 ? 2 : 1))], passage.Figure, at, swell, hand);
                Sing(track, tune[bar], passage.Bells, at, swell, hand);
            }
        }

        var loop = Hall.Around(track).Looped(seconds);
        return loop.Amplify(Level - Loudness.Overall(loop));
    }

    private void Accompany(Track track, double[] chord, string figure, double at, double swell, Random hand)
    {
        for (var step = 0; step < figure.Length; step++)
        {
            if (figure[step] == '.')
            {
                continue;
            }

            var start = step * Beat / 2;
            var hertz = chord[figure[step] - '0'];
            // Below A2 small loudspeakers give nothing, and large ones too much.
            var touch = (step == 0 ? 0.4 : step % 2 == 0 ? 0.31 : 0.26) * Math.Min(1, hertz / 110);
            // The pedal holds every note to the end of its bar.
            Play(track, Backing, hertz, at + start, Bar - start, touch * swell, hand);
        }

        track.Add(Instruments.Pad(chord[2], Bar), at, 0.04, pan: -0.6);
        track.Add(Instruments.Pad(chord[3], Bar), at, 0.035, pan: 0.6);
    }

    private void Sing(Track track, string bar, bool bells, double at, double swell, Random hand)
    {
        var beat = 0.0;
        foreach (var word in Notes.Words(bar))
        {
            var parts = word.Split(':');
            var beats = parts.Length > 1 ? double.Parse(parts[1]) : 1;
            if (parts[0] != "-")
            {
                var hertz = Notes.Hertz(parts[0]) * Transposition;
                var start = at + beat * Beat + 0.015;
                Play(track, Lead, hertz, start, (beats + 0.15) * Beat, (beats < 1 ? Touch - 0.1 : Touch) * swell, hand);
                if (bells && beats >= 1)
                {
                    track.Add(Instruments.Bell(hertz * 2), start, 0.11, pan: 0.4);
                }
            }

            beat += beats;
        }

        if (beat != 0 && beat != Beats)
        {
            throw new FormatException($"{Name}: the bar '{bar}' has {beat} beats.");
        }
    }

    /// <summary>No hand strikes twice alike; low notes sit to the left, as for the pianist.</summary>
    private static void Play(Track track, Player player, double hertz, double at, double held, double touch, Random hand)
    {
        var voice = player.Sound(hertz, held, touch * (0.92 + 0.16 * hand.NextDouble()));
        track.Add(voice, at + 0.022 * hand.NextDouble(), player.Gain, pan: Math.Clamp(0.12 * Math.Log2(hertz / 330), -0.4, 0.4));
    }
}
