namespace Pexlor;

/// <summary>Marks a category's tile until the player has gone to look at the pictures that a treasure put there.</summary>
public sealed class PuzzlePiece_DisocveryBadge : Component
{
    public string categoryName { get; set; } = "";

    private Button? Tile => Node.Parent?.Get<Button>();

    protected override void Enable() => Tile?.OnClick += Dismiss;

    protected override void Disable() => Tile?.OnClick -= Dismiss;

    private void Dismiss()
    {
        ChestBoxController.Instance.RemoveBadge(categoryName);
        Node.Destroy();
    }
}
