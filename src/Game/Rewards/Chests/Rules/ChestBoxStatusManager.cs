using System.Globalization;
using System.Xml.Linq;

namespace Pexlor;

/// <summary>The file of the four slots and the treasures, and the chests' clock.</summary>
public static class ChestBoxStatusManager
{
    public const int maxChestBoxSlots = 4;
    public const string FileName = "chestboxinfo.xml";

    private const string Chest = "chestbox";
    private const string Treasure = "PuzzlePieces";
    private const string SecondCoins = "coin_2";

    /// <summary>The device's time, in UTC so that a change to summer time moves no chest.</summary>
    public static DateTime GetCurrentTime() => Clock.UtcNow;

    public static TimeSpan GetChestBoxUnlockTime(ChestBoxType type) => TimeSpan.FromHours(type switch
    {
        ChestBoxType.Wooden => 4,
        ChestBoxType.Silver => 8,
        ChestBoxType.Gold => 12,
        ChestBoxType.Platinum => 24,
        _ => 0,
    });

    public static void SaveChestBoxStatus(IEnumerable<ChestBox> allChestBoxes, IEnumerable<PuzzlePieceData> treasures)
    {
        var document = XMLParser.ParseXML("xmltemplate", XMLParser.FileLocation.ApplicationResource)!;
        document.Root!.Add(allChestBoxes.Select(Write), treasures.Select(Write));
        XMLParser.SaveXML(document, FileName, doEncrypt: true);
    }

    /// <summary>Always four slots, by their numbers: what the file lacks, or cannot tell, is empty.</summary>
    public static (ChestBox[] Chests, List<PuzzlePieceData> Treasures) RestoreChestBoxStatus()
    {
        var root = XMLParser.ParseSaved(FileName, out var state)?.Root ?? new XElement(Chest);
        UserProfile.Instance.NoteRecovery(state, ProfileRecovery.ChestsLost);
        var slots = Enumerable.Range(0, maxChestBoxSlots).Select(ChestBox.EmptySlot).ToArray();
        var homeless = new List<ChestBox>();
        foreach (var chest in root.Elements(Chest).Select(CreateChestBoxXElement).Where(chest => !chest.IsFree))
        {
            if (slots.ElementAtOrDefault(chest.slotId) is { IsFree: true })
            {
                slots[chest.slotId] = chest;
            }
            else
            {
                homeless.Add(chest);
            }
        }

        foreach (var (chest, free) in homeless.Zip(Array.FindAll(slots, slot => slot.IsFree)))
        {
            slots[free.slotId] = chest with { slotId = free.slotId };
        }

        return (slots, [.. root.Elements(Treasure).Select(ReadTreasure).DistinctBy(treasure => treasure.id)]);
    }

    public static ChestBox CreateChestBoxXElement(XElement element)
    {
        var (type, status, slotId) = ((ChestBoxType)Number(element, "type"), (ChestBoxStatus)Number(element, "status"), Number(element, "slotId"));
        if (type == ChestBoxType.Undefined || !Enum.IsDefined(type) || status is not (ChestBoxStatus.Locked or ChestBoxStatus.Unlocking or ChestBoxStatus.Unlocked))
        {
            return ChestBox.EmptySlot(slotId);
        }

        var isSolo = Text(element, "issingleplayer") == "true";
        var room = Text(element, "roomid") switch
        {
            "" when isSolo => nameof(Room_SinglePlayer.piece_24),
            "" or null => nameof(RoomName.Beginner),
            var name => name,
        };
        var seconds = Text(element, "unlocktime").TryParseDouble() is > 0 and < int.MaxValue and var stored ? stored : 0;
        var chest = new ChestBox(type, status, slotId, TimeSpan.FromMilliseconds(Math.Round(seconds * 1000)), ReadRewards(element.Element("rewards")), room, isSolo)
        {
            unlockStartTime = ChestTime.Read(Text(element, "unlockstarttime")),
        };
        return status == ChestBoxStatus.Unlocking && chest.SecondsLeft < 1 ? chest with { status = ChestBoxStatus.Unlocked } : chest;
    }

    public static void ResetAll()
    {
        using var step = SafeFile.Together();
        SafeFile.Delete(FileName);
        ChestFamily.Forget();
    }

    private static string? Text(XElement element, string name) => (string?)element.Attribute(name);

    private static int Number(XElement element, string name, int otherwise = 0) => Text(element, name).TryParseInt(otherwise);

    private static List<ChestBoxReward> ReadRewards(XElement? element)
    {
        var rewards = (element?.Attributes() ?? [])
            .Where(part => Enum.IsDefined(typeof(ChestBoxRewardType), part.Name.LocalName))
            .Select(part => new ChestBoxReward(Enum.Parse<ChestBoxRewardType>(part.Name.LocalName), part.Value.TryParseInt()))
            .ToList();
        if (element?.Attribute(SecondCoins) is { } more)
        {
            rewards.Add(new ChestBoxReward(ChestBoxRewardType.coin, more.Value.TryParseInt()));
        }

        return [.. OneOfEach(rewards)];
    }

    // An element cannot have one attribute twice.
    private static IEnumerable<ChestBoxReward> OneOfEach(IEnumerable<ChestBoxReward> rewards) =>
        rewards.GroupBy(part => part.Type, (type, parts) => new ChestBoxReward(type, parts.Sum(part => part.Value)));

    private static PuzzlePieceData ReadTreasure(XElement element)
    {
        var total = Number(element, "totalPieces") is > 0 and <= PuzzlePieceData.Slots and var stored ? stored : PuzzlePieceData.Slots;
        var placed = (Text(element, "piecesPlayed") ?? "").Split(',').Select(piece => piece.TryParseInt(-1)).Where(piece => piece >= 1 && piece <= total).Distinct().ToList();
        var named = Enum.TryParse(Text(element, "status"), out PuzzleStatus known) && Enum.IsDefined(known) ? known : PuzzleStatus.running;
        return new PuzzlePieceData(Number(element, "id", -1), total, placed, placed.Count == total && named < PuzzleStatus.completed ? PuzzleStatus.completed : named);
    }

    private static XElement Write(ChestBox chest) => new(
        Chest,
        new XAttribute("type", (int)chest.type),
        new XAttribute("status", (int)chest.status),
        new XAttribute("slotId", chest.slotId),
        new XAttribute("unlocktime", chest.unlockTime.TotalSeconds.ToString(CultureInfo.InvariantCulture)),
        new XAttribute("unlockstarttime", ChestTime.Write(chest.unlockStartTime)),
        new XAttribute("roomid", chest.roomName),
        new XAttribute("issingleplayer", chest.isSinglePlayer),
        new XElement("rewards", OneOfEach(chest.reward).Select(part => new XAttribute(part.Type.ToString(), part.Value))));

    private static XElement Write(PuzzlePieceData treasure) => new(
        Treasure,
        new XAttribute("id", treasure.id),
        new XAttribute("totalPieces", treasure.totalPieces),
        new XAttribute("piecesPlayed", string.Join(',', treasure.piecesPlaced)),
        new XAttribute("status", treasure.status));
}
