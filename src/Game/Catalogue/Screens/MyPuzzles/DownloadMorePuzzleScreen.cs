namespace Pexlor;

/// <summary>My puzzles: the started games, newest first, then the free pictures. The bin deletes games, and only hides free pictures.</summary>
public sealed class DownloadMorePuzzleScreen : StartedGamesView
{
    public const string ScreenName = "DownloadMorePuzzleScreen";

    private const string List = "MainContent/Sheet/List";
    private const string Rows = List + "/Viewport/Content";

    [Child(".")] private Bin bin = null!;
    [Child("MainContent/Header/btn_back")] private Node backButton = null!;
    [Child(List)] private ScrollView NewArrivalContent = null!;
    [Child(Rows + "/Prompt")] private Node prompt = null!;
    [Child(Rows + "/Last")] private StartedGameCard lastGame = null!;
    [Child(Rows + "/PhotoContent")] private TileGrid PhotoContent = null!;
    [Child(Rows + "/FreePictures")] private FreePicturesSection freePictures = null!;
    [Child(Rows + "/RoomForBar")] private Node roomForBar = null!;

    private IReadOnlyList<StartedGame> games = [];
    private List<StartedGame> tiledGames = [];

    private IEnumerable<string> ListedFree => freePictures.Listed.Select(entry => entry.Picture.Name);

    /// <summary>Opens the list over the collection, of which it is a part.</summary>
    public static void OpenPage() =>
        StackManager.Instance.SpawnUIScreen<DownloadMorePuzzleScreen>(ScreenName, screen => screen.Node.Get<ScreenStyle>()!.Kind = ScreenKind.Page);

    protected override void Wake()
    {
        bin.OnToggled += () =>
        {
            NewArrivalContent.Offset = 0;
            Refresh();
        };
        bin.OnMarked += ShowChoices;
        bin.OnRemove += OnDeleteContentButtonPressed;
    }

    protected override void Enable()
    {
        backButton.ActiveSelf = Node.Get<ScreenStyle>()!.Kind == ScreenKind.Page;
        base.Enable();
        DiscoveryScreenManager.ReFreshDiscoveryData += Refresh;

        // Whoever sees the game here needs no offer to continue it.
        SaveGameFileFinder.Instance.ForgetLastSaved();
        if (DiscoveryDownloadScreen.IsEmpty)
        {
            // An empty collection begins the count anew.
            HelpDeletePhotos.IsDue();
        }
    }

    protected override void Disable()
    {
        base.Disable();
        DiscoveryScreenManager.ReFreshDiscoveryData -= Refresh;
    }

    protected override void Show(IReadOnlyList<StartedGame> startedGames)
    {
        games = startedGames;
        var placeBefore = PlaceOfPictures();
        ShowStartedGames();
        freePictures.Refresh(bin.IsChoosing);
        ShowChoices();

        // Whoever comes back to the pictures finds them where they were, though the rows above have changed.
        var list = NewArrivalContent;
        if (list.Offset > 0 && placeBefore < list.Offset + list.ViewLength)
        {
            list.Offset += PlaceOfPictures() - placeBefore;
        }
    }

    private float PlaceOfPictures()
    {
        Layout.Settle();
        return NewArrivalContent.Content.Rect.Max.Y - (freePictures.Node.LocalPosition.Y + freePictures.Node.Rect.Max.Y);
    }

    private void ShowStartedGames()
    {
        // While choosing what to remove, the newest game is a tile like the others.
        lastGame.Node.ActiveSelf = games.Count > 0 && !bin.IsChoosing;
        if (lastGame.Node.ActiveSelf)
        {
            lastGame.Show(games[0]);
        }

        tiledGames = [.. games.Skip(bin.IsChoosing ? 0 : 1)];
        PhotoContent.Node.ActiveSelf = tiledGames.Count > 0;
    }

    private void ShowChoices()
    {
        // Whoever clears away all their games does not mean the free pictures too.
        bin.Offer(games.Count > 0 ? games.Select(game => game.Name.FileName) : ListedFree);
        prompt.ActiveSelf = roomForBar.ActiveSelf = bin.IsChoosing;
        PhotoContent.Show<PictureTile>(tiledGames.Count, (tile, index) =>
        {
            tile.Show(tiledGames[index]);
            tile.LetChoose(bin, tiledGames[index].Name.FileName);
        });
        foreach (var (picture, tile) in freePictures.Listed)
        {
            tile.LetChoose(bin, picture.Name);
        }
    }

    private void OnDeleteContentButtonPressed()
    {
        var (doomed, hidden) = (games.Select(game => game.Name).Where(name => bin.IsMarked(name.FileName)).ToList(), ListedFree.Where(bin.IsMarked).ToList());
        bin.Remove(doomed.Count == 1 ? "txt_removeOneGame" : "txt_removeGames", doomed.Count, () =>
        {
            using var step = SafeFile.Together();
            doomed.ForEach(SaveGameFileFinder.Instance.Delete);
            hidden.ForEach(DiscoveryScreenManager.Instance.FreeStandings.Hide);
        });
    }
}
