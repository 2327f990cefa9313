using System.Xml.Linq;

namespace Pexlor;

/// <summary>The pictures of matches: ten packaged ones, "MultiPlayer_1" and on, and the downloaded pack, "1.jpg" and on.</summary>
public static class MatchPictures
{
    public const string PackagedPrefix = "MultiPlayer_";

    /// <summary>How many pictures have been chosen for matches so far.</summary>
    public const string ChoicesKey = "multiplayerImagesCount";

    /// <summary>The player property that tells the master which pack somebody has, and how much of it.</summary>
    public const string PackProperty = "MatchPack";

    private static readonly Lazy<OrderedDictionary<string, string>> Manifest = new(() => new(
        XElement.Parse(Packaged.ReadText("Pictures/manifest.xml") ?? "<Pictures />").Descendants("MatchPicture")
            .Select(entry => KeyValuePair.Create((string)entry.Attribute("id")!, $"Pictures/Puzzles/{(string?)entry.Attribute("picture")}"))));

    public static IEnumerable<string> PackagedIds => Manifest.Value.Keys;

    /// <summary>The pack's slot and the number of its pictures that are here.</summary>
    public static string OwnPack => $"{Slot}:{StoredCount}";

    internal static int StoredCount => Prefs.GetInt(DataBaseManager.PackCountKey);

    private static int Slot => Prefs.GetInt(DataBaseManager.PackSlotKey);

    public static bool IsKnown(string id) => DataManagerScript.Instance.multiPlayerImages.Exists(picture => picture.puzzleID == id);

    /// <summary>Decodes on a worker. A picture that is unknown, lost or damaged gives way to the first packaged one: the cut is the same, so the match can go on.</summary>
    public static Task<Texture?> GetGamePuzzleImage(string id)
    {
        var path = DataManagerScript.Instance.multiPlayerImages.Find(picture => picture.puzzleID == id)?.downloadPath;
        return Task.Run(() =>
        {
            var picture = Manifest.Value.TryGetValue(id, out var resource) ? Texture.FromResource(resource) : path is null ? null : StoredPicture.Load(path);
            picture ??= Texture.FromResource(Manifest.Value[MatchPicture.Fallback]);
            picture?.Name = id;
            return picture;
        });
    }

    /// <summary>The picture itself when all these players have it, and otherwise a packaged one.</summary>
    public static string CommonTo(IEnumerable<IReadOnlyDictionary<string, object>> players, string id)
    {
        var number = Path.GetFileNameWithoutExtension(id).TryParseInt();
        return number == 0 || players.All(player => player.Text(PackProperty).Split(':') is [var slot, var count] && slot == $"{Slot}" && count.TryParseInt() >= number)
            ? id
            : Manifest.Value.GetAt(number % Manifest.Value.Count).Key;
    }
}
