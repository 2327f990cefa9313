namespace Pexlor;

// The two lists of categories: from the cloud when the catalogue has changed, and otherwise, or when that fails, from their files.
public sealed partial class DataBaseManager
{
    private const int CountryFlag = 3;
    private const string HomeDateKey = "IsCategoryUpdate";
    private const string ThumbnailDateKey = "_Thumbnail";
    private const string AllDateKey = "IsAllCategoryUpdate";
    private const string RenewHomeKey = "CountryWiseCategoryUpdate";
    private const string RenewAllKey = "AllCategoryCall_OnUpdate";
    private const string AskedForCountriesKey = "CategoriesAskedForCountries";

    private readonly List<Action> waitingForAllCategories = [];
    private HashSet<string> AllCatListForNewTag = [];

    /// <summary>Thumbnails that are shown may no longer be the right ones.</summary>
    public static event Action? OnThumbnailsForgotten;

    /// <summary>The catalogue has changed since the lists on the disk were made.</summary>
    public static bool AreCategoriesOld => Freshness.IsCategoryUpdated(HomeDateKey, Freshness.CatalogueDate);

    /// <summary>The categories of the first tab are on their way.</summary>
    public bool IsLoadingCategories { get; private set; }

    public bool IsAllCategoryCallFunctionCalling { get; private set; }

    private static DiscoveryScreenManager Catalogue => DiscoveryScreenManager.Instance;

    private static string Country => DataManagerScript.Instance.CountryCode;

    /// <summary>The lists were made before the player's computer had a region, and so without countries.</summary>
    private static bool LacksCountries => Country != "" && Prefs.GetInt(AskedForCountriesKey) == 0 && CategoryFile.Countries.Read().Count == 0;

    /// <summary>Loads the categories of the first tab unless they are there, and then whichever of their rows are missing.</summary>
    public void GetCategoryListData()
    {
        GetDiscoveryAllCategoryOnAllCategoryTab();
        DownloadLocalizationFile();
        if (Catalogue.DiscoveryCategoryList.Count > 0)
        {
            GetDiscoveryDataImageList();
            return;
        }

        if (IsLoadingCategories)
        {
            return;
        }

        var date = Freshness.CatalogueDate;
        if (!Freshness.IsCategoryUpdated(HomeDateKey, date) && Prefs.GetInt(RenewHomeKey) != 3 && !LacksCountries && ReadCategoryXmlData())
        {
            GetDiscoveryDataImageList();
            return;
        }

        IsLoadingCategories = true;
        QueryCategories([1], (found, isWhole) =>
        {
            IsLoadingCategories = false;
            if (found is null)
            {
                ReadCategoryXmlData();
            }
            else
            {
                AfterGetCategoryData(found, isWhole ? date : null);
            }

            GetDiscoveryDataImageList();
        });
    }

    /// <summary>Loads the list of all categories unless it is there.</summary>
    /// <param name="then">Called once that has ended, well or not; at once when nothing had to be asked.</param>
    public void GetDiscoveryAllCategoryOnAllCategoryTab(Action? then = null)
    {
        if (Catalogue.discoveryAllCategoryList.Count == 0 && !IsAllCategoryCallFunctionCalling)
        {
            LoadAllCategories();
        }

        if (then is not null && IsAllCategoryCallFunctionCalling)
        {
            waitingForAllCategories.Add(then);
        }
        else
        {
            then?.Invoke();
        }
    }

    /// <summary>Switches the country row to the next country that has pictures.</summary>
    /// <param name="place">The row.</param>
    /// <param name="step">How many countries on from the one that it shows.</param>
    public void GetCountryCategoryData(string place, int step = 1)
    {
        var countries = Catalogue.DiscoveryCountryCategoryList.ToList();
        if (countries.FindIndex(country => country.CategoryId == Catalogue.Rows.Of(place)?.Cover.CategoryId) is >= 0 and var shown && step < countries.Count)
        {
            Catalogue.Rows.Fill(place, countries[(shown + step) % countries.Count], whenEmpty: () => GetCountryCategoryData(place, step + 1));
            RowArt.PreDownloadDisBgImage(countries[(shown + step + 1) % countries.Count]);
        }
    }

    private static void GetDiscoveryDataImageList()
    {
        Catalogue.Rows.Start(Catalogue.DiscoveryCategoryList);
        DiscoveryScreenManager.AnnounceLists();
    }

    /// <summary>Players whose country has no category begin with the first one, so that they too can earn the award for country puzzles.</summary>
    private static bool HasRow(DiscoveryCategory category)
    {
        var countries = Catalogue.DiscoveryCountryCategoryList;
        return category.IsListedIn(Country)
            || (Country != "" && countries is [var first, ..] && first.CategoryId == category.CategoryId && !countries.Any(country => country.IsListedIn(Country)));
    }

