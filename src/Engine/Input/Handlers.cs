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

/// <summary>Hears of a drag that ends over its object, before the dragging component does.</summary>
public interface IDropHandler
{
    void OnDrop(PointerEvent e);
}

/// <summary>Takes the wheel; false leaves it to handlers further up.</summary>
public interface IScrollHandler
{
    bool OnScroll(PointerEvent e);
}

/// <summary>Says for its object, in place of the rectangle, whether a point in local coordinates hits it.</summary>
public interface IHitShape
{
    bool Hits(Vector2 point);
}

/// <summary>Takes keys while nothing covers the middle of its object, those in front first; false passes a key on.</summary>
public interface IKeyHandler
{
    bool OnKey(KeyEvent e);
}

/// <summary>What typing goes to while it is <see cref="Input.Focus"/>.</summary>
public interface ITextReceiver
{
    bool OnKey(KeyEvent e);

    void OnText(string text);

    /// <summary>The text that an input method is still composing; empty when it is done.</summary>
    void OnComposition(string text);

    void OnFocusLost();
}
