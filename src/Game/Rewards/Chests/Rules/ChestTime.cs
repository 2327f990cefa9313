using System.Globalization;

namespace Pexlor;

/// <summary>A moment as chests store it: the ticks of its UTC instant, under two bits that say which clock it was read from.</summary>
public static class ChestTime
{
    private const long TickBits = (1L << 62) - 1;

    public static long Write(DateTime utc) => utc.Ticks | long.MinValue;

    /// <summary>The moment in UTC; the earliest there is for a text that names none.</summary>
    public static DateTime Read(string? text)
    {
        if (!long.TryParse(text, CultureInfo.InvariantCulture, out var stored) || (stored & TickBits) > DateTime.MaxValue.Ticks)
        {
            return default;
        }

        // Without either bit, the ticks are those of the wall clock.
        var ticks = stored & TickBits;
        var offset = stored == ticks ? Clock.Zone.GetUtcOffset(new DateTime(ticks)).Ticks : 0;
        return new DateTime(Math.Clamp(ticks - offset, 0, DateTime.MaxValue.Ticks), DateTimeKind.Utc);
    }
}
