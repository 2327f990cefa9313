using static Pexlor.Studio.Effect;
using static Pexlor.Studio.Instruments;
using static Pexlor.Studio.Notes;

namespace Pexlor.Studio;

/// <summary>Every sound effect of the game: wood, paper, felt and soft bells.</summary>
internal static class Effects
{
    public static IEnumerable<Effect> All => [.. Controls, .. Pieces, .. Helps, .. Successes, .. Rewards, .. Chat];

    private static Effect[] Controls =>
    [
        new("tap", Quiet, t => t.Add(Click(2100), gain: 0.7).Add(Wood(Hertz("G5"), 0.011), gain: 0.6).Add(Thud(260, 0.012), gain: 0.5)),
        new("switch", Quiet, t => t.Add(Wood(Hertz("E5"), 0.009), gain: 0.6).Add(Click(2400), 0.05, 0.5).Add(Wood(Hertz("A5"), 0.013), 0.05)),
        new("tick", Faint, t => t.Add(Wood(Hertz("C6"), 0.007)).Add(Click(2600), gain: 0.5)),
        new("select", Clear, t => t.Add(Click(2000), gain: 0.5).Run(Marimba, "G4 C5 G5", 0.065)),
        new("error", Quiet, t => t.Add(Wood(Hertz("C5"), 0.03)).Add(Wood(Hertz("G4"), 0.04), 0.13, 0.9)),
        new("popup-in", Faint, t => t.Add(Paper(0.2, 600, 1700, rise: 0.6))),
        new("popup-out", Faint, t => t.Add(Paper(0.15, 1400, 550))),
        new("whoosh-in", Faint, t => t.Add(Paper(0.3, 350, 1300, rise: 0.6, grain: 0.1))),
        new("whoosh-out", Faint, t => t.Add(Paper(0.26, 1200, 330, grain: 0.1))),
        new("notice", Clear, t => t.Run(Bell, "G5 C6", 0.13)),
    ];

    private static Effect[] Pieces =>
    [
        new("pieces-deal", Quiet, t => t.Add(Paper(0.8, 900, 1600), gain: 0.12).Scatter(hertz => Wood(hertz, 0.009), 420, 16, 0.75)),
        new("piece-lift", Faint, t => t.Add(Paper(0.085, 1100, 2400, rise: 0.25, grain: 0.9)).Add(Thud(330, 0.008), gain: 0.3)),
        new("piece-drop", Quiet, t => t.Add(Thud(330, 0.018)).Add(Wood(Hertz("G4"), 0.014), gain: 0.5).Add(Click(1600), gain: 0.5)),
        new("piece-return", Faint, t => t.Add(Paper(0.14, 1900, 800, grain: 0.8), gain: 0.6).Add(Thud(240), 0.11)),
        new("piece-rotate", Faint, t => t.Add(Paper(0.09, 900, 1600), gain: 0.6).Add(Wood(Hertz("A5"), 0.007), 0.07, 0.7)),
        new("piece-snap", Clear, t => t.Snap()),
        new("join-three", Clear, t => t.Snap().Run(Marimba, "C5 C6", 0.06, at: 0.06, gain: 0.3)),
        new("join-many", Clear, t => t.Snap().Run(Marimba, "C4 C5 C6", 0.055, at: 0.06, gain: 0.35)),
        new("last-piece-lift", Quiet, t => t.Run(Bell, "G5 A5 C6 D6 G6", 0.075)),
        new("last-piece", Festive, t => t.Snap().Chord("C3 G3 E4 C5", 0.02, 0.7, 0.5).Add(Bell(Hertz("C6")), 0.04, 0.25)),
    ];

    private static Effect[] Helps =>
    [
        new("hint", Clear, t => t.Add(Paper(0.35, 900, 2800, grain: 0), gain: 0.12).Run(Bell, "E5 A5 D6", 0.09)),
        new("edges", Quiet, t => t.Add(Paper(0.3, 700, 1500), gain: 0.25).Run(Marimba, "C5 D5 E5 G5", 0.06)),
        new("sweep", Quiet, t => t.Add(Paper(0.26, 600, 1700, grain: 0.8), pan: -0.4).Add(Paper(0.32, 1800, 700, grain: 0.8), 0.2, pan: 0.4)),
        new("butterfly", Quiet, t => t.Scatter(hertz => Paper(0.05, hertz, hertz * 1.3), 1100, 9, 0.6).Run(Bell, "C6 E6 D6 G6", 0.13, gain: 0.35)),
    ];

