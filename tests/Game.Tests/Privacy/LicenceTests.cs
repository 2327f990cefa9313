using System.IO.Enumeration;
using System.Text.Json;

namespace Pexlor.Tests;

public sealed class LicenceTests
{
    [Fact]
    public void EveryPackageOfTheGameComesWithItsLicence()
    {
        using var dependencies = JsonDocument.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Pexlor.deps.json")));
        var packages = dependencies.RootElement.GetProperty("libraries").EnumerateObject()
            .Where(library => library.Value.GetProperty("type").GetString() == "package")
            .Select(library => library.Name.Split('/')[0])
            .Concat(SourceTree.Project("Engine").Descendants("PackageDownload").Select(package => (string)package.Attribute("Include")!))
            .ToList();
        var covered = LicenceText.Names.SelectMany(LicenceText.PackagesOf).ToList();

        Assert.Equal([], packages.Where(package => !covered.Exists(name => FileSystemName.MatchesSimpleExpression(name, package))));
        Assert.Equal([], covered.Where(name => !packages.Exists(package => FileSystemName.MatchesSimpleExpression(name, package))));
    }

    [Fact]
    public void ALongLicenceCanBeReadToItsEnd()
    {
        using var game = TestGame.Showing("legal");
        game.Tap("btn_licences", "Skia and HarfBuzz");
        var text = StackManager.Instance.PeekScreen()!.Find("Sheet/List/Viewport/Content")!;
        var read = 0;
        while (read != (read = text.Children.Count))
        {
            game.Host.Press(Key.End);
            game.Host.Run(0.6);
        }

        Assert.True(read > 300);
        Assert.Contains("END: ", text.Children[^1].Get<Text>()!.Value);
    }
}
