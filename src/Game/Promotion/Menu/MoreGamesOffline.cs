namespace Pexlor;

/// <summary>A wall of the packaged list's games whose icons have been downloaded, only to look at. No screen leads here.</summary>
public sealed class MoreGamesOffline : Component
{
    [Child("Sheet/List/Viewport/Content/Dummy")] private Node DummyContent = null!;

    protected override void Start()
    {
        foreach (var game in SpotAdController.Instance.SpotAdDataList_Local.Where(SpotAdArt.Icon.IsKept))
        {
            DummyContent.Copy(name: game.GameId).GetBelow<GamePicture>()!.Show(game, SpotAdArt.Icon);
        }
    }
}
