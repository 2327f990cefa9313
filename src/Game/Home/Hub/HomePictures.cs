namespace Pexlor;

/// <summary>Fills the home's large card and its row of suggestions.</summary>
public sealed class HomePictures : StartedGamesView
{
    [Child("Hero/Showcase/Card/Puzzle")] private Showpiece showpiece = null!;
    [Child("Hero/Showcase/btn-started")] private Node started = null!;
    [Child("Hero/Showcase/btn-started/Label")] private Text startedLabel = null!;
    [Child("Suggestions/Tiles")] private PictureTile[] tiles = [];

    private HomeOffers? offers;

    /// <summary>The least width of a suggestion.</summary>
    public float TileWidth { get; set; } = 1;

    private int Room => Math.Clamp((int)(Node.Width / TileWidth), 1, tiles.Length);

    protected override void Resized() => Refresh();

    protected override void Show(IReadOnlyList<StartedGame> games)
    {
        offers = HomeOffers.Choose(DiscoveryScreenManager.Instance.myCollectionImgList, games, Clock.Today, Room);
        showpiece.Show(offers.Picture, games.FirstOrDefault(game => game.Name == offers.Save)?.Effect);
        started.ActiveSelf = games.Count > 0;
        startedLabel.SetId("txt_startedCount", ("###", $"{games.Count}"));
        foreach (var (index, tile) in tiles.Index())
        {
            tile.Node.ActiveSelf = index < offers.Suggestions.Count;
            if (tile.Node.ActiveSelf)
            {
                tile.Show(offers.Suggestions[index]);
            }
        }
    }

    private void OnPicturePressed()
    {
        if (offers?.Save is { } save)
        {
            PieceSelectPopupFilter.Open(save);
        }
        else if (offers is not null)
        {
            PieceSelectPopupFilter.Open(offers.Picture);
        }
    }
}
