namespace Pexlor.Studio;

/// <summary>The game's music. Each piece leaves passages without a tune, so that it bears long listening.</summary>
internal static partial class Scores
{
    public static Score[] All => [Morning, StillWater, Lanterns, .. ForSale];

    /// <summary>For the menus: a friendly walk in C.</summary>
    private static Score Morning => new("morning", Tempo: 76, Beats: 4,
    [
        new("C9 F7+ C9 G4", "0.1.23..", " | -:2 G5 E5 | D5:4 | "),
        new("C G/B Am7 Em7 F7+ C/E Dm7 G4", "012.3.2.",
            "E5:1.5 G5:0.5 E5 C5 | D5:3 G4 | C5:1.5 E5:0.5 C5 A4 | B4:3 G4 | A4 C5 E5:1.5 D5:0.5 | C5:2 G4:2 | A4 C5 F5 E5 | D5:4"),
        new("C G/B Am7 Em7 F7+ G C9 C", "012.3.21",
            "E5:1.5 G5:0.5 E5 C5 | D5:2 G5:2 | A5:1.5 G5:0.5 E5 C5 | E5:3 D5 | C5 A4 C5 E5 | D5:2 B4 D5 | C5:4 | "),
        new("F7+ G Em7 Am7 Dm7 C/E F9 G4", "01234.3.",
            "- A5 G5 E5 | D5:3 E5 | G5:2 E5 D5 | C5:4 | - F5 E5 D5 | G5:2 C5:2 | A4 C5 G5:1.5 E5:0.5 | D5:4", Bells: true),
        new("Am7 F7+ C9 G Am7 F9 Dm7 G4", "0.12.3.4", " | -:2 C5:2 | G4:4 | | -:2 E5:2 | C5:4 | -:2 A4 C5 | D5:4"),
        new("C G/B Am7 Em7 F7+ G4 C9 G4", "012.3.2.",
            "E5:1.5 G5:0.5 E5 C5 | D5:3 G4 | C5:1.5 E5:0.5 A5 G5 | E5:4 | A4 C5 E5:1.5 C5:0.5 | D5:3 C5 | C5:4 | ", Bells: true),
    ]);

    /// <summary>For the board: few notes and much air, circling round F without ever arriving.</summary>
    private static Score StillWater => new("still-water", Tempo: 58, Beats: 4,
    [
        new("F9 C/E F7+ Am7", "0.1.3...", " | -:2 G4:2 | A4:4 | "),
        new("F7+ C9 Dm7 Am7 F9 C/E G4 G", "0.12..3.",
            "-:2 C5 E5 | D5:4 | -:2 A4 C5 | E5:4 | -:2 G5 E5 | C5:3 G4 | D5:4 | "),
        new("Am7 Em7 F7+ C9 Dm7 Am7 F9 G4", "0.1.24..",
            "- E5 A5:2 | G5:3 D5 | E5:4 | | - F5 E5 D5 | C5:4 | - A4 C5 G5 | D5:4", Bells: true),
        new("F9 Am7 F7+ C/E Dm7 Em7 F7+ G4", "0..2.3..", " | | -:2 A4:2 | G4:4 | | -:2 B4:2 | C5:4 | "),
        new("F7+ C9 Dm7 Am7 F9 Em7 Dm7 G4", "0.12.34.",
            "-:2 C5 E5 | G5:4 | -:2 F5 D5 | E5:3 C5 | A4:4 | - G4 B4 D5 | C5:2 A4:2 | G4:4"),
        new("Dm9 Am7 F9 C/E Dm7 Em7 Am7 G4", "0..23...", " | -:2 E5:2 | C5:4 | | -:2 F5 E5 | D5:4 | -:2 C5 E5 | D5:4"),
        new("Am7 G/B C9 F7+ Dm7 C/E F9 G4", "0.12..3.",
            "-:2 C5 E5 | D5:4 | -:2 G5 E5 | C5:3 A4 | -:2 F5 D5 | G5:4 | -:2 E5 C5 | D5:4"),
        new("F7+ Am7 G/F C9 F9 Em7 Dm7 Am7", "0...2.3.", " | | -:2 B4:2 | G4:4 | | -:2 G5:2 | F5:4 | E5:4"),
        new("F7+ G/B Am7 Em7 F9 C/E Dm7 G4", "01.23...",
            "- A5 E5:2 | G5:3 D5 | E5:4 | -:2 B4 D5 | C5:3 A4 | G4:4 | -:2 A4 C5 | D5:4", Bells: true),
        new("Am7 F7+ C9 C/E", "0.1.3...", "-:2 E5:2 | C5:4 | -:2 D5:2 | ", Bells: true),
    ]);

    /// <summary>For the board: a slow evening waltz between A minor and C.</summary>
    private static Score Lanterns => new("lanterns", Tempo: 66, Beats: 3,
    [
        new("Am Am7 F7+ G4", "0.2.3.", " | | -:2 A4 | G4:3"),
        new("Am F7+ C/E G Am F7+ G4 G", "0.2.3.",
            "A4 C5 E5 | E5:2 C5 | G5:2 E5 | D5:3 | C5 B4 A4 | C5:2 E5 | D5:3 | "),
        new("Am F7+ C Em7 Dm7 F G C", "012.3.",
            "A4 C5 E5 | A5:2 G5 | E5:1.5 D5:0.5 C5 | B4:3 | A4 D5 F5 | C5:2 A4 | B4:2 D5 | C5:3"),
        new("F9 C/E Dm7 Am7 F7+ C9 G4 G", "0.13..", " | -:2 G4 | A4:3 | | -:2 C5 | G4:3 | | "),
        new("F7+ G C9 Am7 Dm7 Em7 F7+ G4", "01243.",
            "A5:2 E5 | G5:2 D5 | E5:3 | - C5 E5 | F5:2 D5 | E5:2 B4 | C5 E5 A5 | G5:3", Bells: true),
        new("Am F7+ C/E G Dm7 Em7 Am Am7", "012.3.",
            "A4 C5 E5 | E5:2 C5 | G5:2 E5 | D5:3 | F5 E5 D5 | B4:2 G4 | A4:3 | "),
        new("C9 G/B Am7 Em7 F7+ C/E Dm7 G4", "0.12.3",
            "G5:2 E5 | D5:2 B4 | C5:2 E5 | D5:3 | A4 C5 E5 | G5:2 E5 | F5:2 E5 | D5:3"),
        new("F9 C/E Dm7 Am7 F9 G/B C9 Em7", "0.1.3.", " | -:2 C5 | D5:3 | C5:3 | | -:2 D5 | E5:3 | B4:3"),
        new("Am G/B C G/D F7+ C/E Dm7 Em7", "012.3.",
            "C5 E5 A5 | G5:2 D5 | E5 G5 E5 | D5:3 | C5 E5 A5 | G5:2 C5 | F5 D5 A4 | B4:3", Bells: true),
        new("Am F7+ C/E G Am F7+ G4 Am7", "0.2.3.",
            "A4 C5 E5 | E5:2 C5 | G5:2 E5 | D5:3 | C5 E5 D5 | C5:2 A4 | D5:2 C5 | A4:3"),
        new("F9 C9 Dm7 Am7 F7+ C/E G4 Em7", "0..23.", "-:2 C5 | D5:3 | | -:2 E5 | C5:3 | | -:2 D5 | B4:3", Bells: true),
    ]);
}
