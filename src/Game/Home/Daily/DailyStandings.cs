using System.Xml.Linq;

namespace Pexlor;

/// <summary>How far the player has come with each daily picture. A lost file is made again from the solved puzzles and the saved games.</summary>
public sealed class DailyStandings
{
    public const string FileName = "DiscDailyPuzzleImgData.xml";

    private const string MigratedKey = "IsDailyPuzzleProgressDataDone";

    private readonly Dictionary<string, DailyStanding> standings = Read() ?? MakeAgain();

    public DailyStanding this[string id]
    {
        get => standings.GetValueOrDefault(id) ?? new();
        set
        {
            if (this[id] != value)
            {
                standings[id] = value;
                Save();
            }
        }
    }

    /// <summary>After a save has gone: what the picture's other games and its completion say.</summary>
    public void Restate(string id) => this[id] = FromRecords(id) with { SolvedWays = this[id].SolvedWays };

    private static DailyStanding FromRecords(string id)
    {
        var standing = PuzzleDataHandler.Instance.GetPuzzleInfoByID(id) is { } solved ? new DailyStanding().Solved(solved.puzzleSelect, solved.puzzleMode) : new();
        return SaveGameFileFinder.Instance.AllGames.FirstOrDefault(game => game.Name.IsDaily && game.Name.Picture == id) is { } last ? standing.Played(last.Percent) : standing;
    }

    private static Dictionary<string, DailyStanding>? Read()
    {
        static string Value(XElement element, string name) => element.Attribute(name)?.Value ?? "";

        var document = Prefs.GetInt(MigratedKey) == 0 ? null : XMLParser.ParseXML(FileName, XMLParser.FileLocation.PersistantResource, isEncrypted: true);
        return document?.Descendants("ImageData").DistinctBy(entry => Value(entry, "PuzzleId")).ToDictionary(
            entry => Value(entry, "PuzzleId"),
            entry => new DailyStanding(Value(entry, "Progress").TryParseInt(), Value(entry, "IsPuzzleCompleted"), bool.TryParse(Value(entry, "IsDisplayRibbon"), out var shown) && shown, Value(entry, "SolvedWays")));
    }

    private static Dictionary<string, DailyStanding> MakeAgain() =>
        DataManagerScript.Instance.dailyPuzzleImageList.ToDictionary(picture => picture.puzzleID, picture => FromRecords(picture.puzzleID));

    private void Save()
    {
        var entries = standings.Where(entry => entry.Value != new DailyStanding()).Select(entry => new XElement(
            "ImageData",
            new XAttribute("PuzzleId", entry.Key),
            new XAttribute("IsPuzzleCompleted", entry.Value.IsPuzzleCompleted),
            new XAttribute("Progress", entry.Value.Progress),
            new XAttribute("IsDisplayRibbon", entry.Value.IsDisplayRibbon),
            new XAttribute("SolvedWays", entry.Value.SolvedWays)));
        XMLParser.SaveXML(new XDocument(new XElement("Resources", entries)), FileName, doEncrypt: true);
        Prefs.SetInt(MigratedKey, 1);
    }
}
