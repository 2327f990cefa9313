using System.Xml.Linq;

namespace Pexlor.Tests;

public sealed class PackagedPicturesTests
{
    private static readonly XElement Manifest = XElement.Load(PathOf("manifest.xml"));

    [Fact]
    public void EveryPictureHasAUsableNameAndItsFilesAtTheRightSize()
    {
        foreach (var category in Manifest.Elements("Category"))
        {
            var id = (string)category.Attribute("id")!;
            Assert.Equal(new SKSizeI(592, 432), SizeOf($"Covers/{id}.jpg"));
            foreach (var name in category.Elements("Picture").Select(picture => (string)picture.Attribute("name")!))
            {
                Assert.Matches($"^(?!(img|nature|cat)_){id}_[0-9]+$", name);
                Assert.Equal(new SKSizeI(2250, 1620), SizeOf($"Puzzles/{name}.jpg"));
                Assert.Equal(new SKSizeI(592, 432), SizeOf($"Thumbnails/{name}.jpg"));
                Assert.InRange(new FileInfo(PathOf($"Puzzles/{name}.jpg")).Length, 300_000, 900_000);
            }
        }
    }

    [Fact]
    public void TheGameFindsEveryPictureWithItsFilesAndItsTitles()
    {
        var files = FreePictures.All.SelectMany(picture => new[] { picture.Path, picture.ThumbnailPath });
        var titles = FreePictures.All.Select(picture => picture.TitleId).Concat(FreePictures.Categories.Select(category => category.TitleId));

        Assert.Equal(24, FreePictures.All.Count);
        Assert.All(files, path => Assert.NotNull(Texture.FindResource(path)));
        Assert.Empty(titles.Except(LocaleData.ReadTable("EN")!.Keys));
    }

    private static string PathOf(string file) => Path.Combine(Folders.Resources, "Pictures", file);

    private static SKSizeI SizeOf(string file) => SKBitmap.DecodeBounds(PathOf(file)).Size;
}
