namespace Pexlor;

/// <summary>One tile of a row.</summary>
/// <param name="PhotoId">Of a pack, its cover.</param>
/// <param name="OrignalTag">A pack's own price tag, whatever it shows; -1 for a picture.</param>
public sealed record DiscoveryDataDeatilList(
    string PhotoId, string ImageName, int IsImagePriceTag, int imgPriceValue, bool isSubCategory = false, string SubCategoryId = "", int PuzzleCount = 0, int OrignalTag = -1)
{
    /// <param name="data">An entry of the table.</param>
    /// <param name="isOwned">Of a pack, whether the player has it whole; only then does it wear its own tag.</param>
    public static DiscoveryDataDeatilList Of(DiscoveryData data, bool isOwned) => data.IsPack
        ? new(data.BundalImgId, data.SubCategoryName, isOwned ? data.PremiumFlag : PriceTag.Pack, data.PremiumValue, true, data.SubCategoryId, data.PuzzleCount, data.PremiumFlag)
        : new(data.PhotoId, data.PhotoName, data.PremiumFlag, data.PremiumValue);
}
