namespace Pexlor;

/// <summary>How a screen comes and goes.</summary>
public enum ScreenMotion
{
    /// <summary>Whatever suits its kind.</summary>
    Usual,
    None,
    Pop,
    Slide,
    Fade,
}
