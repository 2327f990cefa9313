namespace Pexlor;

/// <summary>A category's heading and the tiles of its free pictures.</summary>
public sealed class CategorySection : Component
{
    private readonly List<(FreePicture Picture, PictureTile Tile)> entries = [];

    [Child("Heading/Title")] private Text title = null!;
    [Child("Heading/Solved")] private Text solved = null!;
    [Child("Tiles")] private Node tiles = null!;

    public void Fill(FreeCategory category)
    {
        Node.Name = category.Id;
        title.Id = category.TitleId;
        entries.AddRange(category.Pictures.Select(picture => (picture, Template.Spawn<PictureTile>("Home/TitledTile", tiles))));
    }

    public void Refresh()
    {
        entries.ForEach(entry => entry.Tile.Show(DiscoveryScreenManager.Instance.StandingOf(entry.Picture)));
        var count = entries.Count(entry => PuzzleDataHandler.Instance.IsPuzzleInfoByIDAvailable(entry.Picture.Name));
        solved.Node.ActiveSelf = count > 0;
        solved.SetId("txt_solvedOf", ("###", $"{count}"), ("@@@", $"{entries.Count}"));
    }
}
