namespace Pexlor.Engine;

/// <summary>The state of one pointer. The same object serves all events of that pointer, so copy what must be kept.</summary>
public sealed class PointerEvent(int id, PointerKind kind)
{
    public const int MouseId = 0;

    private const double VelocitySpan = 0.06;

    private Vector2 sampledPosition;
    private double sampledAt;

    public int Id => id;

    public PointerKind Kind => kind;

    public PointerButton Button { get; internal set; }

    /// <summary>In window pixels.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>Pixels moved since the last event.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Pixels a second; zero once the pointer has rested for a moment.</summary>
    public Vector2 Velocity { get => Clock.RealTime - sampledAt > 2 * VelocitySpan ? default : field; private set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>2 for the second press of a double click.</summary>
    public int Clicks { get; internal set; }

    /// <summary>Notches of the wheel; y is positive away from the player.</summary>
    public Vector2 Scroll { get; internal set; }

    /// <summary>The object under the pointer; during a drag, the one that was pressed.</summary>
    public Node? Hit { get; internal set; }

    public bool IsDown { get; internal set; }

    public bool IsDragging => Dragged is not null;

    public Cancellation Cancellation { get; internal set; }

    public bool IsCancelled => Cancellation != Cancellation.None;

    internal Component? Pressed { get; set; }

    internal Component? Dragged { get; set; }

    internal Component? Hovered { get; set; }

    internal double PressedAt { get; set; } = double.MinValue;

    /// <summary>The position in an object's local coordinates.</summary>
    public Vector2 In(Node node) => node.FromPixels(Position);

    /// <summary><see cref="Delta"/> in an object's local units.</summary>
    public Vector2 DeltaIn(Node node) => In(node) - node.FromPixels(Position - Delta);

    /// <summary>Gives the running drag to another component, which hears it begin; the present one hears no more of it.</summary>
    public void HandDragTo<T>(T other) where T : Component, IDragHandler
    {
        Dragged = other;
        other.OnBeginDrag(this);
    }

    internal void MoveTo(Vector2 position, bool jump = false)
    {
        Delta = jump ? default : position - Position;
        Position = position;
        var span = Clock.RealTime - sampledAt;
        if (!jump && span <= 0)
        {
            return;
        }

        var latest = jump ? default : (position - sampledPosition) / (float)span;
        Velocity = jump ? default : Vector2.Lerp(Velocity, latest, (float)Math.Min(1, span / VelocitySpan * 2));
        (sampledPosition, sampledAt) = (position, Clock.RealTime);
    }
}
