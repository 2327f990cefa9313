namespace Pexlor;

/// <summary>My puzzles: the started games, newest first, then the free pictures by category.</summary>
public sealed partial class DownloadMorePuzzleScreen : StartedGamesView
{
    public const string ScreenName = "DownloadMorePuzzleScreen";

    private const string List = "MainContent/Sheet/List";
    private const string Rows = List + "/Viewport/Content";
    private const int CategoriesAtFirst = 2;

    private readonly List<PictureTile> startedTiles = [];
    private readonly List<CategorySection> sections = [];

    [Child(List)] private ScrollView NewArrivalContent = null!;
    [Child(Rows + "/Last")] private StartedGameCard lastGame = null!;
    [Child(Rows + "/PhotoContent")] private Node PhotoContent = null!;

    private IReadOnlyList<StartedGame> games = [];

    protected override void Enable()
    {
        base.Enable();
        for (var i = sections.Count; i < CategoriesAtFirst; i++)
        {
            AddCategory();
        }
    }

    protected override void Show(IReadOnlyList<StartedGame> startedGames)
    {
        games = startedGames;
        var placeBefore = PlaceOfPictures();
        ShowStartedGames();
        ShowDeleteMode();
        foreach (var section in sections)
        {
            section.Node.ActiveSelf = !IsDeleting;
            section.Refresh();
        }

        // Whoever comes back to the pictures finds them where they were, though the rows above have changed.
        var list = NewArrivalContent;
        if (list.Offset > 0 && placeBefore is { } before && before < list.Offset + list.ViewLength && PlaceOfPictures() is { } after)
        {
            list.Offset += after - before;
        }
    }

    private float? PlaceOfPictures()
    {
        if (sections is not [{ Node.ActiveSelf: true } first, ..])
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

        var listed = games.Skip(IsDeleting ? 0 : 1).ToList();
        var spare = startedTiles.ToDictionary(tile => tile.Save!.Value);
        startedTiles.Clear();
        PhotoContent.ActiveSelf = listed.Count > 0;
        foreach (var game in listed)
        {
            var tile = spare.Remove(game.Name, out var kept) ? kept : Template.Spawn<PictureTile>("Home/PictureTile", PhotoContent);
            tile.Node.SetAsLastSibling();
            tile.Show(game);
            startedTiles.Add(tile);
        }

        foreach (var tile in spare.Values)
        {
            tile.Node.DestroyNow();
        }
    }

    private void AddCategory()
    {
        if (!IsDeleting && sections.Count < FreePictures.Categories.Count)
        {
            var section = Template.Spawn<CategorySection>("Home/CategorySection", NewArrivalContent.Content);
            section.Fill(FreePictures.Categories[sections.Count]);
            section.Refresh();
            sections.Add(section);
        }
    }
}
