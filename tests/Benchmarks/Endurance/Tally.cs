namespace Pexlor.Benchmarks;

/// <summary>Counts what was done. A playing process tells each count at once, because it may be killed at any moment.</summary>
internal sealed class Tally(Action<string>? tell = null)
{
    public const string Booked = "booked";
    public const string Screens = "screens";
    public const string WideScreens = "wide screens";

    private const string Mark = "count ";

    private readonly SortedDictionary<string, long> counts = new(StringComparer.Ordinal);

    /// <summary>Raised with what was counted, on the thread that counted it.</summary>
    public event Action<string>? Added;

    public void Add(string what, long times = 1)
    {
        lock (counts)
        {
            counts[what] = counts.GetValueOrDefault(what) + times;
        }

        tell?.Invoke($"{Mark}{times} {what}");
        Added?.Invoke(what);
    }

    public void AddBooked(Audit audit)
    {
        foreach (var entry in audit.Booked)
        {
            Add($"{Booked}: {entry}");
        }
    }

    public bool Has(string kind, string what) => counts.ContainsKey($"{kind}: {what}");

    /// <summary>Adds what another process told; false when the line is something else.</summary>
    public bool Hear(string line)
    {
        if (!line.StartsWith(Mark, StringComparison.Ordinal) || line.Split(' ', 3) is not [_, var times, var what])
        {
            return false;
        }

        Add(what, long.Parse(times));
        return true;
    }

    /// <summary>One line for each kind, which is what stands before a colon.</summary>
    public override string ToString() => string.Join('\n', counts
        .GroupBy(count => count.Key.Contains(':') ? count.Key.Split(':')[0] : "done")
        .Select(kind => $"{kind.Key}: {string.Join(", ", kind.Select(count => $"{count.Key.Split(':')[^1].Trim()} × {count.Value}"))}"));
}
