namespace Pexlor;

/// <summary>The catalogue pictures that belong to the player: one record for each, read once and saved at every change. None is ever dropped.</summary>
public sealed class DownloadStore
{
    public const string FileName = "Discovery/DiscoveryImageDownloadData.xml";

    private readonly List<DiscoveryDownloadImageList> groups = [];
    private readonly Dictionary<string, (DiscoveryDownloadImageList Group, int Index)> places = new(StringComparer.OrdinalIgnoreCase);

    public DownloadStore(IEnumerable<DiscoveryImageDownload> records)
    {
        foreach (var record in records)
        {
            Add(record);
        }
    }

    public IReadOnlyList<DiscoveryDownloadImageList> Groups => groups;

    public IEnumerable<DiscoveryImageDownload> All => groups.SelectMany(group => group.Pictures);

    public int ShownCount => All.Count(picture => picture.IsImageDisplayInDownload);

    /// <param name="file">Another account's, which is only to be looked at.</param>
    public static DownloadStore Load(string file = FileName) => new(CatalogueXml.Read(file, DownloadDocument.Element).Select(DownloadDocument.Read));

    public DiscoveryImageDownload? Find(string photoId) => places.TryGetValue(photoId, out var place) ? place.Group.Pictures[place.Index] : null;

    public DiscoveryDownloadImageList? Group(string categoryId) =>
        groups.Find(group => group.CategoryId.Equals(categoryId, StringComparison.OrdinalIgnoreCase));

    /// <summary>The pictures of a category and of its packs, which share its name.</summary>
    public IEnumerable<DiscoveryImageDownload> Named(string categoryName) =>
        groups.Where(group => group.CategoryName == categoryName).SelectMany(group => group.Pictures);

    /// <summary>False when the picture has a record already; that of a pack's picture then learns its pack.</summary>
    public bool Insert(DiscoveryImageDownload record)
    {
        var isNew = Add(record);
        if (isNew)
        {
            Save();
        }
        else if (record is { IsSubCategory: true, SubCatName: not "" })
        {
            Change(record.Photoid, known => known with
            {
                IsSubCategory = true,
                SubCatName = record.SubCatName,
                SubCategoryId = record.SubCategoryId == "" ? known.SubCategoryId : record.SubCategoryId,
            });
        }

        return isNew;
    }

    /// <summary>Does nothing for a picture without a record.</summary>
    public void Change(string photoId, Func<DiscoveryImageDownload, DiscoveryImageDownload> change)
    {
        if (Find(photoId) is { } before && change(before) is var after && after != before)
        {
            var (group, index) = places[photoId];
            group.Pictures[index] = after;
            Save();
        }
    }

    private bool Add(DiscoveryImageDownload record)
    {
        if (!record.IsWhole || places.ContainsKey(record.Photoid))
        {
            return false;
        }

        if (Group(record.CategoryId) is { } group)
        {
            group.Pictures.Add(record);
        }
        else
        {
            groups.Add(group = new(record));
        }

        places[record.Photoid] = (group, group.Count - 1);
        return true;
    }

    private void Save() => CatalogueXml.Write(FileName, All.ToArray().Select(DownloadDocument.Write));
}
