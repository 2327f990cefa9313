namespace Pexlor.Engine;

// Mouse, fingers and pens, from hovering to the end of a drag.
public static partial class Input
{
    private const double DoubleClickTime = 0.4;
    private const float DoubleClickReach = 12;
    private const float PinchPerNotch = 1.2f;

    private static readonly List<PointerEvent> Pointers = [];
    private static bool mouseIsInside;
    private static long hoverRevision;

    /// <summary>Any press, before the scene hears of it.</summary>
    public static event Action<PointerEvent>? PointerPressed;

    /// <summary>What the player last pressed with; texts can then speak of a mouse or of fingers.</summary>
    public static PointerKind LastPointerKind { get; private set; }

    public static bool IsPointerDown => Pointers.Exists(pointer => pointer.IsDown);

    public static Vector2 MousePosition => Pointer(PointerEvent.MouseId, PointerKind.Mouse).Position;

    public static void Move(Vector2 pixel, int id = PointerEvent.MouseId, PointerKind kind = PointerKind.Mouse)
    {
        var e = Pointer(id, kind);
        if (pixel != e.Position)
        {
            // Some desktops report a mouse that rests, too.
            Attendance.Note();
        }

        e.MoveTo(pixel);
        mouseIsInside |= kind == PointerKind.Mouse;
        if (!Enabled)
        {
            return;
        }

        if (e.IsDown && !e.IsDragging)
        {
            TryBeginDrag(e);
        }

        if (e.IsDragging)
        {
            Send<IDragHandler>(e.Dragged, e, static (handler, e) => handler.OnDrag(e));
        }
        else if (e.IsDown || kind == PointerKind.Mouse)
        {
            Hover(e, HitTest.At(pixel));
        }
    }

    /// <summary>A pointer holds one button at a time; a second one is ignored.</summary>
    public static void Press(Vector2 pixel, PointerButton button = PointerButton.Left, int id = PointerEvent.MouseId, PointerKind kind = PointerKind.Mouse)
    {
        Attendance.Note(isPress: true);
        var e = Pointer(id, kind);
        if (e.IsDown && e.Button == button)
        {
            Cancel(e, Cancellation.Interrupted);
        }

        if (!Enabled || e.IsDown)
        {
            return;
        }

        var again = e.Button == button && Clock.RealTime - e.PressedAt < DoubleClickTime && Vector2.Distance(pixel, e.PressPosition) < DoubleClickReach;
        e.MoveTo(pixel, jump: true);
        e.Clicks = again ? e.Clicks + 1 : 1;
        (e.Button, e.PressPosition, e.PressedAt, e.Cancellation) = (button, pixel, Clock.RealTime, Cancellation.None);
        LastPointerKind = kind;

        // The first half of a double click may have opened the very form that now has the keyboard.
        if (e.Clicks == 1 && Focus is Component focused && HitTest.At(pixel)?.IsWithin(focused.Node) != true)
        {
            Focus = null;
        }

        e.Hit = HitTest.At(pixel);
        e.IsDown = true;
        Runtime.Raise(PointerPressed, e, "A press handler");
        if (!e.IsDown)
        {
            return;
        }

        Hover(e, e.Hit);
        e.Pressed = e.Hovered;
        Send<IPointerHandler>(e.Pressed, e, static (handler, e) => handler.OnPointerDown(e));
    }

    public static void Release(Vector2 pixel, PointerButton button = PointerButton.Left, int id = PointerEvent.MouseId, PointerKind kind = PointerKind.Mouse)
    {
        var e = Pointer(id, kind);
        if (e.IsDown && e.Button == button && pixel != e.Position)
        {
            Move(pixel, id, kind);
        }

        if (!e.IsDown || e.Button != button)
        {
            return;
        }

        var hit = HitTest.At(pixel);
        var clicked = !e.IsDragging && Nearest<IPointerHandler>(hit, e) == e.Pressed ? e.Pressed : null;
        if (e.IsDragging)
        {
            Send<IDropHandler>(Nearest<IDropHandler>(hit, e), e, static (handler, e) => handler.OnDrop(e));
        }

        End(e);
        if (clicked is { IsLive: true })
        {
            Send<IPointerHandler>(clicked, e, static (handler, e) => handler.OnPointerClick(e));
        }

        Hover(e, kind == PointerKind.Mouse ? HitTest.At(pixel) : null);
    }

    public static void Wheel(Vector2 pixel, Vector2 notches)
    {
        Attendance.Note();
        if (!Enabled)
        {
            return;
        }

        var e = Pointer(PointerEvent.MouseId, PointerKind.Mouse);
        if (!e.IsDown)
        {
            e.MoveTo(pixel, jump: true);
        }

        Scroll(e, notches, static (handler, e) => handler.OnScroll(e));
    }

