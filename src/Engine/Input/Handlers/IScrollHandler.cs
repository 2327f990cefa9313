namespace Pexlor.Engine;

/// <summary>Takes the wheel; false leaves it to handlers further up.</summary>
public interface IScrollHandler
{
    bool OnScroll(PointerEvent e);
}
