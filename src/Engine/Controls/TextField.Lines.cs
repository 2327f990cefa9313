namespace Pexlor.Engine;

// A field of several lines: its label wraps from the upper left, and slides up to keep the caret in sight.
public sealed partial class TextField
{
    private readonly List<Image> furtherHighlights = [];
    private float restingY;
    private float slid;

    /// <summary>Whether Enter begins a new line; it then takes Ctrl+Enter to submit.</summary>
    public bool Multiline { get => edit.TakesLineBreaks; set => edit.TakesLineBreaks = value; }

    private float LineHeight => Label.Lines.LineHeight;

    private bool ApplyToLines(KeyEvent e)
    {
        var at = Label.CaretAt(edit.Caret);
        Vector2? target = e.Key switch
        {
            Key.Up => at + new Vector2(0, LineHeight),
            Key.Down => at - new Vector2(0, LineHeight),
            Key.Home when !e.Control => at with { X = float.MinValue },
            Key.End when !e.Control => at with { X = float.MaxValue },
            _ => null,
        };
        if (target is { } point)
        {
            edit.MoveTo(Label.IndexAt(point), e.Shift);
        }
        else if (e.Key == Key.Enter)
        {
            edit.Insert("\n");
        }

        return target is not null || e.Key == Key.Enter;
    }

    private void ShowInLines(int caretIndex, int from, int to)
    {
        var (at, first, last) = (Label.CaretAt(caretIndex), Label.CaretAt(from), Label.CaretAt(to));
        var box = Label.Node.Rect;
        PlaceOver(caret, at.X - CaretWidth / 2, at.X + CaretWidth / 2, at.Y, at.Y);

        // A selection is the rest of its first line, the whole lines between, and the start of its last.
        while (furtherHighlights.Count < 2)
        {
            furtherHighlights.Add(AddMark("Selection", highlight.Color));
        }

        var isOneLine = first.Y - last.Y < LineHeight / 2;
        PlaceOver(highlight, first.X, isOneLine ? last.X : box.Max.X, first.Y, first.Y);
        PlaceOver(furtherHighlights[0], box.Min.X, box.Max.X, first.Y - LineHeight, last.Y + LineHeight);
        PlaceOver(furtherHighlights[1], box.Min.X, isOneLine ? box.Min.X : last.X, last.Y, last.Y);

        slid = Math.Max(Math.Min(slid, box.Max.Y - at.Y - LineHeight / 2), box.Min.Y - at.Y + LineHeight / 2);
        slid = Math.Clamp(slid, 0, Math.Max(0, Label.Lines.Size.Y - Label.Node.Height));
        Label.Node.AnchoredPosition = Label.Node.AnchoredPosition with { Y = restingY + slid };
    }

    private void PlaceOver(Image mark, float left, float right, float firstLineY, float lastLineY)
    {
        // Within a Hebrew word, the end of a selection lies to the left of its start.
        (left, right) = (Math.Min(left, right), Math.Max(left, right));
        var size = new Vector2(right - left, firstLineY - lastLineY + LineHeight);
        mark.Node.ActiveSelf = HasFocus && size.X > 0 && size.Y > 1;
        mark.Node.Size = Vector2.Max(size, Vector2.Zero);
        mark.Node.LocalPosition = new Vector2(left, (firstLineY + lastLineY) / 2);
    }
}
