namespace Pexlor.Engine;

/// <summary>Calls its operations in the frame of a click, or of its key.</summary>
public class Button : Control, IKeyHandler
{
    /// <summary>Raised before the button's own operations, for what every press does: its sound, its line in the log.</summary>
    public static event Action<Button>? AnyClicked;

    public event Action? OnClick;

    /// <summary>Asked before every press; false lets it pass unheard.</summary>
    public static Func<Button, bool>? Gate { get; set; }

    /// <summary>A key that presses the button while nothing covers it.</summary>
    public Key Shortcut { get; set; }

    /// <summary>Acts as a click does.</summary>
    public void Press()
    {
        if (!IsLive || !Interactable || Gate?.Invoke(this) == false)
        {
            return;
        }

        Runtime.Raise(AnyClicked, this, this);
        Pressed();
        Runtime.Raise(OnClick, this);
    }

    bool IKeyHandler.OnKey(KeyEvent e)
    {
        if (Shortcut == Key.None || e != new KeyEvent(Shortcut) || !Interactable)
        {
            return false;
        }

        Press();
        return true;
    }

    protected sealed override void Clicked() => Press();

    /// <summary>What a special kind of button does first.</summary>
    protected virtual void Pressed()
    {
    }
}
