namespace Pexlor;

/// <summary>When the pictures of a pack count as the whole pack.</summary>
public static class Packs
{
    /// <summary>Whether the player has a record of every picture, and the pack is not one of those that are held picture by picture.</summary>
    public static bool IsComplete(DownloadStore store, string packId, int size) =>
        size > 0 && store.Group(packId)?.Count >= size && !StoredIds.VipPacks.Contains(packId);

    /// <summary>After a single picture was paid for: its pack is held picture by picture, until every one of them has been paid for.</summary>
    public static void SaveDOwnlaodSubCatData(DownloadStore store, string packId, int size)
    {
        if (store.Group(packId)?.Pictures.Count(picture => !picture.IsFromSubscription) >= size)
        {
            StoredIds.VipPacks.Remove(packId);
        }
        else
        {
            StoredIds.VipPacks.Add(packId);
        }
    }
}
