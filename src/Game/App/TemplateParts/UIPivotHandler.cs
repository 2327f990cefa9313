namespace Pexlor;

/// <summary>Anchors and pivot for each orientation.</summary>
public sealed class UIPivotHandler : OrientationAdapter
{
    public AnchorPreset portraitPivot;
    public AnchorPreset landscapePivot;

    protected override void Apply() => Node.SetAnchor(Pick(portraitPivot, landscapePivot));
}
