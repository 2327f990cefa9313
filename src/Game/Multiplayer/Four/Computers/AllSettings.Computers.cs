namespace Pexlor;

// How many computer players join a match for four, and how they play.
public sealed partial class AllSettings
{
    /// <summary>By the number of people.</summary>
    public int[] aiCounts { get; set; } = [0, 3, 2, 1, 0];

    public bool useFullCapacityRoom { get; set; } = true;

    public AISettings aiSettings => field ??= new();
}
