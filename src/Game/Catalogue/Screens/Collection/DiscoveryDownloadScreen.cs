/*
 * Lays out the player's collection from the started games handed to Show and from the picture
 * store and free standings of the catalogue. Show fills the sections from top to bottom and hides
 * those without content. Category tiles are kept between calls and filled again, so a refresh
 * creates or destroys only the difference. While enabled, the screen also listens for catalogue
 * refreshes.
 */
namespace Pexlor;

/// <summary>My collection: the game played last, the other started ones, a tile for each category of which the player has pictures, and the free pictures.</summary>
public sealed partial class DiscoveryDownloadScreen : StartedGamesView
{
    public const string ScreenName = "MyPuzzleSection";

    private const string Content = "Viewport/Content/";

    /// <summary>
    /// The tile at an index shows the cover at the same index. SetDownloadData keeps the list free
    /// of destroyed tiles.
    /// </summary>
    private readonly List<CategoryTile> categoryTiles = [];

    [Child(Content + "Intro_txt")] private Node Intro_txt = null!;
    [Child(Content + "LastPlayed/Last")] private StartedGameCard lastGame = null!;
    [Child(Content + "Started")] private Node started = null!;
    [Child(Content + "Started/Strip")] private ArrowStrip startedStrip = null!;
    [Child(Content + "NoimageContent")] private Node NoimageContent = null!;
    [Child(Content + "CategoryContent")] private Node CategoryContent = null!;
    [Child(Content + "CategoryContent/PhotoContent")] private Node PhotoContent = null!;
    [Child(Content + "FreeImageContent")] private Node FreeImageContent = null!;
    [Child(Content + "FreeImageContent/Strip")] private ArrowStrip FreePhotocontent = null!;
    [Child(Content + "NoFreeImageContent")] private Node NoFreeImageContent = null!;

    /// <summary>Whether there is nothing to show beside the free pictures.</summary>
    public static bool IsEmpty => Catalogue.Store.ShownCount == 0 && !ListedTreasures.Any();

    private static DiscoveryScreenManager Catalogue => DiscoveryScreenManager.Instance;

    protected override void Enable()
    {
        base.Enable();

        // Whoever sees the game here needs no offer to continue it.
        SaveGameFileFinder.Instance.ForgetLastSaved();
        // The event belongs to the class and outlives this screen, so Disable must take the
        // handler off again. Subscribing before the two calls below means that a refresh raised
        // during them is not missed.
        DiscoveryScreenManager.ReFreshDiscoveryData += Refresh;
        DataBaseManager.Instance.DownloadLocalizationFile();
        DataBaseManager.Instance.GetDiscoveryAllCategoryOnAllCategoryTab();
    }

    protected override void Disable()
    {
        base.Disable();
        DiscoveryScreenManager.ReFreshDiscoveryData -= Refresh;
    }

    protected override void Show(IReadOnlyList<StartedGame> games)
    {
        // The parent is switched, so the whole section goes and not just the card.
        lastGame.Node.Parent!.ActiveSelf = games.Count > 0;
        if (games.Count > 0)
        {
            lastGame.Show(games[0]);
        }

        // The first game is already on the card above. With a single game nothing is left here and
        // the section is hidden.
        var others = games.Skip(1).Take(RowTiles.Limit).ToList();
        started.ActiveSelf = others.Count > 0;
        foreach (var (tile, game) in startedStrip.Hold<PictureTile>("Catalogue/StartedTile", others.Count).Zip(others))
        {
            tile.Show(game);
        }

        var free = Catalogue.FreeStandings.Listed;
        FreeImageContent.ActiveSelf = free.Count > 0;
        NoFreeImageContent.ActiveSelf = free.Count == 0;
        // The list itself is not cut: Zip stops at the last tile, so pictures beyond the limit are
        // passed over.
        foreach (var (tile, picture) in FreePhotocontent.Hold<PictureTile>("Catalogue/FreeTile", Math.Min(free.Count, RowTiles.Limit)).Zip(free))
        {
            tile.Show(picture);
        }

        SetDownloadData();
        ShowTreasures();
        // Started games do not count for IsEmpty, so this notice can stand below a game of a free
        // picture.
        NoimageContent.ActiveSelf = IsEmpty;
        Intro_txt.ActiveSelf = CategoryContent.ActiveSelf = !IsEmpty;
    }

    private static void OnMoreButtonClick() => DownloadMorePuzzleScreen.OpenPage();

    private static void OnBringBackButtonPressed() => Catalogue.FreeStandings.BringBack();

    private static void OnDiscoverImageButtonPressed() => EpisodeScreen.Instance?.ShowCatalogue();

    // The packs of a category share its tile. Pictures may have come since it was renamed, but it keeps one name here.
    private void SetDownloadData()
    {
        // DistinctBy keeps the first group of each name, so a category and two packs under one
        // name give one tile. First relies on a displayed group having at least one shown picture.
        var covers = Catalogue.Store.Groups
            .Where(group => group.IsDisplayImageInDownload)
            .DistinctBy(group => group.CategoryName)
            .Select(group => group.Shown.First().Item with { CategoryName = group.CategoryName })
            .ToList();
        // With five tiles and three covers, the last two go. They are destroyed at once because
        // the next line finds them by IsDestroyed.
        categoryTiles.Skip(covers.Count).ToList().ForEach(tile => tile.Node.DestroyNow());
        categoryTiles.RemoveAll(tile => tile.IsDestroyed);
        foreach (var (index, cover) in covers.Index())
        {
            // The index rises by one and the list grows with it, so they are equal exactly when a
            // tile is missing.
            if (index == categoryTiles.Count)
            {
                categoryTiles.Add(Template.Spawn<CategoryTile>("Catalogue/CategoryTile", PhotoContent));
                categoryTiles[index].Node.SiblingIndex = index;
                // Set once for each tile: the handler receives the cover, so a tile that is filled
                // again needs no new one.
                categoryTiles[index].OnPick = OnMorePuzzleButttonPressed;
            }

            categoryTiles[index].Show(cover);
        }
    }

    /// <summary>
    /// The name is passed because one tile can stand for several folders that share it.
    /// </summary>
    private void OnMorePuzzleButttonPressed(DiscoveryALLDataImageList cover) => OwnCategoryScreen.Open(cover.CategoryName);
}