    /// <summary>Two fingers on a trackpad have changed their distance by a factor. What the wheel zooms under the pointer follows them.</summary>
    public static void Pinch(float factor)
    {
        if (Enabled && factor > 0)
        {
            var notches = new Vector2(0, MathF.Log(factor, PinchPerNotch));
            Scroll(Pointer(PointerEvent.MouseId, PointerKind.Mouse), notches, static (handler, e) => handler.Zooms && handler.OnScroll(e));
        }
    }

    /// <summary>The mouse has left the window.</summary>
    public static void Leave()
    {
        mouseIsInside = false;
        if (Pointer(PointerEvent.MouseId, PointerKind.Mouse) is { IsDown: false } mouse)
        {
            Hover(mouse, null);
        }
    }

    /// <summary>Ends every press and drag under way; their handlers get an up and an end that are cancelled.</summary>
    public static void CancelGestures(Cancellation why = Cancellation.Interrupted)
    {
        for (var i = 0; i < Pointers.Count; i++)
        {
            Cancel(Pointers[i], why);
        }
    }

    /// <summary>The scene moves under a resting mouse too, and can take away what is being dragged.</summary>
    internal static void Refresh()
    {
        if (Focus is Component focused && !(focused.IsLive && CanvasGroup.IsInteractable(focused.Node)))
        {
            Focus = null;
        }

        for (var i = 0; i < Pointers.Count; i++)
        {
            var e = Pointers[i];
            if (e.Dragged is { IsLive: false })
            {
                Cancel(e, Cancellation.Interrupted);
            }

            if (e.Kind == PointerKind.Mouse && mouseIsInside && !e.IsDown && hoverRevision != Scene.Revision)
            {
                Hover(e, Enabled ? HitTest.At(e.Position) : null);
            }
        }

        hoverRevision = Scene.Revision;
    }

    private static void Scroll(PointerEvent e, Vector2 notches, Func<IScrollHandler, PointerEvent, bool> call)
    {
        e.Scroll = notches;

        // Most of a wide window is bare backdrop; there the wheel is meant for the page in the middle.
        var hit = HitTest.At(e.Position) ?? HitTest.At(Screen.ToPixels(Vector2.Zero));
        Nearest(hit, e, call);
    }

    private static PointerEvent Pointer(int id, PointerKind kind)
    {
        foreach (var known in Pointers)
        {
            if (known.Id == id && known.Kind == kind)
            {
                return known;
            }
        }

        // Systems number fingers without end, so those that have long been lifted are forgotten.
        Pointers.RemoveAll(static e => e.Kind != PointerKind.Mouse && !e.IsDown && Clock.RealTime - e.PressedAt > DoubleClickTime);
        Pointers.Add(new PointerEvent(id, kind));
        return Pointers[^1];
    }

    private static void TryBeginDrag(PointerEvent e)
    {
        e.Dragged = Nearest<IDragHandler>(e.Hit, e, static (handler, e) => handler.WantsDrag(e));
        if (e.Dragged is not IDragHandler dragged || Vector2.Distance(e.Position, e.PressPosition) < dragged.DragThreshold(e))
        {
            e.Dragged = null;
            return;
        }

        e.Delta = e.Position - e.PressPosition;
        if (e.Pressed is { } pressed && pressed.Node != e.Dragged.Node)
        {
            e.Pressed = null;
            Send<IPointerHandler>(pressed, e, static (handler, e) => handler.OnPointerUp(e));
            Hover(e, null);
        }

        Send<IDragHandler>(e.Dragged, e, static (handler, e) => handler.OnBeginDrag(e));
    }

    private static void Cancel(PointerEvent e, Cancellation why)
    {
        if (!e.IsDown)
        {
            return;
        }

        e.Cancellation = why;
        End(e);
        Hover(e, null);
    }

    private static void End(PointerEvent e)
    {
        var (pressed, dragged) = (e.Pressed, e.Dragged);
        e.IsDown = false;
        e.Pressed = null;
        Send<IPointerHandler>(pressed, e, static (handler, e) => handler.OnPointerUp(e));
        e.Dragged = null;
        Send<IDragHandler>(dragged, e, static (handler, e) => handler.OnEndDrag(e));
    }

    private static void Hover(PointerEvent e, Node? hit)
    {
        if (!e.IsDown)
        {
            e.Hit = hit;
        }

        var (before, now) = (e.Hovered, Nearest<IPointerHandler>(hit, e));
        e.Hovered = now;
        if (e.Kind == PointerKind.Mouse && ((now as IPointerHandler)?.Cursor ?? CursorShape.Arrow) is var cursor && cursor != Platform.Current.Cursor)
        {
            Platform.Current.Cursor = cursor;
        }

        if (before == now)
        {
            return;
        }

        Send<IPointerHandler>(before, e, static (handler, e) => handler.OnPointerExit(e));
        Send<IPointerHandler>(now, e, static (handler, e) => handler.OnPointerEnter(e));
    }
}
