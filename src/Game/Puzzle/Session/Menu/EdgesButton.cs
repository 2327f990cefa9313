/*
 * Shows whether the edges filter is on, reading cornerStatus at each board change and not at the
 * click, so the tile follows the board itself.
 */
namespace Pexlor;

/// <summary>The menu's switch for the edges filter.</summary>
public sealed class EdgesButton : MenuTile
{
    private GamePlay Game => field ??= Node.GetAbove<GamePlay>()!;

    public void OnCheckForEdgeStatus() => Game.onEdges();

    protected override void Enable()
    {
        Game.OnBoardChanged += ShowEdges;
        ShowEdges();
    }

    protected override void Disable() => Game.OnBoardChanged -= ShowEdges;

    private void ShowEdges() => Show(Game.Board.cornerStatus);
}
