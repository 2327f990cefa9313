namespace Pexlor;

/// <summary>What follows from a window's long and short side, whichever way round they lie.</summary>
public readonly record struct WindowShape(int Width, int Height)
{
    public static WindowShape Current => new(Screen.Width, Screen.Height);

    /// <summary>The long side divided by the short one.</summary>
    public double Ratio => (double)Math.Max(Width, Height) / Math.Min(Width, Height);

    public bool IsExtraTall => Ratio > 1.8;

    /// <summary>The short side in units, when the long one has the reference height.</summary>
    public float CanvasWidth => (float)(Constants.referenceHeight / Ratio);

    public string LayoutSuffix => Ratio switch
    {
        < 1.4 => "_2",
        < 1.7 => "_1",
        > 2.1 => "_4",
        > 1.96 => "_3",
        _ => "",
    };
}
