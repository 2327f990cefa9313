namespace Pexlor;

/// <summary>A sparkle's flight on a curve of its own, nose first.</summary>
public sealed class SlerpTest3() : ArcFlight(1.75f)
{
    public void startAnimation(Vector2 start, Vector2 end) =>
        StartRoutine(MoveToPosition(start, end, new Vector2(Rng.Range(-3f, 3f), Rng.Range(-1f, 1f))));

    protected override void Place(Vector2 position)
    {
        var step = position - Node.WorldPosition;
        Node.Rotation = float.RadiansToDegrees(MathF.Atan2(step.Y, step.X));
        base.Place(position);
    }

    // Sparkles are pooled, and each use adds a flight of its own.
    protected override void Disable() => Remove();
}
