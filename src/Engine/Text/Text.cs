namespace Pexlor.Engine;

/// <summary>Words in a rectangle: a plain <see cref="Value"/>, or an <see cref="Id"/> from the string tables that follows the language.</summary>
public sealed partial class Text : CachedGraphic
{
    private string shown = "";
    private string? id;
    private (string Placeholder, string Value)[] placeholders = [];
    private FormattableString? figures;
    private int languageRevision;
    private SKColor? ownColor;

    /// <summary>What is shown. Setting it gives up the id.</summary>
    public string Value
    {
        get
        {
            if (languageRevision != Localisation.Revision)
            {
                shown = Translate();
            }

            return shown;
        }
        set
        {
            (id, figures) = (null, null);
            ChangeSize(ref shown, value ?? "");
        }
    }

    /// <summary>An id that no table has is shown as it is.</summary>
    public string? Id { get => id; set => SetId(value); }

    /// <summary>A text style of the theme. Without one, the skin around the text decides, and else it is "body".</summary>
    public string? Style { get; set => ChangeSize(ref field, value); }

    /// <summary>Replaces the style's size when above 0.</summary>
    public float Size { get; set => ChangeSize(ref field, value); }

    /// <summary>Replaces the style's weight when above 0.</summary>
    public int Weight { get; set => ChangeSize(ref field, value); }

    /// <summary>The style's colour until another is set.</summary>
    public override SKColor Color { get => ownColor ?? ThemeStyle.Color; set => Change(ref ownColor, value); }

    public Alignment Align { get; set => Change(ref field, value); } = Alignment.Center;

    /// <summary>Breaks lines at the rectangle's width, as running text does.</summary>
    public bool Wrap { get; set => ChangeSize(ref field, value); }

    /// <summary>Shrinks words that do not fit: to 80 % before a line is broken that need not be, and further when they must.</summary>
    public bool BestFit { get; set => Change(ref field, value); } = true;

    /// <summary>Whether it is being typed. A word then leaves a line only when there is no more room for it.</summary>
    public bool IsTyped { get; set => Change(ref field, value); }

    /// <summary>As a multiple of the size.</summary>
    public float LineHeight { get; set => ChangeSize(ref field, value); } = TextLayout.UsualLineHeight;

    /// <summary>The tag of the words' language where it is not the game's, as in a list of languages.</summary>
    public string? Language { get; set => ChangeSize(ref field, value); }

    private TextStyle ThemeStyle => Theme.TextStyle(Style ?? Image.ContentStyle(Node) ?? "body");

    /// <summary>Shows a text of the string tables with placeholders filled in, now and after every change of language. Without an id it shows nothing.</summary>
    public void SetId(string? textId, params (string Placeholder, string Value)[] values)
    {
        (id, placeholders, figures) = (textId, values, null);
        ChangeSize(ref shown, textId is null ? "" : Translate());
    }

    /// <summary>Shows numbers, as in <c>$"{coins:N0}"</c>, with the language's separators, now and after every change of language.</summary>
    public void SetFigures(FormattableString numbers)
    {
        (id, figures) = (null, numbers);
        ChangeSize(ref shown, Translate());
    }

    private string Translate()
    {
        languageRevision = Localisation.Revision;
        return id is not null ? Fill(Inflect(Localisation.Lookup(id) ?? id), placeholders) : figures?.ToString(Localisation.Numbers) ?? shown;
    }

    /// <summary>Words in several forms take the one that goes with the first value.</summary>
    private string Inflect(string text) => NumberForms.Choose(text, placeholders is [var first, ..] ? first.Value : null, Localisation.LanguageTag);

    // Splitting keeps a value that happens to contain a later placeholder, such as a player's name, as it is.
    private static string Fill(string text, (string Placeholder, string Value)[] values) =>
        values is [var first, .. var rest] ? string.Join(first.Value, text.Split(first.Placeholder).Select(part => Fill(part, rest))) : text;
}
