/*
 * Derives the game's small images and lists from pictures that have already been packaged. Writing
 * first decodes and shrinks them in parallel, then makes one cover for each category, and ends
 * with the manifest and the title table. The shelves in Stock decide what is included, and nothing
 * is painted here, so the full-size files must exist beforehand.
 */
using System.Xml.Linq;

namespace Pexlor.Studio;

/// <summary>What the game itself needs of the packaged pictures: thumbnails, covers, the manifest and the English titles.</summary>
internal static class PictureIndex
{
    /// <summary>Pictures with higher numbers have never been built in.</summary>
    private const int LastListed = 6;

    public static IEnumerable<Painting> Packaged => Stock.Shelves.SelectMany(shelf => shelf.Packaged);

    public static void Write()
    {
        // Can run in parallel because each painting reads its own file and writes a thumbnail
        // under its own name.
        Parallel.ForEach(Packaged, painting => SaveSmall(painting, PictureFiles.PathOf("Thumbnails", painting.Name + ".jpg")));
        foreach (var category in Stock.Categories)
        {
            var paintings = category.Packaged;
            // A category without packaged paintings would fail here, since the fallback takes the
            // first one.
            SaveSmall(paintings.Find(painting => painting.IsCover) ?? paintings[0], PictureFiles.PathOf("Covers", category.Id + ".jpg"));
        }

        var matchPictures = Stock.MatchPictures.Select((name, place) =>
            new XElement("MatchPicture", new XAttribute("id", $"MultiPlayer_{place + 1}"), new XAttribute("picture", name)));
        PictureFiles.SaveXml(new XElement("Pictures", Stock.Categories.Select(Listing), matchPictures), PictureFiles.PathOf("manifest.xml"));
        WriteTitles();
    }

    /// <summary>
    /// A built-in picture gets no photoId: the null in its place is content that XElement ignores.
    /// Numbers above the limit still get thumbnails but no entry here.
    /// </summary>
    private static XElement Listing(Shelf category) =>
        new("Category", new XAttribute("id", category.Id), new XAttribute("title", category.TitleId),
            category.Packaged.Where(painting => painting.Number <= LastListed).Select(painting =>
                new XElement("Picture", new XAttribute("name", painting.Name), new XAttribute("title", painting.TitleId),
                    category.BuiltIn.Contains(painting.Number) ? null : new XAttribute("photoId", category.PhotoId(painting.Number)))));

    private static void SaveSmall(Painting painting, string path)
    {
        using var picture = SKBitmap.Decode(painting.File);
        using var small = PictureFiles.Shrink(picture, 592, 432);
        PictureFiles.SaveJpeg(small, path, 84);
    }

    private static void WriteTitles()
    {
        var table = new TableFile("EN");
        foreach (var (id, title) in Stock.Titles())
        {
            table.Texts[id] = title;
        }

        table.Save();
    }
}
