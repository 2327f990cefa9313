using System.Globalization;

namespace Pexlor;

/// <summary>Points won between two rounds. They wait for the one that ran at that time, which is joined a moment later, or when the line is back.</summary>
internal static class EarlyPoints
{
    private const int MostEntries = 50;

    public static void Add(string key, int points) =>
        Prefs.SetString(key, string.Join(';', Prefs.GetString(key).Split(';', StringSplitOptions.RemoveEmptyEntries).TakeLast(MostEntries - 1).Append($"{points}@{StoredCountdown.Write(StoredCountdown.Now)}")));

    /// <summary>The points won since a round began. Those from before it are lost with their own.</summary>
    public static int Take(string key, DateTime? start)
    {
        var points = Prefs.GetString(key).Split(';').Select(entry => entry.Split('@')).Sum(entry => entry is [var figure, var time] && StoredCountdown.Read(time) >= start ? figure.TryParseInt() : 0L);
        Prefs.DeleteKey(key);
        return (int)Math.Min(points, int.MaxValue);
    }
}
