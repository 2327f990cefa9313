namespace Pexlor;

/// <summary>Texts by id, for code and for text elements.</summary>
public static class LocalizationExtention
{
    public static string GetTextFromID(string id) => LocaleManager.Instance?.GetTextFromID(id) ?? "";

    public static string GetFormattedTextFromID(string id, TextFormation first, TextFormation second = default) =>
        LocaleManager.Instance?.GetFormattedTextFromID(id, first, second) ?? "";
}
