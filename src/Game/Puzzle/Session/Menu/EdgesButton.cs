namespace Pexlor;

/// <summary>The menu's switch for the edges filter.</summary>
public sealed class EdgesButton : MenuTile
{
    public void OnCheckForEdgeStatus() => Node.GetAbove<GamePlay>()!.onEdges();

    protected override void Enable()
    {
        GameplaySettingManager.OnEdgesStatusChangedEvent += Show;
        Show(GameplaySettingManager.EdgesStatus);
    }

    protected override void Disable() => GameplaySettingManager.OnEdgesStatusChangedEvent -= Show;
}
