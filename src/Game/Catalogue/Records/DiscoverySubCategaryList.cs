namespace Pexlor;

/// <summary>One row of the catalogue's first tab.</summary>
/// <param name="Commentlist">Its tiles in their order.</param>
public sealed record DiscoverySubCategaryList(string CategoryId, string CategaryName, string CategoryType, IReadOnlyList<DiscoveryDataDeatilList> Commentlist)
{
    /// <summary>Its tiles, each with all that a tap on it needs.</summary>
    public IEnumerable<DiscoveryALLDataImageList> Items => Commentlist.Select(tile => new DiscoveryALLDataImageList
    {
        CategoryId = CategoryId,
        CategoryName = CategaryName,
        CategoryType = CategoryType,
        PhotoId = tile.PhotoId,
        PhotoName = tile.ImageName,
        PremiumFlag = tile.IsImagePriceTag,
        PremiumValue = tile.imgPriceValue,
        IsSubcategory = tile.isSubCategory,
        SubCategoryId = tile.SubCategoryId,
        SubCategoryName = tile.isSubCategory ? tile.ImageName : "",
        PuzzleCount = tile.PuzzleCount,
        SubCatePremiumFlag = tile.IsImagePriceTag,
        OrignalTag = tile.OrignalTag,
    });
}
