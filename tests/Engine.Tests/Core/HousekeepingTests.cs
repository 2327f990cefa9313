namespace Pexlor.Engine.Tests;

public sealed class HousekeepingTests
{
    [Fact]
    public void ItWaitsUntilNothingMovesAndThenDropsSpareEffects()
    {
        using var host = new HeadlessHost(new HeadlessOptions { Width = 400, Height = 400 });
        var window = Template.FromText("""<Node><Canvas fit="window" /></Node>""");
        var spare = Effects.Spawn("confetti", window)!;
        host.RunUntil(() => !spare.IsLive);

        Housekeeping.Request();
        new Node("Mover", window).MoveTo(new Vector2(100, 0), 2);
        host.Run(2.3);
        Assert.True(Housekeeping.IsDue);

        host.Run(0.4);
        Assert.Equal((false, true), (Housekeeping.IsDue, spare.IsDestroyed));
        Assert.True(Effects.Spawn("confetti", window)!.IsLive);
    }

    [Fact]
    public void CountdownsDoNotKeepItWaiting()
    {
        using var host = new HeadlessHost(new HeadlessOptions { Width = 400, Height = 400 });
        var clock = Template.FromText("""<Node><Canvas fit="window" /><Text value="0" /></Node>""").Get<Text>()!;
        host.Run(1);

        Housekeeping.Request();
        for (var tick = 1; tick <= 6; tick++)
        {
            clock.Value = $"{tick}";
            host.Run(0.3);
        }

        Assert.False(Housekeeping.IsDue);
    }
}