    private static Effect[] Successes =>
    [
        new("praise", Clear, t => t.Run(Marimba, "E5 G5 A5", 0.075).Add(Bell(Hertz("C6")), 0.24, 0.8)),
        new("part-done", Festive, t => t.Run(Marimba, "C5 E5 G5 C6", 0.09).Chord("C3 G3 D4 E4", 0.27, 0.8).Add(Bell(Hertz("G5")), 0.27, 0.4)),
        new("puzzle-done", Festive, t => t
            .Chord("F3 C4 A4", 0, 0.3).Run(Marimba, "A4 C5 F5", 0.12)
            .Chord("G3 D4 B4", 0.36, 0.3).Run(Marimba, "B4 D5 G5", 0.12, at: 0.36)
            .Chord("C3 G3 E4 G4 C5", 0.76, 1.7).Add(Marimba(Hertz("C6")), 0.76)
            .Run(Bell, "C6 G5 E6 D6 G6", 0.15, at: 0.76, gain: 0.35)),
        new("camera-flash", Quiet, t => t
            .Add(Click(2800)).Add(Wood(900, 0.006), gain: 0.5).Add(Paper(0.08, 2400, 1500), 0.01, 0.2)
            .Add(Click(1900), 0.085).Add(Wood(620, 0.008), 0.085, 0.6)),
        new("fireworks", Quiet, t => t
            .Scatter(hertz => Thud(hertz, 0.04), 260, 3, 0.8, gain: 0.6).Scatter(Click, 2200, 30, 1.1, at: 0.12, gain: 0.5)
            .Run(Bell, "G6 E6 C6", 0.25, at: 0.15, gain: 0.3)),
        new("level-up", Festive, t => t
            .Chord("G3 D4 C5", 0, 0.4).Run(Marimba, "G4 A4 C5 D5 E5 G5 A5", 0.07)
            .Chord("C3 G3 E4 D5", 0.52, 1.2).Run(Bell, "C6 E6 G6", 0.11, at: 0.52, gain: 0.55)),
    ];

    private static Effect[] Rewards =>
    [
        new("coin", Quiet, t => t.Add(Coin(Hertz("G6")), gain: 0.6).Add(Coin(Hertz("C7")), 0.05)),
        new("coins", Clear, t => t.Run(Marimba, "C5 E5 G5 C6", 0.11).Scatter(Coin, 1900, 9, 0.55, gain: 0.45)),
        new("ticket", Clear, t => t.Add(Paper(0.12, 1500, 2800, grain: 1), gain: 0.5).Run(Bell, "A5 E6", 0.08, at: 0.08)),
        new("count", Faint, t => t.Add(Wood(Hertz("E6"), 0.014))),
        new("bar-fill", Quiet, t => t.Run(Marimba, "C4 D4 E4 G4 A4 C5 D5 E5 G5 A5", 0.095)),
        new("check", Clear, t => t.Add(Click(2200), gain: 0.4).Run(Marimba, "G5 C6", 0.085)),
        new("star", Clear, t => t.Add(Marimba(Hertz("C5")), gain: 0.7).Run(Bell, "C6 G6", 0.045, gain: 0.7)),
        new("reward", Festive, t => t.Run(Marimba, "C5 D5 E5 G5 A5 C6", 0.065).Chord("C4 G4 E5", 0.33, 0.6).Scatter(Coin, 2000, 6, 0.45, at: 0.35, gain: 0.25)),
        new("gift-open", Clear, t => t.Add(Paper(0.25, 900, 2400, grain: 1), gain: 0.5).Add(Thud(300), 0.2).Run(Bell, "E5 G5 C6 E6", 0.06, at: 0.22, gain: 0.6)),
        new("purchase", Clear, t => t.Scatter(Coin, 1800, 3, 0.14, gain: 0.5).Run(Marimba, "E5 C6", 0.09, at: 0.12)),
        new("unlock", Clear, t => t.Add(Wood(700, 0.008)).Add(Click(2500), 0.08).Add(Wood(480, 0.014), 0.08).Run(Bell, "G5 D6", 0.08, at: 0.17, gain: 0.45)),
        new("chest-drop", Clear, t => t.Add(Thud(165, 0.04), gain: 0.7).Add(Wood(330, 0.035)).Add(Wood(360), 0.15, 0.4).Scatter(Coin, 1700, 4, 0.2, at: 0.02, gain: 0.08)),
        new("chest-open", Festive, t => t
            .Add(Wood(330)).Add(Paper(0.35, 300, 900, grain: 1), 0.04, 0.3).Add(Thud(140, 0.04), 0.34)
            .Chord("C3 G3 D4 A4", 0.36, 0.9).Run(Bell, "G5 A5 C6 E6 G6", 0.07, at: 0.36, gain: 0.45)),
    ];

