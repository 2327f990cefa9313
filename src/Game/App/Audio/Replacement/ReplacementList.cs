using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Pexlor;

/// <summary>The test server's list of which WAV file is to be heard in place of which clip.</summary>
public sealed partial class ReplacementList
{
    public const string FileName = "AudioDetails.xml";

    /// <summary>Throws for what is not XML. Entries whose file name is more than a bare name are left out.</summary>
    public ReplacementList(byte[] file)
    {
        Entries = [.. XDocument.Load(new MemoryStream(file)).Root!.Elements("audio")
            .Select(audio => (Tag: (string?)audio.Attribute("tag") ?? "", File: (string?)audio.Attribute("audioToReplace") + ".wav"))
            .Where(entry => entry.Tag.Length > 0 && SafeName.IsValid(entry.File))
            .DistinctBy(entry => entry.Tag)
            .DistinctBy(entry => entry.File)];
    }

    public IReadOnlyList<(string Tag, string File)> Entries { get; }

    /// <summary>The entries whose files the server's index page offers, in the page's order.</summary>
    public IEnumerable<(string Tag, string File)> OfferedBy(string indexPage) => QuotedWave().Matches(indexPage)
        .Select(match => Uri.UnescapeDataString(match.Groups[1].Value))
        .Distinct()
        .SelectMany(file => Entries.Where(entry => entry.File == file));

    [GeneratedRegex("""["']([^"'<>]+\.wav)["']""")]
    private static partial Regex QuotedWave();
}
