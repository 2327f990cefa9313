namespace Pexlor.Engine;

/// <summary>How an <see cref="Image"/> that is not full is cut short.</summary>
public enum FillMethod
{
    /// <summary>From the left. A skin or plain shape gets shorter and keeps both its ends.</summary>
    Bar,

    /// <summary>From the bottom.</summary>
    Vertical,

    /// <summary>Clockwise from the top.</summary>
    Radial,
}
