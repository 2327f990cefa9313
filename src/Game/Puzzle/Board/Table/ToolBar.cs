namespace Pexlor;

/// <summary>The tools and the progress ring: a column beside the board, or a row above it.</summary>
public sealed class ToolBar : Component
{
    [Child("Buttons")] private VerticalLayout column = null!;
    [Child("Buttons")] private HorizontalLayout row = null!;
    [Child("PieceDisplay")] private Node progress = null!;

    /// <summary>The progress ring's centre from the column's lower end.</summary>
    public Vector2 RingInColumn { get; set; }

    /// <summary>The progress ring's centre from the row's right end.</summary>
    public Vector2 RingInRow { get; set; }

    /// <summary>The buttons keep away from the window's left edge; a column at the right edge moves in by this much to match.</summary>
    public float ShiftAtRight { get; set; }

    public void Arrange(TableBands bands)
    {
        var scale = bands.ControlScale;
        var shift = new Vector2(bands is { IsPortrait: false, IsTrayLeft: true } ? ShiftAtRight : 0, 0);
        Node.Cover(Rect.Around(bands.Tools.Center - shift, bands.Tools.Size / new Vector2(scale, 1)));
        Node.Scale = new Vector2(scale);
        column.Enabled = !bands.IsPortrait;
        row.Enabled = bands.IsPortrait;
        progress.AnchorMin = progress.AnchorMax = bands.IsPortrait ? new Vector2(1, 0.5f) : new Vector2(0.5f, 0);
        progress.AnchoredPosition = bands.IsPortrait ? RingInRow : RingInColumn;
    }
}
