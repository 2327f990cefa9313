using System.Collections;
using System.Reflection;

namespace Pexlor.Engine;

/// <summary>
/// Behaviour attached to a <see cref="Engine.Node"/>. The callbacks come in this order: <see cref="Wake"/> (once, when
/// the object is first active), <see cref="Enable"/>, <see cref="Start"/> (once, before it is first drawn), <see cref="Update"/> and
/// <see cref="LateUpdate"/> (every frame), <see cref="Disable"/>, <see cref="Destroyed"/> (only if it woke).
/// An exception ends only the callback that it leaves.
/// </summary>
public abstract class Component
{
    private bool awake;
    private bool started;
    private bool hasRoutines;
    private bool seen;
    private Vector2 knownSize = new(float.NaN);

    protected Component() => Type = ComponentType.Of(GetType());

    public Node Node { get; internal set; } = null!;

    /// <summary>The component's own switch.</summary>
    public bool Enabled
    {
        get;
        set
        {
            if (field == value)
            {
                return;
            }

            field = value;
            if (Node is not null)
            {
                Refresh();
            }
        }
    } = true;

    /// <summary>Whether it is enabled on an active object: true from <see cref="Enable"/> up to <see cref="Disable"/>.</summary>
    public bool IsLive { get; private set; }

    public bool IsDestroyed { get => field || Node is { IsDestroyed: true }; private set; }

    internal ComponentType Type { get; }

    /// <summary>Whether <see cref="Lifecycle"/> has it on its list of those that need frames.</summary>
    internal bool IsListed { get; set; }

    /// <summary>How far outside the view, in its own units, the object already counts as seen.</summary>
    protected virtual float SeenMargin => 200;

    /// <summary>Calls a method without parameters after game seconds, also while the object is inactive. Use <c>nameof</c>.</summary>
    public void Invoke(string method, double delay) => InvokeRepeating(method, delay, 0);

    /// <summary>Calls an action after game seconds, unless the component is destroyed or all its calls are cancelled first.</summary>
    public void Invoke(Action action, double delay) => DelayedCalls.Add(this, null, action, delay, 0);

    public void InvokeRepeating(string method, double delay, double period)
    {
        if (FindMethod(method) is { } found)
        {
            DelayedCalls.Add(this, method, () => Call(found), delay, period);
        }
    }

    /// <summary>Cancels the pending calls of one name, or all of them.</summary>
    public void CancelInvoke(string? method = null) => DelayedCalls.Cancel(this, method);

    public bool IsInvoking(string? method = null) => DelayedCalls.Any(this, method);

    /// <summary>Runs the first step inside the call. A routine yields null, a <see cref="Wait"/>, a <see cref="Tween"/> or another routine.</summary>
    public Routine StartRoutine(IEnumerator body, string? name = null)
    {
        hasRoutines = true;
        return Routine.Start(this, body, name);
    }

    public void StopRoutine(string name) => Routine.Stop(this, name);

    public void StopAllRoutines() => Routine.Stop(this, null);

    /// <summary>Takes this component off its object, inside the call.</summary>
    public void Remove()
    {
        if (IsDestroyed)
        {
            return;
        }

        End();
        Node.Detach(this);
    }

    public override string ToString() => $"{GetType().Name} on {Node?.Path}";

    internal IEnumerable<string> BindChildren()
    {
        foreach (var (member, path) in Type.Children)
        {
            if (Members.Pick(Node.Find(path), member.ValueType()) is { } value)
            {
                member.Set(this, value);
            }
            else if (!member.IsNullable())
            {
                yield return $"{this}: no {member.ValueType().Name} at \"{path}\" for {member.Name}";
            }
        }
    }

    /// <summary>Brings the callbacks in line with the flags. A callback may change the flags again, so each step looks anew.</summary>
    internal void Refresh()
    {
        if (!awake && Node.IsActive && !IsDestroyed)
        {
            awake = true;
            Run(static component => component.Wake());
        }

        if (hasRoutines && (!Node.IsActive || IsDestroyed))
        {
            StopAllRoutines();
        }

        var live = awake && Enabled && Node.IsActive && !IsDestroyed;
        if (live == IsLive)
        {
            return;
        }

        IsLive = live;
        Scene.TouchLayout();
        if (live)
        {
            Lifecycle.Enlist(this, needsStart: Type.HasStart && !started);
            Run(static component => component.Enable());
        }
        else
        {
            SetSeen(false);
            Run(static component => component.Disable());
        }
    }

    internal void End()
    {
        IsDestroyed = true;
        Refresh();
        if (!awake)
        {
            return;
        }

        awake = false;
        Run(static component => component.Destroyed());
    }

    internal void RunStart()
    {
        if (started || !IsLive)
        {
            return;
        }

        started = true;
        Run(static component => component.Start());
    }

    internal void RunUpdate()
    {
        if (Type.HasUpdate && (started || !Type.HasStart))
        {
            Run(static component => component.Update());
        }
    }

    internal void RunLateUpdate()
    {
        if (Type.HasLateUpdate && (started || !Type.HasStart))
        {
            Run(static component => component.LateUpdate());
        }
    }

    internal void RunWatcher()
    {
        if (Type.WatchesSize && knownSize != Node.Size)
        {
            knownSize = Node.Size;
            Run(static component => component.Resized());
        }

        if (Type.WatchesView && IsLive && (started || !Type.HasStart))
        {
            SetSeen(Mask.Shows(Node, SeenMargin));
        }
    }

    protected virtual void Wake()
    {
    }

    protected virtual void Enable()
    {
    }

    protected virtual void Start()
    {
    }

    protected virtual void Update()
    {
    }

    protected virtual void LateUpdate()
    {
    }

    protected virtual void Disable()
    {
    }

    protected virtual void Destroyed()
    {
    }

    /// <summary>After layout and before drawing, in the first frame and whenever the object's size has changed.</summary>
    protected virtual void Resized()
    {
    }

    /// <summary>The object has entered the view, <see cref="SeenMargin"/> included.</summary>
    protected virtual void Seen()
    {
    }

    protected virtual void Unseen()
    {
    }

    private void SetSeen(bool value)
    {
        if (seen == value)
        {
            return;
        }

        seen = value;
        Run(value ? static component => component.Seen() : static component => component.Unseen());
    }

    private void Run(Action<Component> callback)
    {
        try
        {
            callback(this);
        }
        catch (Exception exception)
        {
            Runtime.Fault(this, exception);
        }
    }

    private MethodInfo? FindMethod(string name)
    {
        var method = Type.Methods(name).FirstOrDefault(method => method.GetParameters().Length == 0);
        if (method is null)
        {
            Log.Error($"{this} has no method \"{name}\" without parameters");
        }

        return method;
    }

    private object? Call(MethodInfo method) => method.Invoke(this, BindingFlags.DoNotWrapExceptions, null, null, null);
}
