namespace Pexlor;

/// <summary>My puzzles: the started games, newest first, then the free pictures.</summary>
public sealed partial class DownloadMorePuzzleScreen : StartedGamesView
{
    public const string ScreenName = "DownloadMorePuzzleScreen";

    private const string List = "MainContent/Sheet/List";
    private const string Rows = List + "/Viewport/Content";

    [Child(List)] private ScrollView NewArrivalContent = null!;
    [Child(Rows + "/Last")] private StartedGameCard lastGame = null!;
    [Child(Rows + "/PhotoContent")] private TileGrid PhotoContent = null!;
    [Child(Rows + "/FreePictures")] private FreePicturesSection freePictures = null!;

    private IReadOnlyList<StartedGame> games = [];
    private List<StartedGame> tiledGames = [];

    protected override void Enable()
    {
        ArrangeAsPage();
        base.Enable();
        DiscoveryScreenManager.ReFreshDiscoveryData += Refresh;
        if (CategoryName is null)
        {
            // Whoever sees the game here needs no offer to continue it.
            SaveGameFileFinder.Instance.ForgetLastSaved();
        }

        if (Catalogue.shouldCountDeletePhotoSession && (CategoryName is not null || DiscoveryDownloadScreen.IsEmpty))
        {
            Catalogue.shouldCountDeletePhotoSession = false;
            if (HelpDeletePhotos.CountRun(Catalogue.Store.ShownCount))
            {
                Invoke(nameof(ShowDeletePhotoHelp), 1);
            }
        }
    }

    protected override void Disable()
    {
        base.Disable();
        DiscoveryScreenManager.ReFreshDiscoveryData -= Refresh;
    }

    protected override void Show(IReadOnlyList<StartedGame> startedGames)
    {
        games = CategoryName is null ? startedGames : [];
        var placeBefore = PlaceOfPictures();
        ShowStartedGames();
        SetDownloadDataOfSubCategory();
        freePictures.Node.ActiveSelf = CategoryName is null;
        if (freePictures.Node.ActiveSelf)
        {
            freePictures.Refresh(IsDeleting);
        }

        ShowDeleteMode();

        // Whoever comes back to the pictures finds them where they were, though the rows above have changed.
        var list = NewArrivalContent;
        if (list.Offset > 0 && placeBefore is { } before && before < list.Offset + list.ViewLength && PlaceOfPictures() is { } after)
        {
            list.Offset += after - before;
        }
    }

    private float? PlaceOfPictures()
    {
        if (freePictures is not { Node.ActiveSelf: true } first)
        {
            return null;
        }

        Layout.Settle();
        return NewArrivalContent.Content.Rect.Max.Y - (first.Node.LocalPosition.Y + first.Node.Rect.Max.Y);
    }

    private void ShowStartedGames()
    {
        // While choosing what to remove, the newest game is a tile like the others.
        lastGame.Node.ActiveSelf = games.Count > 0 && !IsDeleting;
        if (lastGame.Node.ActiveSelf)
        {
            lastGame.Show(games[0]);
        }

        tiledGames = [.. games.Skip(IsDeleting ? 0 : 1)];
        PhotoContent.Node.ActiveSelf = tiledGames.Count > 0;
    }
}
