namespace Pexlor.Engine.Tests;

public sealed class TweenTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void OnlyTheNewestTweenOfALivingTargetCompletes()
    {
        var (kept, gone) = (new Node("kept", active: false), new Node("gone"));
        var completed = new List<string>();
        kept.MoveTo(new Vector2(9), 0.2f).OnComplete(() => completed.Add("older"));
        kept.MoveToLocal(new Vector2(4), 0.5f).After(0.1f).OnComplete(() => completed.Add("newer"));
        kept.ScaleTo(2, 0.1f).Looped(2, backAndForth: true);
        gone.FadeTo(0, 0.2f).OnComplete(() => completed.Add("gone"));
        gone.Destroy();
        host.Run(1);

        Assert.Equal(["newer"], completed);
        Assert.Equal((new Vector2(4), Vector2.One), (kept.AnchoredPosition, kept.Scale));
        Assert.False(Runtime.IsBusy);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AClipEndsTheSameWatchedOrSkipped(bool skip)
    {
        var node = Template.FromText("""
            <Node>
              <Probe/>
              <Clips onEnable="in">
                <Clip name="in" onComplete="Choose(2)">
                  <Call at="0.4" name="Choose(1)"/>
                  <Scale target="card" from="0.5" to="2" seconds="0.6"/>
                  <Switch at="0.2" target="card" active="true"/>
                </Clip>
              </Clips>
              <Node name="card" active="false"/>
            </Node>
            """);
        var card = node.Find("card")!;
        Assert.Equal(0.5f, card.Scale.X);
        if (skip)
        {
            node.Get<Clips>()!.Skip();
        }
        else
        {
            host.Run(1);
        }

        Assert.Equal(("choose1 choose2", 2, true), (node.Get<Probe>()!.Story, card.Scale.X, card.ActiveSelf));
    }
}
