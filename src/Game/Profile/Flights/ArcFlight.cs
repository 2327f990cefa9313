using System.Collections;

namespace Pexlor;

/// <summary>Flies its object between two world positions: a straight line plus a bulge that is widest at half time.</summary>
public abstract class ArcFlight(float seconds) : Component
{
    public Vector2 startPos { get; private set; }

    public Vector2 endPos { get; private set; }

    public Vector2 bending { get; private set; } = -Vector2.UnitY;

    public float timeToTravel { get; set; } = seconds;

    public static Vector2 PointAt(Vector2 start, Vector2 end, Vector2 bulge, float share) =>
        Vector2.Lerp(start, end, share) + bulge * MathF.Sin(share * MathF.PI);

    protected IEnumerator MoveToPosition(Vector2 start, Vector2 end, Vector2 bulge)
    {
        (startPos, endPos, bending) = (start, end, bulge);
        for (var flown = 0f; flown < timeToTravel; flown += Clock.Delta)
        {
            Place(PointAt(start, end, bulge, flown / timeToTravel));
            yield return null;
        }

        Place(end);
        Arrived();
    }

    protected virtual void Place(Vector2 position) => Node.WorldPosition = position;

    protected virtual void Arrived()
    {
    }
}
