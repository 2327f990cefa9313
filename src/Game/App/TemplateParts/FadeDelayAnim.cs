namespace Pexlor;

/// <summary>Fades the graphic of its object in whenever it is shown.</summary>
public sealed class FadeDelayAnim : Component
{
    protected override void Enable()
    {
        var graphic = Node.Get<Graphic>()!;
        graphic.Alpha = 0;
        graphic.FadeTo(1, 0.4f);
    }
}
