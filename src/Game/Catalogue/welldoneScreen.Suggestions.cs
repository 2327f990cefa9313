namespace Pexlor;

// What the result suggests playing next.
public sealed partial class welldoneScreen
{
    [Child("DiscoveryContent")] private Node DiscoveryContent = null!;
    [Child("DiscoveryContent/Tiles")] private PictureTile[] suggestions = [];

    /// <summary>Pictures that were never begun, those of the solved one's category first.</summary>
    private static List<MyCollectionImgDataDetails> SuggestionsAfter(string solved)
    {
        var played = FreePictures.Find(solved);
        return
        [
            .. DiscoveryScreenManager.Instance.myCollectionImgList
                .Where(details => details.IsUntouched && details.Picture != played)
                .OrderByDescending(details => details.Picture.CategoryId == played?.CategoryId),
        ];
    }

    private void ShowSuggestions()
    {
        var untouched = puzzle is null ? [] : SuggestionsAfter(puzzle.Puzzle.PictureName);
        DiscoveryContent.ActiveSelf = untouched.Count > 0;
        foreach (var (index, tile) in suggestions.Index())
        {
            tile.Node.ActiveSelf = index < untouched.Count;
            if (index < untouched.Count)
            {
                tile.Show(untouched[index]);
            }
        }
    }
}
