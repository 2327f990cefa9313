using System.Xml.Linq;

namespace Pexlor;

/// <summary>The registry of completed puzzles: the best completion of each picture.</summary>
public sealed class PuzzleDataHandler : Singleton<PuzzleDataHandler>
{
    public const string FileName = "puzzleinfo.xml";

    private XDocument? xDocPuzzleInfo;

    /// <summary>The registry. It begins anew when there is no file, or when no copy of it is sound and it has been set aside.</summary>
    public XDocument GetPuzzleInfo() => xDocPuzzleInfo ??= Load();

    public void SavePuzzleInfo() => XMLParser.SaveXML(GetPuzzleInfo(), FileName, doEncrypt: true);

    public PuzzleInfo? GetPuzzleInfoByID(string puzzleId) => Find(puzzleId) is { } record ? Read(record) : null;

    public bool IsPuzzleInfoByIDAvailable(string puzzleId) => Find(puzzleId) is not null;

    /// <summary>Records a completion and saves, inside the caller's saved step when there is one; false when an earlier one stays.</summary>
    public bool AddPuzzleInfo(PuzzleInfo puzzleInfo, bool overrightIfExists)
    {
        var earlier = Find(puzzleInfo.id);
        if (earlier is not null && !(overrightIfExists && puzzleInfo.Replaces(Read(earlier))))
        {
            return false;
        }

        earlier?.Remove();
        GetPuzzleInfo().Root!.Add(Write(puzzleInfo));
        SavePuzzleInfo();
        return true;
    }

    public void RemovePuzzleInfoByIDAvailable(string puzzleId)
    {
        if (Find(puzzleId) is not { } record)
        {
            return;
        }

        record.Remove();
        SavePuzzleInfo();
    }

    private static XDocument Load()
    {
        var stored = XMLParser.ParseSaved(FileName, out var state);
        UserProfile.Instance.NoteRecovery(state, ProfileRecovery.MarksLost);
        return stored ?? XMLParser.ParseXML("xmltemplate", XMLParser.FileLocation.ApplicationResource)!;
    }

    private static XElement Write(PuzzleInfo info) => new(
        "puzzle",
        new XAttribute("id", info.id),
        new XAttribute("name", info.puzzleName),
        new XAttribute("location", (int)info.puzzleLocation),
        new XAttribute("puzzleSelect", info.puzzleSelect),
        new XAttribute("puzzleMode", info.puzzleMode),
        new XAttribute("categoryName", info.categoryName),
        new XAttribute("transformName", info.transformName));

    private static PuzzleInfo Read(XElement record)
    {
        string Value(string name) => record.Attribute(name)?.Value ?? "";

        return new PuzzleInfo(
            Value("id"),
            Value("name"),
            (PuzzleLocation)Value("location").TryParseInt(),
            Value("categoryName"),
            Value("transformName"),
            Value("puzzleSelect").TryParseInt(),
            Value("puzzleMode").TryParseInt());
    }

    private XElement? Find(string puzzleId) => GetPuzzleInfo().Root!.Descendants().FirstOrDefault(record => record.Attribute("id")?.Value == puzzleId);
}
