namespace Pexlor;

/// <summary>Numbers that look random but are the same every time, for ornaments that must not use up the game's random numbers.</summary>
internal static class Scatter
{
    /// <summary>A number from 0 to 1 for a pair.</summary>
    public static float At(int first, int second)
    {
        var hash = (uint)(first * 374761393) ^ (uint)(second * 668265263);
        hash = (hash ^ (hash >> 13)) * 1274126177;
        return (float)((hash ^ (hash >> 16)) / 4294967296.0);
    }
}
