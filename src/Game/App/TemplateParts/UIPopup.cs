/*
 * Sets the scale on enabling and at each orientation change; unset fields mean normal size.
 */
namespace Pexlor;

/// <summary>A scale for each orientation.</summary>
public sealed class UIPopup : OrientationAdapter
{
    public Vector2 PortraitScale = Vector2.One;
    public Vector2 LandscapeScale = Vector2.One;

    protected override void Apply() => Node.Scale = Pick(PortraitScale, LandscapeScale);
}
