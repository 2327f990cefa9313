namespace Pexlor;

/// <summary>Writes lengths of time, the same way on every screen.</summary>
public static class CountdownText
{
    private const long Minute = 60;
    private const long Hour = 60 * Minute;
    private const long Day = 24 * Hour;

    /// <summary>A time that runs, or was run: "0:30", "59:30", "7:59:30", and beyond a day "2 d 4 h".</summary>
    public static string Of(TimeSpan time) => WholeSeconds(time) switch
    {
        > Day and var all => LocalizationExtention.GetFormattedTextFromID("txt_daysHours", new("###", $"{all / Day}"), new("@@@", $"{all % Day / Hour}")),
        >= Hour and var all => $"{all / Hour}:{all % Hour / Minute:00}:{all % Minute:00}",
        var all => $"{all / Minute}:{all % Minute:00}",
    };

    public static string Of(double seconds) => Of(TimeSpan.FromSeconds(seconds));

    /// <summary>A length that stands still, in its largest unit: "8 h", "12 min" or "30 s".</summary>
    public static string Round(TimeSpan length) => WholeSeconds(length) switch
    {
        >= Hour and var all => Worded("txt_roundHours", all / Hour),
        >= Minute and var all => Worded("txt_roundMinutes", all / Minute),
        var all => Worded("txt_roundSeconds", all),
    };

    private static long WholeSeconds(TimeSpan time) => (long)Math.Max(0, time.TotalSeconds);

    private static string Worded(string textId, long count) => LocalizationExtention.GetFormattedTextFromID(textId, new TextFormation("###", $"{count}"));
}
