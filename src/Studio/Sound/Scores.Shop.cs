using static Pexlor.Studio.Passage;

namespace Pexlor.Studio;

// Tracks 3 to 16 of the music shop. They differ in key, but every key holds C, D, E, G and A, so that the effects agree with each.
internal static partial class Scores
{
    private const int FirstForSale = 3;

    /// <summary>In the order of the game's track list. They are downloaded, and so packed more tightly.</summary>
    private static IEnumerable<Score> ForSale => new[]
    {
        GardenGate(), RainOnTheRoof(), TheMusicBox(), MeadowPath(), PaperBoats(), Embers(), IslandAfternoon(),
        Willow(), CornerCafe(), FirstSnow(), BambooGarden(), HarbourWaltz(), EveningStroll(), Starlight(),
    }.Select((score, index) => score with { Name = $"Pexlor_Music_{FirstForSale + index}", Quality = 0.3f });

    /// <summary>Two guitars in G major.</summary>
    private static Score GardenGate()
    {
        Passage tune = new("C Am7 Dm7 G C Em7 F G", "03132313",
            "G5 E5:0.5 G5:0.5 C6:1.5 B5:0.5 | A5:2 E5:2 | F5 A5 G5 F5 | D5:3 - | E5 G5:0.5 E5:0.5 C5:1.5 E5:0.5 | G5:2 B5:2 | A5 G5 F5 E5 | D5:4");
        Passage answer = new("F G/B C7+ Am7 Dm7 G C C9", "0.123.2.",
            "A5:1.5 C6:0.5 A5 F5 | G5:3 D5 | E5:1.5 G5:0.5 B5 G5 | A5:4 | F5 E5 D5 F5 | G5:2 D5:2 | E5:4 | ");
        Passage lull = new("Am7 Em7 F9 C/E Dm7 Am7 F7+ G4", "0.2.31.2",
            " | -:2 G5:2 | A5:4 | | -:2 F5:2 | E5:4 | -:2 C5:2 | D5:4");
        return new(nameof(GardenGate), Tempo: 80, Beats: 4,
            [Bare("C9 F9 C9 G4", "0.2.31.2"), tune, answer, lull, tune with { Figure = "0.123.2." }, answer with { Bells = true }])
        {
            Shift = -5,
            Lead = Player.Guitar,
            Backing = Player.Guitar,
        };
    }

    /// <summary>Electric piano in D Dorian.</summary>
    private static Score RainOnTheRoof()
    {
        Passage tune = new("Dm9 G/D Dm7 G/D F7+ Em7 Dm7 Dm9", "0..23.4.",
            "- A4:0.5 C5:0.5 E5:2 | D5:1.5 B4:2.5 | - A4:0.5 C5:0.5 F5 E5 | D5:4 | - C5 E5 A5 | G5:1.5 E5:1.5 B4 | A4:4 | ");
        Passage answer = new("F7+ C7+ Dm7 Am7 F7+ G9 Am7 G", "01.3.2.4",
            "E5:1.5 C5:1.5 A4 | B4:3 G4 | A4 D5 F5 G5 | E5:4 | A5:1.5 G5:1.5 E5 | D5:2 B4:2 | C5:1.5 B4:1.5 A4 | B4:4");
        Passage lull = new("Dm9 Am9 G9 Dm9 F7+ C7+ Em7 Am7", "0...2.3.",
            " | -:2 E5:2 | D5:4 | | -:2 C5:2 | B4:4 | -:2 G4:2 | A4:4");
        return new(nameof(RainOnTheRoof), Tempo: 68, Beats: 4,
            [Bare("Dm9 G/D Dm9 G/D", "0..2..3."), tune, answer, lull, tune with { Figure = "01.3.2.4" }])
        {
            Lead = Player.ElectricPiano,
            Backing = Player.ElectricPiano,
        };
    }

