/*
 * Brings the catalogue and the collection into prepared states, one for each name given in a
 * SampleScene attribute. Bigger scenes build on smaller ones by yielding their routines:
 * FirstVisit opens the catalogue, Load reads the data without opening a screen, and Collect adds
 * taken, started and solved pictures. The scenes work on the app's own singletons, preferences and
 * settings, so what one step changes is what the next step finds. Data has to be settled before a
 * scene picks from the rows, and states that a screen reads on opening are set before it opens.
 */
using System.Collections;

namespace Pexlor;

/// <summary>Sample scenes of the catalogue and the collection.</summary>
internal static class CatalogueSamples
{
    private static DiscoveryScreenManager Catalogue => DiscoveryScreenManager.Instance;

    private static EpisodeScreen Home => EpisodeScreen.Instance!;

    /// <summary>
    /// Evaluated anew at each use, so it follows the rows as they are then. Before they are loaded
    /// there may be nothing in it.
    /// </summary>
    private static IEnumerable<DiscoveryALLDataImageList> Items => Catalogue.discoverySubCategaryList.SelectMany(row => row.Items);

    /// <summary>
    /// First throws when no row holds a pack, so scenes use this only after FirstVisit or Load.
    /// </summary>
    private static DiscoveryALLDataImageList Pack => Items.First(item => item.IsPack);

    [SampleScene("catalogue-new")]
    private static IEnumerator FirstVisit()
    {
        Home.ShowCatalogue();
        // Settled looks only at the present state. A frame passes first in which the opened screen
        // can start its loading, or the wait could end before the work began.
        yield return null;
        yield return Settled();
    }

    [SampleScene("catalogue")]
    private static IEnumerator Played()
    {
        // The pictures are taken before the catalogue opens. Nothing waits after opening it, so
        // scenes that build on this one add their own pause.
        yield return Collect();
        Home.ShowCatalogue();
    }

    [SampleScene("catalogue-banner")]
    private static IEnumerator Banner()
    {
        yield return FirstVisit();
        Scene.Find<BannerCarousel>()!.Node.Child("btn_right")!.Get<Button>()!.Press();
    }

    [SampleScene("catalogue-special")]
    private static IEnumerator SpecialRows()
    {
        yield return Load();
        // False sorts before true, so every category of another type moves ahead of the "Normal"
        // ones, and each group keeps its order because OrderBy is stable. It has to stand between
        // Load, which fills the list, and FirstVisit, which shows it.
        Catalogue.DiscoveryCategoryList = [.. Catalogue.DiscoveryCategoryList.OrderBy(category => category.CategoryType == "Normal")];
        StoredIds.NewCategories.Add(Catalogue.DiscoveryCategoryList.First(category => category.CategoryType == "Normal").CategoryId);
        yield return FirstVisit();
        Scene.Find<BannerCarousel>()!.Node.GetAbove<ScrollView>()!.Offset = 320;
    }

    [SampleScene("catalogue-award")]
    private static IEnumerator Award()
    {
        yield return Played();
        yield return Wait.Seconds(0.5);
        UserProfile.Instance.UpdateAchievementsProgress(AchievementId.BackgroundsUnlocked);
    }

    [SampleScene("catalogue-offline")]
    private static IEnumerator Offline()
    {
        yield return Played();
        yield return Wait.Seconds(1);
        // The connection goes only after the catalogue has been shown with its pictures, unlike in
        // FirstOffline, where it is gone before the catalogue opens.
        Platform.Current.Online = false;
    }

    [SampleScene("catalogue-first-offline")]
    private static void FirstOffline()
    {
        Platform.Current.Online = false;
        Prefs.SetInt(DiscoveryOffline.HasSeenFreePicturesKey, 1);
        Home.ShowCatalogue();
    }

    [SampleScene("catalogue-all")]
    private static void AllCategories() => Home.ShowCatalogue(DiscoveryTopTabSelection.All);

    [SampleScene("catalogue-saved-new")]
    private static void NothingSaved() => Home.ShowCatalogue(DiscoveryTopTabSelection.Saved);

    [SampleScene("category")]
    private static IEnumerator Category()
    {
        yield return Played();
        // CoverOf leaves the kind at Picture, so the record is not taken for a pack and its Folder
        // is the category's own id.
        NewArrivalScreen.Open(DiscoveryALLDataImageList.CoverOf(Catalogue.discoveryAllCategoryList.First(category => category.CategoryType == "Normal")));
    }

    [SampleScene("pack")]
    private static IEnumerator OneByOne()
    {
        yield return FirstVisit();
        Catalogue.OnPhotoContentButton(Pack);
    }

    [SampleScene("pack-offer")]
    private static IEnumerator WholePack()
    {
        yield return FirstVisit();
        Catalogue.CallSubcatagaryScreen(Pack);
    }

    [SampleScene("pack-confirm")]
    private static IEnumerator ConfirmPack()
    {
        yield return WholePack();
        yield return Wait.Seconds(0.5f);
        DownloadConfirmationPopup.Open(Pack);
    }

    [SampleScene("pack-own")]
    private static IEnumerator OwnPack()
    {
        yield return Load();
        Catalogue.Downloads.Buy(Pack, Currency.Coins, 0);
        // Waits for the database work of the purchase, so that the list opens on a pack that is
        // already recorded.
        yield return Settled();
        PictureListScreen.Open<DownloadScreen>(Pack);
    }

