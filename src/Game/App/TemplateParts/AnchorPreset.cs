namespace Pexlor;

/// <summary>A corner, side or middle of the parent for an object to keep to or stretch along.</summary>
public enum AnchorPreset
{
    TopLeft,
    TopCenter,
    TopRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    BottomLeft,
    BottomCenter,
    BottomRight,
    TopStretch,
    CenterHorizontalStretch,
    BottomStretch,
    LeftStretch,
    RightStretch,
    CenterVerticleStretch,
    FullStretch,
}