    private static Effect[] Chat =>
    [
        new("opponent-piece", Quiet, t => t.Add(Click(1500), gain: 0.6).Add(Wood(Hertz("G4"), 0.028), 0.012).Add(Thud(150, 0.016), 0.012, 0.45)),
        new("match-won", Festive, t => t.Run(Marimba, "G4 C5 E5", 0.1).Chord("C3 G3 E4 G4", 0.32, 0.9).Run(Bell, "G5 C6 E6", 0.1, at: 0.32, gain: 0.5)),
        new("match-lost", Quiet, t => t.Chord("A3 E4 C5", 0, 0.3).Chord("F3 C4 A4", 0.34, 0.7)),
        new("chat-words", Quiet, t => t.Add(Wood(Hertz("E5"), 0.02)).Add(Wood(Hertz("A5"), 0.026), 0.07)),
        new("chat-laugh", Clear, t => t.Run(Marimba, "A5 G5 A5 E5 G5 D5 E5", 0.085)),
        new("chat-cool", Clear, t => t.Chord("D3 F4 A4 C5 E5", 0, 0.5).Add(Click(2600), 0.3, 0.6).Add(Click(2600), 0.55, 0.6)),
        new("chat-angry", Clear, t => t.Add(Thud(200, 0.04)).Chord("E3 B3 F4", 0, 0.1).Add(Thud(180, 0.05), 0.2).Chord("E3 B3 F4", 0.2, 0.25)),
        new("chat-tease", Clear, t => t.Run(Marimba, "G5 E5 A5", 0.13).Run(Marimba, "G5 E5", 0.22, at: 0.42)),
        new("chat-cry", Quiet, t => t.Run(hertz => Piano(hertz, 0.25, 0.5), "C5 B4 A4 E4", 0.2)),
        new("chat-like", Clear, t => t.Add(Thud(320, 0.014), gain: 0.6).Run(Bell, "C6 G6", 0.08, at: 0.03)),
        new("chat-kiss", Quiet, t => t.Add(Paper(0.12, 900, 2200, rise: 0.85, grain: 0.2)).Add(Wood(1500, 0.008), 0.11).Run(Bell, "E6 G6", 0.09, at: 0.2, gain: 0.35)),
        new("chat-victory", Clear, t => t.Run(Marimba, "G4 G4 G4", 0.09).Chord("C4 E4 G4 C5", 0.3, 0.5)),
        new("chat-rich", Clear, t => t.Add(Click(1800), gain: 0.6).Add(Bell(Hertz("E6")), 0.06, 0.7).Scatter(Coin, 2000, 7, 0.4, at: 0.1, gain: 0.6)),
        new("chat-boss", Clear, t => t.Chord("C3 G3 C4", 0, 0.12).Chord("F3 C4 F4", 0.2, 0.12).Chord("G2 G3 D4 G4", 0.4, 0.5)),
        new("chat-cork", Clear, t => t.Add(Wood(380, 0.018)).Add(Thud(240, 0.02)).Add(Paper(0.45, 2200, 1300, rise: 0.1, grain: 0.6), 0.05, 0.18)),
        new("chat-cheers", Clear, t => t.Add(Bell(Hertz("G5")), pan: -0.3).Add(Bell(Hertz("E6")), 0.02, 0.8, 0.3).Add(Bell(Hertz("C6")), 0.24, 0.5)),
    ];

    /// <summary>The knob catches, then the piece seats itself with a wooden tock.</summary>
    private static Track Snap(this Track track) => track
        .Add(Click(2600), gain: 0.3)
        .Add(Click(2000), 0.012, 0.5)
        .Add(Wood(Hertz("C5"), 0.03), 0.012)
        .Add(Thud(180, 0.016), 0.012, 0.45);

    /// <summary>Notes one after another, growing a little and wandering from left to right.</summary>
    private static Track Run(this Track track, Func<double, float[]> instrument, string notes, double step, double at = 0, double gain = 1)
    {
        var pitches = Notes.All(notes);
        for (var i = 0; i < pitches.Length; i++)
        {
            var progress = (i + 0.5) / pitches.Length;
            track.Add(instrument(pitches[i]), at + i * step, gain * (0.7 + 0.3 * progress), pan: 0.5 * (progress - 0.5));
        }

        return track;
    }

    private static Track Chord(this Track track, string notes, double at, double held, double gain = 1) =>
        track.Run(hertz => Piano(hertz, held, 0.7), notes, 0.012, at, gain * 1.3);

    /// <summary>Uneven hits of slightly different size, as when small things are poured out.</summary>
    private static Track Scatter(this Track track, Func<double, float[]> instrument, double hertz, int hits, double seconds, double at = 0, double gain = 1)
    {
        var random = new Random(hits);
        for (var i = 0; i < hits; i++)
        {
            var voice = instrument(hertz * (0.85 + 0.4 * random.NextDouble()));
            var time = at + seconds * (i + 0.6 * random.NextDouble()) / hits;
            track.Add(voice, time, gain * (0.5 + 0.5 * random.NextDouble()), pan: random.NextDouble() - 0.5);
        }

        return track;
    }
}
