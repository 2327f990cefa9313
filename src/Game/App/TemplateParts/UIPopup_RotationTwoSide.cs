namespace Pexlor;

/// <summary>An angle for each orientation and side of the tray.</summary>
public sealed class UIPopup_RotationTwoSide : OrientationAdapter
{
    public float PortraitRotation;
    public float LandScapeRotation;
    public float LandScapeLeftRotation;

    protected override void Apply() => Node.Rotation = Pick(PortraitRotation, LandScapeRotation, LandScapeLeftRotation);
}
