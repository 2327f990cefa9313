namespace Pexlor;

/// <summary>One category of the catalogue.</summary>
public sealed record DiscoveryCategory
{
    public string CategoryId { get; init; } = "";

    /// <summary>In English. A category and its packs are tied together by it.</summary>
    public string CategoryName { get; init; } = "";

    /// <summary>Holds "Normal", "Pack", "Special", "Festival" or "Country"; the last two with a country's code, as in "Country_FR".</summary>
    public string CategoryType { get; init; } = "";

    public int OrderNo { get; init; }

    /// <summary>3 for countries and festivals, 1 for the first tab, 2 for what only the list of all categories shows.</summary>
    public int PromotedFlag { get; init; }

    /// <summary>The picture on its cover.</summary>
    public string PhotoId { get; init; } = "";

    public string CategoryUpdateDate { get; init; } = "";

    public int IsShuffle { get; init; }

    public int PhotoCount { get; init; }

    public int VideoCount { get; init; }

    public int TicketCount { get; init; }

    public int CoinCount { get; init; }

    /// <summary>The ids of related categories, joined by commas.</summary>
    public string RelateGroups { get; init; } = "";

    /// <summary>Its packs with their sizes, as in "p1_12,p2_5".</summary>
    public string SubCatCount { get; init; } = "";

    public bool IsCountry => Is("Country");

    public string CountryCode => IsCountry && CategoryType.Split('_') is [_, var code, ..] ? code : "";

    /// <summary>Whether it has all that a row needs. Its id names a folder.</summary>
    public bool IsWhole => SafeName.IsValid(CategoryId) && CategoryName != "" && CategoryType != "" && CategoryUpdateDate != "" && PhotoId != "";

    public string[] RelatedIds => RelateGroups.Split(',', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Its pictures, those of its packs included.</summary>
    public int TotalCount => PhotoCount + Packs.Sum(pack => pack.Size);

    /// <summary>The tiles that list it whole: its pictures, and one for each pack.</summary>
    public int EntryCount => PhotoCount + Packs.Count();

    /// <summary>The folders of its pictures: its own, and one for each pack.</summary>
    public IEnumerable<string> Folders => [CategoryId, .. Packs.Select(pack => pack.Id)];

    private IEnumerable<(string Id, int Size)> Packs =>
        SubCatCount.Split(',').Select(pack => pack.Split('_')).Where(parts => parts.Length > 1).Select(parts => (parts[0], parts[1].TryParseInt()));

    /// <summary>Reads a row of the table or an element of a file, whose attributes differ only in the name of the order.</summary>
    public static DiscoveryCategory From(Func<string, string> value, string order = nameof(OrderNo)) => new()
    {
        CategoryId = value(nameof(CategoryId)),
        CategoryName = value(nameof(CategoryName)),
        CategoryType = value(nameof(CategoryType)),
        OrderNo = value(order).TryParseInt(),
        PromotedFlag = value(nameof(PromotedFlag)).TryParseInt(),
        PhotoId = value(nameof(PhotoId)).Trim(),
        CategoryUpdateDate = value(nameof(CategoryUpdateDate)),
        IsShuffle = value(nameof(IsShuffle)).TryParseInt(),
        PhotoCount = value(nameof(PhotoCount)).TryParseInt(),
        VideoCount = value(nameof(VideoCount)).TryParseInt(),
        TicketCount = value(nameof(TicketCount)).TryParseInt(),
        CoinCount = value(nameof(CoinCount)).TryParseInt(),
        RelateGroups = value(nameof(RelateGroups)),
        SubCatCount = value(nameof(SubCatCount)),
    };

    public bool Is(string kind) => CategoryType.Contains(kind, StringComparison.Ordinal);

    /// <summary>Whether a player in that country is shown it. Without a country there are no countries or festivals.</summary>
    public bool IsListedIn(string countryCode) =>
        IsWhole && (Is("Normal") || Is("Special") || Is("Pack") || ((IsCountry || Is("Festival")) && countryCode != "" && Is(countryCode.ToUpperInvariant())));

    /// <summary>The number of pictures in one of its packs; 0 for a pack that it does not name.</summary>
    public int FindSubCategoryPuzzleCount(string packId) => Packs.LastOrDefault(pack => pack.Id == packId).Size;
}
