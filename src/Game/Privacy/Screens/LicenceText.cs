using System.Text.RegularExpressions;

namespace Pexlor;

/// <summary>One licence to read, with the notices that come with the package. Some are as long as a book, so it grows as it is read.</summary>
public sealed partial class LicenceText : Component
{
    private const string Folder = "Licences";
    private const int AtOnce = 20;

    private readonly Queue<string> unread = [];

    [Child("Header/Title/Label")] private Text title = null!;
    [Child("Sheet/List/Viewport/Content/Paragraph")] private Node paragraphTemplate = null!;

    public static IEnumerable<string> Names =>
        Packaged.List(Folder, "*.txt").Select(path => path[(Folder.Length + 1)..]).Where(name => !name.Contains('/')).Order(StringComparer.OrdinalIgnoreCase);

    public string Software { get; set; } = "";

    /// <summary>The first line of a licence names the packages that it covers, with a star for what may follow.</summary>
    public static string[] PackagesOf(string name) => Packaged.ReadText($"{Folder}/{name}.txt")!.Split('\n')[0].Split(", ");

    protected override void Wake()
    {
        title.Value = Software;
        foreach (var paragraph in Paragraphs(Packaged.ReadText($"{Folder}/{Software}.txt") + "\n\n" + Packaged.ReadText($"{Folder}/Notices/{Software}.txt")))
        {
            unread.Enqueue(paragraph);
        }

        ShowMore();
    }

    /// <summary>The texts are broken for a page of 80 letters. Here each paragraph is broken anew, without the marks of a comment or a frame.</summary>
    private static IEnumerable<string> Paragraphs(string text) => EmptyLine().Split(text.ReplaceLineEndings("\n"))
        .Select(paragraph => LineStart().Replace("\n" + paragraph.Trim(), " ").Trim())
        .Where(paragraph => paragraph.Any(char.IsLetterOrDigit));

    [GeneratedRegex(@"\n[ \t#*/;-]*(?=\n)")]
    private static partial Regex EmptyLine();

    [GeneratedRegex(@"\n[ \t#*/;-]*")]
    private static partial Regex LineStart();

    private void ShowMore()
    {
        for (var i = 0; i < AtOnce && unread.TryDequeue(out var paragraph); i++)
        {
            paragraphTemplate.Copy().Get<Text>()!.Value = paragraph;
        }
    }
}
