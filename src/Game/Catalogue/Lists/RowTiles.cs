namespace Pexlor;

/// <summary>One row of the catalogue's first tab. What is unplayed comes first, and played pictures only where room is left.</summary>
/// <param name="Cover">The cover of its category.</param>
/// <param name="Items">Its tiles in their order.</param>
public sealed record RowTiles(DiscoveryALLDataImageList Cover, IReadOnlyList<DiscoveryALLDataImageList> Items)
{
    /// <summary>A row has that many empty tiles while it loads, so a slip of the pen in the setting must not make millions.</summary>
    public static int Limit => Math.Clamp(FirebaseController.remoteConfig.discscrollimage_limit, 1, 100);

    /// <summary>Whether further entries could change nothing.</summary>
    public static bool IsFull(IEnumerable<DiscoveryData> entries, DownloadStore store) =>
        entries.DistinctBy(entry => entry.ShownId).Count(entry => !IsPlayed(entry, store)) >= Limit;

    public static RowTiles Fill(DiscoveryCategory category, IEnumerable<DiscoveryData> entries, DownloadStore store)
    {
        var byPlayed = entries.DistinctBy(entry => entry.ShownId).ToLookup(entry => IsPlayed(entry, store));
        var fresh = byPlayed[false].Take(Limit).ToArray();
        if (category.IsShuffle == 1)
        {
            Rng.Shared.Shuffle(fresh);
        }

        var cover = DiscoveryALLDataImageList.CoverOf(category);
        return new(cover, [.. fresh.Concat(byPlayed[true]).Take(Limit).Select(cover.Holding)]);
    }

    private static bool IsPlayed(DiscoveryData entry, DownloadStore store) => entry.IsPack
        ? store.Group(entry.SubCategoryId)?.Pictures.Count(picture => picture.PlayedCount > 0) >= entry.PuzzleCount
        : store.Find(entry.PhotoId)?.PlayedCount > 0;
}
