namespace Pexlor;

/// <summary>The menu's switch for the faint picture on the mat.</summary>
public sealed class PreviewButton : MenuTile
{
    private GamePlay Game => field ??= Node.GetAbove<GamePlay>()!;

    /// <summary>Dims a preview button, here or among the tools, while there is no preview.</summary>
    internal static void Offer(Node button, bool isOffered)
    {
        if (!isOffered)
        {
            button.Get<Button>()!.Interactable = false;
            button.Group().Alpha = 0.45f;
        }
    }

    protected override void Enable()
    {
        Offer(Node, Game.AllowsPreview);
        Game.OnPreviewChanged += Show;
        Show(Game.isShow);
    }

    protected override void Disable() => Game.OnPreviewChanged -= Show;
}
