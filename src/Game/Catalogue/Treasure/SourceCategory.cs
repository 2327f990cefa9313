namespace Pexlor;

/// <summary>Chooses the category from which a chest or the suggestions take pictures: the player's favourite among those that have enough left.</summary>
/// <param name="All">All categories.</param>
/// <param name="Store">The player's pictures.</param>
/// <param name="Promised">The categories of the pictures that are set aside for chests, once for each.</param>
public sealed record SourceCategory(IReadOnlyList<DiscoveryCategory> All, DownloadStore Store, IReadOnlyList<string> Promised)
{
    private const int LeastForChest = 4;
    private const int LeastLeftForSuggestions = 5;

    /// <summary>When no category has plenty, a chest takes what is left anywhere. The counts may lag behind, so in the end every category gets its turn.</summary>
    public DiscoveryCategory? HighestDownloadedCategoryName(int wanted, Func<string, bool> isExhausted)
    {
        var open = All.Where(category => !isExhausted(category.CategoryId)).ToList();
        return Favourite(open, wanted)
            ?? open.Find(category => Store.Group(category.CategoryId) is null && category.PhotoCount >= LeastForChest)
            ?? open.Find(category => Taken(category) < category.PhotoCount)
            ?? open.FirstOrDefault();
    }

    public DiscoveryCategory? MostDownloadeCategoryName() =>
        Favourite([.. All], LeastLeftForSuggestions) ?? All.FirstOrDefault(category => Store.Group(category.CategoryId) is null && category.PhotoCount > 0);

    private DiscoveryCategory? Favourite(List<DiscoveryCategory> among, int wanted) => Store.Groups
        .Select(group => among.Find(category => category.CategoryId == group.CategoryId))
        .OfType<DiscoveryCategory>()
        .Where(category => Taken(category) + wanted < category.PhotoCount)
        .MaxBy(Taken);

    private int Taken(DiscoveryCategory category) => (Store.Group(category.CategoryId)?.Count ?? 0) + Promised.Count(id => id == category.CategoryId);
}
