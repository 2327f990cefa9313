namespace Pexlor;

/// <summary>The tiles of the free pictures, under a heading that counts the solved ones.</summary>
public sealed class FreePicturesSection : Component
{
    private readonly List<(FreePicture Picture, PictureTile Tile)> entries = [];

    [Child("Heading/Solved")] private Text solved = null!;
    [Child("Tiles")] private Node tiles = null!;

    public void Refresh()
    {
        entries.AddRange([.. FreePictures.All.Skip(entries.Count).Select(picture => (picture, Template.Spawn<PictureTile>("Home/TitledTile", tiles)))]);
        entries.ForEach(entry => entry.Tile.Show(DiscoveryScreenManager.Instance.StandingOf(entry.Picture)));
        var count = entries.Count(entry => PuzzleDataHandler.Instance.IsPuzzleInfoByIDAvailable(entry.Picture.Name));
        solved.Node.ActiveSelf = count > 0;
        solved.SetId("txt_solvedOf", ("###", $"{count}"), ("@@@", $"{entries.Count}"));
    }
}
