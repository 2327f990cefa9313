namespace Pexlor;

/// <summary>The menu's switch for the faint picture on the mat.</summary>
public sealed class PreviewButton : MenuTile
{
    private GamePlay Game => field ??= Node.GetAbove<GamePlay>()!;

    protected override void Enable()
    {
        Game.OnPreviewChanged += Show;
        Show(Game.isShow);
    }

    protected override void Disable() => Game.OnPreviewChanged -= Show;
}
