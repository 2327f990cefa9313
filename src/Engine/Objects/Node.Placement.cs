namespace Pexlor.Engine;

// The rectangle. Local coordinates are measured from the pivot, with y pointing up.
public sealed partial class Node
{
    private bool moved = true;
    private Vector2 size;
    private Matrix3x2 localToWorld;

    /// <summary>The lower left anchor, as shares of the parent's rectangle.</summary>
    public Vector2 AnchorMin { get; set => Reshape(ref field, value); } = new(0.5f);

    public Vector2 AnchorMax { get; set => Reshape(ref field, value); } = new(0.5f);

    /// <summary>The point that is placed, and around which the object turns and scales, as shares of its own rectangle.</summary>
    public Vector2 Pivot { get; set => Reshape(ref field, value); } = new(0.5f);

    /// <summary>The size beyond the space between the anchors.</summary>
    public Vector2 SizeDelta { get; set => Reshape(ref field, value); }

    /// <summary>The pivot's distance from the anchors.</summary>
    public Vector2 AnchoredPosition { get; set => Move(ref field, value); }

    /// <summary>A negative value mirrors.</summary>
    public Vector2 Scale { get; set => Move(ref field, value); } = Vector2.One;

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Rotation
    {
        get;
        set
        {
            if (field == value)
            {
                return;
            }

            field = value;
            MarkMoved();
        }
    }

    public Vector2 Size
    {
        get
        {
            Resolve();
            return size;
        }
        set => SizeDelta = value - AnchorSpan;
    }

    public float Width { get => Size.X; set => SizeDelta = SizeDelta with { X = value - AnchorSpan.X }; }

    public float Height { get => Size.Y; set => SizeDelta = SizeDelta with { Y = value - AnchorSpan.Y }; }

    /// <summary>The rectangle in local coordinates.</summary>
    public Rect Rect => new(-Pivot * Size, (Vector2.One - Pivot) * Size);

    /// <summary>The lower left corner's distance from the lower left anchor.</summary>
    public Vector2 OffsetMin { get => AnchoredPosition - SizeDelta * Pivot; set => SetOffsets(value, OffsetMax); }

    /// <summary>The upper right corner's distance from the upper right anchor.</summary>
    public Vector2 OffsetMax { get => AnchoredPosition + SizeDelta * (Vector2.One - Pivot); set => SetOffsets(OffsetMin, value); }

    /// <summary>The pivot in the parent's local coordinates.</summary>
    public Vector2 LocalPosition { get => AnchorPoint + AnchoredPosition; set => AnchoredPosition = value - AnchorPoint; }

    public Vector2 WorldPosition { get => LocalToWorld.Translation; set => LocalPosition = Parent?.FromWorld(value) ?? value; }

    public Matrix3x2 LocalToWorld
    {
        get
        {
            Resolve();
            return localToWorld;
        }
    }

    public Matrix3x2 LocalToPixels => LocalToWorld * Screen.WorldToPixels;

    /// <summary>The upright rectangle around the object in window pixels.</summary>
    public Rect PixelBounds => Rect.Transformed(LocalToPixels);

    /// <summary>How many window pixels one local unit covers.</summary>
    public float PixelsPerUnit => MathF.Sqrt(MathF.Abs(LocalToWorld.GetDeterminant())) * Screen.PixelsPerWorldUnit;

    private Vector2 ParentSize => Parent?.Size ?? Vector2.Zero;

    private Vector2 AnchorSpan => ParentSize * (AnchorMax - AnchorMin);

    private Vector2 AnchorPoint => ParentSize * (AnchorMin + (AnchorMax - AnchorMin) * Pivot - (Parent?.Pivot ?? Vector2.Zero));

    public void SetOffsets(Vector2 min, Vector2 max)
    {
        SizeDelta = max - min;
        AnchoredPosition = min + SizeDelta * Pivot;
    }

    /// <summary>Makes the object cover its parent, less a margin.</summary>
    public Node Fill(Edges margin = default)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SetOffsets(new Vector2(margin.Left, margin.Bottom), new Vector2(-margin.Right, -margin.Top));
        return this;
    }

    /// <summary>Gives the object a rectangle that is measured from the middle of its parent.</summary>
    public void Cover(Rect area)
    {
        AnchorMin = AnchorMax = new Vector2(0.5f);
        SetOffsets(area.Min, area.Max);
    }

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, LocalToWorld);

    /// <summary>A world point in local coordinates; the origin for an object scaled to nothing.</summary>
    public Vector2 FromWorld(Vector2 world) => Matrix3x2.Invert(LocalToWorld, out var inverse) ? Vector2.Transform(world, inverse) : default;

    public Vector2 ToPixels(Vector2 local) => Screen.ToPixels(ToWorld(local));

    public Vector2 FromPixels(Vector2 pixels) => FromWorld(Screen.ToWorld(pixels));

    private void PlaceInWorld(Matrix3x2 world, Vector2 ownSize)
    {
        if (!Matrix3x2.Invert(Parent?.LocalToWorld ?? Matrix3x2.Identity, out var fromWorld))
        {
            return;
        }

        var local = world * fromWorld;
        var scaleX = new Vector2(local.M11, local.M12).Length() * (Scale.X < 0 ? -1 : 1);
        Size = ownSize;
        LocalPosition = local.Translation;
        if (scaleX == 0)
        {
            return;
        }

        Scale = new Vector2(scaleX, local.GetDeterminant() / scaleX);
        Rotation = MathF.Round(float.RadiansToDegrees(MathF.Atan2(local.M12 / scaleX, local.M11 / scaleX)), 3);
    }

    private void Move(ref Vector2 target, Vector2 value)
    {
        if (target == value)
        {
            return;
        }

        target = value;
        MarkMoved();
    }

    private void Reshape(ref Vector2 target, Vector2 value)
    {
        if (target != value)
        {
            Scene.TouchLayout();
        }

        Move(ref target, value);
    }

    private void MarkMoved()
    {
        if (IsActive)
        {
            Scene.Touch();
        }

        // Resolving an object resolves all above it, so below a marked object everything is marked already.
        if (moved)
        {
            return;
        }

        moved = true;
        foreach (var child in children)
        {
            child.MarkMoved();
        }
    }

    private void Resolve()
    {
        if (!moved)
        {
            return;
        }

        size = AnchorSpan + SizeDelta;
        var local = Matrix3x2.CreateScale(Scale);
        if (Rotation != 0)
        {
            local *= Matrix3x2.CreateRotation(float.DegreesToRadians(Rotation));
        }

        local.Translation = LocalPosition;
        localToWorld = Parent is null ? local : local * Parent.LocalToWorld;
        moved = false;
    }
}
