/*
 * Writes SizeDelta on enabling and at each orientation change; an unset size is zero.
 */
namespace Pexlor;

/// <summary>A size for each orientation.</summary>
public sealed class UIPopup_SizeDelta : OrientationAdapter
{
    public Vector2 PortraitSize;
    public Vector2 LandscapeSize;

    protected override void Apply() => Node.SizeDelta = Pick(PortraitSize, LandscapeSize);
}
