namespace Pexlor.Studio;

/// <summary>A passage of a piece: one chord a bar, a figure that breaks the chords, and a tune above them.</summary>
/// <param name="Chords">Names from <see cref="Score.Voicings"/>.</param>
/// <param name="Figure">One sign for each half beat: the note of the chord, counted from the bass, or "." for none.</param>
/// <param name="Tune">Bars between "|"; a word is a note or "-" for a rest, with ":" and its beats unless it lasts one.</param>
/// <param name="Bells">Whether bells double the tune an octave higher.</param>
internal sealed record Passage(string Chords, string Figure, string Tune, bool Bells = false)
{
    /// <summary>A passage for the accompaniment alone.</summary>
    public static Passage Bare(string chords, string figure) => new(chords, figure, new string('|', Notes.Words(chords).Length - 1));
}
