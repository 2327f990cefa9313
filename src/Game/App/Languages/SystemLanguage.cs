namespace Pexlor;

/// <summary>Which of the game's languages a first launch picks for the computer's own.</summary>
public static class SystemLanguage
{
    /// <summary>The game's code for a tag such as "de-AT"; English for any that is not picked by itself.</summary>
    public static string CodeOf(string? tag)
    {
        var parts = (tag ?? "").ToUpperInvariant().Split('-', '_');
        return parts switch
        {
            ["ZH", "HANS" or "CN" or "SG", ..] => "ZHsi",
            ["ZH", "HANT" or "TW" or "HK" or "MO", ..] => "ZHtr",
            ["ID", ..] => "IN",
            ["NB" or "NN" or "NO", ..] => "NO",
            ["CS" or "DA" or "DE" or "EL" or "ES" or "FI" or "FR" or "HU" or "IT" or "JA" or "KO", ..] => parts[0],
            ["MS" or "NL" or "PL" or "PT" or "RO" or "RU" or "SK" or "SV" or "TR" or "VI", ..] => parts[0],
            _ => "EN",
        };
    }
}
