namespace Pexlor;

/// <summary>Chooses the category from which a chest or the suggestions take pictures: the player's favourite among those that have enough left.</summary>
/// <param name="All">The categories to choose from.</param>
/// <param name="Store">The player's pictures.</param>
/// <param name="Promised">The categories of the pictures that are set aside for chests, once for each.</param>
public sealed record SourceCategory(IReadOnlyList<DiscoveryCategory> All, DownloadStore Store, IReadOnlyList<string> Promised)
{
    /// <summary>A category with fewer left is suggested from only when none has more.</summary>
    public const int LeastForSuggestions = 5;

    private const int LeastForChest = 4;

    /// <summary>The pictures that the player could still get.</summary>
    public int LeftInAll => All.Sum(category => Math.Max(0, Left(category)));

    /// <summary>The counts may lag behind, so in the end every category gets its turn.</summary>
    public DiscoveryCategory? HighestDownloadedCategoryName(int wanted, Func<string, bool> isExhausted)
    {
        var open = All.Where(category => !isExhausted(category.CategoryId)).ToList();
        return Choose(open, wanted) ?? open.FirstOrDefault();
    }

    /// <param name="solved">The category of the solved picture, which comes first.</param>
    /// <param name="isExhausted">Whether a category has been looked through.</param>
    public DiscoveryCategory? MostDownloadeCategoryName(DiscoveryCategory? solved, Func<string, bool> isExhausted)
    {
        var open = All.Where(category => !isExhausted(category.CategoryId) && Left(category) > 0).OrderByDescending(category => category.CategoryId == solved?.CategoryId).ToList();
        return open.Find(category => category.CategoryId == solved?.CategoryId && Left(category) >= LeastForSuggestions) ?? Choose(open, LeastForSuggestions - 1);
    }

    /// <summary>When no category has plenty, what is left anywhere has to do.</summary>
    private DiscoveryCategory? Choose(List<DiscoveryCategory> open, int wanted) =>
        Store.Groups.Select(group => open.Find(category => category.CategoryId == group.CategoryId)).OfType<DiscoveryCategory>().Where(category => Left(category) > wanted).MaxBy(Taken)
        ?? open.Find(category => Store.Group(category.CategoryId) is null && category.PhotoCount >= LeastForChest)
        ?? open.Find(category => Left(category) > 0);

    private int Left(DiscoveryCategory category) => category.PhotoCount - Taken(category);

    private int Taken(DiscoveryCategory category) => (Store.Group(category.CategoryId)?.Count ?? 0) + Promised.Count(id => id == category.CategoryId);
}
