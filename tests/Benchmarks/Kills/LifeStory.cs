namespace Pexlor.Benchmarks;

/// <summary>What a game looked like from moment to moment in one run of the program.</summary>
public sealed class LifeStory
{
    private readonly List<(double Time, string Fingerprint)> states = [];

    /// <summary>The game as this run found it.</summary>
    public string? First => states.Count > 0 ? states[0].Fingerprint : null;

    public void Add(double time, string fingerprint) => states.Add((time, fingerprint));

    /// <summary>How long before a moment the game last looked like this; endless when it never did.</summary>
    public double AgeOf(string? fingerprint, double moment)
    {
        var index = states.FindLastIndex(state => state.Fingerprint == fingerprint);
        return index < 0 ? double.PositiveInfinity : index == states.Count - 1 ? 0 : Math.Max(0, moment - states[index + 1].Time);
    }
}
