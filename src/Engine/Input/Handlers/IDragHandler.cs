namespace Pexlor.Engine;

/// <summary>Takes drags. Every begin is followed by a drag and an end, unless the drag is handed on or the component destroyed.</summary>
public interface IDragHandler
{
    /// <summary>How many pixels the pointer must move before a press becomes a drag.</summary>
    float DragThreshold(PointerEvent e) => e.Kind == PointerKind.Mouse ? 4 : 10;

    /// <summary>False leaves the motion, for now, to handlers further up.</summary>
    bool WantsDrag(PointerEvent e) => true;

    void OnBeginDrag(PointerEvent e) { }

    void OnDrag(PointerEvent e) { }

    void OnEndDrag(PointerEvent e) { }
}
