using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Pexlor.Engine;

/// <summary>Turns SDL's mouse, finger, pen, key and text events into calls of <see cref="Input"/>, in real pixels.</summary>
internal sealed unsafe class SdlInput(DesktopWindow window)
{
    private const int PenId = -1;
    private const ulong EchoNanoseconds = 40_000_000;

    private SDL_MouseButtonEvent lastPress;
    private long lastPressFrame;

    /// <summary>False when the event is none of these.</summary>
    public bool Handle(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Input.Move(Pixels(happened.motion.x, happened.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                Click(happened.button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Input.Wheel(Pixels(happened.wheel.mouse_x, happened.wheel.mouse_y), new Vector2(happened.wheel.x, happened.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_PINCH_UPDATE:
                Input.Pinch(happened.pinch.scale);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                Input.Leave();
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN or SDL_EventType.SDL_EVENT_FINGER_MOTION or SDL_EventType.SDL_EVENT_FINGER_UP:
                Touch(happened.tfinger);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Input.CancelGestures();
                break;
            case SDL_EventType.SDL_EVENT_PEN_MOTION:
                Input.Move(Pixels(happened.pmotion.x, happened.pmotion.y), PenId, PointerKind.Pen);
                break;
            case SDL_EventType.SDL_EVENT_PEN_DOWN:
                Input.Press(Pixels(happened.ptouch.x, happened.ptouch.y), id: PenId, kind: PointerKind.Pen);
                break;
            case SDL_EventType.SDL_EVENT_PEN_UP:
                Input.Release(Pixels(happened.ptouch.x, happened.ptouch.y), id: PenId, kind: PointerKind.Pen);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                Input.KeyDown(SdlKeys.Translate(happened.key));
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                Input.KeyUp(SdlKeys.Translate(happened.key));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Input.Type(Marshal.PtrToStringUTF8((nint)happened.text.text) ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                Input.Compose(Marshal.PtrToStringUTF8((nint)happened.edit.text) ?? "");
                break;
            case SDL_EventType.SDL_EVENT_DROP_FILE:
                Input.DropFile(Marshal.PtrToStringUTF8((nint)happened.drop.data) ?? "");
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                Input.LoseFocus();
                Attendance.HasFocus = false;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                Attendance.HasFocus = true;
                break;
            default:
                return false;
        }

        return true;
    }

    private static void Touch(in SDL_TouchFingerEvent finger)
    {
        // A trackpad reports fingers too, but they are not on the window.
        if (SDL_GetTouchDeviceType(finger.touchID) != SDL_TouchDeviceType.SDL_TOUCH_DEVICE_DIRECT)
        {
            return;
        }

        var at = new Vector2(finger.x * Screen.Width, finger.y * Screen.Height);
        var id = ((ulong)finger.fingerID).GetHashCode();
        if (finger.type == SDL_EventType.SDL_EVENT_FINGER_DOWN)
        {
            Input.Press(at, id: id, kind: PointerKind.Finger);
        }
        else if (finger.type == SDL_EventType.SDL_EVENT_FINGER_UP)
        {
            Input.Release(at, id: id, kind: PointerKind.Finger);
        }
        else
        {
            Input.Move(at, id, PointerKind.Finger);
        }
    }

    private void Click(in SDL_MouseButtonEvent mouse)
    {
        PointerButton? known = mouse.Button switch
        {
            SDLButton.SDL_BUTTON_LEFT => PointerButton.Left,
            SDLButton.SDL_BUTTON_RIGHT => PointerButton.Right,
            SDLButton.SDL_BUTTON_MIDDLE => PointerButton.Middle,
            _ => null,
        };
        if (known is not { } button)
        {
            return;
        }

        if (!mouse.down)
        {
            Input.Release(Pixels(mouse.x, mouse.y), button);
        }
        else if (!IsEcho(mouse))
        {
            (lastPress, lastPressFrame) = (mouse, Clock.Frame);
            Input.Press(Pixels(mouse.x, mouse.y), button);
        }
    }

    // Under X11 a very short click arrives twice: once raw, and once more when the window manager passes it on.
    // Events are stamped when they are fetched, so after a slow frame the echo looks late.
    private bool IsEcho(in SDL_MouseButtonEvent press) =>
        (press.button, press.x, press.y) == (lastPress.button, lastPress.x, lastPress.y)
        && (press.timestamp - lastPress.timestamp < EchoNanoseconds || Clock.Frame - lastPressFrame <= 1);

    private Vector2 Pixels(float x, float y) => new Vector2(x, y) * window.Density;
}
