using System.Xml.Linq;

namespace Pexlor.Tests;

/// <summary>What the look asks of every template alike, and what is easily missed on a single screen.</summary>
public sealed class LookTests : IDisposable
{
    private const float SmallestWords = 22;
    private const float Rounding = 0.5f;

    private readonly TestGame game = new();
    private readonly Node asleep = new("Templates", active: false);

    public LookTests()
    {
        // An included template is looked at where it is included, at the scale that it has there.
        var all = Template.All().Where(path => !path.Contains("/Samples/", StringComparison.Ordinal)).ToList();
        var included = all.SelectMany(path => XElement.Parse(Packaged.ReadText(path + ".xml")!).DescendantsAndSelf("Include"))
            .Select(include => $"Prefabs/{include.Attribute("template")?.Value}").ToHashSet();
        foreach (var path in all.Where(path => !included.Contains(path)))
        {
            Template.Spawn(path, asleep, path);
        }
    }

    [Fact]
    public void NoWordsAreTooSmallToRead() =>
        AssertNone(asleep.AllBelow<Text>().Where(text => SizeOf(text) * ScaleOf(text.Node) < SmallestWords - Rounding).Select(text => text.Node));

    [Fact]
    public void NothingLooksLikeAButtonAndIsNone()
    {
        // The players on the search screen and the names of rooms are coloured card, but stand in no row of buttons.
        static bool IsCard(Node node) => node.GetAbove<SearchTile>() is not null || node.GetAbove<RoomRibbon>() is not null || node.Name == "vsAnimObj";

        AssertNone(asleep.AllBelow<Image>().Where(image => image.Skin?.StartsWith("button.", StringComparison.Ordinal) == true)
            .Select(image => image.Node).Where(node => node.GetAbove<Control>() is null && !IsCard(node)));
    }

    public void Dispose() => game.Dispose();

    private static float SizeOf(Text text) => text.Size > 0 ? text.Size : Theme.TextStyle(text.Style ?? "body").Size;

    // What is still to pop up begins at nothing.
    private static float ScaleOf(Node node) => (node.Scale.Y > 0 ? node.Scale.Y : 1) * (node.Parent is { } parent ? ScaleOf(parent) : 1);

    private static void AssertNone(IEnumerable<Node> nodes)
    {
        var paths = nodes.Select(node => node.Path).Distinct().ToList();
        Assert.True(paths.Count == 0, string.Join(Environment.NewLine, paths));
    }
}
