namespace Pexlor;

/// <summary>The tiles of the free pictures, under a heading that counts the solved ones.</summary>
public sealed class FreePicturesSection : Component
{
    private readonly List<(FreePicture Picture, PictureTile Tile)> entries = [];

    [Child("Heading/Solved")] private Text solved = null!;
    [Child("Tiles")] private Node tiles = null!;
    [Child("Removed")] private Node wayBack = null!;

    /// <summary>The pictures that the player has not removed.</summary>
    public IEnumerable<(FreePicture Picture, PictureTile Tile)> Listed => entries.Where(entry => entry.Tile.Node.ActiveSelf);

    public void Refresh(bool isChoosing)
    {
        entries.AddRange([.. FreePictures.All.Skip(entries.Count).Select(picture => (picture, Template.Spawn<PictureTile>("Catalogue/TitledTile", tiles)))]);
        foreach (var (picture, tile) in entries)
        {
            tile.Show(DiscoveryScreenManager.Instance.FreeStandings[picture]);
            tile.Node.ActiveSelf = !StoredIds.MycollectionDeleteImgName.Contains(picture.Name);
        }

        var count = Listed.Count(entry => PuzzleDataHandler.Instance.IsPuzzleInfoByIDAvailable(entry.Picture.Name));
        solved.Node.ActiveSelf = count > 0;
        solved.SetId("txt_solvedOf", ("###", $"{count}"), ("@@@", $"{Listed.Count()}"));
        wayBack.ActiveSelf = !isChoosing && Listed.Count() < entries.Count;
    }

    private static void OnBringBackButtonPressed() => DiscoveryScreenManager.Instance.FreeStandings.BringBack();
}
