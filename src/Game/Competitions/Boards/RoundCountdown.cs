namespace Pexlor;

/// <summary>What is left of a joined round follows from its stored end, so neither a pause nor a restart can put that off.</summary>
internal static class RoundCountdown
{
    public static double SecondsLeft(string startKey, string endKey)
    {
        // However long the operator has made it, no more than the whole round can be left.
        var length = StoredCountdown.Read(Prefs.GetString(endKey)) - StoredCountdown.Read(Prefs.GetString(startKey));
        return new StoredCountdown(endKey, length ?? TimeSpan.Zero).Remaining.TotalSeconds;
    }
}
