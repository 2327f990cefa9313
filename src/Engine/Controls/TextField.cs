/*
 * Joins a TextEdit, which holds the text, caret and selection, to a label and the marks that draw
 * them. Pointer, drag and text input change the edit, mostly inside Edit, which redraws and raises
 * OnChange if the text differs. Show draws everything anew from the edit and the composition, so a
 * path that alters either has to end in it. The focus itself lives in Input.Focus, and the marks
 * are visible only while that is this field.
 */
namespace Pexlor.Engine;

/// <summary>Text that the player can edit, with selection, clipboard and input methods.</summary>
public sealed partial class TextField : Control, IDragHandler, IFormField
{
    private const float CaretWidth = 3;

    private readonly TextEdit edit = new();
    /// <summary>
    /// What an input method is still composing: shown at the caret, but no part of Value until
    /// OnText inserts it.
    /// </summary>
    private string composition = "";
    private Image caret = null!;
    private Image highlight = null!;
    /// <summary>
    /// The label's X as Wake found it. Sliding starts from here, so a position set on the label
    /// later is overwritten.
    /// </summary>
    private float restingX;

    /// <summary>Raised for changes by the player and by code.</summary>
    public event Action<string>? OnChange;

    /// <summary>Raised when the focus goes, before the press that took it is handled.</summary>
    public event Action<string>? OnEndEdit;

    /// <summary>Raised for Enter, after <see cref="OnEndEdit"/>.</summary>
    public event Action<string>? OnSubmit;

    public string Value { get => edit.Text; set => Edit(() => edit.Set(value)); }

    /// <summary>
    /// A lower limit does not shorten the present text; it only bounds what is inserted afterwards.
    /// </summary>
    public int CharacterLimit { get => edit.Limit; set => edit.Limit = value; }

    /// <summary>Shows the text. It slides sideways to keep the caret in sight, so it belongs inside a mask.</summary>
    public Text Label { get; set; } = null!;

    /// <summary>Active while the field is empty.</summary>
    public Node? Placeholder { get; set; }

    public SKColor CaretColor { get; set; } = SKColors.Black;

    public bool HasFocus => Input.Focus == this;

    public override CursorShape Cursor => Interactable ? CursorShape.Text : CursorShape.Arrow;

    protected override string State => HasFocus ? "focus" : base.State;

    /// <summary>Takes the keyboard, with all of a single line selected.</summary>
    public void Focus()
    {
        // A second call while focused would select everything again and lose the caret's place.
        if (!IsLive || !Interactable || HasFocus)
        {
            return;
        }

        Input.Focus = this;

        // A long message must not be one key away from being replaced.
        if (!Multiline)
        {
            edit.SelectAll();
        }

        Show();
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        // Comes before the caret is placed, because it may select the whole line and would undo
        // the placing.
        Focus();
        if (e.Clicks > 1)
        {
            edit.SelectAll();
        }
        else
        {
            edit.MoveTo(IndexAt(e), Input.Modifiers.HasFlag(Modifiers.Shift));
        }

        Show();
    }

    /// <summary>
    /// Keeps the anchor that the press set, so the selection grows from there. The text stays
    /// equal, so OnChange is not raised.
    /// </summary>
    void IDragHandler.OnDrag(PointerEvent e) => Edit(() => edit.MoveTo(IndexAt(e), selecting: true));

    void ITextReceiver.OnText(string text)
    {
        // Cleared before Edit, whose Show would otherwise draw the composition beside the finished
        // text.
        composition = "";
        Edit(() => edit.Insert(text));
    }

    void ITextReceiver.OnComposition(string text)
    {
        composition = text;
        // A composition replaces the selection as typing does. An empty one only ends composing
        // and must leave the selection alone.
        Edit(text == "" ? () => { } : () => edit.Insert(""));
    }

    void ITextReceiver.OnFocusLost()
    {
        composition = "";
        Platform.Current.StopTextInput();
        if (!IsDestroyed)
        {
            Show();
        }

        Runtime.Raise(OnEndEdit, Value, this);
    }

    bool ITextReceiver.OnKey(KeyEvent e)
    {
        // While an input method composes, the keys are its own.
        if (composition != "")
        {
            return true;
        }

        if (e.Key == Key.Tab)
        {
            // Where there is no other field, the keyboard stays in this one.
            return Node.GetAbove<TabOrder>()?.Move(this, e.Shift ? -1 : 1) ?? true;
        }

        // Escape, and the Enter that submits, go on to end the edit below; with several lines,
        // plain Enter is an ordinary key.
        if (e.Key is not (Key.Escape or Key.Enter) || (Multiline && e is { Key: Key.Enter, Control: false }))
        {
            Edit(() => Apply(OperatingSystem.IsMacOS() ? MacEditing.Translate(e) : e));
            // Other keys than F1 to F12 count as handled even where Apply ignores them.
            return e.Key is < Key.F1 or > Key.F12;
        }

        Input.Focus = null;
        if (e.Key == Key.Enter)
        {
            Runtime.Raise(OnSubmit, Value, this);
        }

        return e.Key != Key.Escape;
    }

