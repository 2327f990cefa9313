namespace Pexlor;

/// <summary>Orders the rows of the first tab by what the player likes to take.</summary>
public static class CategoryOrder
{
    /// <summary>In a list fresh from the cloud, the favourite that still has pictures to offer moves up to the first ordinary place below the top.</summary>
    public static List<DiscoveryCategory> WithFavouriteRaised(IEnumerable<DiscoveryCategory> categories, DownloadStore store)
    {
        var list = categories.ToList();
        var (best, from) = (0, -1);
        foreach (var group in store.Groups.Where(group => group.CategoryType == "Normal"))
        {
            var singles = store.Groups.LastOrDefault(other => !other.IsSubCategory && other.CategoryName == group.CategoryName)?.Count ?? 0;
            var total = group.IsSubCategory ? store.Named(group.CategoryName).Count() : group.Count;
            var index = list.FindIndex(category => category.CategoryName == group.CategoryName);
            if (index >= 0 && total > best && singles < list[index].PhotoCount)
            {
                (best, from) = (total, index);
            }
        }

        if (from > 0 && list.FindIndex(1, category => category.Is("Normal")) is > 0 and var to && to < from)
        {
            var favourite = list[from];
            list.RemoveAt(from);
            list.Insert(to, favourite);
        }

        return list;
    }

    /// <summary>A list made from the files: the special categories, those that the player takes from with their relatives, then the rest.</summary>
    public static List<DiscoveryCategory> FromFiles(IReadOnlyList<DiscoveryCategory> home, IReadOnlyList<DiscoveryCategory> all, DownloadStore store, RemoteConfig settings)
    {
        var list = all.Concat(home).Where(category => category.CategoryType != "Normal").DistinctBy(category => category.CategoryId).ToList();
        SetdownloadDatadescendingOrder(list, all, store, settings);
        var normal = home.Where(category => category.CategoryType == "Normal").ToArray();
        if (settings.disc_shufflecatgory)
        {
            Rng.Shared.Shuffle(normal);
        }

        return [.. list.Concat(normal).DistinctBy(category => category.CategoryId)];
    }

    /// <summary>The category with this id or, for a pack that the player has pictures of, the category that it lies in.</summary>
    public static DiscoveryCategory? Resolve(string id, IReadOnlyList<DiscoveryCategory> all, DownloadStore store) =>
        all.FirstOrDefault(category => category.CategoryId == id)
        ?? (store.Group(id) is { } group ? all.FirstOrDefault(category => category.CategoryName == group.CategoryName) : null);

    private static void SetdownloadDatadescendingOrder(List<DiscoveryCategory> list, IReadOnlyList<DiscoveryCategory> all, DownloadStore store, RemoteConfig settings)
    {
        var added = 0;
        foreach (var group in store.Groups.OrderByDescending(group => store.Named(group.CategoryName).Count()))
        {
            if (added == settings.disc_showdownloadedcategory_count)
            {
                return;
            }

            if (Resolve(group.CategoryId, all, store) is not { } category || IsPlayedOut(category))
            {
                continue;
            }

            added += Append(category) ? 1 : 0;
            var relatives = settings.disc_doshowrelatedcategory ? category.RelatedIds : [];
            Rng.Shared.Shuffle(relatives);
            var related = 0;
            foreach (var id in relatives.TakeWhile(_ => related < settings.disc_relatedcategory_count))
            {
                related += Resolve(id, all, store) is { } relative && !IsPlayedOut(relative) && Append(relative) ? 1 : 0;
            }
        }

        bool IsPlayedOut(DiscoveryCategory category) => store.Named(category.CategoryName).Count(picture => picture.PlayedCount > 0) >= category.TotalCount;

        bool Append(DiscoveryCategory category)
        {
            var isNew = !list.Exists(listed => listed.CategoryId == category.CategoryId);
            if (isNew)
            {
                list.Add(category);
            }

            return isNew;
        }
    }
}
