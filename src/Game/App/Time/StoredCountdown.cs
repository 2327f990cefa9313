using System.Globalization;

namespace Pexlor;

/// <summary>A countdown of which only the end is kept, so that neither sleep nor a restart needs any care.</summary>
/// <param name="Key">The preference with the end, by the game's clock.</param>
/// <param name="Longest">More than this can never be left.</param>
public readonly record struct StoredCountdown(string Key, TimeSpan Longest)
{
    /// <summary>A flight, or a second system on the same computer, puts the clock off by hours, and hands out nothing early.</summary>
    private static readonly TimeSpan OrdinaryError = TimeSpan.FromDays(1);

    private const string Form = "yyyy-MM-dd HH':'mm':'ss.FFFFFFF";

    public static DateTime Now => IpAddressManager.Instance.newServerTime;

    public bool IsSet => Prefs.HasKey(Key);

    /// <summary>Zero when it has ended, was never started, or cannot be read.</summary>
    public TimeSpan Remaining => Believable(Until(Read(Prefs.GetString(Key))), Longest);

    public bool IsRunning => Remaining > TimeSpan.Zero;

    public static string Write(DateTime time) => time.ToString(Form, CultureInfo.InvariantCulture);

    public static DateTime? Read(string? text) => DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out var time) ? time : null;

    public static TimeSpan Until(DateTime? end) => end > Now ? end.Value - Now : TimeSpan.Zero;

    /// <summary>
    /// What is left of a wait, but nothing when it began under a clock that was years ahead: nobody can sit that out. Nor does a short wait get more than
    /// twice as long.
    /// </summary>
    public static TimeSpan Believable(TimeSpan left, TimeSpan longest) => left > longest + (longest < OrdinaryError ? longest : OrdinaryError) ? TimeSpan.Zero : left;

    public void Start(TimeSpan length) => Prefs.SetString(Key, Write(Now + length));

    public void Clear() => Prefs.DeleteKey(Key);
}
