namespace Pexlor.Engine;

/// <summary>Something that draws itself into its object's rectangle.</summary>
public abstract class Graphic : Component
{
    /// <summary>The colour, or the tint of a picture.</summary>
    public virtual SKColor Color { get; set => Change(ref field, value); } = SKColors.White;

    /// <summary>Opacity from 0 to 1, on top of the colour's own. The renderer applies it, together with that of the groups above.</summary>
    public float Alpha
    {
        get;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (field == value)
            {
                return;
            }

            field = value;
            Scene.Touch();
        }
    } = 1;

    /// <summary>Whether it stops the pointer even though its object handles no pointer event, as the sheet of a popup does.</summary>
    public bool TakesPointer { get; set; }

    /// <summary>A promise that it hides all that lies behind its rectangle, which then need not be drawn.</summary>
    public bool IsOpaque { get; set; }

    /// <summary>Goes up whenever <see cref="Draw"/> would give another result for the same rectangle.</summary>
    public int Version { get; private set; }

    /// <summary>How far the drawing reaches beyond the rectangle, in local units.</summary>
    public virtual float Overhang => 0;

    /// <summary>The size it would like to have in a layout; the height is the one for the object's present width.</summary>
    public virtual Vector2 PreferredSize => Vector2.Zero;

    /// <summary>Where it stood in the last frame's display list.</summary>
    internal int DisplayIndex { get; set; }

    /// <summary>Draws in local units, measured from the pivot, with y pointing down.</summary>
    public abstract void Draw(SKCanvas canvas, SKRect rect);

    /// <summary>Whether a point in local coordinates (y up) lies on the graphic.</summary>
    public virtual bool Hits(Vector2 point) => Node.Rect.Contains(point);

    /// <summary>Asks to be drawn again.</summary>
    public void Invalidate()
    {
        Version++;
        if (IsLive)
        {
            Scene.Touch();
        }
    }

    /// <summary>Stores a value that the drawing depends on; true when it was another before.</summary>
    protected bool Change<T>(ref T target, T value)
    {
        if (EqualityComparer<T>.Default.Equals(target, value))
        {
            return false;
        }

        target = value;
        Invalidate();
        return true;
    }

    /// <summary>Like <see cref="Change"/>, for a value that <see cref="PreferredSize"/> depends on.</summary>
    protected bool ChangeSize<T>(ref T target, T value)
    {
        if (!Change(ref target, value))
        {
            return false;
        }

        Scene.TouchLayout();
        return true;
    }
}
