namespace Pexlor;

/// <summary>In which sessions the player is invited to make a puzzle of a photo.</summary>
public static class PhotoInvitation
{
    /// <summary>The entry of the list that is due in this session, if any. Whoever missed the first invitation gets it late.</summary>
    /// <param name="sessions">Session numbers with commas between them.</param>
    /// <param name="session">The present session.</param>
    /// <param name="lastEntry">The entry of the last invitation, or 0.</param>
    public static int? DueEntry(string sessions, int session, int lastEntry)
    {
        var entries = sessions.Split(',').Select(text => int.TryParse(text, out var number) ? number : (int?)null).ToList();
        return entries.Contains(session) ? session : entries.Skip(lastEntry).FirstOrDefault(entry => entry <= session && entry > lastEntry);
    }
}