    /// <summary>Music box and harp in F major.</summary>
    private static Score TheMusicBox()
    {
        Passage tune = new("C G/B Am Em7 F C/E Dm7 G", "0.2.4.",
            "G4 C5:0.5 D5:0.5 E5 | D5:2 G4 | A4 C5:0.5 D5:0.5 E5 | G5:2 E5 | F5 E5:0.5 D5:0.5 C5 | E5 C5 G4 | A4 D5 C5 | B4:3");
        Passage answer = new("F C/E Dm7 C F C/E G C", "012.3.",
            "A4:0.5 C5:0.5 F5 A5 | G5:2 E5 | F5:0.5 E5:0.5 D5 A4 | C5:3 | A4:0.5 C5:0.5 F5 E5 | G5 E5 C5 | D5:1.5 E5:0.5 D5 | C5:3");
        Passage lull = new("Am Em7 F7+ C9 Am7 Dm7 G4 G", "0.13..",
            "E5:3 | B4:3 | -:2 A4 | G4:3 | | -:2 F5 | D5:3 | ");
        return new(nameof(TheMusicBox), Tempo: 72, Beats: 3,
            [Bare("C9 F9 C9 G4", "0.2.4."), tune, answer, lull, tune with { Figure = "012342" }, answer, Bare("Am7 F7+ C9 Em7 F9 C/E Dm7 G4", "01234.")])
        {
            Shift = 5,
            Lead = Player.MusicBox,
            Backing = Player.Harp,
        };
    }

    /// <summary>Flute and guitar in D Mixolydian.</summary>
    private static Score MeadowPath()
    {
        Passage tune = new("G F C G G Dm7 F G", "0.231.3.",
            "D5 G5 A5:0.5 B5:1.5 | A5:2 F5:2 | G5:1.5 E5:0.5 C5 E5 | D5:3 - | D5 G5 B5 D6 | C6:2 A5:2 | A5:1.5 G5:0.5 F5 A5 | G5:3 -");
        Passage answer = new("C G/B Dm7 Am7 F C/E F9 G", "01234.2.",
            "E5:2 G5 C6 | B5:3 G5 | A5:1.5 F5:0.5 D5 F5 | E5:3 - | F5 A5 C6:2 | G5:2 E5:2 | F5 G5 A5 F5 | G5:3 -");
        Passage lull = new("Em7 F7+ C9 G Em7 F9 Dm7 G9", "0.1.23.4",
            " | -:2 A5:2 | G5:4 | | | -:2 C6:2 | A5:4 | ");
        return new(nameof(MeadowPath), Tempo: 84, Beats: 4,
            [Bare("G9 F9 C9 G", "0.231.3."), tune, answer, lull, tune with { Figure = "01234.2." }, Bare("C9 G/B Dm7 Am7 F7+ C/E F9 G9", "0.2.431.")])
        {
            Shift = -5,
            Lead = Player.Flute,
            Touch = 0.75,
            Backing = Player.Guitar,
        };
    }

    /// <summary>Kalimbas in C Lydian.</summary>
    private static Score PaperBoats()
    {
        Passage tune = new("F7+ G/F F7+ G/F Am7 Em7 F7+ F9", "0.34.23.",
            "A5:0.5 C6 A5:0.5 E5:2 | G5:0.5 B5 G5:0.5 D5:2 | A5:0.5 C6 A5:0.5 E6 C6 | B5:4 | C6:1.5 A5:1.5 E5 | G5:1.5 B5:1.5 G5 | A5:4 | ");
        Passage answer = new("C9 G/B Am7 Em7 Dm7 C/E G/F F7+", "0.2.43.2",
            "E5 G5 D6:1.5 C6:0.5 | B5:2 G5:2 | E5 A5 C6:1.5 B5:0.5 | G5:4 | F5:1.5 A5:1.5 D6 | C6:2 G5:2 | B5:1.5 G5:1.5 D5 | E5:4");
        Passage lull = new("F9 Am7 G/F F7+ Dm9 Em7 G/F F9", "0..3..4.",
            " | -:2 E5 G5 | D5:4 | | -:2 A5 E5 | G5:4 | -:2 B5:2 | A5:4");
        return new(nameof(PaperBoats), Tempo: 88, Beats: 4,
            [Bare("F7+ G/F F7+ G/F", "0..3..4."), tune, answer, lull, tune, answer with { Bells = true }, Bare("Am7 Em7 G/F F9", "0.34.23.")])
        {
            Shift = -5,
            Lead = Player.Kalimba,
            Touch = 0.45,
            Backing = Player.Kalimba,
        };
    }

