/*
 * Turns one object's pointer events into taps, swipes and pinches. Presses gather in a list where
 * drags look for a second finger, and a flag set at each press keeps the rest of a pinch from
 * ending as a tap or swipe. The wheel uses neither.
 */
namespace Pexlor.Engine;

/// <summary>Reports taps, swipes and pinches on its object. The wheel counts as a pinch around the pointer.</summary>
public sealed class Gestures : Component, IPointerHandler, IDragHandler, IScrollHandler
{
    private const float ZoomPerNotch = 1.15f;
    private const float ShortestSwipe = 40;
    private const double LongestSwipeTime = 0.6;

    private readonly List<PointerEvent> down = [];
    private bool pinched;

    public event Action<Vector2>? OnTap;

    public event Action<Swipe>? OnSwipe;

    public event Action<Pinch>? OnPinch;

    void IPointerHandler.OnPointerDown(PointerEvent e)
    {
        down.Add(e);
        // Outlasts the lifting of a finger, because the up shortens the list before the click or
        // drag end arrives.
        pinched = down.Count > 1;
    }

    void IPointerHandler.OnPointerUp(PointerEvent e) => down.Remove(e);

    void IPointerHandler.OnPointerClick(PointerEvent e)
    {
        if (!pinched)
        {
            OnTap?.Invoke(e.Position);
        }
    }

    void IDragHandler.OnDrag(PointerEvent e)
    {
        if (down is not [var first, var second])
        {
            return;
        }

        var other = (e == first ? second : first).Position;
        var before = Vector2.Distance(e.Position - e.Delta, other);
        if (before > 1)
        {
            // With fingers at x 0 and 100, moving the second to 120 gives factor 1.2, centre 60
            // and shift 10.
            OnPinch?.Invoke(new Pinch(Vector2.Distance(e.Position, other) / before, (e.Position + other) / 2, e.Delta / 2));
        }
    }

    void IDragHandler.OnEndDrag(PointerEvent e)
    {
        if (!pinched && !e.IsCancelled && Clock.RealTime - e.PressedAt < LongestSwipeTime && Vector2.Distance(e.PressPosition, e.Position) >= ShortestSwipe)
        {
            OnSwipe?.Invoke(new Swipe(e.PressPosition, e.Position));
        }
    }

    bool IScrollHandler.Zooms => true;

    bool IScrollHandler.OnScroll(PointerEvent e)
    {
        OnPinch?.Invoke(new Pinch(MathF.Pow(ZoomPerNotch, e.Scroll.Y), e.Position, default));
        // With no listener, the wheel goes on to handlers further up.
        return OnPinch is not null;
    }
}
