namespace Pexlor.Engine;

/// <summary>
/// Moves a content object inside its parent, the viewport, by wheel, keys, drag and fling. Distances are in the
/// viewport's units from the content's start: its top, or its left side when <see cref="Horizontal"/>.
/// </summary>
public class ScrollView : Component, IDragHandler, IScrollHandler, IKeyHandler
{
    private const float GlideRate = 16;
    private const float FlingSeconds = 0.3f;
    private const float Stretch = 0.35f;

    /// <summary>How many views a second the eye can follow.</summary>
    private const float LookableViews = 2;

    private float? goal;
    private float rate;
    private float lastOffset;
    private float dragged;
    private (float Content, float View) filledFor = (-1, -1);
    private (Node Child, float Hidden)? atEdge;

    public event Action? OnScroll;

    /// <summary>Raised once a frame for as long as the end lies within <see cref="FillMargin"/> and the content keeps growing.</summary>
    public event Action? OnNearEnd;

    public Node Content { get; set; } = null!;

    public bool Horizontal { get; set; }

    /// <summary>How far one notch of the wheel goes.</summary>
    public float WheelStep { get; set; } = 150;

    public float FillMargin { get; set; } = 600;

    public bool TakesKeys { get; set; } = true;

    /// <summary>How far the content is scrolled. Setting it jumps there.</summary>
    public float Offset { get; set => (field, goal) = (value, null); }

    /// <summary>Units a second, whatever moves the content.</summary>
    public float Velocity { get; private set; }

    /// <summary>Whether what it shows, or the list that it stands in, moves past too quickly to be looked at.</summary>
    public bool IsRushing => Math.Abs(Velocity) > LookableViews * ViewLength || Node.Parent?.GetAbove<ScrollView>() is { IsRushing: true };

    public bool IsDragging { get; private set; }

    public float ViewLength => Along(Viewport.Size);

    public float ContentLength => Along(Content.Size);

    public float MaxOffset => Math.Max(0, ContentLength - ViewLength);

    /// <summary>From 0 at the start to 1 at the end.</summary>
    public float Share { get => MaxOffset > 0 ? Math.Clamp(Offset / MaxOffset, 0, 1) : 0; set => Offset = Math.Clamp(value, 0, 1) * MaxOffset; }

    private Node Viewport => Content.Parent!;

    private bool IsRowOfList => Horizontal && Node.Parent?.GetAbove<ScrollView>() is not null;

    public void GlideTo(float offset) => (goal, rate) = (Math.Clamp(offset, 0, MaxOffset), GlideRate);

    /// <summary>Scrolls just far enough to show an object of the content.</summary>
    public void Reveal(Node node, bool glide = true)
    {
        Layout.Settle();
        var (start, end) = Extent(node);
        var offset = Math.Clamp(Math.Min(start, Math.Max(Offset, end - ViewLength)), 0, MaxOffset);
        if (glide)
        {
            GlideTo(offset);
        }
        else
        {
            Offset = offset;
        }

        Place();
    }

    public float DragThreshold(PointerEvent e) => 10;

    public virtual bool WantsDrag(PointerEvent e)
    {
        var moved = Vector2.Abs(e.Position - e.PressPosition);
        return MaxOffset > 0 && e.Button == PointerButton.Left && Horizontal == moved.X > moved.Y;
    }

    public virtual void OnBeginDrag(PointerEvent e) => (IsDragging, dragged) = (true, Offset);

    public virtual void OnDrag(PointerEvent e)
    {
        dragged += Forward(e.DeltaIn(Viewport));
        var inside = Math.Clamp(dragged, 0, MaxOffset);
        Offset = inside + (dragged - inside) * Stretch;
        Place();
    }

    public virtual void OnEndDrag(PointerEvent e)
    {
        IsDragging = false;
        var speed = e.IsCancelled ? 0 : Forward(Viewport.FromPixels(e.Velocity) - Viewport.FromPixels(default));
        var overshot = Offset < 0 || Offset > MaxOffset;
        GlideTo(Offset + speed * FlingSeconds);
        if (!overshot && goal is { } end && Math.Abs(end - Offset) > 1)
        {
            rate = Math.Min(GlideRate, Math.Abs(speed / (end - Offset)));
        }
    }

    bool IScrollHandler.OnScroll(PointerEvent e)
    {
        // A sideways row leaves the ordinary wheel to the list it stands in, unless Shift is held.
        var inList = IsRowOfList && !Input.Modifiers.HasFlag(Modifiers.Shift);
        var notches = (Horizontal ? e.Scroll.X : 0) - (inList ? 0 : e.Scroll.Y);
        return notches != 0 && GlideBy(notches * WheelStep);
    }

