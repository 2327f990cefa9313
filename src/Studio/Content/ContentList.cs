/*
 * Puts the rows of CatalogueRows and the listings of packaged files into one document, Content.xml
 * in the resource folder. Write builds the whole document, then loads the previous one, lets
 * DateOf compare the two for each category, and saves last. The previous output is thus an input
 * too: without it every category gets a new date. Files listed with marks are read and hashed on
 * the way, so they must exist before Write runs.
 */
using System.Security.Cryptography;
using System.Xml.Linq;

namespace Pexlor.Studio;

/// <summary>Writes the list of the rows and objects that a back end is stocked with.</summary>
internal static class ContentList
{
    private const string Bucket = "rivarizaveze";
    private const string Date = "CategoryUpdateDate";
    private const string Mark = "mark";

    private static readonly string FilePath = Path.Combine(Command.ResourceFolder, "Content.xml");

    public static void Write()
    {
        var rows = new CatalogueRows();
        var content = new XElement("Content",
            new XComment(" Written by the studio's \"content\" command. "),
            Rows("pexlor_category", "OrderNo PromotedFlag IsShuffle PhotoCount CoinCount TicketCount VideoCount", rows.Categories),
            Rows("pexlor_discovery", "OrderNo PremiumFlag PremiumValue PhotoCount", rows.Pictures),
            new XElement("Withdrawn", new XAttribute("table", "pexlor_discovery"), rows.Withdrawn),
            Objects($"{Bucket}/discovery", rows.Paintings.Select(entry => ($"{entry.Key}.jpg", $"Pictures/Puzzles/{entry.Value.Name}.jpg"))),
            Objects($"thumbnails/{Bucket}/discovery", rows.Paintings.Select(entry => ($"{entry.Key}.jpg", $"Pictures/Thumbnails/{entry.Value.Name}.jpg")), hasMarks: true),
            Objects($"{Bucket}/category", FilesIn("Pictures/Rows", "*.png"), hasMarks: true),
            Objects("multiplayerimages/Pack_0", Stock.MatchPack.Select((name, place) => ($"{place + 1}.jpg", $"Pictures/Puzzles/{name}.jpg"))),
            Objects("audioFiles", FilesIn("Music", "Pexlor_Music_*.ogg")),
            Objects("Localization", [(NameTable.FileName, NameTable.Resource)]),
            new XElement("Series", new XAttribute("bucket", $"{Bucket}/dailypuzzle"),
                FilesIn("Pictures/Daily", "*.jpg").Select(day => new XElement("Item", new XAttribute("file", day.File)))));

        var before = File.Exists(FilePath) ? XElement.Load(FilePath) : new XElement("Content");
        // These rows had no parent when content was built, so LINQ to XML attached the objects
        // themselves and not copies: a date set here appears in content. It does not disturb the
        // comparisons, because KeptOf passes over rows without a PhotoName, as category rows are.
        foreach (var category in rows.Categories)
        {
            category.SetAttributeValue(Date, DateOf((string)category.Attribute("CategoryId")!, before, content));
        }

        PictureFiles.SaveXml(content, FilePath);
    }

    /// <summary>Games keep a category's rows, thumbnails and art until its date changes, so it moves exactly when one of them does.</summary>
    private static string DateOf(string category, XElement before, XElement now)
    {
        // Only a category's own row carries a date. A new category finds none and gets the current
        // UTC time.
        var old = RowsOf(before).Attributes(Date).FirstOrDefault()?.Value;
        return old is not null && KeptOf(before).SequenceEqual(KeptOf(now)) ? old : $"{DateTime.UtcNow:yyyy-MM-dd HH:mm:ss}";

        IEnumerable<XElement> RowsOf(XElement content) => content.Descendants("Row").Where(row => (string?)row.Attribute("CategoryId") == category);

        IEnumerable<string> KeptOf(XElement content)
        {
            var pictures = RowsOf(content).Where(row => row.Attribute("PhotoName") is not null).ToList();
            // This set is filled only for the row of packs. The pictures inside a pack have the
            // pack's id as CategoryId, so they are looked up separately to let a changed thumbnail
            // among them move the date of the pack row.
            var packs = pictures.Attributes("SubCategoryId").Select(pack => pack.Value).ToHashSet();
            var inPacks = content.Descendants("Row").Where(row => packs.Contains((string?)row.Attribute("CategoryId") ?? ""));
            // These are the keys of the art to compare: thumbnails by photo id, then row images by
            // type and by category. Country_US gives US.png, Normal gives Normal.png, and harbour
            // adds harbour.png.
            var files = pictures.Concat(inPacks).Attributes("PhotoId").Select(id => $"{id.Value}.jpg")
                .Concat(RowsOf(content).Attributes("CategoryType").Select(type => $"{type.Value.Split('_')[^1]}.png"))
                .Append($"{category}.png")
                .ToHashSet();
            // The sequences are compared in order, so a changed attribute, a moved row or a new
            // mark each count as a change. Full-size pictures share their keys with the thumbnails
            // but have no mark, so they add nothing here.
            return pictures.Select(row => row.ToString())
                .Concat(content.Descendants("Object").Where(file => files.Contains((string)file.Attribute("key")!)).Attributes(Mark).Select(mark => mark.Value));
        }
    }

    private static XElement Rows(string table, string numbers, List<XElement> rows) =>
        new("Rows", new XAttribute("table", table), new XAttribute("numbers", numbers), rows);

    /// <param name="folder">The bucket's folder.</param>
    /// <param name="objects">What lies in it.</param>
    /// <param name="hasMarks">Whether each has a mark that changes with its file.</param>
    private static XElement Objects(string folder, IEnumerable<(string Key, string File)> objects, bool hasMarks = false) =>
        new("Objects", new XAttribute("bucket", $"{Bucket}/{folder}"),
            objects.Select(entry => new XElement("Object", new XAttribute("key", entry.Key), new XAttribute("file", entry.File),
                hasMarks ? new XAttribute(Mark, MarkOf(entry.File)) : null)));

    /// <summary>
    /// The mark is the first eight hex digits of a hash of the content, so copying a file unchanged
    /// keeps it. A missing file throws.
    /// </summary>
    private static string MarkOf(string file) => Convert.ToHexStringLower(SHA256.HashData(File.ReadAllBytes(Path.Combine(Command.ResourceFolder, file))))[..8];

    /// <summary>Shorter names come first, which puts 9.jpg before 10.jpg.</summary>
    private static IEnumerable<(string Key, string File)> FilesIn(string folder, string pattern)
    {
        // A missing folder gives an empty list. The sort below must stay the same from run to run,
        // because DateOf compares marks in document order.
        var directory = new DirectoryInfo(Path.Combine(Command.ResourceFolder, folder));
        return (directory.Exists ? directory.GetFiles(pattern) : [])
            .OrderBy(file => file.Name.Length)
            .ThenBy(file => file.Name, StringComparer.Ordinal)
            .Select(file => (file.Name, $"{folder}/{file.Name}"));
    }
}
