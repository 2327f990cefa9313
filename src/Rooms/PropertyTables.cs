namespace Pexlor.Rooms;

internal static class PropertyTables
{
    /// <summary>Writes all of them, or none when the table would grow too large.</summary>
    public static bool TryMerge(this Dictionary<string, object> table, IReadOnlyDictionary<string, object> written)
    {
        if (table.Count + written.Keys.Count(key => !table.ContainsKey(key)) > RoomLimits.Properties)
        {
            return false;
        }

        foreach (var (key, value) in written)
        {
            table[key] = value;
        }

        return true;
    }
}
