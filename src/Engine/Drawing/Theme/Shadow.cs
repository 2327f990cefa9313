namespace Pexlor.Engine;

/// <summary>A drop shadow, <paramref name="Y"/> units below its shape; none when its colour is clear.</summary>
public readonly record struct Shadow(float Y, float Blur, SKColor Color)
{
    public bool IsVisible => Color.Alpha > 0;

    public float Sigma => Blur / 2;

    /// <summary>How far the blur spreads before it is too faint to see.</summary>
    public float Spread => Sigma * 2.6f;
}
