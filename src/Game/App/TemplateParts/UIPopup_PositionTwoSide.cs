namespace Pexlor;

/// <summary>A position for each orientation and side of the tray.</summary>
public sealed class UIPopup_PositionTwoSide : OrientationAdapter
{
    public Vector2 PortraitPostion;
    public Vector2 LandscapePosition;
    public Vector2 LandscapeLeftPosition;

    protected override void Apply() => Node.AnchoredPosition = Pick(PortraitPostion, LandscapePosition, LandscapeLeftPosition);
}
