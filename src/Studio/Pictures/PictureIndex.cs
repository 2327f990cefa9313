using System.Xml.Linq;

namespace Pexlor.Studio;

/// <summary>Everything that follows from the packaged pictures: thumbnails, covers, the manifest and the English titles.</summary>
internal static class PictureIndex
{
    /// <summary>The categories in the order in which the game offers them.</summary>
    private static readonly (string Id, string Title)[] Categories =
    [
        ("harbour", "Sea and harbour"),
        ("animals", "Animals"),
        ("mountains", "Mountains and lakes"),
        ("interiors", "Cosy rooms"),
        ("gardens", "Gardens"),
        ("collections", "Collections"),
        ("towns", "Towns"),
        ("glass", "Glass and mosaics"),
        ("treats", "Treats"),
        ("fantasy", "Stars and maps"),
        ("fairs", "Balloons and fairs"),
        ("patterns", "Quilts and tiles"),
    ];

    public static IEnumerable<Painting> Packaged => Categories.SelectMany(category => PackagedIn(category.Id));

    public static void Write()
    {
        var manifest = new XElement("Pictures");
        var titles = new Dictionary<string, string>();
        foreach (var (id, title) in Categories)
        {
            var paintings = PackagedIn(id);
            if (paintings.Count == 0)
            {
                continue;
            }

            var category = new XElement("Category", new XAttribute("id", id), new XAttribute("title", $"category_{id}"));
            manifest.Add(category);
            titles[$"category_{id}"] = title;
            SaveSmall(paintings.Find(painting => painting.IsCover) ?? paintings[0], PictureFiles.PathOf("Covers", id + ".jpg"));
            foreach (var painting in paintings)
            {
                category.Add(new XElement("Picture", new XAttribute("name", painting.Name), new XAttribute("title", $"picture_{painting.Name}")));
                titles[$"picture_{painting.Name}"] = painting.Title;
                SaveSmall(painting, PictureFiles.PathOf("Thumbnails", painting.Name + ".jpg"));
            }
        }

        File.WriteAllText(PictureFiles.PathOf("manifest.xml"), manifest.ToString().ReplaceLineEndings("\n") + "\n");
        WriteTitles(titles);
    }

    private static List<Painting> PackagedIn(string category) =>
        Painting.All.Where(painting => painting.Category == category && File.Exists(painting.File)).ToList();

    private static void SaveSmall(Painting painting, string path)
    {
        using var picture = SKBitmap.Decode(painting.File);
        using var small = PictureFiles.Shrink(picture, 592, 432);
        PictureFiles.SaveJpeg(small, path, 84);
    }

    private static void WriteTitles(Dictionary<string, string> titles)
    {
        var table = new TableFile("EN");
        foreach (var (id, title) in titles)
        {
            table.Texts[id] = title;
        }

        table.Save();
    }
}
