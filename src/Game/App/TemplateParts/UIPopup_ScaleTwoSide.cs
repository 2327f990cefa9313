namespace Pexlor;

/// <summary>A scale for each orientation and side of the tray.</summary>
public sealed class UIPopup_ScaleTwoSide : OrientationAdapter
{
    public Vector2 PortraitScale = Vector2.One;
    public Vector2 LandscapeScale = Vector2.One;
    public Vector2 LandscapeLeftScale = Vector2.One;

    protected override void Apply() => Node.Scale = Pick(PortraitScale, LandscapeScale, LandscapeLeftScale);
}
