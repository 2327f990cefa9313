using System.Security.Cryptography;
using System.Xml.Linq;

namespace Pexlor.Tests;

/// <summary>The packaged content list against the files that it names and the rules of those who read it.</summary>
public sealed class ContentListTests
{
    private static readonly XElement Content = XElement.Load(PathOf("Content.xml"));
    private static readonly XElement Manifest = XElement.Load(PathOf("Pictures/manifest.xml"));
    private static readonly List<XElement> Categories = Rows("pexlor_category");
    private static readonly List<XElement> Entries = Rows("pexlor_discovery");
    private static readonly List<XElement> Pictures = [.. Entries.Where(row => row.Attribute("BundalImgId") is null)];
    private static readonly Dictionary<string, string> FullSize = Objects("rivarizaveze/discovery");

    [Fact]
    public void EveryPackagedPictureIsEitherBuiltInOrInTheCatalogue()
    {
        var builtIn = Manifest.Descendants("Picture").Where(picture => picture.Attribute("photoId") is null).Select(picture => Text(picture, "name")).ToList();
        var listed = FullSize.Values.Distinct().Select(Path.GetFileNameWithoutExtension);

        Assert.Equal(Directory.GetFiles(PathOf("Pictures/Puzzles")).Select(Path.GetFileNameWithoutExtension).Order(), builtIn.Concat(listed).Order());
        Assert.Equal(10, Manifest.Elements("MatchPicture").Select(match => Text(match, "picture")).Intersect(builtIn).Count());
        Assert.Equal(30, Objects("multiplayerimages/Pack_0").Values.Intersect(FullSize.Values).Count());
    }

    [Fact]
    public void EveryPictureRowHasAUsableIdAndNameAndBothItsFiles()
    {
        var thumbnails = Objects("thumbnails/rivarizaveze/discovery");

        Assert.Distinct(Entries.Select(row => Text(row, "PhotoId")));
        Assert.All(Pictures, row =>
        {
            var key = Text(row, "PhotoId") + ".jpg";
            Assert.Matches(@"^img_\d+\.jpg$", key);
            Assert.Matches("^[^,_.]+$", Text(row, "PhotoName"));
            Assert.Equal(Number(row, "PremiumFlag") is 1 or 2, Number(row, "PremiumValue") > 0);
            Assert.Equal(new SKSizeI(2250, 1620), SKBitmap.DecodeBounds(PathOf(FullSize[key])).Size);
            Assert.Equal(new SKSizeI(592, 432), SKBitmap.DecodeBounds(PathOf(thumbnails[key])).Size);
            Assert.InRange(new FileInfo(PathOf(FullSize[key])).Length, 300_000, 900_000);
        });
    }

    [Fact]
    public void EveryCategoryCountsItsPicturesAndHasItsCoverItsNeighboursAndItsArt()
    {
        var art = Objects("rivarizaveze/category");
        var ids = Categories.Select(row => Text(row, "CategoryId")).ToList();

        Assert.All(Categories, category =>
        {
            var (id, type) = (Text(category, "CategoryId"), Text(category, "CategoryType"));
            var packs = Entries.Except(Pictures).Where(row => Text(row, "CategoryId") == id).ToList();
            var own = PicturesOf(id).Concat(packs.SelectMany(pack => PicturesOf(Text(pack, "SubCategoryId")))).ToList();
            Assert.DoesNotContain('_', id);
            Assert.Equal(PicturesOf(id).Count(), Number(category, "PhotoCount"));
            Assert.Contains(Text(category, "PhotoId"), own);
            Assert.Empty(Text(category, "RelateGroups").Split(',').Except(ids.Except([id])));
            Assert.Equal(type != "Normal", art.ContainsKey($"{id}.png"));
            Assert.True(!type.StartsWith("Country") || art.ContainsKey($"{type.Split('_')[1]}.png"));
            Assert.All(packs, pack => Assert.Contains(Text(pack, "BundalImgId"), PicturesOf(Text(pack, "SubCategoryId"))));
        });
    }

    [Theory]
    [InlineData("Pictures/Daily", "*.jpg")]
    [InlineData("Pictures/Rows", "*.png")]
    [InlineData("Music", "Pexlor_Music_*.ogg")]
    public void TheListWasRenewedAfterTheFilesChanged(string folder, string pattern)
    {
        var packaged = Directory.Exists(PathOf(folder)) ? Directory.GetFiles(PathOf(folder), pattern) : [];
        var listed = Content.Descendants().Attributes("file").Select(file => file.Value).Where(file => file.StartsWith(folder));

        Assert.Equal(packaged.Select(Path.GetFileName).Order(), listed.Select(Path.GetFileName).Order());
    }

    [Fact]
    public void ThumbnailsAndArtAreMarkedAsTheyAreSoThatGamesHearOfNewOnes() => Assert.All(
        Content.Descendants("Object").Where(file => file.Attribute("mark") is not null || Text(file, "file").StartsWith("Pictures/Thumbnails")),
        file => Assert.StartsWith(Text(file, "mark").PadLeft(8, '?'), Convert.ToHexStringLower(SHA256.HashData(File.ReadAllBytes(PathOf(Text(file, "file")))))));

    [Theory]
    [InlineData("DE")]
    [InlineData("ZHsi")]
    public void TheNameTableSaysWhatTheStringTablesSay(string language)
    {
        var names = XElement.Load(PathOf(Objects("Localization")["CategoryLocalization.xml"])).Elements()
            .ToDictionary(name => Text(name, "EN"), name => Text(name, language));
        var translated = LocaleData.ReadTable(language)!;
        var titles = LocaleData.ReadTable("EN")!.Where(text => text.Key.StartsWith("picture_") || text.Key.StartsWith("category_"));

        Assert.Empty(Categories.Attributes("CategoryName").Concat(Entries.Attributes("PhotoName")).Select(name => name.Value).Except(names.Keys));
        Assert.All(titles.Where(title => names.ContainsKey(title.Value)), title => Assert.Equal(translated.GetValueOrDefault(title.Key) ?? "", names[title.Value]));
    }

    private static string PathOf(string file) => Path.Combine(Folders.Resources, file);

    private static string Text(XElement element, string attribute) => (string?)element.Attribute(attribute) ?? "";

    private static int Number(XElement element, string attribute) => (int)element.Attribute(attribute)!;

    private static List<XElement> Rows(string table) => [.. Content.Elements("Rows").Where(rows => Text(rows, "table") == table).Elements()];

    private static IEnumerable<string> PicturesOf(string category) =>
        Pictures.Where(row => Text(row, "CategoryId") == category).Select(row => Text(row, "PhotoId"));

    private static Dictionary<string, string> Objects(string folder) =>
        Content.Elements("Objects").Where(objects => Text(objects, "bucket") == $"rivarizaveze/{folder}").Elements()
            .ToDictionary(entry => Text(entry, "key"), entry => Text(entry, "file"));
}
