namespace Pexlor;

/// <summary>Chooses the tiles of a row from a category's entries: what is unplayed first, and played pictures only where room is left.</summary>
public static class RowTiles
{
    public static int Limit => Math.Max(1, FirebaseController.remoteConfig.discscrollimage_limit);

    /// <summary>Whether further entries could change nothing.</summary>
    public static bool IsFull(IEnumerable<DiscoveryData> entries, DownloadStore store) =>
        entries.DistinctBy(entry => entry.ShownId).Count(entry => !IsPlayed(entry, store)) >= Limit;

    public static DiscoverySubCategaryList Fill(DiscoveryCategory category, IEnumerable<DiscoveryData> entries, DownloadStore store)
    {
        var byPlayed = entries.DistinctBy(entry => entry.ShownId).ToLookup(entry => IsPlayed(entry, store));
        var fresh = byPlayed[false].Take(Limit).ToArray();
        if (category.IsShuffle == 1)
        {
            Rng.Shared.Shuffle(fresh);
        }

        var tiles = fresh.Concat(byPlayed[true]).Take(Limit)
            .Select(entry => DiscoveryDataDeatilList.Of(entry, entry.IsPack && Packs.IsComplete(store, entry.SubCategoryId, entry.PuzzleCount)));
        return new(category.CategoryId, category.CategoryName, category.CategoryType, [.. tiles]);
    }

    private static bool IsPlayed(DiscoveryData entry, DownloadStore store) => entry.IsPack
        ? store.Group(entry.SubCategoryId)?.Pictures.Count(picture => picture.PlayedCount > 0) >= entry.PuzzleCount
        : store.Find(entry.PhotoId)?.PlayedCount > 0;
}
