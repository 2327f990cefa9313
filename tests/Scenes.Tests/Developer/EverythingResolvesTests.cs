using System.Reflection;
using System.Xml.Linq;

namespace Pexlor.Tests;

/// <summary>Finds each binding, handler, skin, icon, picture, text id and sound that is named somewhere and does not exist.</summary>
public sealed class EverythingResolvesTests
{
    public static TheoryData<string> Samples => [.. SampleScenes.Samples];

    [Fact]
    public void InEveryTemplate()
    {
        using var game = new TestGame();
        using var scratch = SKSurface.Create(Texture.Format(16, 16));

        // An included template is checked where it is included, with its parameters and the handlers above it.
        var included = Template.All().SelectMany(IncludesOf).ToHashSet();
        var asleep = new Node("Templates", active: false);
        foreach (var path in Template.All().Where(path => !included.Contains(path)))
        {
            Template.Spawn(path, asleep, path);
        }

        foreach (var graphic in asleep.AllBelow<Graphic>().Where(graphic => graphic is Image or Text))
        {
            graphic.Draw(scratch.Canvas, SKRect.Create(16, 16));
        }

        AssertNoProblems(game);
    }

    /// <summary>A round button without a tag has a name under the pointer, unless it closes or leads one step on or back.</summary>
    [Fact]
    public void EveryRoundButtonHasAName()
    {
        using var game = new TestGame();
        var asleep = new Node("Templates", active: false);
        Template.All().Where(path => path != "Prefabs/Widgets/RoundButton").ToList().ForEach(path => Template.Spawn(path, asleep, path));
        var nameless = asleep.AllBelow<Button>().Select(button => button.Node)
            .Where(node => node.Get<Image>()?.Skin is "circle" or "next" or "tag" && node.Get<HoverName>() is null && node.GetBelow<Text>() is null)
            .Where(node => node.Child("Icon")?.Get<Image>()?.Icon is not (null or "close-thick" or "arrow-left-bold" or "chevron-left" or "chevron-right"))
            .Select(node => node.Path).ToList();
        Assert.True(nameless.Count == 0, string.Join(Environment.NewLine, nameless));
    }

    /// <summary>The game looks for them only in classes named “…Samples”, as looking through all would take a start with a scene a moment longer.</summary>
    [Fact]
    public void EverySampleSceneIsWhereTheGameLooksForIt()
    {
        var marked = typeof(SampleScenes).Assembly.GetTypes().SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Select(method => method.GetCustomAttribute<SampleSceneAttribute>()?.Name).OfType<string>();
        Assert.Equal(marked.Order(StringComparer.Ordinal), SampleScenes.Samples);
    }

    [Theory]
    [MemberData(nameof(Samples))]
    public void InEverySampleScene(string scene)
    {
        using var game = TestGame.Showing(scene);
        game.Host.Draw();
        AssertNoProblems(game);

        // Layouts that undo each other's work look fine, and keep a standing screen busy for ever.
        var settled = Scene.Revision;
        Layout.Settle();
        Assert.True(settled == Scene.Revision, "The layout never comes to rest.");

        // A file that an erasure does not know would outlive it; it belongs in the Register, as every preference does.
        SafeFile.Flush();
        string[] notThePlayers = [Prefs.FileName, SaveKey.FileName, SaveKey.SpareFileName, DataBaseManager.Folder, "Logs", "Sounds"];
        var written = Directory.GetFileSystemEntries(Folders.Persistent).Select(Path.GetFileName).Except(notThePlayers);
        Assert.DoesNotContain(written.Except(GameFiles.OfPlayer().Select(entry => entry.Name)), name => !name!.StartsWith("journal", StringComparison.Ordinal) && !name.EndsWith(".new", StringComparison.Ordinal));

        AssertNoticesLeavePopupsReadable(game);
    }

    private static IEnumerable<string> IncludesOf(string path) =>
        XElement.Parse(Packaged.ReadText(path + ".xml")!).DescendantsAndSelf("Include").Select(include => $"Prefabs/{include.Attribute("template")?.Value}");

    /// <summary>A notice often answers one button of a popup while another is about to be pressed.</summary>
    private static void AssertNoticesLeavePopupsReadable(TestGame game)
    {
        foreach (var (width, height) in new[] { (1440, 900), (640, 1136) })
        {
            // In a narrow window, these are full of words from edge to edge.
            var isFull = width < height && TestGame.Top is nameof(SelectLanguage) or nameof(OpponentProfilePopup) or "Samples/LeaderBoardLeague" or "Samples/LeaderBoardFriends";
            if (isFull || StackManager.Instance.PeekScreen()?.Get<ScreenStyle>() is not { Kind: ScreenKind.Popup })
            {
                return;
            }

            Screen.Resize(width, height);
            game.Host.Run(0.8);
            Toast.Show("txt_photoCopied");
            game.Host.Run(0.4);
            var hidden = TestNotices.HiddenBy(Scene.Find<Toast>()!);
            Assert.True(hidden.Count == 0, $"At {width} x {height}, a notice hides {string.Join(", ", hidden)}");
        }
    }

    private static void AssertNoProblems(TestGame game)
    {
        var unknownIds = Scene.All().Select(node => node.Get<Text>())
            .Where(text => text?.Id is { Length: > 0 } id && Localisation.Lookup(id) is null)
            .Select(text => $"{text!.Node.Path}: no text \"{text.Id}\"");

        // Which scripts can be shown depends on the fonts of the machine, not on the game.
        var logged = game.Host.Logged
            .Where(entry => entry.Level != LogLevel.Info && !entry.Message.StartsWith("No font has", StringComparison.Ordinal))
            .Select(entry => entry.ToString());

        var problems = logged.Concat(unknownIds).Distinct().ToList();
        Assert.True(problems.Count == 0, string.Join(Environment.NewLine, problems));
    }
}
