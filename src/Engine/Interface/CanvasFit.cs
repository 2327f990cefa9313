namespace Pexlor.Engine;

/// <summary>Where a canvas takes its size from.</summary>
public enum CanvasFit
{
    /// <summary>From its own rectangle; the canvas only sorts.</summary>
    None,

    /// <summary>The centred column on which menus and popups stand.</summary>
    Stage,

    /// <summary>The whole window.</summary>
    Window,
}
