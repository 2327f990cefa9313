namespace Pexlor.Engine;

/// <summary>Hears of a drag that ends over its object, before the dragging component does.</summary>
public interface IDropHandler
{
    void OnDrop(PointerEvent e);
}
