namespace Pexlor;

/// <summary>A component of a screen that has a say when the screen is asked to close.</summary>
public interface IBackHandler
{
    /// <summary>True lets the screen close; false keeps it, perhaps after closing an inner panel instead.</summary>
    bool OnBackButton();
}