    /// <summary>Viola and piano in D minor.</summary>
    private static Score Embers()
    {
        Passage tune = new("Am F7+ Dm7 Em7 Am C F7+ Em7", "0.1.2.1.",
            "E5:3 D5:0.5 C5:0.5 | A4:3 C5 | D5 F5 D5 C5 | B4:3 - | C5:2 E5 A5 | G5:3 E5 | F5 E5 C5 A4 | B4:3 -");
        Passage answer = new("F G C Am7 Dm7 Em7 Am9 Am", "012.3.1.",
            "A4 C5 F5:2 | D5:2 G5:2 | E5:3 G5 | A5:2 E5:2 | F5:2 D5 A4 | B4:2 G4:2 | A4:4 | ");
        return new(nameof(Embers), Tempo: 56, Beats: 4,
            [Bare("Am9 F7+ Dm9 Em7", "0.1.3..."), tune, answer, Bare("F9 C/E Dm9 Em7", "01234.3."), tune with { Figure = "012.3.1." }])
        {
            Shift = 5,
            Lead = Player.Viola,
            Touch = 0.9,
        };
    }

    /// <summary>Marimbas in G Mixolydian.</summary>
    private static Score IslandAfternoon()
    {
        Passage tune = new("G C/E F C G C/E F G", "0..23.42",
            "B4:0.5 D5 G5:1.5 D5 | E5:1.5 C5:1.5 G4 | A4:0.5 C5 F5:1.5 C5 | E5:1.5 C5:0.5 E5:2 | B4:0.5 D5 G5:1.5 A5 | G5:1.5 E5:1.5 C5 | F5 C5:0.5 A4:1.5 C5 | B4:1.5 D5:0.5 B4:2");
        Passage answer = new("Dm7 G Dm7 G F C/E F9 G4", "0.3.23.4",
            "- F5:0.5 E5:0.5 D5 A4 | B4:1.5 D5:2.5 | - F5:0.5 G5:0.5 A5 F5 | G5:1.5 D5:0.5 G5:2 | A5:1.5 F5:1.5 C5 | G5:1.5 E5:1.5 C5 | A4 C5 G5 F5 | D5:1.5 C5:0.5 D5:2");
        Passage lull = new("Am7 F9 C9 G Am7 F7+ Dm7 G9", "0..2..3.",
            " | -:2 C5 A4 | G4:4 | | -:2 E5 C5 | A4:4 | -:2 D5:2 | B4:4");
        return new(nameof(IslandAfternoon), Tempo: 92, Beats: 4,
            [Bare("G F9 G F9", "0..23.42"), tune, answer, lull, tune, answer with { Bells = true }, lull with { Figure = "0.3.23.4" }])
        {
            Lead = Player.Marimba,
            Touch = 0.45,
            Backing = Player.Marimba,
        };
    }

    /// <summary>A harp in A minor.</summary>
    private static Score Willow()
    {
        Passage tune = new("Am9 Em7 F7+ Am Dm7 Am7 G Em7", "012342",
            "E5:1.5 A5 B5:0.5 | G5:1.5 E5:1.5 | A5 G5:0.5 E5 C5:0.5 | E5:3 | D5:1.5 F5 A5:0.5 | G5 E5:0.5 C5:1.5 | D5 B4:0.5 G4 D5:0.5 | B4:3");
        Passage answer = new("C G/B Dm7 Am F7+ Em7 Am9 Am", "0123.1",
            "G5:1.5 C6:1.5 | B5 A5:0.5 G5:1.5 | A5:1.5 F5 D5:0.5 | E5:3 | C5 E5:0.5 A5:1.5 | G5 E5:0.5 B4:1.5 | A4:3 | ");
        Passage lull = new("F9 G9 Am9 Em7 F7+ Dm9 G4 Em7", "01.3..",
            " | -:1.5 D5:1.5 | E5:3 | | -:1.5 A5:1.5 | E5:3 | D5:3 | ");
        return new(nameof(Willow), Tempo: 62, Beats: 3,
            [Bare("Am9 Em7 Am9 Em7", "01234."), tune, answer, lull, tune with { Bells = true }, answer])
        {
            Lead = Player.Harp,
            Backing = Player.Harp,
        };
    }

