using System.Collections;

namespace Pexlor.Benchmarks;

// First visits to the catalogue, with nothing kept on the disk yet.
internal sealed partial class WaitingPlayer
{
    private static DiscoveryScreenManager Catalogue => DiscoveryScreenManager.Instance;

    private static IEnumerable<ImageDetails> TilesInSight =>
        StackManager.Instance.PeekScreen()!.AllBelow<ImageDetails>().Where(tile => tile.IsLive && Mask.Shows(tile.Node));

    public IEnumerator AskForRows()
    {
        yield return LingerOnMyPuzzles();
        StartAgain();
        Catalogue.ReadDownloadImageData();
        yield return AwaitFrame(() => Catalogue.discoverySubCategaryList.Count() >= 3);
    }

    /// <summary>Until every tile in sight has its picture.</summary>
    public IEnumerator PressCatalogueTab()
    {
        yield return LingerOnMyPuzzles();
        Click(EpisodeScreen.Instance!.Node.Find("Bottom-Panel/btn-discovery")!);
        yield return AwaitFrame(() => TilesInSight.Any() && TilesInSight.All(tile => tile.Node.GetBelow<CheckObjVisible>()!.HasPicture));
    }

    public IEnumerator TakePicture()
    {
        yield return PressCatalogueTab();
        yield return Wait.RealSeconds(1);
        Click(TilesInSight.First(tile => !tile.Item!.IsPack && Price.Of(tile.Item).IsNothing).Node.Child("Card")!);
        yield return AwaitFrame(() => PieceSelectPopupFilter.instance is not null);
    }

    // Left on the home, the game would open the catalogue by itself.
    private IEnumerator LingerOnMyPuzzles()
    {
        yield return AwaitHome();
        EpisodeScreen.Instance!.ShowMyPuzzles();
        yield return Wait.RealSeconds(3);
    }

    private void Click(Node button)
    {
        StartAgain();
        Input.Press(button.PixelBounds.Center);
        Input.Release(button.PixelBounds.Center);
    }
}
