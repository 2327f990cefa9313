namespace Pexlor;

/// <summary>Puts a notice where it covers nothing: clear of a board's tools and tray, and elsewhere into the stage's lower right corner.</summary>
public sealed class NoticePlace : Component
{
    public Node Notice { get; set; } = null!;

    /// <summary>The distance from the top beside a board whose tools stand at the sides.</summary>
    public float TopOnBoard { get; set; }

    /// <summary>The distance from the tray in a tall window, whose free table lies below the board; without it the notice keeps to the top.</summary>
    public float? AboveTray { get; set; }

    /// <summary>The distance from the side in the corner.</summary>
    public float Margin { get; set; } = 28;

    /// <summary>The distance from below in the corner, where the tabs are.</summary>
    public float Bottom { get; set; }

    private static INoticeGround? Ground => StackManager.Instance.Find(StackManager.BoardName)?.Get<INoticeGround>();

    protected override void Enable() => Resized();

    protected override void Resized() => Notice.AnchoredPosition = Ground switch
    {
        null => new Vector2(Math.Max(0, (Node.Width - Notice.Width) / 2 - Margin), Bottom + Notice.Height - Node.Height),
        { TrayBelow: { } tray } when AboveTray is { } gap => new Vector2(0, tray / Canvas.StageScale + gap + Notice.Height - Node.Height),
        _ => new Vector2(0, -TopOnBoard),
    };
}