    /// <summary>Vibraphone and electric piano in G Dorian.</summary>
    private static Score CornerCafe()
    {
        Passage tune = new("Dm7 G9 Dm7 G9 C7+ F7+ Em7 Am7", "0..3.2..",
            "- D5:0.5 F5:0.5 A5:0.5 C6:1.5 | B5:1.5 A5:2.5 | - F5:0.5 A5:0.5 G5:0.5 F5:1.5 | D5:4 | "
            + "- E5:0.5 G5:0.5 B5:2 | A5:1.5 E5:2.5 | G5 E5 D5 B4 | E5:4");
        Passage answer = new("F7+ C7+ Dm7 Em7 F7+ G9 Dm9 Dm7", "0.2..31.",
            "C6:1.5 A5:1.5 E5 | B5:1.5 G5:1.5 D5 | A5:1.5 F5:1.5 D5 | G5:4 | - A5:0.5 G5:0.5 E5 C5 | D5:1.5 B5:2.5 | A5:4 | ");
        return new(nameof(CornerCafe), Tempo: 74, Beats: 4,
            [Bare("Dm7 G9 Dm7 G9", "0..3.2.."), tune, answer, Bare("Am9 G9 F7+ Em7", "0.12.34."), tune with { Figure = "0.2..31." }, answer])
        {
            Shift = 5,
            Lead = Player.Vibraphone,
            Backing = Player.ElectricPiano,
        };
    }

    /// <summary>Celesta and piano in B flat Lydian.</summary>
    private static Score FirstSnow()
    {
        Passage tune = new("F7+ G/F Em7 Am7 F7+ G/F C/E F9", "0.2.4...",
            "- E5 C5 A4 | B4:2 D5:2 | - G5 E5 B4 | C5:4 | - A5 E5 C5 | D5:2 B4 G4 | C5:2 D5:2 | A4:4");
        Passage answer = new("Dm9 Am9 G9 C7+ Dm7 Em7 G/F F7+", "0.13.2..",
            "F5:0.5 E5:0.5 D5 A4:2 | E5:0.5 C5:0.5 B4 A4:2 | B4 D5 A5:2 | G5:4 | - F5 A5 F5 | E5:2 B4:2 | D5:3 B4 | C5:4");
        return new(nameof(FirstSnow), Tempo: 54, Beats: 4,
            [Bare("F9 G/F F7+ G/F", "0...3..."), tune, answer, Bare("Am9 Em7 G/F F9", "0.1.2.4."), tune with { Figure = "0.13.2..", Bells = true }])
        {
            Shift = 5,
            Lead = Player.Celesta,
        };
    }

    /// <summary>Zither and harp in E minor, on five notes.</summary>
    private static Score BambooGarden()
    {
        Passage tune = new("Am7 Am7 G4 Am7 C9 G4 Dm7 Am7", "0.1..3..",
            "A5:1.5 C6:0.5 A5 G5 | E5:4 | D5:0.5 E5:0.5 G5 D5:1.5 C5:0.5 | A4:4 | C5 D5 E5:0.5 G5:1.5 | D5:3 G5 | A5 G5:0.5 E5:0.5 D5 C5 | E5:4");
        Passage answer = new("F9 C9 Dm7 Am7 F7+ G4 Am7 Am", "01.2.4..",
            "- C6:0.5 D6:0.5 C6 A5 | G5:3 E5 | D5 A5:2 G5 | E5:4 | A5:0.5 G5:0.5 E5 C5:2 | D5:1.5 E5:0.5 G5:2 | A5:4 | ");
        return new(nameof(BambooGarden), Tempo: 60, Beats: 4,
            [Bare("Am7 G4 F9 Am7", "0...1.3."), tune, answer, Bare("Dm7 Am7 F9 G4", "0124...."), tune with { Figure = "01.2.4.." }])
        {
            Shift = -5,
            Lead = Player.Zither,
            Backing = Player.Harp,
        };
    }

