using System.Globalization;

namespace Pexlor.Engine;

/// <summary>The hook through which the game's string tables reach the engine's texts.</summary>
public static class Localisation
{
    /// <summary>Raised after <see cref="Use"/>.</summary>
    public static event Action? Changed;

    /// <summary>The text of an id, or null when no table has it.</summary>
    public static Func<string, string?> Lookup { get; private set; } = _ => null;

    /// <summary>The language as a tag such as "en" or "zh-Hant"; it decides between fallback fonts.</summary>
    public static string LanguageTag { get; private set; } = "en";

    /// <summary>How the language groups digits and marks decimals. Only for what the player reads: files and logs keep the process's culture.</summary>
    public static NumberFormatInfo Numbers { get; private set; } = NumbersOf("en");

    /// <summary>How the language writes dates. The game's English is British.</summary>
    public static CultureInfo Dates => CultureInfo.GetCultureInfo(LanguageTag == "en" ? "en-GB" : LanguageTag);

    internal static int Revision { get; private set; }

    public static void Use(string languageTag, Func<string, string?> lookup)
    {
        LanguageTag = languageTag;
        Lookup = lookup;
        Numbers = NumbersOf(languageTag);
        Revision++;
        Scene.TouchLayout();
        Renderer.InvalidateAll();
        Changed?.Invoke();
    }

    /// <summary>A share of a hundred as the language writes it: "67%", "67 %" or "%67". It is cut off after two decimals, so that only the whole is ever "100%".</summary>
    public static string Percent(decimal percent)
    {
        var cut = Math.Truncate(percent * 100) / 100;
        return (cut / 100).ToString($"P{cut.Scale}", Numbers).Replace(' ', '\u00a0');
    }

    internal static void Reset() => Use("en", _ => null);

    private static NumberFormatInfo NumbersOf(string languageTag)
    {
        var own = CultureInfo.GetCultureInfo(languageTag).NumberFormat;
        return new NumberFormatInfo
        {
            // Few fonts have the narrow space that French asks for.
            NumberGroupSeparator = string.IsNullOrWhiteSpace(own.NumberGroupSeparator) ? "\u00a0" : own.NumberGroupSeparator,
            NumberDecimalSeparator = own.NumberDecimalSeparator,
            PercentDecimalSeparator = own.NumberDecimalSeparator,
            PercentPositivePattern = own.PercentPositivePattern,
            PercentSymbol = own.PercentSymbol,
        };
    }
}
