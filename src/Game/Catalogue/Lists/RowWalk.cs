namespace Pexlor;

/// <summary>Fills the rows of the first tab, a few at a time, each from its file or from the cloud.</summary>
public sealed class RowWalk
{
    private const int AtOnce = 4;

    private readonly Dictionary<string, RowTiles> rows = [];
    private readonly List<DiscoveryCategory> waiting = [];
    private readonly HashSet<string> underWay = [];

    public bool IsDone => waiting.Count + underWay.Count == 0;

    private static DownloadStore Store => DiscoveryScreenManager.Instance.Store;

    /// <summary>The row in a category's place. That of a country may show another country by now.</summary>
    public RowTiles? Of(string categoryId) => rows.GetValueOrDefault(categoryId);

    public bool IsComing(string categoryId) => underWay.Contains(categoryId) || waiting.Exists(category => category.CategoryId == categoryId);

    /// <summary>Goes for all rows that are not there yet; it may be called at any time. All countries share the row of the first.</summary>
    public void Start(IReadOnlyList<DiscoveryCategory> categories)
    {
        var country = categories.FirstOrDefault(category => category.IsCountry);
        waiting.Clear();
        waiting.AddRange(categories.Where(category =>
            (!category.IsCountry || category == country) && !rows.ContainsKey(category.CategoryId) && !underWay.Contains(category.CategoryId)));
        GoOn();
    }

    /// <summary>Lets a row that has come into sight go next.</summary>
    public void Prefer(string categoryId)
    {
        if (waiting.Find(category => category.CategoryId == categoryId) is { } seen)
        {
            waiting.Remove(seen);
            waiting.Insert(0, seen);
        }
    }

    /// <summary>Puts another category into a row. The row stays as it is until the new tiles have come.</summary>
    /// <param name="place">The category that the row was made for.</param>
    /// <param name="category">The one to show in it.</param>
    /// <param name="whenEmpty">Called when it has no tiles; the row then stays for good, unless this fills it with another.</param>
    public void Fill(string place, DiscoveryCategory category, Action? whenEmpty = null)
    {
        if (!underWay.Add(place))
        {
            return;
        }

        Load(category, row =>
        {
            underWay.Remove(place);
            if (row.Items.Count > 0)
            {
                rows[place] = row;
            }
            else
            {
                whenEmpty?.Invoke();
            }

            GoOn();
            DiscoveryScreenManager.AnnounceLists();
        });
    }

    private static void Load(DiscoveryCategory category, Action<RowTiles> done)
    {
        if (Freshness.IsCategoryUpdated(category.CategoryId, category.CategoryUpdateDate))
        {
            Ask(orElse: () => ReadFile(Finish));
            return;
        }

        // Pictures that were played since leave gaps, which the cloud may be able to fill unless the file has the whole category.
        ReadFile(kept =>
        {
            if (RowTiles.IsFull(kept, Store) || (kept.Count >= Math.Max(1, category.EntryCount) && kept.Count < RowTiles.Limit))
            {
                Finish(kept);
            }
            else
            {
                Ask(orElse: () => Finish(kept));
            }
        });

        void ReadFile(Action<List<DiscoveryData>> then) => MainQueue.Run(() => RowFile.ReadCategoryImageXmlData(category.CategoryId), then);

        void Finish(List<DiscoveryData> entries) => done(RowTiles.Fill(category, entries, Store));

        void Ask(Action orElse)
        {
            List<DiscoveryData> entries = [];
            DataBaseManager.Instance.QueryPictures(category.CategoryId, RowTiles.Limit, TakePage, isWhole =>
            {
                if (isWhole)
                {
                    done(Keep(category, RowTiles.Fill(category, entries, Store)));
                }
                else
                {
                    orElse();
                }
            });

            bool TakePage(IEnumerable<DiscoveryData> page)
            {
                entries.AddRange(page);
                return !RowTiles.IsFull(entries, Store);
            }
        }
    }

    private static RowTiles Keep(DiscoveryCategory category, RowTiles row)
    {
        using var step = SafeFile.Together();
        RowFile.CreateImageDataXml(row, Store);
        Freshness.SaveCategoryDate(category.CategoryId, category.CategoryUpdateDate);
        return row;
    }

    private void GoOn()
    {
        while (underWay.Count < AtOnce && waiting is [var next, ..])
        {
            waiting.RemoveAt(0);
            Fill(next.CategoryId, next);
        }
    }
}
