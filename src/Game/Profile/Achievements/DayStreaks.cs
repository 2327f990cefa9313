namespace Pexlor;

/// <summary>
/// Days in a row, as they stood when the date leapt. If it comes back, it was wrong in between, and they go on; if not, the player was away, and they are over.
/// </summary>
internal static class DayStreaks
{
    private const string AsideKey = "DayStreaks_aside";

    /// <summary>The last day that counted, and one that was played under the wrong date.</summary>
    private const int LongestGap = 2;

    public static void PutAside(string? lastDay, IEnumerable<Achievements> awards)
    {
        var running = awards.Where(award => award.DaysInARow > 0).Select(award => $"{award.id}:{(int)award.DaysInARow!}:{award.toDayDone}");
        Prefs.SetString(AsideKey, string.Join(' ', running.Prepend(lastDay ?? "")));
    }

    /// <summary>Gives the awards back what was put aside when the date has come back, and answers the day at which that stood.</summary>
    public static DateOnly? TakeBack(DateOnly today, List<Achievements> awards)
    {
        var aside = Prefs.GetString(AsideKey).Split(' ');
        if (PlayDay.DaysSince(aside[0], today) is not (>= -1 and <= LongestGap and var days))
        {
            return null;
        }

        foreach (var award in aside.Skip(1).Select(entry => entry.Split(':')))
        {
            if (award is [var id, var count, var isDone])
            {
                awards.Find(other => other.id == id)?.GoOn(count.TryParseInt(), isDone == bool.TrueString);
            }
        }

        Prefs.DeleteKey(AsideKey);
        return today.AddDays(-days);
    }
}
