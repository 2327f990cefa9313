using System.Xml.Linq;

namespace Pexlor.Tests;

public sealed class PackagedPicturesTests
{
    private static readonly string Resources = Path.Combine(AppContext.BaseDirectory, "Resources");
    private static readonly XElement Manifest = XElement.Load(PathOf("manifest.xml"));

    [Fact]
    public void TheManifestListsExactlyThePackagedPuzzles()
    {
        var packaged = Directory.GetFiles(PathOf("Puzzles")).Select(Path.GetFileNameWithoutExtension);
        var listed = Manifest.Descendants("Picture").Select(picture => (string?)picture.Attribute("name"));

        Assert.Equal(packaged.Order(), listed.Order());
    }

    [Fact]
    public void EveryPictureHasAUsableNameAndItsFilesAtTheRightSize()
    {
        foreach (var category in Manifest.Elements("Category"))
        {
            string id = (string)category.Attribute("id")!;
            Assert.Equal(new SKSizeI(592, 432), SizeOf($"Covers/{id}.jpg"));
            foreach (string name in category.Elements("Picture").Select(picture => (string)picture.Attribute("name")!))
            {
                Assert.Matches($"^(?!(img|nature|cat)_){id}_[0-9]+$", name);
                Assert.Equal(new SKSizeI(2250, 1620), SizeOf($"Puzzles/{name}.jpg"));
                Assert.Equal(new SKSizeI(592, 432), SizeOf($"Thumbnails/{name}.jpg"));
                Assert.InRange(new FileInfo(PathOf($"Puzzles/{name}.jpg")).Length, 300_000, 900_000);
            }
        }
    }

    [Fact]
    public void EveryTitleIsInTheEnglishTable()
    {
        var ids = XElement.Load(Path.Combine(Resources, "Locales", "strings-EN.xml")).Descendants("string").Select(text => (string?)text.Attribute("name"));

        Assert.Empty(Manifest.Descendants().Select(entry => (string?)entry.Attribute("title")).Except(ids));
    }

    private static string PathOf(string file) => Path.Combine(Resources, "Pictures", file);

    private static SKSizeI SizeOf(string file) => SKBitmap.DecodeBounds(PathOf(file)).Size;
}
