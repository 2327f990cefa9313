using System.Globalization;
using System.Xml.Linq;

namespace Pexlor;

/// <summary>The XML form of a saved game.</summary>
public static class SaveGameDocument
{
    private const string Row = "currGame";
    private const string PortraitList = "ScrollPiecePortraitIndexList";
    private const string LandscapeList = "ScrollPieceLandscapeIndexList";

    private static readonly HashSet<string> OwnElements =
    [
        Row, "inProgress", "gameplayTime", "PieceFlip", PortraitList, LandscapeList, "presentPartPortrait", "presentPartLandscape", "Effect", "TrayTurns", "LastPlayed", "Era",
    ];

    public static XDocument Write(SaveGameData game) => new(new XElement(
        "Resources",
        game._currGameList.Select(WriteRow),
        new XElement("inProgress", game.inProgress),
        new XElement("gameplayTime", game.gameplayTime),
        new XElement("PieceFlip", game.PieceFlip),
        // Both arrangements show their part of one order, so that turning the window never shuffles the tray.
        WriteList(PortraitList, game.TrayOrder),
        WriteList(LandscapeList, game.TrayOrder),
        new XElement("presentPartPortrait", game.presentPartPortrait),
        new XElement("presentPartLandscape", game.presentPartLandscape),
        WriteEffect(game.Effect),
        WriteList("TrayTurns", game.TrayTurns),
        game.Values.Select(value => new XElement(value.Key, value.Value)),
        new XElement("LastPlayed", game.LastPlayed.ToString("O", CultureInfo.InvariantCulture)),
        game.Era == 0 ? null : new XElement("Era", game.Era)));

    /// <summary>Whether a document is a saved game at all; one that is not counts as damaged.</summary>
    public static bool IsWhole(XDocument document) =>
        document.Root is { } root
        && Text(root, "inProgress").TryParseInt(-1) >= 0
        && (Text(root, "PieceFlip") ?? "0").TryParseInt(-1) is >= 0 and <= 3;

    /// <summary>Reads a whole document. A row that makes no sense is left out, which puts its piece into the tray.</summary>
    /// <param name="usualFlip">The variant of a game that names none.</param>
    public static SaveGameData Read(XDocument document, int usualFlip = 0)
    {
        var root = document.Root!;
        var seconds = Text(root, "gameplayTime").TryParseFloat();
        DateTime.TryParse(Text(root, "LastPlayed"), CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var lastPlayed);
        return new SaveGameData
        {
            _currGameList = [.. root.Descendants(Row).Select(ReadRow).Where(row => row.Name >= 0)],
            TrayOrder = [.. ReadList(root, PortraitList).Union(ReadList(root, LandscapeList))],
            TrayTurns = [.. ReadList(root, "TrayTurns")],
            inProgress = Text(root, "inProgress").TryParseInt(),
            gameplayTime = float.IsFinite(seconds) ? Math.Max(seconds, 0) : 0,
            PieceFlip = Text(root, "PieceFlip").TryParseInt(usualFlip),
            presentPartPortrait = Text(root, "presentPartPortrait").TryParseInt(),
            presentPartLandscape = Text(root, "presentPartLandscape").TryParseInt(),
            Effect = ReadEffect(root.Element("Effect")),
            LastPlayed = lastPlayed,
            Era = Text(root, "Era").TryParseInt(),
            Values = root.Elements().Where(element => !OwnElements.Contains(element.Name.LocalName))
                .DistinctBy(element => element.Name.LocalName).ToDictionary(element => element.Name.LocalName, element => element.Value),
        };
    }

    private static XElement WriteRow(currGame piece) => new(
        Row,
        new XAttribute("Name", piece.Name),
        new XAttribute("XPosition", piece.XPosition),
        new XAttribute("YPosition", piece.YPosition),
        new XAttribute("ZRotation", piece.ZRotation),
        new XAttribute("IsFixed", piece.IsFixed.ToString()),
        new XAttribute("ConnectedPices", piece.ConnectedPices));

    private static currGame ReadRow(XElement row) => new(
        Value(row, "Name").TryParseInt(-1),
        Value(row, "XPosition").TryParseFloat(float.NaN),
        Value(row, "YPosition").TryParseFloat(float.NaN),
        Value(row, "ZRotation").TryParseFloat(),
        bool.TryParse(Value(row, "IsFixed"), out var isFixed) && isFixed,
        Value(row, "ConnectedPices") ?? "");

    private static XElement? WriteEffect(FilterDetails effect) => effect.ChangesNothing ? null : new(
        "Effect",
        new XAttribute("Name", effect.filter_name),
        new XAttribute("Brightness", effect.filter_BrightnessValue),
        new XAttribute("Contrast", effect.filter_ContrastValue));

    private static FilterDetails ReadEffect(XElement? effect) => effect is null ? FilterDetails.None : FilterDetails.Checked(
        Value(effect, "Name"),
        Value(effect, "Brightness").TryParseFloat(1),
        Value(effect, "Contrast").TryParseFloat(1));

    private static XElement? WriteList(string name, IReadOnlyList<int> numbers) => numbers.Count == 0 ? null : new(name, string.Join(',', numbers));

    private static IEnumerable<int> ReadList(XElement root, string name) => Text(root, name)?.Split(',').Select(item => item.TryParseInt(-1)) ?? [];

    private static string? Text(XElement root, string name) => root.Element(name)?.Value;

    private static string? Value(XElement element, string name) => element.Attribute(name)?.Value;
}
