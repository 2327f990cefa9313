namespace Pexlor;

/// <summary>Writes what is left of a countdown.</summary>
public static class CountdownText
{
    private const long Hour = 3600;
    private const long Day = 24 * Hour;

    public static string Of(TimeSpan left, CountdownStyle style) => Of(left, style, inEnglish: Localisation.LanguageTag == "en");

    public static string Of(TimeSpan left, CountdownStyle style, bool inEnglish)
    {
        var all = (long)Math.Max(0, left.TotalSeconds);
        var (hours, minutes, seconds) = (all / Hour, all % Hour / 60, all % 60);
        var clock = $"{hours:00}:{minutes:00}:{seconds:00}";
        return style switch
        {
            CountdownStyle.Round => all >= Hour ? Worded("txt_roundHours", hours) : Worded("txt_roundSeconds", all),
            CountdownStyle.Clock => clock,
            CountdownStyle.DaysThenClock => all > 2 * Day ? Worded("txt_daysLeft", (all / Day) + 1) : clock,
            CountdownStyle.WholeDaysThenClock => all >= 2 * Day ? Worded("txt_daysLeft", all / Day) : clock,
            CountdownStyle.UnitsOrClock when !inEnglish || all == 0 => clock,
            _ when !inEnglish => $"{hours:00} : {minutes:00} : {seconds:00}",
            _ when all > Day => $"{all / Day:00}d {hours % 24:00}h {minutes:00}m{(style == CountdownStyle.Spelt ? " " : "")}",
            _ when all >= Hour || style != CountdownStyle.Spelt => $"{hours:00}h {minutes:00}m {seconds:00}s",
            _ when all >= 60 => $"{minutes:00}m {seconds:00}s",
            _ => $"{seconds:00} sec",
        };
    }

    private static string Worded(string textId, long count) => LocalizationExtention.GetFormattedTextFromID(textId, new TextFormation("###", $"{count}"));
}
