namespace Pexlor;

/// <summary>One language of the list.</summary>
/// <param name="languageName">Its identity in the preferences, such as "German".</param>
/// <param name="languageTitle">What its speakers call it.</param>
/// <param name="languageLocale">The game's code for it, such as "DE" or "ZHsi".</param>
public sealed record Locale(
    string languageName,
    string languageTitle,
    string languageLocale,
    Locale.LanguageType languageType = Locale.LanguageType.LTR,
    bool isAvailable = true,
    int languageLineSpacing = 100)
{
    public enum LanguageType { RTL, LTR }

    /// <summary>False where this computer would show its words as boxes.</summary>
    public bool HasFont => Fonts.CanShow(languageTitle);

    /// <summary>The title, or where that would be boxes the English name, such as "Chinese Simplified".</summary>
    public string ReadableTitle => HasFont
        ? languageTitle
        : string.Concat(languageName.Select((letter, at) => at > 0 && char.IsUpper(letter) ? $" {letter}" : $"{letter}"));

    /// <summary>The standard language tag, by which fonts are chosen.</summary>
    public string Tag => languageLocale switch
    {
        "ZHsi" => "zh-Hans",
        "ZHtr" => "zh-Hant",
        "IN" => "id",
        "NO" => "nb",
        _ => languageLocale.ToLowerInvariant(),
    };
}
