namespace Pexlor;

/// <summary>At which wins the player is asked for a rating.</summary>
public static class RatePrompt
{
    /// <param name="points">Fixed numbers of wins, and last the interval at which further ones follow.</param>
    /// <param name="wins">The player's wins on a shared board.</param>
    /// <param name="lastAsked">The wins at the last time of asking.</param>
    public static bool IsDue(List<int> points, int wins, int lastAsked) =>
        points is [.., var lastFixed, var interval] && (points[..^1].Contains(wins) || (wins > lastFixed && wins == lastAsked + interval));
}
