/*
 * Compares the player's group of pictures with the sizes the catalogue gives, and reports a pack
 * or category once it is full. Both paths pass through IsNews, which holds back repeats.
 */
namespace Pexlor;

/// <summary>Tells the cloud, once for each kind of picture, that the player has all of a category or pack.</summary>
public static class CompletedCategories
{
    /// <summary>
    /// The position is the kind number sent to the cloud and must match the order of `reached`; the
    /// name is part of the stored key.
    /// </summary>
    private static readonly string[] Kinds = ["All", "Video", "Coin", "Ticket"];

    /// <summary>To be called with the category or pack of each new picture.</summary>
    public static void CategoryImageDownloadCompleteStatus(DownloadStore store, string categoryId)
    {
        if (store.Group(categoryId) is not { } group)
        {
            return;
        }

        var catalogue = DiscoveryScreenManager.Instance;
        // Removed pictures count too. A pack of unknown size, 0, falls through to the category
        // search.
        if (group.IsSubCategory && catalogue.FindSubCategoryPuzzleCount(categoryId) is > 0 and var size && group.Count >= size)
        {
            TellOfPack(categoryId);
        }
        else if (catalogue.discoveryAllCategoryList.FirstOrDefault(category => category.CategoryId == categoryId) is { } category)
        {
            bool[] reached =
            [
                category.PhotoCount > 0 && group.Count >= category.PhotoCount,
                HasAll(PriceTag.Video, category.VideoCount), HasAll(PriceTag.Coins, category.CoinCount), HasAll(PriceTag.Tickets, category.TicketCount),
            ];
            // IsNews records the id as it is asked, so it must come after the check that the kind
            // is reached.
            foreach (var (kind, _) in reached.Index().Where(kind => kind.Item && IsNews(categoryId, kind.Index)))
            {
                DataBaseManager.Instance.AllImageDownloadCountUpdate(categoryId, kind);
            }
        }

        // Without the check for zero, a category with no pictures of a kind would pass as 0 == 0.
        bool HasAll(int tag, int count) => count > 0 && group.Pictures.Count(picture => picture.PremiumFlag == tag) == count;
    }

    public static void TellOfPack(string packId)
    {
        if (IsNews(packId, kind: 0))
        {
            DataBaseManager.Instance.ImageDownloadCountUpdate(DiscoveryData.PackPrefix + packId);
        }
    }

    /// <summary>
    /// Kind 2 gives the key FirebaseMessaging_Topics_CoinCatagory. Packs share the "All" key with
    /// categories.
    /// </summary>
    private static bool IsNews(string id, int kind) => new StoredIds($"FirebaseMessaging_Topics_{Kinds[kind]}Catagory").Add(id);
}
