using System.Xml.Linq;

namespace Pexlor;

/// <summary>The form of MyCollection.xml: one element for each free picture that has been played.</summary>
public static class MyCollectionDocument
{
    private const string Element = "ImageData";

    /// <summary>The entries of those pictures that come with this version of the game.</summary>
    public static IEnumerable<MyCollectionImgDataDetails> Read(XDocument document)
    {
        foreach (var element in document.Descendants(Element))
        {
            string Value(string name) => (string?)element.Attribute(name) ?? "";

            if (FreePictures.Find(Value("PhotoName")) is { } picture)
            {
                yield return new(picture, new(Value("Progress").TryParseInt(), Value("IsPuzzleCompleted")));
            }
        }
    }

    public static XDocument Write(IEnumerable<MyCollectionImgDataDetails> entries) =>
        new(new XElement("Resources", entries.Where(entry => !entry.IsUntouched).Select(Write)));

    private static XElement Write(MyCollectionImgDataDetails entry) => new(
        Element,
        new XAttribute("PhotoName", entry.ImgName),
        new XAttribute("IsPuzzleCompleted", entry.Standing.IsPuzzleCompleted),
        new XAttribute("Progress", entry.Standing.Progress));
}
