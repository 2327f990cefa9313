namespace Pexlor.Benchmarks;

// The catalogue, and the collection that it fills.
internal sealed partial class Tourist
{
    private void OpenMyPuzzles()
    {
        hands.Click("btn-friends");
        if (TopName == DiscoveryDownloadScreen.ScreenName)
        {
            hands.Click("FreeImageContent/Text-title/txt-more");
        }
    }

    private void BrowseCatalogue()
    {
        hands.Click("btn-discovery");
        if (TopName == nameof(FreeImageText))
        {
            hands.Press(Key.Escape);
        }

        hands.Click($"topHeader/{DiscoveryTopTabSelection.All}");
        hands.Wait(0.5);
        if (PressAny<CategoryTile>() && PressAny<ImageDetails>() && TopName == PieceSelectPopupFilter.ScreenName)
        {
            tally.Add("catalogue pictures");
        }

        bool PressAny<T>() where T : Component
        {
            var tiles = Hands.Top.AllBelow<T>().Where(tile => tile.IsLive).ToList();
            if (tiles.Count > 0)
            {
                hands.Click(random.Pick(tiles).Node.GetBelow<Button>()!.Node);
                hands.Wait(0.8);
            }

            return tiles.Count > 0;
        }
    }
}
