namespace Pexlor.Benchmarks;

/// <summary>Carries the date from one life of a player to the next, so that the days which have passed stay past.</summary>
internal sealed class Calendar(string path)
{
    private static readonly TimeSpan Margin = TimeSpan.FromMinutes(2);

    private DateTime kept;

    /// <summary>The time of this start: soon after the last end, or up to two days later.</summary>
    public DateTime Begin(Random random)
    {
        var last = File.Exists(path) ? new DateTime(long.Parse(File.ReadAllText(path)), DateTimeKind.Utc) : DateTime.UtcNow;
        var start = last + Margin + (random.OneIn(3) ? random.NextDouble() * TimeSpan.FromDays(2) : default);
        Write(start);
        return start;
    }

    public void Keep()
    {
        if (Clock.UtcNow > kept + (Margin / 2))
        {
            Write(Clock.UtcNow);
        }
    }

    private void Write(DateTime now)
    {
        kept = now;
        File.WriteAllText(path + ".new", $"{now.Ticks}");
        File.Move(path + ".new", path, overwrite: true);
    }
}
