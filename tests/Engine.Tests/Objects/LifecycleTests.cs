namespace Pexlor.Engine.Tests;

public sealed class LifecycleTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void CallbacksComeInOrderAndStartWaitsForTheNextFrame()
    {
        var parent = new Node("parent", active: false);
        var diary = new Node("child", parent).Add<Diary>();
        Assert.Empty(diary.Calls);

        parent.ActiveSelf = true;
        Assert.Equal(["wake", "enable"], diary.Calls);
        host.Step();
        diary.Enabled = false;
        diary.Enabled = true;
        parent.Destroy();
        Assert.NotNull(diary.OrNull());
        host.Step();

        Assert.Equal("wake enable start update late disable enable update late disable destroyed", string.Join(" ", diary.Calls));
        Assert.Null(diary.OrNull());
        Assert.Empty(Scene.Roots);
    }

    [Fact]
    public void WhatIsMadeDuringAFrameHasStartedBeforeItIsDrawn()
    {
        Diary? made = null;
        new Node("maker").Add(new Probe { Updating = () => made ??= new Node("made").Add<Diary>() });
        host.Step();
        Assert.Equal(["wake", "enable", "start", "late"], made!.Calls);
    }

    [Fact]
    public void AChildMayEmptyItsParentWhileItIsDestroyed()
    {
        var parent = new Node("parent");
        _ = new Node("other", parent);
        new Node("child", parent).Add<Sweeper>().Node.DestroyNow();
        Assert.Empty(parent.Children);
    }

    [Fact]
    public void AnExceptionEndsOnlyItsOwnCallback()
    {
        var updates = 0;
        new Node("broken", new Node("screen")).Add(new Probe { Updating = () => throw new InvalidOperationException() });
        new Node("sound").Add(new Probe { Updating = () => updates++ });

        Assert.Throws<AggregateException>(() => host.Step());

        Assert.Equal(1, updates);
        Assert.Contains(host.Logged, entry => entry.Message.Contains("screen/broken"));
    }

    [Fact]
    public void WhoeverFailsWhenAskedDoesNotKeepTheGameOpen()
    {
        static bool Fail() => throw new InvalidOperationException();
        Runtime.MayQuit += Fail;
        Runtime.AskToQuit();
        Runtime.MayQuit -= Fail;

        Assert.True(Runtime.IsQuitting);
        Assert.Throws<AggregateException>(() => host.Step());
    }

    [Fact]
    public void AWishToQuitOutlastsABeginningAnew()
    {
        Runtime.Restart(() => { });
        Runtime.Quit();
        host.Step();
        Assert.True(Runtime.IsQuitting);
    }

    [Fact]
    public void ReparentingCanKeepThePlaceInTheWorld()
    {
        var turned = new Node("turned") { Rotation = 90, Scale = new Vector2(2), AnchoredPosition = new Vector2(3, 1), Size = new Vector2(4) };
        var piece = new Node("piece") { AnchoredPosition = new Vector2(5, 2), Size = new Vector2(2, 1), Scale = new Vector2(-1, 1) };
        var corner = piece.ToWorld(piece.Rect.Max);

        piece.SetParent(turned, keepWorldPlacement: true);

        Assert.True(Vector2.Distance(corner, piece.ToWorld(piece.Rect.Max)) < 1e-3f);
    }

    [Fact]
    public void ObjectsAreSeenWhenTheyComeNearTheirMask()
    {
        var stage = Template.FromText("""<Node><Canvas fit="stage"/><Node name="view" height="200"><Mask/></Node></Node>""");
        var row = new Node("row", stage.Find("view")) { Size = new Vector2(50), AnchoredPosition = new Vector2(0, -400) };
        var diary = row.Add<Diary>();
        foreach (var (y, seen) in new[] { (-400, false), (-300, true), (500, false) })
        {
            row.AnchoredPosition = new Vector2(0, y);
            host.Step();
            Assert.Equal(seen, diary.IsSeen);
        }
    }

    [Theory]
    [InlineData(1440, 900, 852, 675)]
    [InlineData(700, 1136, 700, 700)]
    [InlineData(640, 1600, 640, 640)]
    public void TheStageIsCentredAsHighAsTheWindowAndNeverWider(int width, int height, float units, float pixels)
    {
        var board = Template.FromText("""<Node><Canvas fit="stage"/><Node name="board"><Canvas fit="window"/></Node></Node>""").Find("board")!;
        host.Resize(width, height);

        Assert.Equal(units, board.Parent!.Width, 0.01f);
        Assert.Equal(pixels, board.Parent.PixelBounds.Width, 0.1f);
        Assert.Equal(height, board.Parent.PixelBounds.Height, 0.1f);
        Assert.Equal(width / 2f, board.Parent.PixelBounds.Center.X, 0.1f);
        Assert.True(Vector2.Distance(new Vector2(width, height), board.PixelBounds.Size) < 0.1f);
    }

    private sealed class Sweeper : Component
    {
        protected override void Destroyed() => Node.Parent!.DestroyChildrenNow();
    }

    private sealed class Diary : Component
    {
        public List<string> Calls { get; } = [];

        public bool IsSeen { get; private set; }

        protected override void Wake() => Calls.Add("wake");

        protected override void Enable() => Calls.Add("enable");

        protected override void Start() => Calls.Add("start");

        protected override void Update() => Calls.Add("update");

        protected override void LateUpdate() => Calls.Add("late");

        protected override void Disable() => Calls.Add("disable");

        protected override void Destroyed() => Calls.Add("destroyed");

        protected override void Seen() => IsSeen = true;

        protected override void Unseen() => IsSeen = false;
    }
}
