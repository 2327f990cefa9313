namespace Pexlor;

/// <summary>The menu's switch for the faint picture on the mat.</summary>
public sealed class PreviewButton : MenuTile
{
    private GamePlay Game => field ??= Node.GetAbove<GamePlay>()!;

    /// <summary>Dims a preview button, here or among the tools, while there is no preview. A press still says why.</summary>
    internal static void Dim(Node button, bool isDimmed) => button.Group().Alpha = isDimmed ? 0.45f : 1;

    protected override void Enable()
    {
        Dim(Node, !Game.AllowsPreview);
        Game.OnPreviewChanged += Show;
        Show(Game.isShow);
    }

    protected override void Disable() => Game.OnPreviewChanged -= Show;
}