    bool IKeyHandler.OnKey(KeyEvent e) => TakesKeys && Mask.Shows(Node) && e.Key switch
    {
        Key.Up or Key.Down when !Horizontal => GlideBy(e.Key == Key.Up ? -WheelStep : WheelStep),
        Key.Left or Key.Right when Horizontal => GlideBy(e.Key == Key.Left ? -WheelStep : WheelStep),
        Key.PageUp or Key.PageDown when !IsRowOfList => GlideBy(ViewLength * (e.Key == Key.PageUp ? -0.9f : 0.9f)),
        Key.Home or Key.End when !IsRowOfList => GlideBy(e.Key == Key.Home ? -ContentLength : ContentLength),
        _ => false,
    };

    protected override void Enable() => Screen.Resizing += NotePlace;

    protected override void Disable()
    {
        Screen.Resizing -= NotePlace;
        atEdge = null;
    }

    protected override void LateUpdate()
    {
        Layout.Settle();
        KeepPlace();
        if (!IsDragging)
        {
            Settle();
        }

        Place();
        Velocity = Clock.RealDelta > 0 ? (Offset - lastOffset) / Clock.RealDelta : 0;
        if (Offset != lastOffset)
        {
            Runtime.Raise(OnScroll, this);
        }

        lastOffset = Offset;

        var nearEnd = ContentLength - ViewLength - Offset < FillMargin;
        var askAgain = nearEnd && filledFor != (ContentLength, ViewLength);
        filledFor = nearEnd ? (ContentLength, ViewLength) : (-1, -1);
        if (askAgain)
        {
            Runtime.Raise(OnNearEnd, this);
        }
    }

    private bool GlideBy(float distance)
    {
        if (IsDragging || MaxOffset <= 0)
        {
            return IsDragging;
        }

        GlideTo((rate == GlideRate ? goal ?? Offset : Offset) + distance);
        return true;
    }

    // A list that gains or loses columns with the window goes on showing what it showed.
    private void NotePlace() => atEdge ??= Offset > 0 ? ChildAtEdge(Content) : null;

    private void KeepPlace()
    {
        if (atEdge is { Child: { IsActive: true } child, Hidden: var hidden } && child.IsWithin(Content) && Extent(child) is var (start, end)
            && Math.Clamp(start + hidden * (end - start), 0, MaxOffset) is var offset && Math.Abs(offset - Offset) > 0.5f)
        {
            Offset = offset;
        }

        atEdge = null;
    }

    private (Node Child, float Hidden)? ChildAtEdge(Node parent)
    {
        foreach (var child in parent.Children)
        {
            var (start, end) = Extent(child);
            if (child.ActiveSelf && end > Math.Max(start, Offset))
            {
                // What is longer than the view is a list of its own.
                return (end - start > ViewLength ? ChildAtEdge(child) : null) ?? (child, (Offset - start) / (end - start));
            }
        }

        return null;
    }

    private (float Start, float End) Extent(Node child)
    {
        var (a, b) = (Distance(child.ToWorld(child.Rect.Min)), Distance(child.ToWorld(child.Rect.Max)));
        return (Math.Min(a, b), Math.Max(a, b));
    }

    private void Settle()
    {
        var end = Math.Clamp(goal ?? Offset, 0, MaxOffset);
        var next = float.Lerp(end, Offset, MathF.Exp(-rate * Clock.RealDelta));
        var arrived = goal is null || Math.Abs(next - end) < 0.5f;
        Offset = arrived ? end : next;
        goal = arrived ? null : end;
    }

    private void Place()
    {
        // Whole pixels keep text crisp and let kept pictures be copied instead of resampled.
        var pixels = Math.Max(Viewport.PixelsPerUnit, 0.001f);
        var offset = MathF.Round(Offset * pixels) / pixels;
        Content.LocalPosition = Horizontal
            ? Content.LocalPosition with { X = Viewport.Rect.Min.X - Content.Rect.Min.X - offset }
            : Content.LocalPosition with { Y = Viewport.Rect.Max.Y - Content.Rect.Max.Y + offset };
    }

    private float Along(Vector2 size) => Horizontal ? size.X : size.Y;

    private float Forward(Vector2 motion) => Horizontal ? -motion.X : motion.Y;

    private float Distance(Vector2 world) => Horizontal ? Content.FromWorld(world).X - Content.Rect.Min.X : Content.Rect.Max.Y - Content.FromWorld(world).Y;
}
