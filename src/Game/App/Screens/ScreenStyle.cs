namespace Pexlor;

/// <summary>On a screen's root: tells the stack what kind of screen it is. A screen without one is a popup.</summary>
public sealed class ScreenStyle : Component
{
    public ScreenKind Kind { get; set; }

    public ScreenMotion Motion
    {
        get => field != ScreenMotion.Usual ? field : Kind switch
        {
            ScreenKind.Popup => ScreenMotion.Pop,
            ScreenKind.Page => ScreenMotion.Slide,
            ScreenKind.Tab => ScreenMotion.None,
            _ => ScreenMotion.Fade,
        };
        set;
    }

    /// <summary>How dark the window is behind a popup, from 0 to 1.</summary>
    public float Dim { get; set; } = 0.68f;

    /// <summary>For a page: whether it looks like a popup, and so makes room for a popup as one.</summary>
    public bool IsCard { get; set; }

    /// <summary>For a popup: whether the home is hidden beneath it instead of staying alive. Not for one that may come before the home has its pictures.</summary>
    public bool HidesHome { get; set; }

    /// <summary>For a popup: whether the screen directly beneath stays as it is, as under an overlay.</summary>
    public bool SparesBeneath { get; set; }

    /// <summary>Whether it closes by itself as soon as another screen opens over it.</summary>
    public bool ClosesForNext { get; set; }

    /// <summary>Whether a puzzle keeps its arrangement from now on until it is on top again, though the window may change.</summary>
    public bool HoldsBoard { get; set; }

    /// <summary>For an overlay: whether the screen beneath goes on taking input.</summary>
    public bool PassesInput { get; set; }

    /// <summary>For a page that grows out of the board, as a result does: the board fades beneath it instead of vanishing.</summary>
    public bool FadesBoard { get; set; }

    /// <summary>Whether notices of levels and awards wait until this screen has closed, so as not to give its surprise away.</summary>
    public bool HoldsNotices { get; set; }

    /// <summary>Whether notices of awards and the like wait, because the screen has no free place for them; a new level is still told over it.</summary>
    public bool HoldsAwards { get; set; }

    /// <summary>Whether the player must see this screen through: no link and no friend's challenge may lead them away from it.</summary>
    public bool HoldsPlayer { get; set; }

    // Otherwise a screen that is destroyed while open would leave the game dimmed and deaf.
    protected override void Destroyed() => StackManager.Existing?.Forget(Node);
}
