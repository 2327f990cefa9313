namespace Pexlor;

/// <summary>A category's row on the first tab: its name, its newest pictures and the way to the rest.</summary>
public sealed class CategoryRow : Component
{
    private const int MostWithoutMore = 3;

    [Child("Img_Tab")] private DisSpecialBg background = null!;
    [Child("Text-title/CountryFlag")] private DisSpecialBg flag = null!;
    [Child("Text-title/txt-title")] private Text title = null!;
    [Child("Text-title/NewTag")] private Node newTag = null!;
    [Child("Text-title/btn-Next")] private Node nextCountry = null!;
    [Child("Text-title/txt-more")] private Node more = null!;
    [Child("Strip")] private ArrowStrip strip = null!;
    [Child("Strip/Viewport/Content/MorePuzzle")] private Node MorePuzzle = null!;

    private string place = "";
    private DiscoveryCategory? shown;

    private static DiscoveryScreenManager Catalogue => DiscoveryScreenManager.Instance;

    public void Show(DiscoveryCategory category)
    {
        var row = Catalogue.Rows.Of(place = category.CategoryId);
        var present = Catalogue.DiscoveryCountryCategoryList.FirstOrDefault(country => country.CategoryId == row?.Cover.CategoryId) ?? category;
        if (shown?.CategoryId != present.CategoryId)
        {
            strip.Scroll.Offset = 0;
        }

        shown = present;
        Node.Name = place;
        title.Value = DiscoveryLocalization.GetLocalizedText(shown.CategoryName);
        background.Show(shown.CategoryType == "Normal" ? null : RowArt.BackgroundOf(shown));
        flag.Show(RowArt.FlagOf(shown));
        newTag.ActiveSelf = shown.CategoryType is "Normal" or "Special" && StoredIds.NewCategories.Contains(shown.CategoryId);
        nextCountry.ActiveSelf = shown.IsCountry && Catalogue.DiscoveryCountryCategoryList.Count > 1;
        MorePuzzle.ActiveSelf = row?.Items.Count > MostWithoutMore;
        more.ActiveSelf = MorePuzzle.ActiveSelf && !nextCountry.ActiveSelf;

        var items = row?.Items;
        foreach (var (index, tile) in strip.Hold<ImageDetails>("Catalogue/Tile", items?.Count ?? RowTiles.Limit).Index())
        {
            tile.Show(items?[index]);
        }

        if (row is null)
        {
            Catalogue.Rows.Prefer(place);
        }
    }

    private void OnNewArrivalButttonPressed()
    {
        if (shown is null)
        {
            return;
        }

        StoredIds.NewCategories.Remove(shown.CategoryId);
        newTag.ActiveSelf = false;
        if (MorePuzzle.ActiveSelf || shown.IsCountry)
        {
            NewArrivalScreen.Open(DiscoveryALLDataImageList.CoverOf(shown));
        }
    }

    private void OnCountryNextButtonClick()
    {
        if (!ConnectionLost.OpenIfOffline())
        {
            DataBaseManager.Instance.GetCountryCategoryData(place);
        }
    }
}
