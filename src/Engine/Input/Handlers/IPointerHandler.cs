namespace Pexlor.Engine;

/// <summary>Takes presses and hovering. Every down is followed by an up, unless the component is destroyed first.</summary>
public interface IPointerHandler
{
    CursorShape Cursor => CursorShape.Arrow;

    void OnPointerDown(PointerEvent e) { }

    void OnPointerUp(PointerEvent e) { }

    /// <summary>After the up, when the pointer is still on the object and nothing was dragged.</summary>
    void OnPointerClick(PointerEvent e) { }

    void OnPointerEnter(PointerEvent e) { }

    void OnPointerExit(PointerEvent e) { }
}