    private static bool ReadCategoryXmlData()
    {
        var home = CategoryFile.Home.Read();
        if (home.Count > 0)
        {
            var ordered = CategoryOrder.FromFiles(home, Catalogue.discoveryAllCategoryList, Catalogue.Store, FirebaseController.remoteConfig);
            Catalogue.DiscoveryCountryCategoryList = [.. CategoryFile.Countries.Read().Concat(home).Where(category => category.IsCountry).DistinctBy(category => category.CategoryId)];
            Catalogue.DiscoveryCategoryList = [.. ordered.Where(HasRow)];
        }

        return home.Count > 0;
    }

    /// <summary>Lets go of the thumbnails of changed categories, so that those of newly painted pictures are fetched.</summary>
    private static void ForgetOldThumbnails(List<DiscoveryCategory> found)
    {
        var changed = found.FindAll(category => category.IsWhole && Freshness.IsCategoryUpdated(category.CategoryId + ThumbnailDateKey, category.CategoryUpdateDate));
        if (changed.Count > 0 && CataloguePicture.DeleteThumbnails(changed.SelectMany(category => category.Folders).ToHashSet().Contains))
        {
            using (SafeFile.Together())
            {
                changed.ForEach(category => Freshness.SaveCategoryDate(category.CategoryId + ThumbnailDateKey, category.CategoryUpdateDate));
            }

            Runtime.Raise(OnThumbnailsForgotten, "A thumbnail");
        }
    }

    /// <param name="found">All that the queries gave.</param>
    /// <param name="date">None when the countries are missing, so that the next start asks again.</param>
    private void AfterGetCategoryData(List<DiscoveryCategory> found, string? date)
    {
        var countries = Catalogue.DiscoveryCountryCategoryList = [.. found.Where(category => category.IsCountry && category.IsWhole)];
        Catalogue.DiscoveryCategoryList = CategoryOrder.WithFavouriteRaised(found.Where(HasRow), Catalogue.Store);
        if (countries.ToList().FindIndex(HasRow) is >= 0 and var own)
        {
            RowArt.PreDownloadDisBgImage(countries[(own + 1) % countries.Count]);
        }

        using var step = SafeFile.Together();
        foreach (var category in Catalogue.DiscoveryCategoryList.Where(category => AllCatListForNewTag.Count > 0 && !AllCatListForNewTag.Contains(category.CategoryId)))
        {
            StoredIds.NewCategories.Add(category.CategoryId);
        }

        // The files keep what other countries are shown, for players who change their region.
        CategoryFile.Home.Write(found);
        CategoryFile.Countries.Write(countries);
        if (date is not null)
        {
            Freshness.SaveCategoryDate(HomeDateKey, date);
            Prefs.SetInt(RenewHomeKey, 4);
            Prefs.SetInt(AskedForCountriesKey, Country == "" ? 0 : 1);
        }
    }

    private void LoadAllCategories()
    {
        var (date, kept) = (Freshness.CatalogueDate, CategoryFile.All.Read());
        if (kept.Count > 0)
        {
            // Also while it is renewed: the first tab's rows are ordered by it.
            ShowAllCategories(kept);
            if (!IsInternetAvailable() || (!Freshness.IsCategoryUpdated(AllDateKey, date) && Prefs.GetInt(RenewAllKey) != 1 && !LacksCountries))
            {
                return;
            }
        }

        StoredIds.NewCategories.Clear();
        AllCatListForNewTag = [.. kept.Select(category => category.CategoryId)];
        IsAllCategoryCallFunctionCalling = true;
        QueryCategories([1, 2], (found, isWhole) =>
        {
            IsAllCategoryCallFunctionCalling = false;
            ShowAllCategories(found ?? kept);
            if (isWhole && found is { Count: > 0 })
            {
                using var step = SafeFile.Together();
                CategoryFile.All.Write(found);
                Freshness.SaveCategoryDate(AllDateKey, date);
                Prefs.SetInt(RenewAllKey, 2);
            }

            Action[] waiting = [.. waitingForAllCategories];
            waitingForAllCategories.Clear();
            Array.ForEach(waiting, then => Runtime.Guard(then, this));
        });

        static void ShowAllCategories(List<DiscoveryCategory> categories)
        {
            Catalogue.discoveryAllCategoryList = [.. categories.Where(category => category.IsListedIn(Country))];
            DiscoveryScreenManager.AnnounceLists();
        }
    }

    /// <summary>Asks for the countries, if the player has one, and then for each flag in turn. Only the countries may fail without all failing.</summary>
    private void QueryCategories(int[] flags, Action<List<DiscoveryCategory>?, bool> done)
    {
        var (found, isWhole) = (new List<DiscoveryCategory>(), true);
        Ask(Country == "" ? flags : [CountryFlag, .. flags]);

        void Ask(int[] left)
        {
            if (left is not [var flag, .. var rest])
            {
                ForgetOldThumbnails(found);
                done([.. found.DistinctBy(category => category.CategoryId)], isWhole);
                return;
            }

            QueryCategories(flag, flag == CountryFlag ? 25 : 40, found.AddRange, hasCome =>
            {
                isWhole &= hasCome;
                if (hasCome || flag == CountryFlag)
                {
                    Ask(rest);
                }
                else
                {
                    done(null, false);
                }
            });
        }
    }
}
