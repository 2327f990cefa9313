namespace Pexlor;

/// <summary>Keeps a card on the table between tools and tray, whatever the window's shape and the tray's side. Its parent covers the window.</summary>
public sealed class OnFreeTable : Component
{
    private const float Margin = 18;
    private const float ToToolCentre = 52;

    private OrientationChangedTrigger trigger = null!;

    /// <summary>Its width where there is room.</summary>
    public float Width { get; set; }

    /// <summary>It lies in the corner next to the first tool; otherwise centred, where it hides the least of the board.</summary>
    public bool AtTools { get; set; }

    /// <summary>How much further from the tools it keeps.</summary>
    public float Gap { get; set; }

    /// <summary>A tip that points at the first tool.</summary>
    public Node? Arrow { get; set; }

    protected override void Enable()
    {
        trigger = Node.GetAbove<OrientationChangedTrigger>()!;
        trigger.OnArranged += Arrange;
        Arrange(trigger.Bands);
    }

    protected override void Disable() => trigger.OnArranged -= Arrange;

    private void Arrange(TableBands bands)
    {
        var room = bands.Free.Grown(-Margin * bands.ControlScale);
        var toolsAtRight = bands is { IsPortrait: false, IsTrayLeft: true };
        var corner = AtTools ? new Vector2(toolsAtRight ? 1 : 0, 1) : new Vector2(0.5f, bands.IsPortrait ? 0 : 1);
        var away = bands.IsPortrait ? -Vector2.UnitY : toolsAtRight ? -Vector2.UnitX : Vector2.UnitX;

        Node.AnchorMin = Node.AnchorMax = new Vector2(0.5f);
        Node.Pivot = corner;
        Node.Scale = new Vector2(bands.ControlScale);
        Node.Width = Math.Min(Width, room.Width / bands.ControlScale);
        Node.AnchoredPosition = room.Min + room.Size * corner + Gap * away;
        if (Arrow is null)
        {
            return;
        }

        Arrow.AnchorMin = Arrow.AnchorMax = corner;
        Arrow.AnchoredPosition = bands.IsPortrait ? new Vector2(ToToolCentre, 0) : new Vector2(0, -ToToolCentre);
    }
}
