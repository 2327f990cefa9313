namespace Pexlor.Engine;

/// <summary>How a picture meets a rectangle of other proportions.</summary>
public enum PictureFit
{
    /// <summary>Fills it and loses what sticks out.</summary>
    Cover,

    /// <summary>Shows whole and leaves room on two sides.</summary>
    Contain,

    Stretch,
}
