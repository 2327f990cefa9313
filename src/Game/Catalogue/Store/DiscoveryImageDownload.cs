namespace Pexlor;

/// <summary>The record of a catalogue picture that belongs to the player.</summary>
public sealed record DiscoveryImageDownload
{
    /// <summary>The player's id when the picture came; empty when there was none yet.</summary>
    public string UniqueId { get; init; } = "";

    public string Photoid { get; init; } = "";

    /// <summary>Of a pack's picture, the pack's id. It names the picture's folder.</summary>
    public string CategoryId { get; init; } = "";

    public string CategoryName { get; init; } = "";

    public string CategoryType { get; init; } = "";

    public string ImageName { get; init; } = "";

    public bool IsSubCategory { get; init; }

    public string SubCategoryId { get; init; } = "";

    public string SubCatName { get; init; } = "";

    /// <summary>False once the player has removed it, and for a record from the cloud whose picture was not fetched yet.</summary>
    public bool IsImageDisplayInDownload { get; init; } = true;

    /// <summary>Its own price, as the table has it.</summary>
    public Price Price { get; init; }

    /// <summary>The price tag of the tile through which it was reached.</summary>
    public int TileTag { get; init; }

    /// <summary>What was taken for it. Files only tell whether it came free, so a record that was read says no more.</summary>
    public Payment Took { get; init; }

    /// <summary>The coins or tickets that were taken.</summary>
    public int Amount { get; init; }

    public PuzzleStanding Standing { get; init; } = PuzzleStanding.Untouched;

    public int PlayedCount { get; init; }

    /// <summary>Whether restoring from the cloud passes it over.</summary>
    public bool IgnoreInSync { get; init; }

    /// <summary>How files and the cloud have always told of its price: what was bought wears the tag of what was paid.</summary>
    public int PremiumFlag => Took switch
    {
        Payment.Coins => PriceTag.Coins,
        Payment.Tickets => PriceTag.Tickets,
        _ => Price.Tag,
    };

    /// <inheritdoc cref="PremiumFlag"/>
    public int PremiumValue => IsBought ? Amount : Price.Value;

    /// <inheritdoc cref="PremiumFlag"/>
    public int SubCatePremiumflag => IsBought && !IsSubCategory ? PremiumFlag : TileTag;

    /// <summary>Whether it was one of a day's free pictures, or had no price.</summary>
    public bool IsFromSubscription => Took is Payment.Free or Payment.Slot;

    /// <summary>Whether the cloud keeps a record of it: only what had a price, and did not come free.</summary>
    public bool IsPurchase =>
        !IsFromSubscription && (PremiumFlag is PriceTag.Coins or PriceTag.Tickets or PriceTag.Quota || (IsSubCategory && SubCatePremiumflag < PriceTag.Pack));

    /// <summary>How such a picture is unlocked, whichever way this one came: one of a bought pack as the pack is.</summary>
    public int Tag => PremiumFlag is PriceTag.Coins or PriceTag.Tickets or PriceTag.Video ? PremiumFlag : SubCatePremiumflag;

    public bool IsWhole => SafeName.IsValid(Photoid) && SafeName.IsValid(CategoryId);

    public DiscoveryALLDataImageList Item => new()
    {
        CategoryId = CategoryId,
        CategoryName = CategoryName,
        CategoryType = CategoryType,
        PhotoId = Photoid,
        PhotoName = ImageName,
        PremiumFlag = PremiumFlag,
        PremiumValue = PremiumValue,
        Kind = IsSubCategory ? PictureKind.OfPack : PictureKind.Picture,
        SubCategoryName = SubCatName,
        SubCatePremiumFlag = SubCatePremiumflag,
    };

    private bool IsBought => Took is Payment.Coins or Payment.Tickets;

    public static DiscoveryImageDownload Of(DiscoveryALLDataImageList picture) => new()
    {
        Photoid = picture.PhotoId,
        CategoryId = picture.CategoryId,
        CategoryName = picture.CategoryName,
        CategoryType = picture.CategoryType,
        ImageName = picture.PhotoName,
        IsSubCategory = picture.IsSubcategory,
        SubCategoryId = picture.SubCategoryId,
        SubCatName = picture.SubCategoryName,
        Price = new(picture.PremiumFlag, picture.PremiumValue),
        TileTag = picture.SubCatePremiumFlag,
    };
}
