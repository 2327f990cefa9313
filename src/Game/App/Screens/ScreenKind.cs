namespace Pexlor;

/// <summary>How a screen stands to those beneath it.</summary>
public enum ScreenKind
{
    /// <summary>A card over a dimmed picture of what was there.</summary>
    Popup,

    /// <summary>Has the stage to itself.</summary>
    Page,

    /// <summary>Stands within the home screen, whose bars stay visible and usable.</summary>
    Tab,

    /// <summary>A help or a flourish; the screen directly beneath stays visible.</summary>
    Overlay,

    /// <summary>Has the whole window to itself, below the stage.</summary>
    Board,
}
