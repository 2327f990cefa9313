namespace Pexlor;

/// <summary>One try to bring a chest the pictures that it promises.</summary>
/// <param name="arrived">Those that an earlier try has brought.</param>
internal sealed class TreasureFetch(IEnumerable<DiscoveryALLDataImageList> arrived)
{
    public List<DiscoveryALLDataImageList> Chosen { get; } = [.. arrived];

    /// <summary>The categories that have been looked through.</summary>
    public HashSet<string> Asked { get; } = [];

    /// <summary>Some category did not answer to its end, so there may be more.</summary>
    public bool HasGaps { get; set; }
}
