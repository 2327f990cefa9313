namespace Pexlor;

/// <summary>Texts by id. An element filled here follows every change of language, values included; an unknown id leaves it as it is.</summary>
public static class LocalizationExtention
{
    public static string GetTextFromID(string id) => LocaleManager.Instance?.GetTextFromID(id) ?? "";

    public static string GetFormattedTextFromID(string id, TextFormation first, TextFormation second = default) =>
        LocaleManager.Instance?.GetFormattedTextFromID(id, first, second) ?? "";

    public static void setTextWithID(this Text text, string id) => Show(text, id);

    public static void setFormattedTextWithID(this Text text, string id, TextFormation first, TextFormation second = default) =>
        Show(text, id, first, second);

    public static void setText(this Text text, string value) => text.Value = value;

    public static string? GetTextID(this Text text) => text.Node.Get<LocaleText_uGUI>()?.txtID ?? text.Id;

    public static void setTextWithkey(this Text text, string id, string value, string key) =>
        text.Node.Get<Locale_FormattedText>()?.setTextWithkey(id, value, key);

    public static void setTextWithkey(this Locale_FormattedText formatted, string id, string value, string key)
    {
        (formatted.txtID, formatted.value, formatted.key) = (id, value, key);
        formatted.setText();
    }

    private static void Show(Text text, string id, params TextFormation[] pairs)
    {
        if (GetTextFromID(id).Length == 0)
        {
            return;
        }

        text.Node.Get<LocaleText_uGUI>()?.txtID = id;
        text.SetId(id, [.. pairs.Where(pair => !string.IsNullOrEmpty(pair.Key)).Select(pair => (pair.Key, pair.Value))]);
    }
}
