namespace Pexlor.Benchmarks;

/// <summary>
/// Carries date and place from one life of a player to the next, so that the days which have passed stay past. Now and then a life begins with a wrong
/// date, as it does on a computer whose battery is flat, and the next one with the right one again.
/// </summary>
internal sealed class Calendar(string path)
{
    private static readonly TimeSpan Margin = TimeSpan.FromMinutes(2);

    /// <summary>In days. None is near a day, where it would hang on the hour whether a wait is still believed.</summary>
    private static readonly double[] Errors = [-3650, -3, -0.5, 0.5, 3, 400, 3650];

    private static readonly string[] Places = ["America/Los_Angeles", "America/Havana", "Europe/Berlin", "Asia/Kathmandu", "Asia/Tokyo", "Pacific/Auckland", "Pacific/Kiritimati"];

    private string written = "";
    private DateTime kept;

    /// <summary>By how much this life has begun in the future.</summary>
    private TimeSpan error;

    public string Place { get; private set; } = "UTC";

    /// <summary>How long it is until the day turns where the player is.</summary>
    public static TimeSpan UntilMidnight => TimeSpan.FromDays(1) - TimeZoneInfo.ConvertTimeFromUtc(Clock.TrustedUtcNow, Clock.Zone).TimeOfDay;

    // An erasure that somebody has asked for goes by the date, and would rightly empty the books.
    private static bool MayErr => !Erasure.IsAnyPending;

    /// <summary>What the computer takes for the time of this start: soon after the last end, or up to two days later.</summary>
    public DateTime Begin(Random random)
    {
        var last = File.Exists(path) ? File.ReadAllText(path).Split(' ') : null;
        var start = (last is null ? DateTime.UtcNow : new DateTime(long.Parse(last[0]), DateTimeKind.Utc)) + Margin;
        (Place, error) = last is null ? (random.Pick(Places), default) : (last[1], TimeSpan.FromDays(double.Parse(last[2])));
        if (last is [_, _, _, nameof(MayErr)])
        {
            start += random.OneIn(3) ? random.NextDouble() * TimeSpan.FromDays(2) : default;
            Place = random.OneIn(5) ? random.Pick(Places) : Place;
            error = random.OneIn(6) ? TimeSpan.FromDays(random.Pick(Errors)) : default;
        }

        Write(start, mayErr: false);
        return start + error;
    }

    public void Keep()
    {
        var now = Clock.TrustedUtcNow - error;
        if (now > kept + (Margin / 2) || MayErr != written.EndsWith(nameof(MayErr), StringComparison.Ordinal))
        {
            Write(now, MayErr);
        }
    }

    /// <summary>Takes the computer to another place while the game sleeps.</summary>
    public void Travel(Random random)
    {
        Place = random.Pick(Places);
        Mishaps.Pass(random.NextDouble() * TimeSpan.FromHours(14), () => Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById(Place));
    }

    /// <summary>Sets the computer's clock while the game runs: right, as a network does after a while, or wrong.</summary>
    public bool SetClock(Random random)
    {
        if (MayErr)
        {
            Clock.DeviceError = (random.OneIn(2) ? TimeSpan.FromDays(random.Pick(Errors)) : default) - error;
        }

        return MayErr;
    }

    private void Write(DateTime now, bool mayErr)
    {
        kept = now;
        var next = mayErr ? error : error + Clock.DeviceError;
        written = $"{now.Ticks} {Place} {next.TotalDays} {(mayErr ? nameof(MayErr) : "MustStay")}";
        File.WriteAllText(path + ".new", written);
        File.Move(path + ".new", path, overwrite: true);
    }
}
