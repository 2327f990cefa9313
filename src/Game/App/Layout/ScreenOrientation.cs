namespace Pexlor;

/// <summary>The two arrangements of the board.</summary>
public enum ScreenOrientation
{
    Portrait = 1,
    LandscapeLeft = 3,
}
