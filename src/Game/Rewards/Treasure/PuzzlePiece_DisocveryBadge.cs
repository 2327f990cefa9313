namespace Pexlor;

/// <summary>Marks a category's tile until the player has gone to look at the pictures that a treasure put there.</summary>
public sealed class PuzzlePiece_DisocveryBadge : Component
{
    public string categoryName { get; set; } = "";

    private Button? Tile => Node.Parent?.Get<Button>();

    protected override void Enable() => Tile?.OnClick += Remove;

    protected override void Disable() => Tile?.OnClick -= Remove;

    private void Remove()
    {
        ChestBoxController.Instance.RemoveBadge(categoryName);
        Node.Destroy();
    }
}
