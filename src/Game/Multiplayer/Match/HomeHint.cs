namespace Pexlor;

/// <summary>Something drawn above the whole home, which must not lie on the screens that open over it.</summary>
public sealed class HomeHint : Component
{
    protected override void LateUpdate() => Node.Group().Alpha = EpisodeScreen.Instance is { IsOnTop: true } ? 1 : 0;
}
