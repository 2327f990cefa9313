namespace Pexlor.Engine.Tests;

public sealed class EffectTests : IDisposable
{
    private readonly HeadlessHost host = new(new HeadlessOptions { Width = 400, Height = 400 });
    private readonly Node window = Template.FromText("""<Node><Canvas fit="window" /></Node>""");

    public void Dispose() => host.Dispose();

    [Fact]
    public void AnEffectPlaysLeavesNoTraceAndIsUsedAgain()
    {
        var first = Effects.Spawn("confetti", window, new Vector2(100, 0))!;
        host.RunUntil(() => host.Draw() && Clock.GameTime > 0.3);
        Assert.Contains(host.Drawn().ReadPixels(), pixel => pixel != SKColors.Black);

        host.RunUntil(() => !host.Draw() && !first.IsLive, seconds: 3);

        Assert.DoesNotContain(host.Drawn().ReadPixels(), pixel => pixel != SKColors.Black);
        Assert.Empty(window.Children);
        Assert.Same(first, Effects.Spawn("confetti", window));
        Assert.NotSame(first, Effects.Spawn("confetti", window));
        Assert.Null(Effects.Spawn("no-such-effect", window));
    }

    [Fact]
    public void AnEffectOnAHiddenScreenGoesBackAndAnOldDespawnDoesNotHitItsNextUse()
    {
        var effect = Effects.Spawn("confetti", window)!;
        effect.Despawn(0.5f);
        window.ActiveSelf = false;
        host.Step();
        window.ActiveSelf = true;
        Assert.Empty(window.Children);

        Assert.Same(effect, Effects.Spawn("confetti", window));
        host.Run(0.8);

        Assert.True(effect.IsLive);
    }

    [Fact]
    public void ParticlesEndAtTheirTarget()
    {
        var target = new Node("Target", window) { AnchoredPosition = new Vector2(400, 400) };
        new Node("Source", window).Add(new ParticleEmitter { Burst = 1, Size = new(80), Speed = new(300), Lifetime = new(1), Fade = 0, Target = target });

        host.Run(0.99);

        Assert.True(host.Render().Pixel((int)target.PixelBounds.Center.X, (int)target.PixelBounds.Center.Y).Red > 100);
    }
}
