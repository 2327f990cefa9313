namespace Pexlor.Engine;

/// <summary>Tells layout groups and size fitters what room its object wants.</summary>
public sealed class LayoutElement : Component
{
    /// <summary>Leaves the object out of its parent's layout.</summary>
    public bool Ignore { get; set => Layout.Change(ref field, value); }

    public float? PreferredWidth { get; set => Layout.Change(ref field, value); }

    public float? PreferredHeight { get; set => Layout.Change(ref field, value); }

    public float MinWidth { get; set => Layout.Change(ref field, value); }

    public float MinHeight { get; set => Layout.Change(ref field, value); }

    public float MaxWidth { get; set => Layout.Change(ref field, value); } = float.MaxValue;

    /// <summary>Its share of the room left over along a row or column.</summary>
    public float Flexible { get; set => Layout.Change(ref field, value); }

    internal Vector2 Adjust(Vector2 size) => new(
        Math.Max(MinWidth, Math.Min(MaxWidth, PreferredWidth ?? size.X)),
        Math.Max(MinHeight, PreferredHeight ?? size.Y));
}
