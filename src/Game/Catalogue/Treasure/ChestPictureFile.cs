namespace Pexlor;

/// <summary>The pictures that have arrived for chests which are still waiting for others.</summary>
public sealed class ChestPictureFile
{
    public const string FileName = "Discovery/TreasureChestDownloadImageData.xml";

    private const string ChestAttribute = "TreasureChestId";

    private readonly List<(string ChestId, DiscoveryImageDownload Picture)> entries =
    [
        .. CatalogueXml.Read(FileName, DownloadDocument.Element)
            .Select(element => (ChestId: element.Text(ChestAttribute), Picture: DownloadDocument.Read(element)))
            .Where(entry => entry.Picture.IsWhole),
    ];

    public IReadOnlyList<(string ChestId, DiscoveryImageDownload Picture)> All => entries;

    public List<DiscoveryImageDownload> Of(string chestId) => [.. entries.Where(entry => entry.ChestId == chestId).Select(entry => entry.Picture)];

    public void InsertTreasureChestDownloadImageData(string chestId, DiscoveryImageDownload picture)
    {
        if (!Of(chestId).Exists(known => known.Photoid.Equals(picture.Photoid, StringComparison.OrdinalIgnoreCase)))
        {
            entries.Add((chestId, picture));
            Save();
        }
    }

    public void Remove(string chestId)
    {
        entries.RemoveAll(entry => entry.ChestId == chestId);
        Save();
    }

    private void Save() => CatalogueXml.Write(FileName, entries.ToArray().Select(entry =>
    {
        var element = DownloadDocument.Write(entry.Picture);
        element.SetAttributeValue(ChestAttribute, entry.ChestId);
        return element;
    }));
}
