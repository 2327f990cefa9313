namespace Pexlor;

/// <summary>Anchors and pivot for each orientation and side of the tray.</summary>
public sealed class UIPivotHandlerTwoSide : OrientationAdapter
{
    public AnchorPreset portraitPivot;
    public AnchorPreset landscapePivot;
    public AnchorPreset landscapeLeftPivot;

    protected override void Apply() => Node.SetAnchor(Pick(portraitPivot, landscapePivot, landscapeLeftPivot));
}