    [SampleScene("free-pictures-used")]
    private static IEnumerator QuotaUsed()
    {
        yield return FirstVisit();
        // The count is written straight to the preference, past the code that takes pictures, so
        // the catalogue is told to refresh afterwards.
        Prefs.SetInt(FreePictureQuota.TakenKey, FreePictureQuota.Limit);
        Catalogue.RefreshDiscoveryData();
        yield return Wait.Seconds(0.5f);
        Catalogue.OnPhotoContentButton(Items.First(item => item.PremiumFlag == PriceTag.Coins));
    }

    [SampleScene("picture-confirm")]
    private static IEnumerator ConfirmPicture()
    {
        yield return QuotaUsed();
        // Relies on QuotaUsed having left a screen with a PriceButton on top. The null-forgiving
        // marks check nothing, so a missing screen or button throws here.
        StackManager.Instance.PeekScreen()!.GetBelow<PriceButton>()!.Node.Get<Button>()!.Press();
    }

    [SampleScene("picture-free-today")]
    private static IEnumerator LastFreeOfTheDay()
    {
        yield return FirstVisit();
        yield return Wait.Seconds(0.5f);
        Catalogue.OnPhotoContentButton(Items.First(Catalogue.Downloads.IsFreeToday));
    }

    [SampleScene("collection")]
    private static IEnumerator Collection()
    {
        yield return Collect();
        Home.ShowMyPuzzles();
    }

    [SampleScene("collection-category")]
    private static IEnumerator OwnOfCategory()
    {
        yield return Collection();
        // Collect has taken pictures by now, so the list has a first entry. The screen is opened
        // by category name, not by id.
        OwnCategoryScreen.Open(Catalogue.discoveryDownloadImageList[0].CategoryName);
    }

    [SampleScene("collection-delete-help")]
    private static IEnumerator DeleteHelp()
    {
        // Set on the shared settings before the screen opens, so that the screen already meets the
        // new limit.
        FirebaseController.remoteConfig.deletephotohelp_limit = 1;
        yield return OwnOfCategory();
        yield return Wait.Seconds(1);
    }

    [SampleScene("free-pictures-removed")]
    private static void RemovedFreePictures()
    {
        // The first three stay listed and the rest are hidden: of five pictures, the last two go.
        FreePictures.All.Skip(3).ToList().ForEach(picture => Catalogue.FreeStandings.Hide(picture.Name));
        Home.ShowMyPuzzles();
    }

    [SampleScene("collection-free-removed")]
    private static IEnumerator CollectionWithoutFreePictures()
    {
        yield return Load();
        FreePictures.All.ToList().ForEach(picture => Catalogue.FreeStandings.Hide(picture.Name));
        // One free picture of the catalogue is taken, so the collection has a category to show
        // while its list of built-in free pictures is empty.
        Catalogue.StartDownLoad(Items.First(item => item.PremiumFlag == PriceTag.Free));
        yield return Settled();
        Home.ShowMyPuzzles();
    }

    [SampleScene("free-pictures-help")]
    private static void FirstHelp()
    {
        Home.ShowMyPuzzles();
        FreeImageText.Open(isFromMypuzzle: true);
    }

    [SampleScene("daily-tab-help")]
    private static IEnumerator SecondHelp()
    {
        yield return FirstVisit();
        FreeImageText.Open(isFromMypuzzle: false);
    }

    /// <summary>
    /// Both conditions are checked again until they hold together: the database is idle and the
    /// rows are built.
    /// </summary>
    private static object Settled() => Wait.Until(() => !DataBaseManager.Instance.IsBusy && Catalogue.Rows.IsDone);

    private static IEnumerator Load()
    {
        Catalogue.ReadDownloadImageData();
        yield return Settled();
    }

    /// <summary>Takes three pictures of the first ordinary row and one of each of the next, starts two, of which one was solved before, and solves another.</summary>
    private static IEnumerator Collect()
    {
        yield return Load();
        var rows = Catalogue.discoverySubCategaryList.Where(row => row.Cover.CategoryType == "Normal").Take(6).ToList();
        // The first row gives three pictures and each other row one, so six full rows give eight.
        // Indexes 0 to 2 are then of the first row, 3 of the second and 4 of the third. The steps
        // below use index 4, so at least three rows are needed.
        List<DiscoveryALLDataImageList> taken = [.. rows.Index().SelectMany(row => row.Item.Items.Take(row.Index == 0 ? 3 : 1))];
        foreach (var picture in taken)
        {
            Catalogue.StartDownLoad(picture);
            // Each download is finished before the next one starts.
            yield return Settled();
        }

        Catalogue.SetPuzzlePlayedCompleteData(taken[0].PhotoId, PuzzlePieces: 24);
        // The ages decide which game counts as played last: this one is of now, the next a day
        // old.
        SampleGames.Save(new SaveName(taken[0].PictureName, 140), 84, ago: TimeSpan.Zero);
        SampleGames.Save(new SaveName(taken[4].PictureName, 70), 20, ago: TimeSpan.FromDays(1));
        Catalogue.SetPuzzlePlayedCompleteData(taken[1].PhotoId, PuzzlePieces: 140);
        // Find can return the picture only because it was downloaded above.
        BannerChoice.LastPlayedImageInBanner(Catalogue.Store.Find(taken[1].PhotoId));
    }
}
