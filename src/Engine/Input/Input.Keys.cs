namespace Pexlor.Engine;

// Keys and typing: the focus hears first, then the scene from the front, then whoever is left. No shortcut of ours has Alt, which opens the window's menus.
public static partial class Input
{
    private static readonly HashSet<Key> KeysDown = [];

    /// <summary>A key that neither the focus nor any <see cref="IKeyHandler"/> took.</summary>
    public static event Action<KeyEvent>? KeyPressed;

    public static Modifiers Modifiers { get; private set; }

    /// <summary>What typing goes to. It is lost before the press that takes it away is handled.</summary>
    public static ITextReceiver? Focus
    {
        get;
        set
        {
            var before = field;
            field = value;
            if (before is not null && before != value)
            {
                Runtime.Guard(before.OnFocusLost, before);
            }
        }
    }

    public static bool IsDown(Key key) => KeysDown.Contains(key);

    public static void KeyDown(KeyEvent e)
    {
        Attendance.Note(isPress: true);
        KeysDown.Add(e.Key);
        Modifiers = e.Modifiers;

        // A held Escape would otherwise close one screen after the other.
        if (!Enabled || e.IsForSystem || e is { Key: Key.Escape, IsRepeat: true })
        {
            return;
        }

        if (e.Key == Key.Escape && Pointers.Exists(static pointer => pointer.IsDragging))
        {
            CancelGestures(Cancellation.Escape);
        }
        else if (!(Focus is Component focused && Ask<ITextReceiver, KeyEvent>(focused, e, static (receiver, e) => receiver.OnKey(e))) && !e.Alt && !OfferToScene(e))
        {
            Runtime.Raise(KeyPressed, e, "A key handler");
        }
    }

    public static void KeyUp(KeyEvent e)
    {
        KeysDown.Remove(e.Key);
        Modifiers = e.Modifiers;
    }

    public static void Type(string text)
    {
        if (Enabled && Focus is { } focus)
        {
            Runtime.Guard(() => focus.OnText(text), focus);
        }
    }

    public static void Compose(string text)
    {
        if (Enabled && Focus is { } focus)
        {
            Runtime.Guard(() => focus.OnComposition(text), focus);
        }
    }

    private static bool OfferToScene(KeyEvent e)
    {
        var handlers = Scene.DrawRoots.SelectMany(root => root.AllBelow<IKeyHandler>()).Cast<Component>().Reverse().Distinct().ToList();
        return handlers.Exists(handler => handler.IsLive && CanvasGroup.IsInteractable(handler.Node) && !HitTest.IsCovered(handler.Node)
            && Ask<IKeyHandler, KeyEvent>(handler, e, static (handler, e) => handler.OnKey(e)));
    }
}
