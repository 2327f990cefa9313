namespace Pexlor.Engine;

/// <summary>Says for its object, in place of the rectangle, whether a point in local coordinates hits it.</summary>
public interface IHitShape
{
    bool Hits(Vector2 point);
}
