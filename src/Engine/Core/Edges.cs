namespace Pexlor.Engine;

/// <summary>A distance for each side of a rectangle; negative ones point outwards.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public Edges(float all) : this(all, all, all, all)
    {
    }

    /// <summary>What both sides of each axis take together.</summary>
    public Vector2 Total => new(Left + Right, Top + Bottom);
}
