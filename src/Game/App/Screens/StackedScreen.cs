namespace Pexlor;

/// <summary>A screen while it is on the stack.</summary>
internal sealed class StackedScreen(Node node)
{
    public Node Node { get; } = node;

    public ScreenStyle Style { get; } = node.Get<ScreenStyle>() ?? node.Add(new ScreenStyle());

    /// <summary>What the rules have decided; the screen's opacity may still be on its way there.</summary>
    public bool IsShown { get; set; }

    public bool IsHome => Node.Name == StackManager.HomeName;

    public bool IsPopup => Style.Kind == ScreenKind.Popup;

    /// <summary>Of several cards only the topmost is seen.</summary>
    public bool IsCard => IsPopup || Style.IsCard;

    public bool CoversAll => Style.Kind is ScreenKind.Page or ScreenKind.Board;

    public bool HidesHome => !IsHome && (CoversAll || Style.HidesHome);

    public bool SparesBeneath => Style.Kind == ScreenKind.Overlay || Style.SparesBeneath;

    public bool TakesInput
    {
        get => Node.Group().TakesPointer;
        set => Node.Group().TakesPointer = Node.Group().Interactable = value;
    }
}
