namespace Pexlor;

/// <summary>The background of a row that is not an ordinary one, or a country's flag: kept on the disk until its category changes.</summary>
public sealed record RowArt(string Folder, string Name, string DateKey, string Date)
{
    /// <summary>Of every row but a country's: its background is fetched once, and then kept.</summary>
    private const string DateWithoutChanges = "2018-12-12 05:50:39";

    private string? File => CataloguePicture.PathIn(Folder, Name);

    private bool IsFresh => File is { } file && !Freshness.IsCategoryUpdated(DateKey, Date) && SafeFile.Exists(file);

    public static RowArt BackgroundOf(DiscoveryCategory category) =>
        new("SpecialBg", $"{category.CategoryId}.png", $"{category.CategoryId}_Bannner", category.IsCountry ? category.CategoryUpdateDate : DateWithoutChanges);

    public static RowArt? FlagOf(DiscoveryCategory category) => category.CountryCode == ""
        ? null
        : new("CountryFlag", $"{category.CountryCode}.png", $"{category.CategoryId}_CountryCodeFlag", category.CategoryUpdateDate);

    /// <summary>Fetches ahead what the next country's row will show.</summary>
    public static void PreDownloadDisBgImage(DiscoveryCategory country)
    {
        foreach (var art in new[] { BackgroundOf(country), FlagOf(country) }.Where(art => art is { IsFresh: false }))
        {
            art!.Load(picture => picture?.Dispose());
        }
    }

    /// <summary>Answers with a picture that the caller owns; when a newer one cannot be fetched, with the old one, or none.</summary>
    public void Load(Action<Texture?> done)
    {
        if (IsFresh || File is null)
        {
            ReadFile();
            return;
        }

        DataBaseManager.Instance.DownloadPicture(Buckets.CategoryArt, Name, File, maxSide: 0, Keep, _ => ReadFile());

        void ReadFile() => MainQueue.Run(() => CataloguePicture.Load(File), done);

        void Keep(Texture picture)
        {
            Freshness.SaveCategoryDate(DateKey, Date);
            done(picture);
        }
    }
}
