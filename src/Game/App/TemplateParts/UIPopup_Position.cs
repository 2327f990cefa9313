/*
 * Writes the position on enabling and at each orientation change; an unset one is zero.
 */
namespace Pexlor;

/// <summary>A position for each orientation.</summary>
public sealed class UIPopup_Position : OrientationAdapter
{
    public Vector2 PortraitPostion;
    public Vector2 LandscapePosition;

    protected override void Apply() => Node.AnchoredPosition = Pick(PortraitPostion, LandscapePosition);
}
