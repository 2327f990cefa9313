namespace Pexlor.Engine;

/// <summary>What typing goes to while it is <see cref="Input.Focus"/>.</summary>
public interface ITextReceiver
{
    bool OnKey(KeyEvent e);

    void OnText(string text);

    /// <summary>The text that an input method is still composing; empty when it is done.</summary>
    void OnComposition(string text);

    void OnFocusLost();
}
