namespace Pexlor;

/// <summary>Compares versions such as "1.2.10" number by number; what is absent or no number counts as 0.</summary>
public static class AppVersions
{
    public static bool IsOlder(string version, string than)
    {
        string[] ours = version.Split('.'), theirs = than.Split('.');
        return Enumerable.Range(0, Math.Max(ours.Length, theirs.Length))
            .Select(i => ours.ElementAtOrDefault(i).TryParseInt().CompareTo(theirs.ElementAtOrDefault(i).TryParseInt()))
            .FirstOrDefault(order => order != 0) < 0;
    }
}
