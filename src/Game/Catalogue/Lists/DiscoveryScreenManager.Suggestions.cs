namespace Pexlor;

// What to play after a puzzle: unplayed pictures of the player's own from its category, then new ones from the catalogue.
public sealed partial class DiscoveryScreenManager
{
    private const int SuggestionPageSize = 25;

    private static int MostSuggestions => FirebaseController.remoteConfig.discwelldonescreen_displayimagecount;

    /// <summary>Answers once, perhaps inside the call; with none when the catalogue cannot be asked.</summary>
    /// <param name="categoryId">The category or pack of the solved picture; empty when it has none.</param>
    /// <param name="done">Takes the suggestions in their order.</param>
    public void FillWellDoneScreenData(string categoryId, Action<IReadOnlyList<DiscoveryALLDataImageList>> done) =>
        DataBaseManager.Instance.GetDiscoveryAllCategoryOnAllCategoryTab(then: () =>
        {
            var category = CategoryOrder.Resolve(categoryId, discoveryAllCategoryList, Store);
            var own = category is null ? null : Store.Group(category.CategoryId);
            var unplayed = own?.Shown.Where(picture => picture.PlayedCount == 0 && picture.Standing == PuzzleStanding.Untouched) ?? [];
            List<DiscoveryALLDataImageList> suggestions = [.. unplayed.Take(MostSuggestions).Select(picture => picture.Item)];
            GetWellDoneScreenData(category, suggestions, asked: [], done);
        });

    /// <summary>In the order of the price tags that the settings list, or shuffled when they list more than four.</summary>
    private static IEnumerable<DiscoveryALLDataImageList> ByPriority(DiscoveryALLDataImageList[] candidates)
    {
        var tags = FirebaseController.remoteConfig.discwelldonescreen_imagepriority.Split(',');
        if (tags.Length <= 4)
        {
            return tags.Select(tag => tag.TryParseInt(-1)).Distinct().SelectMany(tag => candidates.Where(picture => picture.PremiumFlag == tag));
        }

        Rng.Shared.Shuffle(candidates);
        return candidates;
    }

    /// <summary>Fills up from one category, and from further ones only while there is little to choose from.</summary>
    private void GetWellDoneScreenData(DiscoveryCategory? solved, List<DiscoveryALLDataImageList> suggestions, HashSet<string> asked, Action<IReadOnlyList<DiscoveryALLDataImageList>> done)
    {
        var enough = asked.Count == 0 ? MostSuggestions : Math.Min(MostSuggestions, SourceCategory.LeastForSuggestions);
        if (suggestions.Count >= enough || Treasures.Sources.MostDownloadeCategoryName(solved, asked.Contains) is not { } source)
        {
            done(suggestions);
            return;
        }

        asked.Add(source.CategoryId);
        var cover = DiscoveryALLDataImageList.CoverOf(source);
        DataBaseManager.Instance.QueryPictures(source.CategoryId, SuggestionPageSize, TakePage, isWhole =>
        {
            if (isWhole)
            {
                GetWellDoneScreenData(solved, suggestions, asked, done);
            }
            else
            {
                done([]);
            }
        });

        bool TakePage(IEnumerable<DiscoveryData> page)
        {
            var candidates = page.Select(cover.Holding).Where(picture => !picture.IsPack && Store.Find(picture.PhotoId) is null);
            suggestions.AddRange(ByPriority([.. candidates]).Take(MostSuggestions - suggestions.Count));
            return suggestions.Count < MostSuggestions;
        }
    }
}