    /// <summary>Concertina and guitar in C Mixolydian.</summary>
    private static Score HarbourWaltz()
    {
        Passage tune = new("G G/B C G F C/E Dm7 G", "0.3.4.",
            "D5 G5 A5 | B5:2 G5 | C6:1.5 B5:0.5 G5 | D5:2 - | F5 A5 C6 | G5:2 E5 | F5:1.5 E5:0.5 F5 | D5:2 -");
        Passage answer = new("C C/E G G/B F Dm7 F G", "0.2.3.",
            "E5 G5 C6 | E6:2 C6 | D6:2 B5 | G5:2 - | A5:1.5 C6:0.5 A5 | F5:2 D5 | F5 G5 A5 | G5:3");
        Passage lull = new("Em7 Am7 F7+ C9 Dm7 Am7 F9 G9", "012.3.",
            "B5:3 | A5:2 - | | -:2 G5 | F5:3 | E5:2 - | | ");
        Passage trio = new("Am7 Em7 F7+ C/E Dm7 Am7 F9 G4", "0.2.3.",
            "C5:2 E5 | G5:2 E5 | A5:1.5 G5:0.5 E5 | G5:2 - | F5:2 D5 | E5:2 C5 | A4 C5 E5 | D5:3");
        var rest = Bare("C9 G/B Dm7 Am7 F7+ C/E F9 G9", "01234.");
        return new(nameof(HarbourWaltz), Tempo: 96, Beats: 3,
            [Bare("G F9 C9 G", "0.3.4."), tune, answer, lull, trio, rest, tune with { Figure = "012.3." }, answer with { Bells = true }, lull])
        {
            Shift = -7,
            Lead = Player.Concertina,
            Touch = 0.75,
            Backing = Player.Guitar,
        };
    }

    /// <summary>Clarinet and harp in A Dorian, five beats to the bar.</summary>
    private static Score EveningStroll()
    {
        Passage tune = new("Dm G/D Dm7 Am7 F7+ C G Dm", "0.2.1.3.4.",
            "A4 D5 E5 F5:2 | G5:2 D5 B4:2 | C5 D5 F5 A5:2 | E5:4 - | A5:2 G5 E5:2 | G5:2 E5 C5:2 | B4 D5 G5 E5:2 | D5:4 -");
        Passage answer = new("F C/E G Am7 F7+ Em7 G9 Dm9", "012.3.4.2.",
            "C5:3 F5:2 | E5:3 G5:2 | B5:2 A5 G5:2 | E5:4 - | F5 E5 C5 A4:2 | B4:3 E5:2 | D5:2 B4 A4:2 | D5:4 -");
        return new(nameof(EveningStroll), Tempo: 70, Beats: 5,
            [Bare("Dm9 G/D Dm9 Am7", "0.2.3.1.4."), tune, answer, Bare("F9 C9 G9 Am9", "01234.3.2."), tune with { Figure = "012.1.3.4." }])
        {
            Shift = -5,
            Lead = Player.Clarinet,
            Backing = Player.Harp,
        };
    }

    /// <summary>Singing glasses and a handpan in F Lydian.</summary>
    private static Score Starlight()
    {
        Passage tune = new("F9 G/F Am9 Em7 F7+ C9 G/F F7+", "0..2.3..",
            "C5:2 G5:2 | D5:4 | E5:2 B4:2 | G4:3 - | A4:2 E5:2 | G5:3 E5 | D5:2 B4:2 | C5:3 -");
        Passage answer = new("Dm9 Em7 F7+ G9 Am7 C7+ G/F F9", "0.3..24.",
            "-:2 A5:2 | G5:4 | -:2 E5:2 | B4:4 | C5:2 E5:2 | G5:2 B4:2 | D5:4 | ");
        return new(nameof(Starlight), Tempo: 50, Beats: 4,
            [Bare("F9 G/F Am9 G/F", "0..2.3.."), tune, answer, tune with { Figure = "0.3..24.", Bells = true }])
        {
            Lead = Player.Glass,
            Touch = 0.42,
            Backing = Player.Handpan,
        };
    }
}
