namespace Pexlor.Engine;

/// <summary>A shaped text broken into lines at one size. Places count from the upper left corner of the block, y down.</summary>
public sealed class TextLayout
{
    public const float UsualLineHeight = 1.22f;

    // Layout groups hand back the very width they were told; rounding must not break a line then.
    private const float Slack = 0.05f;
    private const float GentleShrink = 0.8f;
    private const float SmallestShrink = 0.4f;
    private const int MostEvenedLines = 6;
    private const int LongestUnbrokenLabel = 6;
    private const float HalfCapitalHeight = 0.364f;

    /// <param name="align">0 sets lines flush left, 0.5 centres them, 1 sets them flush right.</param>
    public TextLayout(ShapedText text, float fontSize, float width = float.PositiveInfinity, float lineHeight = UsualLineHeight, float align = 0)
    {
        (Text, FontSize, LineHeight, Align) = (text, fontSize, lineHeight * fontSize, align);
        (Lines, SplitsWord, EndsBadly) = BreakLines(0, text.Glyphs.Count, width);
        Size = new Vector2(WidestOf(Lines), Lines.Count * LineHeight);
    }

    private TextLayout(TextLayout other, List<TextLine> lines)
    {
        (Text, FontSize, LineHeight, Align, Lines) = (other.Text, other.FontSize, other.LineHeight, other.Align, lines);
        Size = new Vector2(WidestOf(Lines), Lines.Count * LineHeight);
    }

    public float FontSize { get; }

    public float LineHeight { get; }

    public Vector2 Size { get; }

    public int LineCount => Lines.Count;

    internal ShapedText Text { get; }

    internal List<TextLine> Lines { get; }

    private float Align { get; }

    private bool SplitsWord { get; }

    private bool EndsBadly { get; }

    /// <summary>
    /// The largest layout that fits a box. Without <paramref name="wrap"/> the words shrink to 80 % before a line is broken;
    /// either way they shrink further when they must. One line always counts as fitting the height.
    /// </summary>
    public static TextLayout BestFit(ShapedText text, float fontSize, Vector2 box, bool wrap, float lineHeight = UsualLineHeight, float align = 0)
    {
        var unbroken = new TextLayout(text, fontSize, float.PositiveInfinity, lineHeight, align);
        var oneLineShare = unbroken.Size.X <= box.X + Slack ? 1 : box.X / unbroken.Size.X;
        var share = wrap || oneLineShare >= GentleShrink ? 1 : GentleShrink;
        if (!wrap && oneLineShare >= GentleShrink && unbroken.LineCount == 1)
        {
            return oneLineShare == 1 ? unbroken : new TextLayout(text, fontSize * oneLineShare, float.PositiveInfinity, lineHeight, align);
        }

        // Japanese and Chinese may break anywhere, but a label of a few characters is one word.
        var isOneWord = !wrap && text.Value.Length <= LongestUnbrokenLabel && !text.Value.Any(LineBreaks.IsSpace);
        for (; ; share -= 0.025f)
        {
            var layout = new TextLayout(text, fontSize * share, box.X, lineHeight, align);
            var fits = !layout.SplitsWord && (layout.LineCount == 1 || (!isOneWord && layout.Size.Y <= box.Y + (layout.FontSize / 5)));
            if (fits || share <= SmallestShrink)
            {
                return layout;
            }
        }
    }

    /// <summary>
    /// The same number of lines in less width, for each paragraph: in the least for centred lines, and else
    /// in just so little that no word is left alone on the last line.
    /// </summary>
    public TextLayout Evened()
    {
        if (LineCount == 1)
        {
            return this;
        }

        List<TextLine> evened = [];
        for (var first = 0; first < LineCount;)
        {
            var next = first + 1;
            while (next < LineCount && !StartsParagraph(next))
            {
                next++;
            }

            evened.AddRange(Evened(Lines[first..next], next < LineCount ? Lines[next].Start - 1 : Text.Glyphs.Count));
            first = next;
        }

        return new TextLayout(this, evened);
    }

    /// <summary>The characters on a line, without the spaces at its end.</summary>
    public string LineText(int line) => Text.Value[IndexOf(Lines[line].Start)..IndexOf(Lines[line].End)];

    /// <summary>Capitals stand in the middle of their line.</summary>
    public float Baseline(int line) => ((line + 0.5f) * LineHeight) + (HalfCapitalHeight * FontSize);

    public float LineLeft(int line) => (Size.X - Lines[line].Width) * Align;

    /// <summary>The upper end of a caret that stands before the character at an index.</summary>
    public SKPoint Caret(int index)
    {
        var line = Math.Max(0, Lines.FindLastIndex(candidate => IndexOf(candidate.Start) <= index));
        var (start, end) = (Lines[line].Start, EndWithSpaces(line));
        var at = start;
        while (at < Text.Glyphs.Count && IndexOf(at) < index)
        {
            at++;
        }

        // It stands on the side from which the letter is read.
        var x = LineLeft(line);
        var isReversed = end > start && at >= end ? Text.Glyphs[end - 1].IsReversed : at < end && Text.Glyphs[at].IsReversed;
        if (isReversed)
        {
            var stretch = Stretch(Math.Min(at, end - 1), start, end);
            x += WidthOf(start, stretch.From) + WidthOf(at, stretch.To);
        }
        else
        {
            x += WidthOf(start, at);
        }

        return new SKPoint(x, line * LineHeight);
    }

