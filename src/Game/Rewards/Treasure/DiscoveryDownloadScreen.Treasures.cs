namespace Pexlor;

// The treasures in the collection: a tile for each, and a badge on the categories that one has added to.
public sealed partial class DiscoveryDownloadScreen
{
    private const string BadgeName = "NewObj_notification";

    /// <summary>Those that are being filled, and then those that are full.</summary>
    private static IEnumerable<PuzzlePieceData> ListedTreasures => ChestBoxController.Instance.allRunningPuzzleData
        .Where(treasure => treasure is { status: PuzzleStatus.running or PuzzleStatus.completed, piecesPlaced.Count: > 0 })
        .OrderBy(treasure => treasure.status);

    private void ShowTreasures()
    {
        PhotoContent.AllBelow<PuzzlePiece_discovery>().ToList().ForEach(tile => tile.Node.DestroyNow());
        foreach (var treasure in ListedTreasures)
        {
            Template.Spawn<PuzzlePiece_discovery>("Rewards/TreasureTile", PhotoContent, $"Treasure_{treasure.status}_{treasure.id}", tile => tile.content = treasure);
        }

        foreach (var tile in categoryTiles)
        {
            tile.Node.Child(BadgeName)?.DestroyNow();

            // By name, because the cover may come from one of the category's packs.
            if (ChestBoxController.Instance.Badge_Categories.FirstOrDefault(id => Catalogue.Store.Group(id)?.CategoryName == tile.Cover!.CategoryName) is { } categoryId)
            {
                Template.Spawn<PuzzlePiece_DisocveryBadge>("Rewards/TreasureBadge", tile.Node, BadgeName, badge => badge.categoryName = categoryId);
            }
        }
    }
}
