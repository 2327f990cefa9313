using System.Globalization;

namespace Pexlor.Engine;

/// <summary>A line of text with a caret and a selection. It moves and deletes by whole characters, as a reader sees them.</summary>
public sealed class TextEdit
{
    /// <summary>The longest characters in use, some flags, have 14 units. Without an end, one letter could carry a million accents.</summary>
    private const int MostUnits = 16;

    private int anchor;

    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>The most characters that it takes; 0 for no limit.</summary>
    public int Limit { get; set; }

    public bool TakesLineBreaks { get; set; }

    public (int From, int To) Selection => (Math.Min(anchor, Caret), Math.Max(anchor, Caret));

    public string Selected => Text[Selection.From..Selection.To];

    /// <summary>Replaces the whole text, under the same rules as typing.</summary>
    public void Set(string text)
    {
        SelectAll();
        Insert(text);
    }

    public void MoveTo(int index, bool selecting = false)
    {
        Caret = Math.Clamp(index, 0, Text.Length);
        if (!selecting)
        {
            anchor = Caret;
        }
    }

    public void Move(int direction, bool selecting, bool byWord = false)
    {
        if (!selecting && anchor != Caret)
        {
            MoveTo(direction < 0 ? Selection.From : Selection.To);
        }
        else
        {
            MoveTo(Neighbour(direction, byWord), selecting);
        }
    }

    public void SelectAll() => (anchor, Caret) = (0, Text.Length);

    /// <summary>Puts as much of a text as fits in place of the selection, without characters that nobody sees.</summary>
    public void Insert(string text)
    {
        var (from, to) = Selection;
        var rest = Text.Remove(from, to - from);
        var units = Limit > 0 ? Math.Max(0, (Limit * MostUnits) - rest.Length) : int.MaxValue;
        var visible = string.Concat(text.Where(character => character == '\n' ? TakesLineBreaks : !IsUnseen(character)).Take(units));
        var typed = new StringInfo(visible is [.., var last] && char.IsHighSurrogate(last) ? visible[..^1] : visible);
        var room = Limit > 0 ? Math.Max(0, Limit - new StringInfo(rest).LengthInTextElements) : int.MaxValue;
        var fitting = typed.LengthInTextElements <= room ? typed.String : typed.SubstringByTextElements(0, room);
        Text = rest.Insert(from, fitting);
        MoveTo(from + fitting.Length);
    }

    /// <summary>Deletes the selection, or else what lies before (-1) or after (1) the caret.</summary>
    public void Delete(int direction, bool byWord = false)
    {
        if (anchor == Caret)
        {
            MoveTo(Neighbour(direction, byWord), selecting: true);
        }

        Insert("");
    }

    // Besides control characters: spaces without width, and the marks that turn around all text after them.
    private static bool IsUnseen(char character) =>
        char.IsControl(character) || character is '\u200B' or '\u2060' or '\uFEFF' or (>= '\u202A' and <= '\u202E') or (>= '\u2066' and <= '\u2069');

    private int Neighbour(int direction, bool byWord)
    {
        var stops = StringInfo.ParseCombiningCharacters(Text).Where(index => !byWord || index == 0 || (char.IsWhiteSpace(Text[index - 1]) && !char.IsWhiteSpace(Text[index])));
        return direction < 0 ? stops.LastOrDefault(index => index < Caret) : stops.FirstOrDefault(index => index > Caret, Text.Length);
    }
}