    protected override void Wake()
    {
        Label.IsTyped = true;
        (restingX, restingY) = (Label.Node.AnchoredPosition.X, Label.Node.AnchoredPosition.Y);
        highlight = AddMark("Selection", CaretColor.WithAlpha(60));
        caret = AddMark("Caret", CaretColor);
    }

    protected override void Enable() => Show();

    protected override void Resized() => Show();

    protected override void Disable()
    {
        base.Disable();
        if (HasFocus)
        {
            Input.Focus = null;
        }
    }

    private Image AddMark(string name, SKColor color) =>
        new Node(name, Label.Node, active: false) { Pivot = new Vector2(0, 0.5f) }.Add(new Image { Color = color });

    /// <summary>
    /// In a single line only X counts, so a pointer above or below the text still finds its place.
    /// </summary>
    private int IndexAt(PointerEvent e) => Multiline ? Label.IndexAt(e.In(Label.Node)) : Label.IndexAt(e.In(Label.Node).X);

    private void Apply(KeyEvent e)
    {
        if (Multiline && ApplyToLines(e))
        {
            return;
        }

        switch (e.Key)
        {
            case Key.Left or Key.Right:
                edit.Move(e.Key == Key.Left ? -1 : 1, e.Shift, e.Control);
                break;
            case Key.Home or Key.End:
                // MoveTo clamps the index to the length of the text.
                edit.MoveTo(e.Key == Key.Home ? 0 : int.MaxValue, e.Shift);
                break;
            case Key.Backspace or Key.Delete:
                edit.Delete(e.Key == Key.Backspace ? -1 : 1, e.Control);
                break;
            case Key.A when e.Control:
                edit.SelectAll();
                break;
            case Key.C or Key.X when e.Control && edit.Selected != "":
                Platform.Current.ClipboardText = edit.Selected;
                if (e.Key == Key.X)
                {
                    edit.Insert("");
                }

                break;
            case Key.V when e.Control:
                // Insert applies the limit and, in a single line, drops line breaks: "a\nb"
                // arrives as "ab".
                edit.Insert(Platform.Current.ClipboardText);
                break;
        }
    }

    /// <summary>
    /// Shows before it raises, so a handler finds the label up to date.
    /// </summary>
    private void Edit(Action change)
    {
        var before = Value;
        change();
        Show();
        if (Value != before)
        {
            Runtime.Raise(OnChange, Value, this);
        }
    }

    private void Show()
    {
        // A value set before the field is live is kept in the edit, and Enable shows it.
        if (!IsLive)
        {
            return;
        }

        ShowState();
        // With "abcd", the caret at 2 and "xy" being composed, the label reads "abxycd", the
        // highlight spans 2 to 4 and the caret stands at 4.
        Label.Value = Value.Insert(edit.Caret, composition);
        Placeholder?.ActiveSelf = Label.Value == "";

        var (from, to) = composition == "" ? edit.Selection : (edit.Caret, edit.Caret + composition.Length);
        if (Multiline)
        {
            ShowInLines(edit.Caret + composition.Length, from, to);
        }
        else
        {
            ShowInOneLine(Label.CaretX(edit.Caret + composition.Length), from, to);
        }

        if (HasFocus && caret.Node.PixelBounds is var area)
        {
            Platform.Current.StartTextInput(new SKRect(area.Min.X, area.Min.Y, area.Max.X, area.Max.Y));
        }
    }

    private void ShowInOneLine(float caretX, int from, int to)
    {
        PlaceMark(caret, caretX - CaretWidth / 2, CaretWidth);
        var (left, right) = (Label.CaretX(from), Label.CaretX(to));
        PlaceMark(highlight, Math.Min(left, right), Math.Abs(right - left));
        // With the label's right edge at 200 and the caret at 230, the label moves 33 to the left.
        // Without the focus it returns to rest.
        var beyond = HasFocus ? Math.Max(0, caretX + CaretWidth - Label.Node.Rect.Max.X) : 0;
        Label.Node.AnchoredPosition = Label.Node.AnchoredPosition with { X = restingX - beyond };
    }

    private void PlaceMark(Image mark, float x, float width)
    {
        // An empty selection has no width, which hides the highlight.
        mark.Node.ActiveSelf = HasFocus && width > 0;
        mark.Node.Size = new Vector2(width, Node.Height * 0.55f);
        mark.Node.LocalPosition = new Vector2(x, Label.Node.Rect.Center.Y);
    }
}
