namespace Pexlor;

/// <summary>Puts a notice where it covers nothing: clear of a board's tools and tray, and elsewhere into the stage's lower right corner.</summary>
public sealed class NoticePlace : Component
{
    /// <summary>A notice that is not as wide as this makes do with less.</summary>
    internal const float Narrow = 480;

    private const float NarrowPadding = 16;
    private const float NarrowHeight = 130;
    private const float SlideSeconds = 0.35f;

    // How far from the corner it may move for the words beneath.
    private const int MostSteps = 16;
    private const float Step = 12;

    private Vector2 usualSize;
    private Vector2 usualLines;

    public Node Notice { get; set; } = null!;

    /// <summary>The distance from the top beside a board whose tools stand at the sides.</summary>
    public float TopOnBoard { get; set; }

    /// <summary>The distance from the tray in a tall window, whose free table lies below the board; without it the notice keeps to the top.</summary>
    public float? AboveTray { get; set; }

    /// <summary>The distance from the side in the corner.</summary>
    public float Margin { get; set; } = 28;

    /// <summary>The distance from below in the corner, where the tabs are.</summary>
    public float Bottom { get; set; }

    /// <summary>What goes where the notice has to be narrow, so that its words have room.</summary>
    public Node? Sign { get; set; }

    /// <summary>What holds the words.</summary>
    public Node? Lines { get; set; }

    private static INoticeGround? Ground => StackManager.Instance.Find(StackManager.BoardName)?.Get<INoticeGround>();

    protected override void Wake() => (usualSize, usualLines) = (Notice.Size, Lines?.OffsetMin ?? default);

    protected override void Enable()
    {
        StackManager.GameWindowStackChangedEvent += OnStackChanged;
        Resized();
    }

    protected override void Disable() => StackManager.GameWindowStackChangedEvent -= OnStackChanged;

    protected override void Resized() => Stand();

    internal void Stand()
    {
        var (ground, spot) = (Ground, NoticeSpot.Current);
        Fit(ground is null && spot is not null ? spot.Node.Width : usualSize.X);
        switch (ground)
        {
            case null when spot is not null:
                Notice.WorldPosition = spot.Foot;
                Notice.AnchoredPosition += new Vector2(0, Notice.Height);
                break;
            case null:
                StandInCorner();
                break;
            case { TrayBelow: { } tray } when AboveTray is { } gap:
                Notice.AnchoredPosition = new Vector2(0, tray / Canvas.StageScale + gap + Notice.Height - Node.Height);
                break;
            default:
                Notice.AnchoredPosition = new Vector2(0, -TopOnBoard);
                break;
        }
    }

    private static float Shared(Rect a, Rect b) =>
        Math.Max(0, Math.Min(a.Max.X, b.Max.X) - Math.Max(a.Min.X, b.Min.X)) * Math.Max(0, Math.Min(a.Max.Y, b.Max.Y) - Math.Max(a.Min.Y, b.Min.Y));

    private static bool IsFadedOut(Node? node) => node is not null && (node.Get<CanvasGroup>() is { Alpha: 0 } || IsFadedOut(node.Parent));

    // Another screen may have slid in beneath.
    private void OnStackChanged(Node? pushed, Node? popped) => Invoke(Stand, SlideSeconds);

    private void Fit(float room)
    {
        var width = Math.Min(usualSize.X, room);
        var isNarrow = width < Narrow;
        Notice.Size = new Vector2(width, isNarrow ? Math.Max(usualSize.Y, NarrowHeight) : usualSize.Y);
        Sign?.ActiveSelf = !isNarrow;
        Lines?.OffsetMin = isNarrow ? usualLines with { X = NarrowPadding } : usualLines;
    }

    // A list reaches to the tabs. A picture can be half hidden for a moment, but its name is being read.
    private void StandInCorner()
    {
        Layout.Settle();
        var corner = new Vector2(Math.Max(0, (Node.Width - Notice.Width) / 2 - Margin), Bottom + Notice.Height - Node.Height);
        var words = StackManager.Instance.PeekScreen()?.AllBelow<Text>().Where(text => text.Node.IsActive && text.Value != "" && !IsFadedOut(text.Node)).Select(text => text.Node.PixelBounds).ToList() ?? [];
        // It may be about to grow to its full size.
        var scale = Notice.Scale;
        Notice.Scale = Vector2.One;
        Notice.AnchoredPosition = Enumerable.Range(0, MostSteps).Select(step => corner + new Vector2(0, step * Step)).MinBy(place =>
        {
            Notice.AnchoredPosition = place;
            var covered = Notice.PixelBounds;
            return words.Sum(text => Shared(text, covered));
        });
        Notice.Scale = scale;
    }
}
