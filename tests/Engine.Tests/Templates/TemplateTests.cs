namespace Pexlor.Engine.Tests;

public sealed class TemplateTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly string packaged = Folders.Resources;

    public TemplateTests()
    {
        // The theme is read once a process, and would stay empty for all later tests.
        Theme.Load();
        Folders.Resources = host.Data;
    }

    public void Dispose()
    {
        Folders.Resources = packaged;
        host.Dispose();
    }

    [Theory]
    [InlineData("", 0, 0, 400, 200)]
    [InlineData("left='10' right='30' top='5' height='20'", 10, 5, 360, 20)]
    [InlineData("right='10' width='50' bottom='20' height='30' pivot='0 1'", 340, 150, 50, 30)]
    [InlineData("width='100' x='20' height='50%' y='10'", 170, 40, 100, 100)]
    [InlineData("left='50%+7' inset='4'", 207, 4, 189, 192)]
    public void RectanglesAreWrittenAsDistancesFromTheSides(string place, float left, float top, float width, float height)
    {
        var node = Template.FromText($"<Node width='400' height='200'><Node name='a' {place}/></Node>").Find("a")!;

        var box = node.Rect.Transformed(node.LocalToWorld);
        Assert.Equal((left, top, width, height), (box.Min.X + 200, 100 - box.Max.Y, box.Width, box.Height));
    }

    [Fact]
    public void IncludesTakeParametersPlacesAndChildren()
    {
        Write("Card", """
            <Node name="Card" left="0" width="80" height="40">
              <Param name="step" default="2"/><Param name="badge"/>
              <Slider step="{step}"/>
              <Node name="Badge" if="{badge}"/>
              <Node name="Content" slot="true"/>
            </Node>
            """);
        Write("Page", """
            <Node name="Page" width="400" height="200">
              <Include template="Card" name="plain"/>
              <Include template="Card" name="rich" right="0" step="5" badge="yes"><Slider max="50"/><Node name="Extra"/></Include>
            </Node>
            """);

        var page = Template.Spawn("Page")!;

        Assert.Equal("Page(Clone) plain Content rich Badge Content Extra", string.Join(" ", page.Tree().Select(node => node.Name)));
        Assert.Equal([(2, 1), (5, 50)], page.AllBelow<Slider>().Select(slider => (slider.Step, slider.Max)));
        Assert.Equal((160, 80), (page.Find("rich")!.LocalPosition.X, page.Find("rich")!.Width));
        Assert.Null(Template.Spawn("Missing"));
    }

    [Theory]
    [InlineData("<Node><Unclosed></Node>", "cannot be read")]
    [InlineData("<Node><Teapot/></Node>", "no such component")]
    [InlineData("<Node wdth='3'/>", "wdth")]
    [InlineData("<Node><Slider max='many'/></Node>", "many")]
    [InlineData("<Node><Slider knob='Nowhere'/></Node>", "Nowhere")]
    [InlineData("<Node><Button onClick='Vanish'/></Node>", "Vanish")]
    [InlineData("<Node><NeedsTitle/></Node>", "Card/Title")]
    [InlineData("<Node><Include template='Bad'/></Node>", "includes itself")]
    public void AFaultIsNamedAndTheRestIsBuilt(string xml, string complaint)
    {
        Write("Bad", xml);

        Assert.NotNull(Template.Spawn("Bad"));
        Assert.Contains(host.Logged, entry => entry.Message.Contains("Bad") && entry.Message.Contains(complaint));
    }

    [Fact]
    public void LoadingASceneSparesOnlySurvivors()
    {
        Write("Main", "<Node/>");
        var (keeper, loader) = (new Node("keeper") { SurvivesSceneChange = true }, new Node("loader"));

        var load = Scene.Load("Main");
        Assert.False(load.IsDone || loader.IsDestroyed);
        host.RunUntil(() => load.IsDone);

        Assert.Equal([keeper.Name, "Main"], Scene.Roots.Select(root => root.Name));
    }

    private void Write(string name, string xml) =>
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(host.Data, "Prefabs")).FullName, name + ".xml"), xml);

    private sealed class NeedsTitle : Component
    {
        [Child("Card/Title")]
        public Node Title { get; set; } = null!;
    }
}
