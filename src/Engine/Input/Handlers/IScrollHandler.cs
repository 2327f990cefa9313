namespace Pexlor.Engine;

/// <summary>Takes the wheel; false leaves it to handlers further up.</summary>
public interface IScrollHandler
{
    /// <summary>Whether the wheel zooms here, and so does a pinch on a trackpad.</summary>
    bool Zooms => false;

    bool OnScroll(PointerEvent e);
}
