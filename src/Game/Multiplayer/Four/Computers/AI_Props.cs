using System.Globalization;

namespace Pexlor;

/// <summary>How the computer players behave in a puzzle of one size.</summary>
/// <param name="progressTriggers">Percentages of the puzzle at which the next difference comes into force.</param>
/// <param name="minimumDifferences">The gaps in points up to which two players count as level.</param>
public sealed record AI_Props(int pieceCount, AI_SPEED[] typeBasedSpeed, float[] progressTriggers, int[] minimumDifferences)
{
    private const float UsualSeconds = 2;

    /// <summary>Null unless all three texts can be read. Within a pair of speeds, what is no number counts as 0.</summary>
    public static AI_Props? Parse(int pieces, string speeds, string triggers, string differences)
    {
        static float Seconds(string text) => text.TryParseFloat() is var seconds && float.IsFinite(seconds) ? seconds : 0;

        var pairs = speeds.Split(';').Select(pair => pair.Split(',')).ToList();
        var (percentages, points) = (Numbers<float>(triggers), Numbers<int>(differences));
        return pairs.TrueForAll(pair => pair.Length >= 2) && percentages is not null && points?.Length >= percentages.Length
            ? new(pieces, [.. pairs.Select((pair, level) => new AI_SPEED((AI_TYPE)level, Seconds(pair[0]), Seconds(pair[1])))], percentages, points)
            : null;
    }

    /// <summary>A fresh draw of the wait before the next piece.</summary>
    public float GetAITime(AI_TYPE level) => (int)level < typeBasedSpeed.Length ? typeBasedSpeed[(int)level].getPiecePuttingInterval() : UsualSeconds;

    private static T[]? Numbers<T>(string text) where T : struct, IParsable<T>
    {
        var parts = text.Split(',');
        T[] read = [.. parts.Select(part => T.TryParse(part, CultureInfo.InvariantCulture, out var number) ? number : (T?)null).OfType<T>()];
        return read.Length == parts.Length ? read : null;
    }
}