    /// <summary>The caret index nearest to a point; never inside a letter that is made of several characters.</summary>
    public int IndexAt(SKPoint point)
    {
        var line = Math.Clamp((int)(point.Y / LineHeight), 0, Lines.Count - 1);
        var end = EndWithSpaces(line);
        if (Text.Glyphs.Exists(glyph => glyph.IsReversed))
        {
            return Enumerable.Range(Lines[line].Start, end - Lines[line].Start + 1).Select(IndexOf).MinBy(index => Math.Abs(Caret(index).X - point.X));
        }

        var x = LineLeft(line);
        for (var i = Lines[line].Start; i < end; i++)
        {
            var advance = Text.Glyphs[i].Advance * FontSize;
            if (point.X < x + (advance / 2))
            {
                return IndexOf(i);
            }

            x += advance;
        }

        return IndexOf(end);
    }

    /// <summary>The glyphs around one that stand in reversed order; a glyph of ordinary text stands alone.</summary>
    internal (int From, int To) Stretch(int glyph, int start, int end)
    {
        var (from, to) = (glyph, glyph + 1);
        if (Text.Glyphs[glyph].IsReversed)
        {
            for (; from > start && Text.Glyphs[from - 1].IsReversed; from--)
            {
            }

            for (; to < end && Text.Glyphs[to].IsReversed; to++)
            {
            }
        }

        return (from, to);
    }

    private int EndWithSpaces(int line) => line == Lines.Count - 1 ? Text.Glyphs.Count : Lines[line].End;

    private float WidthOf(int from, int to)
    {
        var width = 0f;
        for (var i = from; i < to; i++)
        {
            width += Text.Glyphs[i].Advance;
        }

        return width * FontSize;
    }

    private int IndexOf(int glyph) => glyph < Text.Glyphs.Count ? Text.Glyphs[glyph].Index : Text.Value.Length;

    private static float WidestOf(List<TextLine> lines)
    {
        var widest = 0f;
        foreach (var line in lines)
        {
            widest = Math.Max(widest, line.Width);
        }

        return widest;
    }

    private bool StartsParagraph(int line) => Lines[line].Start is > 0 and var start && Text.Value[IndexOf(start - 1)] == '\n';

    private List<TextLine> Evened(List<TextLine> paragraph, int end)
    {
        var isCentred = Align == 0.5f;
        var best = paragraph;
        while (best.Count is > 1 and <= MostEvenedLines && (isCentred || EndsInLoneWord(best)))
        {
            var width = WidestOf(best);
            var (narrower, splitsWord, endsBadly) = BreakLines(paragraph[0].Start, end, width - 1);
            if (narrower.Count > best.Count || splitsWord || (endsBadly && !EndsBadly) || WidestOf(narrower) >= width)
            {
                return isCentred ? best : paragraph;
            }

            best = narrower;
        }

        return best;
    }

    private bool EndsInLoneWord(List<TextLine> lines)
    {
        var (start, end, _) = lines[^1];
        for (var i = start + 1; i < end; i++)
        {
            var index = Text.Glyphs[i].Index;
            if (LineBreaks.IsSpace(Text.Value[index]) || (index != Text.Glyphs[i - 1].Index && LineBreaks.AllowedBefore(Text.Value, index)))
            {
                return false;
            }
        }

        return true;
    }

    private (List<TextLine> Lines, bool SplitsWord, bool EndsBadly) BreakLines(int first, int end, float width)
    {
        List<TextLine> lines = [];
        var (splitsWord, endsBadly) = (false, false);
        var (glyphs, ems) = (Text.Glyphs, (width + Slack) / FontSize);
        var (start, lastBreak, lastBreakInWord, used) = (first, first, first, 0f);
        for (var i = first; i < end; i++)
        {
            var character = Text.Value[glyphs[i].Index];
            var startsLetter = i > start && glyphs[i].Index != glyphs[i - 1].Index;
            if (startsLetter && LineBreaks.AllowedBefore(Text.Value, glyphs[i].Index))
            {
                lastBreakInWord = i;
                lastBreak = LineBreaks.IsLastResort(Text.Value, glyphs[i].Index) ? lastBreak : i;
            }

            used += glyphs[i].Advance;
            var overflows = used > ems && startsLetter && !LineBreaks.IsSpace(character);
            if (character == '\n' || overflows)
            {
                splitsWord |= overflows && lastBreakInWord <= start;
                endsBadly |= overflows && lastBreak <= start;
                var next = !overflows ? i + 1 : lastBreak > start ? lastBreak : lastBreakInWord > start ? lastBreakInWord : i;
                lines.Add(LineOf(start, next));
                (start, i, used) = (next, next - 1, 0);
            }
        }

        lines.Add(LineOf(start, end));
        return (lines, splitsWord, endsBadly);
    }

    private TextLine LineOf(int start, int end)
    {
        while (end > start && LineBreaks.IsSpace(Text.Value[IndexOf(end - 1)]))
        {
            end--;
        }

        return new TextLine(start, end, WidthOf(start, end));
    }
}
