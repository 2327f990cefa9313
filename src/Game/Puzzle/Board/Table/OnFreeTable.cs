namespace Pexlor;

/// <summary>Keeps a card on the table between tools and tray, whatever the window's shape and the tray's side. Its parent covers the window.</summary>
public sealed class OnFreeTable : Component
{
    private const float Margin = 18;
    private const float ToToolCentre = 76;

    /// <summary>A strip of table lower than this is filled from side to side, so that the words take fewer lines.</summary>
    private const float RoomyStrip = 280;
    private const float StripScale = 0.85f;
    private const float LeastScale = 0.72f;
    private const float BoardRim = 12;
    private const float StripMargin = 8;

    private OrientationChangedTrigger trigger = null!;

    /// <summary>Its width where there is room.</summary>
    public float Width { get; set; }

    /// <summary>It lies in the corner next to the first tool; otherwise centred, where it hides the least of the board.</summary>
    public bool AtTools { get; set; }

    /// <summary>In a tall window it hides nothing of the board's lower half: it shrinks a little to fit beneath, or else goes to the top.</summary>
    public bool SparesBoard { get; set; }

    /// <summary>It lies at the top in a tall window too, clear of the table on which pieces from the tray are put down.</summary>
    public bool AtTop { get; set; }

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

    protected override void Resized() => Arrange(trigger.Bands);

    private void Arrange(TableBands bands)
    {
        var room = bands.Free.Grown(-Margin * bands.ControlScale);
        if (SparesBoard && bands.IsPortrait && SqueezeIn(bands, room))
        {
            return;
        }

        var toolsAtRight = bands is { IsPortrait: false, IsTrayLeft: true };
        var corner = AtTools ? new Vector2(toolsAtRight ? 1 : 0, 1) : new Vector2(0.5f, bands.IsPortrait && !AtTop ? 0 : 1);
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

    /// <summary>False when there is table enough under the board for the usual place.</summary>
    private bool SqueezeIn(TableBands bands, Rect room)
    {
        var camera = new BoardCamera(bands, BoardArea.Around(Vector2.Zero, PuzzleLayout.BoardSize));
        var boardHalf = PuzzleLayout.BoardSize.Y / 2 * camera.Scale;
        var strip = camera.Origin.Y - boardHalf - BoardRim - bands.Free.Min.Y;
        if (strip >= RoomyStrip)
        {
            return false;
        }

        var scale = Math.Min(StripScale, (strip - 2 * StripMargin) / Node.Height);
        var fits = scale >= LeastScale;
        Node.AnchorMin = Node.AnchorMax = new Vector2(0.5f);
        Node.Pivot = new Vector2(0.5f, fits ? 0.5f : 1);
        Node.Scale = new Vector2(fits ? scale : StripScale);
        Node.Width = room.Width / StripScale;
        Node.AnchoredPosition = new Vector2(0, fits ? bands.Free.Min.Y + strip / 2 : room.Max.Y);
        return true;
    }
}
