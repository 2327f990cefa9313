namespace Pexlor;

/// <summary>What a tile stands for, with all that is needed to take it: a picture, a picture of a pack, or a whole pack.</summary>
public sealed record DiscoveryALLDataImageList
{
    /// <summary>Of a pack's picture, the pack's id.</summary>
    public string CategoryId { get; init; } = "";

    /// <summary>Of a whole pack, its cover.</summary>
    public string PhotoId { get; init; } = "";

    /// <summary>In English; of a whole pack, the pack's name.</summary>
    public string PhotoName { get; init; } = "";

    public int PremiumFlag { get; init; }

    public int PremiumValue { get; init; }

    /// <summary>Of a whole pack, its id.</summary>
    public string SubCategoryId { get; init; } = "";

    public PictureKind Kind { get; init; }

    /// <summary>Of a pack's picture too, the name of the category.</summary>
    public string CategoryName { get; init; } = "";

    public string CategoryType { get; init; } = "";

    public string SubCategoryName { get; init; } = "";

    /// <summary>The number of pictures in the pack.</summary>
    public int PuzzleCount { get; init; }

    /// <summary>The tag of the tile through which the picture was reached.</summary>
    public int SubCatePremiumFlag { get; init; }

    public int SubCatePremiumValue { get; init; }

    /// <summary>The pack's own tag.</summary>
    public int OrignalTag { get; init; } = -1;

    public bool IsPack => Kind == PictureKind.Pack;

    /// <summary>Whether it is a pack or lies in one.</summary>
    public bool IsSubcategory => Kind != PictureKind.Picture;

    /// <summary>The category or pack in whose folder its picture lies, and under which the table lists what it holds.</summary>
    public string Folder => IsPack ? SubCategoryId : CategoryId;

    /// <summary>Its key in the picture table, which also names its download.</summary>
    public string Id => IsPack ? DiscoveryData.PackPrefix + SubCategoryId : PhotoId;

    /// <summary>Its name in saved games: "Mountain lake,img_12_7".</summary>
    public string PictureName => CataloguePicture.NameOf(CategoryId, PhotoId, PhotoName);

    /// <summary>The cover of a category, which stands for the list of its pictures.</summary>
    public static DiscoveryALLDataImageList CoverOf(DiscoveryCategory category) => new()
    {
        CategoryId = category.CategoryId,
        CategoryName = category.CategoryName,
        CategoryType = category.CategoryType,
        PhotoId = category.PhotoId,
        PhotoName = category.CategoryName,
    };

    /// <summary>The record of an entry that was found in the list which this pack or cover stands for.</summary>
    public DiscoveryALLDataImageList Holding(DiscoveryData entry)
    {
        var picture = new DiscoveryALLDataImageList
        {
            CategoryId = entry.CategoryId,
            CategoryName = CategoryName,
            CategoryType = CategoryType,
            PhotoId = entry.ShownId,
            PhotoName = entry.PhotoName,
            PremiumFlag = entry.PremiumFlag,
            PremiumValue = entry.PremiumValue,
            SubCatePremiumFlag = entry.PremiumFlag,
        };
        if (IsPack)
        {
            return picture with
            {
                Kind = PictureKind.OfPack,
                SubCategoryName = SubCategoryName,
                PuzzleCount = PuzzleCount,
                SubCatePremiumFlag = PremiumFlag,
                SubCatePremiumValue = PremiumValue,
                OrignalTag = OrignalTag,
            };
        }

        // A picture that names a pack leads to that pack, as the pack's own entry does.
        return !SafeName.IsValid(entry.SubCategoryId) ? picture : picture with
        {
            Kind = entry.SubCategoryId == entry.CategoryId ? PictureKind.OfPack : PictureKind.Pack,
            SubCategoryId = entry.SubCategoryId,
            SubCategoryName = entry.SubCategoryName,
            PhotoName = entry.SubCategoryName,
            PuzzleCount = entry.PuzzleCount,
            PremiumFlag = PriceTag.Pack,
            OrignalTag = entry.PremiumFlag,
        };
    }
}
