namespace Pexlor;

/// <summary>Lies over a show while it runs: any click or key asks to skip it, and reaches nothing beneath.</summary>
public sealed class SkipArea : Component, IPointerHandler, IKeyHandler
{
    /// <summary>A press this soon after another is the rest of a double click, and not meant for what has just appeared.</summary>
    public const float SecondClickSeconds = 0.3f;

    private double shownAt;

    public event Action? OnSkip;

    void IPointerHandler.OnPointerDown(PointerEvent e)
    {
        if (Clock.RealTime - shownAt >= SecondClickSeconds)
        {
            TakePress();
        }
    }

    bool IKeyHandler.OnKey(KeyEvent e)
    {
        // Switching windows, full screen, the volume or taking a screenshot must not end the show.
        if (e.Key is Key.None or Key.Other or >= Key.F1 and <= Key.F12 || (e.Modifiers & ~Modifiers.Shift) != Modifiers.None)
        {
            return false;
        }

        if (!e.IsRepeat)
        {
            TakePress();
        }

        return true;
    }

    protected override void Enable() => shownAt = Clock.RealTime;

    private void TakePress()
    {
        InputController.Instance.DisableInputForDelay(SecondClickSeconds);
        Runtime.Raise(OnSkip, this);
    }
}
