namespace Pexlor;

/// <summary>All pictures of one category or pack, growing page by page. Each screen and each download has a listing of its own.</summary>
public sealed class CategoryListing
{
    private const int PageSize = 25;

    private readonly List<DiscoveryALLDataImageList> items = [];
    private readonly HashSet<string> known = [];
    private Action? changed;

    /// <param name="source">A pack, or the cover of a category.</param>
    /// <param name="changed">Called after every page, and once more at the end.</param>
    public CategoryListing(DiscoveryALLDataImageList source, Action changed)
    {
        (Source, this.changed) = (source, changed);
        DataBaseManager.Instance.QueryPictures(source.Folder, PageSize, TakePage, isWhole =>
        {
            (HasEnded, HasFailed) = (true, !isWhole);
            this.changed?.Invoke();
        });
    }

    public DiscoveryALLDataImageList Source { get; }

    public IReadOnlyList<DiscoveryALLDataImageList> Items => items;

    public bool HasEnded { get; private set; }

    /// <summary>A page did not come. Those before it stay.</summary>
    public bool HasFailed { get; private set; }

    /// <summary>Asks for no further page, and tells of none.</summary>
    public void Cancel() => changed = null;

    private bool TakePage(IEnumerable<DiscoveryData> page)
    {
        items.AddRange(page.Where(entry => known.Add(entry.PhotoId)).Select(Source.Holding));
        changed?.Invoke();
        return changed is not null;
    }
}
