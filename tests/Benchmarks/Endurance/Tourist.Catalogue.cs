/*
 * Presses its way through the catalogue as a shopper does and pays for what it finds. Both
 * browsing errands start from OpenCatalogue, press tiles through PressAny and leave the buying to
 * PayForPicture. No step reports a purchase; what comes next depends on the screen that is on top
 * afterwards. The puzzle errands use OpenMyPuzzles to reach their tiles.
 */
namespace Pexlor.Benchmarks;

// The catalogue, and the collection that it fills.
internal sealed partial class Tourist
{
    private static bool IsForSale(ImageDetails tile) =>
        tile.Item is { PremiumFlag: not PriceTag.Free } picture && DiscoveryScreenManager.Instance.StateOf(picture) == PictureState.Locked;

    private void OpenMyPuzzles()
    {
        Open("btn-friends");
        if (TopName == DiscoveryDownloadScreen.ScreenName)
        {
            // The monkey may have removed them all.
            _ = Hands.Find("NoFreeImageContent") is null || Follow("btn_bringBack");
            hands.Click("FreeImageContent/Text-title/txt-more");
        }
    }

    private void OpenCatalogue(string tab)
    {
        Open("btn-discovery");
        if (TopName == nameof(FreeImageText))
        {
            hands.Press(Key.Escape);
        }

        Follow($"topHeader/{tab}");
        hands.Wait(0.5);
    }

    private void BrowseCatalogue()
    {
        OpenCatalogue(DiscoveryTopTabSelection.All);
        PressAny<CategoryTile>(_ => true);
        // At most three pictures, a locked one with a price before any other. The loop ends early
        // when neither press succeeds.
        for (var left = 3; left > 0 && (PressAny<ImageDetails>(IsForSale) || PressAny<ImageDetails>(_ => true)); left--)
        {
            PayForPicture();
            if (TopName == PieceSelectPopupFilter.ScreenName && random.OneIn(4))
            {
                PlayFromSetup();
                return;
            }

            // PressAny looks at the top screen alone, so whatever covers the list must go before
            // the next turn.
            if (Hands.Top.Get<PictureListScreen>() is null)
            {
                hands.Press(Key.Escape);
            }
        }
    }

    private void BrowsePacks()
    {
        OpenCatalogue(DiscoveryTopTabSelection.All);
        if (PressAny<CategoryTile>(tile => tile.Node.Name.Contains("pack", StringComparison.OrdinalIgnoreCase)) && PressAny<ImageDetails>(_ => true))
        {
            PressAny<ImageDetails>(_ => true);
            PayForPicture();
        }
    }

    /// <summary>Agrees to whatever price is asked. Now and then the disk is full by the time the picture comes.</summary>
    private void PayForPicture()
    {
        Follow("btn_buy");
        if (Hands.Find("btn-download") is { } pay)
        {
            // Either mishap is handed over as an action and not run here. When the disk is chosen,
            // it is set to fill after 0 to 19 steps.
            hands.TryClick(pay, random.OneIn(4) ? () => mishaps.FillDisk(afterSteps: random.Next(20)) : mishaps.BeforePaying);
        }

        hands.Wait(1.5);
    }

    private bool PressAny<T>(Func<T, bool> isWanted) where T : Component
    {
        // Tiles that are not live are dropped, and the press goes to the tile's button. A wanted
        // tile without one throws here.
        var isPressed = Press([.. Hands.Top.AllBelow<T>().Where(tile => tile.IsLive && isWanted(tile)).Select(tile => tile.Node.GetBelow<Button>()!.Node)]);
        hands.Wait(0.8);
        return isPressed;
    }
}
