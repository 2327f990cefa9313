namespace Pexlor;

/// <summary>In landscape, enlarges its object and its offsets by the window's proportions.</summary>
public sealed class UIPopUp_OffsetSetter : OrientationAdapter
{
    private Vector2 PortraitOffsetMin, PortraitOffsetMax;

    protected override void Wake() => (PortraitOffsetMin, PortraitOffsetMax) = (Node.OffsetMin, Node.OffsetMax);

    protected override void Apply()
    {
        var factor = Pick(1, MathF.Truncate(Canvas.WindowSize.X) / Canvas.Height);
        Node.Scale = new Vector2(factor);
        Node.SetOffsets(PortraitOffsetMin * factor, PortraitOffsetMax * factor);
    }
}
