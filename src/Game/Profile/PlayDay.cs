using System.Globalization;

namespace Pexlor;

/// <summary>Calendar days as the profile stores and compares them.</summary>
public static class PlayDay
{
    private const string Pattern = "yyyy-MM-dd";

    public static string Format(DateOnly day) => day.ToString(Pattern, CultureInfo.InvariantCulture);

    /// <summary>Whole days from a stored day to today; none when the text is no date.</summary>
    public static int? DaysSince(string? stored, DateOnly today) =>
        DateOnly.TryParseExact(stored, Pattern, CultureInfo.InvariantCulture, DateTimeStyles.None, out var day)
            ? today.DayNumber - day.DayNumber
            : null;

    /// <summary>A clock that went back by one date, as on a flight west, is still in the day already counted.</summary>
    public static bool IsNew(string? lastPlayed, DateOnly today) => DaysSince(lastPlayed, today) is not (0 or -1);
}
