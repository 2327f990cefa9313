using System.Xml.Linq;

namespace Pexlor;

// The standing of each daily picture. A lost file is made again from the solved puzzles and the saved games.
public sealed partial class DiscoveryScreenManager
{
    public const string DailyFileName = "DiscDailyPuzzleImgData.xml";

    private const string DailyMigratedKey = "IsDailyPuzzleProgressDataDone";

    private Dictionary<string, DailyStanding>? dailyStandings;

    private Dictionary<string, DailyStanding> DailyStandings => dailyStandings ??= ReadDailyStandings() ?? DailyPuzzleProgressData();

    public DailyStanding ReadDiscDailyPuzzleData(string PuzzleId) => DailyStandings.GetValueOrDefault(PuzzleId) ?? new();

    /// <summary>Records a game's percentage or, with a piece count, a completion.</summary>
    public void SetDiscDailyPuzzleCompletedData(string PuzzleId, int PuzzlePieces = 0, int WithRotateOrSimple = 0, int Percentage = 0)
    {
        var before = ReadDiscDailyPuzzleData(PuzzleId);
        SetDailyStanding(PuzzleId, PuzzlePieces > 0 ? before.Solved(PuzzlePieces, WithRotateOrSimple) : before.Played(Percentage));
    }

    /// <summary>After a save has gone: what the picture's other games and its completion say.</summary>
    public void RestateDaily(string PuzzleId) => SetDailyStanding(PuzzleId, DailyStandingFromRecords(PuzzleId) with { SolvedWays = ReadDiscDailyPuzzleData(PuzzleId).SolvedWays });

    private static DailyStanding DailyStandingFromRecords(string id)
    {
        var standing = PuzzleDataHandler.Instance.GetPuzzleInfoByID(id) is { } solved ? new DailyStanding().Solved(solved.puzzleSelect, solved.puzzleMode) : new();
        return SaveGameFileFinder.Instance.AllGames.FirstOrDefault(game => game.Name.IsDaily && game.Name.Picture == id) is { } last ? standing.Played(last.Percent) : standing;
    }

    private static Dictionary<string, DailyStanding>? ReadDailyStandings()
    {
        static string Value(XElement element, string name) => element.Attribute(name)?.Value ?? "";

        var document = Prefs.GetInt(DailyMigratedKey) == 0 ? null : XMLParser.ParseXML(DailyFileName, XMLParser.FileLocation.PersistantResource, isEncrypted: true);
        return document?.Descendants("ImageData").DistinctBy(entry => Value(entry, "PuzzleId")).ToDictionary(
            entry => Value(entry, "PuzzleId"),
            entry => new DailyStanding(Value(entry, "Progress").TryParseInt(), Value(entry, "IsPuzzleCompleted"), bool.TryParse(Value(entry, "IsDisplayRibbon"), out var shown) && shown, Value(entry, "SolvedWays")));
    }

    private static Dictionary<string, DailyStanding> DailyPuzzleProgressData() =>
        DataManagerScript.Instance.dailyPuzzleImageList.ToDictionary(picture => picture.puzzleID, picture => DailyStandingFromRecords(picture.puzzleID));

    private void SetDailyStanding(string id, DailyStanding standing)
    {
        if (ReadDiscDailyPuzzleData(id) == standing)
        {
            return;
        }

        DailyStandings[id] = standing;
        var entries = DailyStandings.Where(entry => entry.Value != new DailyStanding()).Select(entry => new XElement(
            "ImageData",
            new XAttribute("PuzzleId", entry.Key),
            new XAttribute("IsPuzzleCompleted", entry.Value.IsPuzzleCompleted),
            new XAttribute("Progress", entry.Value.Progress),
            new XAttribute("IsDisplayRibbon", entry.Value.IsDisplayRibbon),
            new XAttribute("SolvedWays", entry.Value.SolvedWays)));
        XMLParser.SaveXML(new XDocument(new XElement("Resources", entries)), DailyFileName, doEncrypt: true);
        Prefs.SetInt(DailyMigratedKey, 1);
    }
}
