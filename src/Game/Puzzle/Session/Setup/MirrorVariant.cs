namespace Pexlor;

/// <summary>Which of the four mirror images of a cut a new game gets.</summary>
public static class MirrorVariant
{
    private const string Key = "PieceFlip";

    /// <summary>The variant of the last new game.</summary>
    public static int Last => Math.Clamp(Prefs.GetInt(Key), 0, 3);

    /// <summary>Any variant, but never the same mirrored one twice in a row.</summary>
    public static int Draw(Random random)
    {
        var drawn = random.Next(4);
        return drawn == Last ? 0 : drawn;
    }

    public static void Remember(int variant) => Prefs.SetInt(Key, variant);
}
