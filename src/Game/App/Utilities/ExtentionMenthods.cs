using System.Globalization;

namespace Pexlor;

/// <summary>Parsing that never throws, and the text of a countdown.</summary>
public static partial class ExtentionMenthods
{
    private static readonly CultureInfo English = CultureInfo.GetCultureInfo("en-US");

    public static int TryParseInt(this string? text, int defaultValueToReturn = 0) =>
        int.TryParse(text, English, out var value) ? value : defaultValueToReturn;

    public static float TryParseFloat(this string? text, float defaultValueToReturn = 0) =>
        float.TryParse(text, English, out var value) ? value : defaultValueToReturn;

    public static double TryParseDouble(this string? text, double defaultValueToReturn = 0) =>
        double.TryParse(text, English, out var value) ? value : defaultValueToReturn;

    public static DateTime TryParseDateTime(this string? text, DateTime defaultValueToReturn = default) =>
        DateTime.TryParse(text, English, out var value) ? value : defaultValueToReturn;

    /// <summary>A duration as "05h 03m 09s" or "02d 04h 10m" in English, and as "27 : 03 : 09" in other languages.</summary>
    public static string convertTimeString(this float seconds)
    {
        var time = TimeSpan.FromSeconds((long)Math.Max(seconds, 0));
        if (Localisation.LanguageTag != "en")
        {
            return $"{(int)time.TotalHours:00} : {time.Minutes:00} : {time.Seconds:00}";
        }

        return time.Days == 0
            ? $"{time.Hours:00}h {time.Minutes:00}m {time.Seconds:00}s"
            : $"{time.Days:00}d {time.Hours:00}h {time.Minutes:00}m";
    }
}
