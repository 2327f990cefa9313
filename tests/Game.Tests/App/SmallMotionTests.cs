namespace Pexlor.Tests;

public sealed class SmallMotionTests
{
    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void ADecorationTurnsAtTheSameSpeedAtAnyFrameRate(int framesPerSecond)
    {
        using var host = new HeadlessHost();
        var node = new Node("Rays").Add(new rotaion_Z_axis { inRotate = 1 }).Node;
        for (var frame = 0; frame < framesPerSecond; frame++)
        {
            host.Step(1.0 / framesPerSecond);
        }

        Assert.Equal(60, node.Rotation, 0.1f);
    }

    [Fact]
    public void TheTeachingHandTapsItsTargetAndReturnsUntilToldToStop()
    {
        using var host = new HeadlessHost();
        var hand = Template.FromText("""
            <Node>
              <Node name="Target" x="100" width="10" height="10" />
              <Node width="10" height="10"><Image /><HandAnimaion destPos="../Target" img_current="." /></Node>
            </Node>
            """).GetBelow<HandAnimaion>()!;
        hand.EnableHandAnimation();
        host.Run(1.2);
        Assert.Equal((100, hand.clickSprite), (hand.Node.AnchoredPosition.X, hand.img_current.Icon));
        host.Draw();

        host.Run(1.3);
        hand.BreakAnimation = true;
        host.Run(2);
        host.Draw();
        Assert.Equal((0, hand.defaultSprite), (hand.Node.AnchoredPosition.X, hand.img_current.Icon));
        Assert.Empty(host.Logged);
    }
}
