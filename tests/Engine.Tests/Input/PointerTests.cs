namespace Pexlor.Engine.Tests;

public sealed class PointerTests : IDisposable
{
    private static readonly Vector2 Middle = new(720, 450);

    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData("<Node/>", true)]
    [InlineData("<Node><Image/></Node>", true)]
    [InlineData("<Node><Image takesPointer='true'/></Node>", false)]
    [InlineData("<Node><Button/><CanvasGroup alpha='0'/></Node>", false)]
    [InlineData("<Node><Button/><CanvasGroup takesPointer='false'/></Node>", true)]
    [InlineData("<Node><Button/><Canvas order='-1'/></Node>", true)]
    [InlineData("<Node x='300' width='10'><Mask/><Node width='900'><Button/></Node></Node>", true)]
    public void AClickReachesOnlyWhatNothingCovers(string inFront, bool reaches)
    {
        var probe = Template.FromText($"<Node><Canvas fit='stage'/><Node><Probe/></Node>{inFront}</Node>").GetBelow<Probe>()!;
        host.Click(Middle);
        Assert.Equal(reaches ? "down up click" : "", probe.Story);
    }

    [Theory]
    [InlineData("release", "down up begin end:None")]
    [InlineData("escape", "down up begin end:Escape")]
    [InlineData("switch off", "down up begin end:Interrupted")]
    [InlineData("minimise", "down up begin end:Interrupted")]
    [InlineData("hide", "down up begin end:Interrupted")]
    public void ADragEndsExactlyOnceAndIsNoClick(string how, string expected)
    {
        var stage = Template.FromText("<Node><Canvas fit='stage'/><Node><Probe/></Node></Node>");
        var probe = stage.GetBelow<Probe>()!;
        stage.Add(new Dragger { Calls = probe.Calls });
        Input.Press(Middle);
        Input.Move(Middle + new Vector2(30));

        Action interrupt = how switch
        {
            "escape" => () => host.Press(Key.Escape),
            "switch off" => () => Input.Enabled = false,
            "minimise" => () => host.Away(1),
            "hide" => () => stage.ActiveSelf = false,
            _ => () => host.Step(),
        };
        interrupt();
        host.Step();
        Input.Release(Middle);

        Assert.Equal(expected, probe.Story);
    }

    [Fact]
    public void APinchOnATrackpadTurnsTheWheelOnlyWhereThatZooms()
    {
        var list = Template.FromText("<Node><Canvas fit='window'/><Node/></Node>");
        List<string> calls = [];
        list.Add(new Wheeled { Name = "list", Calls = calls });
        var picture = list.Children[0].Add(new Wheeled { Name = "picture", Zooms = true, Calls = calls });
        list.Children[0].Add(new Image { TakesPointer = true });
        host.Wheel(Middle, -1);
        Input.Pinch(1.3f);
        Assert.Equal(["picture down", "picture up"], calls);

        picture.Enabled = false;
        Input.Pinch(1.3f);
        host.Wheel(Middle, 1);
        Assert.Equal(["list up"], calls[2..]);
    }

    private sealed class Dragger : Component, IDragHandler
    {
        public required List<string> Calls { get; init; }

        public void OnBeginDrag(PointerEvent e) => Calls.Add("begin");

        public void OnEndDrag(PointerEvent e) => Calls.Add($"end:{e.Cancellation}");
    }

    private sealed class Wheeled : Component, IScrollHandler
    {
        public required string Name { get; init; }

        public bool Zooms { get; init; }

        public required List<string> Calls { get; init; }

        public bool OnScroll(PointerEvent e)
        {
            Calls.Add($"{Name} {(e.Scroll.Y > 0 ? "up" : "down")}");
            return true;
        }
    }
}
