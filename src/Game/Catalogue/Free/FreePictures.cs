using System.Xml.Linq;

namespace Pexlor;

/// <summary>The pictures that come with the game, in the order of their manifest. Those with a photo id belong to the catalogue.</summary>
public static class FreePictures
{
    private const string Manifest = "Pictures/manifest.xml";

    public static IReadOnlyList<FreeCategory> Categories { get; } = Read();

    public static IReadOnlyList<FreePicture> All { get; } = [.. Categories.SelectMany(category => category.Pictures)];

    public static FreePicture? Find(string name) => All.FirstOrDefault(picture => picture.Name == name);

    private static List<FreeCategory> Read() =>
        [.. XMLParser.ParseXML(Manifest, XMLParser.FileLocation.ApplicationResource)?.Root?.Elements("Category").Select(ReadCategory) ?? []];

    private static FreeCategory ReadCategory(XElement category)
    {
        var id = Value(category, "id");
        var pictures = category.Elements("Picture").Where(picture => picture.Attribute("photoId") is null).Select(picture => new FreePicture(Value(picture, "name"), Value(picture, "title"), id));
        return new FreeCategory(id, Value(category, "title"), [.. pictures]);
    }

    private static string Value(XElement element, string attribute) => (string?)element.Attribute(attribute) ?? "";
}
