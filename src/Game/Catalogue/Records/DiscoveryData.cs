namespace Pexlor;

/// <summary>One entry of the picture table: a picture, or a whole pack as it stands in its category.</summary>
public sealed record DiscoveryData
{
    public const string PackPrefix = "bundal_";

    public string PhotoId { get; init; } = "";

    /// <summary>Of a pack's picture, the pack's id.</summary>
    public string CategoryId { get; init; } = "";

    public string PhotoName { get; init; } = "";

    /// <summary>One of the <see cref="PriceTag"/>s.</summary>
    public int PremiumFlag { get; init; }

    public int PremiumValue { get; init; }

    /// <summary>The picture on a pack's cover.</summary>
    public string BundalImgId { get; init; } = "";

    public string SubCategoryId { get; init; } = "";

    public string SubCategoryName { get; init; } = "";

    public int PuzzleCount { get; init; }

    public bool IsPack => PhotoId.Contains("bundal", StringComparison.Ordinal);

    /// <summary>The picture that its tile shows.</summary>
    public string ShownId => IsPack ? BundalImgId : PhotoId;

    /// <summary>Whether its ids can name files and folders, and a picture's also its saved games.</summary>
    public bool IsWhole => SafeName.IsValid(ShownId) && SafeName.IsValid(CategoryId)
        && (IsPack ? SafeName.IsValid(SubCategoryId) : CataloguePicture.Parse(CataloguePicture.NameOf(CategoryId, PhotoId)) == (CategoryId, PhotoId));

    public static DiscoveryData From(Func<string, string> value) => new()
    {
        PhotoId = value(nameof(PhotoId)).Trim(),
        CategoryId = value(nameof(CategoryId)),
        PhotoName = value(nameof(PhotoName)),
        PremiumFlag = value(nameof(PremiumFlag)).TryParseInt(),
        PremiumValue = value(nameof(PremiumValue)).TryParseInt(),
        BundalImgId = value(nameof(BundalImgId)).Trim(),
        SubCategoryId = value(nameof(SubCategoryId)) is var pack and not "0" ? pack : "",
        SubCategoryName = value("SubCatName"),
        PuzzleCount = value("PhotoCount").TryParseInt(),
    };
}
