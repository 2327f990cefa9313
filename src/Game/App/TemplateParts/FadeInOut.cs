namespace Pexlor;

/// <summary>Brings the group of its object to full opacity whenever it is shown.</summary>
public sealed class FadeInOut : Component
{
    public float AnimDuration;
    public float AnimDelay;

    protected override void Enable() => Node.Get<CanvasGroup>()?.FadeTo(1, AnimDuration).After(AnimDelay);
}
