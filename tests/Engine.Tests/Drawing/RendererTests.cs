namespace Pexlor.Engine.Tests;

public sealed class RendererTests : IDisposable
{
    private const string Sample = """
        <Node name="Root">
          <Canvas fit="window" />
          <Image color="table" />
          <Node name="Card" width="600" height="500">
            <Image skin="card" />
            <CanvasGroup />
            <Node name="Button" top="20" width="300" height="96">
              <Image skin="button.green" />
              <Node name="Icon" left="20" width="46" height="46"><Image icon="play" /></Node>
              <Node name="Label" left="70"><Text value="Play" /></Node>
            </Node>
            <Node name="View" inset="20 140 20 20">
              <Mask />
              <Node name="Rows">
                <Node name="Red" x="-100" width="320" height="600"><Image color="#FF0000" /></Node>
                <Node name="Coin" x="40" width="120" height="120"><Image art="coin" /></Node>
              </Node>
            </Node>
          </Node>
          <Node name="Mover" x="-500" width="80" height="80"><Image color="#0000FF" /></Node>
        </Node>
        """;

    private static readonly Dictionary<string, Action<Node>> Changes = new()
    {
        ["move"] = root => root.Find("Mover")!.AnchoredPosition = new Vector2(-13.4f, 7.7f),
        ["hide"] = root => root.Find("Card/Button")!.ActiveSelf = false,
        ["destroy"] = root => root.Find("Card/View")!.DestroyNow(),
        ["raise"] = root => root.Find("Card/View/Rows/Red")!.SetAsLastSibling(),
        ["sort"] = root => root.Find("Card/View/Rows/Red")!.Add(new Canvas { Order = 1 }),
        ["disable"] = root => root.Find("Card/Button")!.Get<Image>()!.State = "disabled",
        ["press"] = root => root.Find("Card/Button")!.Get<Image>()!.State = "pressed",
        ["reword"] = root => root.GetBelow<Text>()!.Value = "A much longer label than before",
        ["fade group"] = root => root.GetBelow<CanvasGroup>()!.Alpha = 0.5f,
        ["fade graphic"] = root => root.GetBelow<Text>()!.Alpha = 0.5f,
        ["round mask"] = root => root.GetBelow<Mask>()!.Radius = 900,
        ["scroll"] = root => root.Find("Card/View/Rows")!.AnchoredPosition = new Vector2(0, 170.3f),
        ["grow"] = root => root.Find("Card")!.Scale = new Vector2(1.2f),
        ["turn"] = root => root.Find("Card/Button")!.Rotation = 20,
    };

    private readonly HeadlessHost host = new(new HeadlessOptions { Width = 900, Height = 568 });
    private readonly Node root = Template.FromText(Sample);

    public static TheoryData<string, bool> AllChanges
    {
        get
        {
            var data = new TheoryData<string, bool>();
            foreach (var name in Changes.Keys)
            {
                data.Add(name, false);
                data.Add(name, true);
            }

            return data;
        }
    }

    public void Dispose() => host.Dispose();

    [Theory]
    [MemberData(nameof(AllChanges))]
    public void RepaintingOnlyTheDamageGivesTheSamePictureAsRepaintingAll(string change, bool onKeptLayer)
    {
        var layer = root.Find("Card")!.Add(new KeptLayer { Enabled = onKeptLayer });
        for (var frame = 0; frame < 5; frame++)
        {
            root.Find("Mover")!.AnchoredPosition += new Vector2(90, 0);
            host.Draw();
        }

        var before = host.Drawn();
        Changes[change](root);
        DrawUntilStill();
        var patched = host.Drawn();
        layer.Enabled = false;

        Assert.True(Differences(before, patched) > 50);
        Assert.InRange(Differences(host.Render(), patched), 0, 30);
    }

    [Fact]
    public void ARestingSceneIsNotDrawnAndAMoveRepaintsLittleWithoutAllocating()
    {
        var mover = root.Find("Mover")!;
        DrawUntilStill();
        Scene.Touch();
        Assert.False(host.Draw());

        // Once in a while something else allocates on this thread. What a frame allocates is there every time.
        Assert.Equal(0, Enumerable.Range(0, 4).Min(_ => Sweep()));
        Assert.InRange(Renderer.Damage.Sum(area => area.Width * area.Height), 1, 4000);

        long Sweep()
        {
            var allocated = GC.GetAllocatedBytesForCurrentThread();
            for (var x = -300; x < 300; x += 10)
            {
                mover.AnchoredPosition = new Vector2(x, 130);
                host.Draw();
            }

            return GC.GetAllocatedBytesForCurrentThread() - allocated;
        }
    }

    [Fact]
    public void MasksCutAndGroupsFadeAsOne()
    {
        var (inside, outside) = (new Vector2(-100, -200), new Vector2(-100, -240));
        Assert.Equal(SKColors.Red, PixelAt(inside));
        Assert.NotEqual(SKColors.Red, PixelAt(outside));

        root.GetBelow<CanvasGroup>()!.Alpha = 0.5f;

        // The white card under the red box must not shine through it.
        Assert.Equal(Theme.Color("table").Green / 2.0, PixelAt(inside).Green, tolerance: 2);
    }

    [Fact]
    public void AStillLooksLikeItsScreenUntilTheWindowIsResized()
    {
        var before = host.Render();
        var still = Still.Of(root.Find("Card")!);
        root.Find("Card")!.DestroyNow();
        Assert.InRange(Differences(before, host.Render()), 0, 10);

        host.Resize(800, 568);

        Assert.Equal(Theme.Color("table"), PixelAt(Vector2.Zero));
        Assert.False(still.HasPicture);
    }

    [Fact]
    public void ASlicedSkinLooksLikeOnePaintedWhole()
    {
        host.Resize(900, 1136);
        root.DestroyChildrenNow();
        var button = new Node("Button", root) { Size = new Vector2(700, 96) }.Add(new Image { Skin = "button.blue" });
        var whole = Texture.Draw(900, 1136, canvas =>
        {
            canvas.Clear(Theme.Color("table"));
            SkinPainter.Paint(canvas, button.SkinState!, SKRect.Create(100, 520, 700, 96));
        });

        Assert.InRange(Differences(whole, host.Render()), 0, 10);
    }

    private static int Differences(Texture first, Texture second)
    {
        var (a, b) = (first.ReadPixels(), second.ReadPixels());
        var count = 0;
        for (var i = 0; i < a.Length; i++)
        {
            count += Math.Abs(a[i].Red - b[i].Red) + Math.Abs(a[i].Green - b[i].Green) + Math.Abs(a[i].Blue - b[i].Blue) > 24 ? 1 : 0;
        }

        return count;
    }

    private SKColor PixelAt(Vector2 local) => host.Render().Pixel((int)root.ToPixels(local).X, (int)root.ToPixels(local).Y);

    private void DrawUntilStill()
    {
        for (var frames = 0; host.Draw(); frames++)
        {
            Assert.True(frames < 5, "The picture never comes to rest.");
        }
    }
}
