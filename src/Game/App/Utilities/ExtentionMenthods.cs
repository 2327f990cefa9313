using System.Globalization;

namespace Pexlor;

/// <summary>Parsing that never throws, and the text of a countdown.</summary>
public static partial class ExtentionMenthods
{
    private const float MostSeconds = 1e9f;

    private static readonly CultureInfo English = CultureInfo.GetCultureInfo("en-US");

    public static int TryParseInt(this string? text, int defaultValueToReturn = 0) =>
        int.TryParse(text, English, out var value) ? value : defaultValueToReturn;

    public static float TryParseFloat(this string? text, float defaultValueToReturn = 0) =>
        float.TryParse(text, English, out var value) ? value : defaultValueToReturn;

    public static double TryParseDouble(this string? text, double defaultValueToReturn = 0) =>
        double.TryParse(text, English, out var value) ? value : defaultValueToReturn;

    public static DateTime TryParseDateTime(this string? text, DateTime defaultValueToReturn = default) =>
        DateTime.TryParse(text, English, out var value) ? value : defaultValueToReturn;

    /// <summary>The time spent playing, as a profile shows it. Another player's row may hold anything.</summary>
    public static string convertTimeString(this float seconds) => CountdownText.Round(TimeSpan.FromSeconds(float.IsFinite(seconds) ? Math.Clamp(seconds, 0, MostSeconds) : 0));
}
