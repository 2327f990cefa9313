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
    public void TwoFingersPinchAndTheWheelStandsForThem()
    {
        var gestures = Template.FromText("<Node><Canvas fit='window'/><Gestures/></Node>").Get<Gestures>()!;
        var zoom = 1f;
        gestures.OnPinch += pinch => zoom *= pinch.Factor;
        Input.Press(Middle, id: 1, kind: PointerKind.Finger);
        Input.Press(Middle + new Vector2(100, 0), id: 2, kind: PointerKind.Finger);
        Input.Move(Middle + new Vector2(200, 0), 2, PointerKind.Finger);
        Assert.Equal(2, zoom, 0.001f);

        host.Wheel(Middle, -1);
        Assert.InRange(zoom, 1.5f, 1.9f);

        // On a trackpad the system recognises the pinch.
        zoom = 1;
        Input.Pinch(1.3f);
        Assert.InRange(zoom, 1.2f, 1.4f);
    }

    private sealed class Dragger : Component, IDragHandler
    {
        public required List<string> Calls { get; init; }

        public void OnBeginDrag(PointerEvent e) => Calls.Add("begin");

        public void OnEndDrag(PointerEvent e) => Calls.Add($"end:{e.Cancellation}");
    }
}
