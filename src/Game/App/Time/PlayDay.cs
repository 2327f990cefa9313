using System.Globalization;

namespace Pexlor;

/// <summary>
/// The player's day, which everything that happens once a day goes by. It turns at midnight in the computer's zone, by a clock that
/// setting the computer's date does not move. A journey, or summer time, may lengthen a day: none is taken from the player, and none counts twice.
/// </summary>
public static class PlayDay
{
    private const string Pattern = "yyyy-MM-dd";
    private const string StandingKey = "PlayDay";

    /// <summary>Written on each day before there was a <see cref="StandingKey"/>, with the date in UTC.</summary>
    private const string FormerKey = "CurrentDateForDailyPuzzle";

    private static Standing? standing;
    private static DateOnly? announced;

    static PlayDay() => Runtime.Resetting += () => (OnTurned, standing, announced) = (null, null, null);

    /// <summary>Another day has begun while the game runs.</summary>
    public static event Action? OnTurned;

    public static DateOnly Today => Follow().Day;

    /// <summary>The date before today's, or the one before that when a flight east has left one out: nobody can play on that.</summary>
    public static DateOnly Yesterday => Follow().Before;

    /// <summary>Today, at the time that the player's clock shows.</summary>
    public static DateTime Now => Today.ToDateTime(TimeOnly.FromDateTime(Clock.TrustedUtcNow + Offset));

    /// <summary>By how much the player's clock is ahead of UTC outside summer time.</summary>
    public static TimeSpan OrdinaryOffset
    {
        get
        {
            TimeSpan OffsetIn(int month) => Clock.Zone.GetUtcOffset(new DateTime(Clock.TrustedUtcNow.Year, month, 1, 0, 0, 0, DateTimeKind.Utc));
            return new(Math.Min(OffsetIn(1).Ticks, OffsetIn(7).Ticks));
        }
    }

    private static TimeSpan Offset => Clock.Zone.GetUtcOffset(Clock.TrustedUtcNow);

    /// <summary>The player's date at another time.</summary>
    public static DateOnly Of(DateTime utc) => DateOnly.FromDateTime(TimeZoneInfo.ConvertTimeFromUtc(utc, Clock.Zone));

    public static string Format(DateOnly day) => day.ToString(Pattern, CultureInfo.InvariantCulture);

    /// <summary>Whole days from a stored day to today; none when the text is no date.</summary>
    public static int? DaysSince(string? stored, DateOnly today) => Read(stored) is { } day ? today.DayNumber - day.DayNumber : null;

    /// <summary>A date that went back by one is still in the day already counted; further back, it was wrong.</summary>
    public static bool IsNew(string? lastPlayed, DateOnly today) => Read(lastPlayed) is not { } last || IsNew(last, today);

    /// <inheritdoc cref="IsNew(string?, DateOnly)"/>
    public static bool IsNew(DateOnly last, DateOnly today) => today.DayNumber - last.DayNumber is not (0 or -1);

    /// <summary>To be called in every frame.</summary>
    internal static void Watch()
    {
        var today = Today;
        if (today != (announced ??= today))
        {
            announced = today;
            Runtime.Raise(OnTurned, "A listener of the new day");
        }
    }

    private static DateOnly? Read(string? text) =>
        DateOnly.TryParseExact(text, Pattern, CultureInfo.InvariantCulture, DateTimeStyles.None, out var day) ? day : null;

    private static Standing Follow()
    {
        var known = standing ?? Standing.Parse(Prefs.GetString(StandingKey)) ?? Begin();
        var (here, there) = (DateAt(Offset), DateAt(known.Offset));
        var now = known;
        if (IsNew(known.Day, here) && IsNew(known.Day, there))
        {
            var hasLeftOutDate = known.Offset != Offset && here.DayNumber - known.Day.DayNumber == 2;
            now = new(here, hasLeftOutDate ? known.Day : here.AddDays(-1), Offset);
        }
        else if (here == there)
        {
            now = known with { Offset = Offset };
        }

        if (now != standing)
        {
            standing = now;
            Prefs.SetString(StandingKey, now.ToString());
        }

        return now;
    }

    private static Standing Begin()
    {
        var inUtc = Read(Prefs.GetString(FormerKey));
        var day = inUtc ?? DateAt(Offset);
        return new(day, day.AddDays(-1), inUtc is null ? Offset : default);
    }

    private static DateOnly DateAt(TimeSpan offset) => DateOnly.FromDateTime(Clock.TrustedUtcNow + offset);

    /// <param name="Offset">The player's from UTC when the day was last seen to be theirs: it ends when it is over both there and here.</param>
    private sealed record Standing(DateOnly Day, DateOnly Before, TimeSpan Offset)
    {
        public static Standing? Parse(string text) =>
            text.Split(' ') is [var day, var before, var minutes] && Read(day) is { } read && Read(before) is { } readBefore && int.TryParse(minutes, CultureInfo.InvariantCulture, out var offset)
                ? new(read, readBefore, TimeSpan.FromMinutes(Math.Clamp(offset, -1000, 1000)))
                : null;

        public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Format(Day)} {Format(Before)} {(int)Offset.TotalMinutes}");
    }
}
