namespace Pexlor;

/// <summary>Lets its object pop up a moment after it is shown.</summary>
public sealed class ScaleDelayAnim : Component
{
    protected override void Enable()
    {
        Node.Scale = Vector2.Zero;
        Node.ScaleTo(1, 0.1f).After(0.3f);
    }
}
