namespace Pexlor;

/// <summary>A position for each orientation, and another for a match that is won by pieces.</summary>
public sealed class UIPopup_Position_Edges : OrientationAdapter
{
    public Vector2 PortraitPostion, PortraitPostion_Multi;
    public Vector2 LandscapePosition, LandscapePosition_Multi;

    protected override void Apply() => Node.AnchoredPosition = DataManagerScript.Instance.thisGameMode == GameMode.PieceBase
        ? Pick(PortraitPostion_Multi, LandscapePosition_Multi)
        : Pick(PortraitPostion, LandscapePosition);
}
