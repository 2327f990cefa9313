namespace Pexlor.Engine;

/// <summary>Takes what the host reports of pointers and keys, and hands it to the scene inside the call.</summary>
public static partial class Input
{
    /// <summary>The path of a file that was dropped on the window; of several, one after the other.</summary>
    public static event Action<string>? FileDropped;

    /// <summary>Whether events reach the scene at all. Switching off ends every gesture under way.</summary>
    public static bool Enabled
    {
        get;
        set
        {
            field = value;
            if (!value)
            {
                CancelGestures();
            }
        }
    } = true;

    /// <summary>A file was dragged from another program and let go over the window.</summary>
    public static void DropFile(string path)
    {
        if (Enabled)
        {
            Runtime.Raise(FileDropped, path, "A handler of dropped files");
        }
    }

    /// <summary>The window no longer has the keyboard: releases that are still to come will not arrive.</summary>
    public static void LoseFocus()
    {
        KeysDown.Clear();
        Modifiers = Modifiers.None;
        CancelGestures();
    }

    internal static void Reset()
    {
        Pointers.Clear();
        KeysDown.Clear();
        Focus = null;
        Modifiers = Modifiers.None;
        LastPointerKind = PointerKind.Mouse;
        mouseIsInside = false;
        Enabled = true;
    }

    private static void Send<T>(Component? target, PointerEvent e, Action<T, PointerEvent> call)
    {
        if (target is not ({ IsDestroyed: false } and T handler))
        {
            return;
        }

        try
        {
            call(handler, e);
        }
        catch (Exception exception)
        {
            Runtime.Fault(target, exception);
        }
    }

    private static bool Ask<T, TEvent>(Component target, TEvent e, Func<T, TEvent, bool> call)
    {
        try
        {
            return target is T handler && target.IsLive && call(handler, e);
        }
        catch (Exception exception)
        {
            Runtime.Fault(target, exception);
            return true;
        }
    }

    /// <summary>The nearest live handler at or above an object that accepts the event.</summary>
    private static Component? Nearest<T>(Node? hit, PointerEvent e, Func<T, PointerEvent, bool>? accepts = null)
    {
        if (!CanvasGroup.IsInteractable(hit))
        {
            return null;
        }

        for (var node = hit; node is not null; node = node.Parent)
        {
            foreach (var component in node.Components)
            {
                if (component.IsLive && component is T && (accepts is null || Ask(component, e, accepts)))
                {
                    return component;
                }
            }
        }

        return null;
    }
}
