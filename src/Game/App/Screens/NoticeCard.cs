namespace Pexlor;

/// <summary>A notice with a sign beside its lines, as of a reached award. Whoever shows it takes it away.</summary>
public sealed class NoticeCard : ScreenNotice
{
    private const float NarrowPadding = 16;
    private const float NarrowHeight = 130;

    private float usualHeight;
    private Vector2 usualLines;

    /// <summary>What goes where the card has to be narrow, so that its words have room.</summary>
    public Node Sign { get; set; } = null!;

    /// <summary>What holds the words.</summary>
    public Node Lines { get; set; } = null!;

    protected override bool IsAtRight => true;

    protected override void Wake()
    {
        base.Wake();
        (usualHeight, usualLines) = (Card.Height, Lines.OffsetMin);
    }

    protected override void Fit(bool isNarrow)
    {
        Card.Height = isNarrow ? Math.Max(usualHeight, NarrowHeight) : usualHeight;
        Sign.ActiveSelf = !isNarrow;
        Lines.OffsetMin = isNarrow ? usualLines with { X = NarrowPadding } : usualLines;
    }
}
