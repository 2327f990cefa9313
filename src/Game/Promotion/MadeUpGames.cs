/*
 * Builds sample games, their picture bytes and the text of both kinds of list. Make creates the
 * records; Catalogue and PackagedList write them as comma-separated rows whose columns must stay
 * where SpotAdDetails.Read looks for them.
 */
namespace Pexlor;

/// <summary>Games that do not exist, with pictures of our puzzles, for sample scenes and tests.</summary>
internal static class MadeUpGames
{
    public const string Store = "https://example.com/store";
    public const string Thumbnails = "Pictures/Thumbnails";

    private static readonly string[] Subjects = ["harbour", "mountains", "interiors", "gardens", "towns", "glass", "treats", "fantasy", "fairs"];

    /// <summary>Their ids are G1, G2 … and, for children, K1, K2 ….</summary>
    public static List<SpotAdDetails> Make(int games, int forKids) =>
    [
        .. Enumerable.Range(0, games).Select(i => Game($"G{i + 1}", $"{Subjects[i % Subjects.Length]}_{1 + (i / Subjects.Length)}", "GENERAL")),
        .. Enumerable.Range(1, forKids).Select(i => Game($"K{i}", $"animals_{i}", "KIDS")),
    ];

    /// <summary>
    /// Icon and banner share a file stem, so the icon's name finds both; the kind only chooses the
    /// folder.
    /// </summary>
    public static byte[] PictureOf(SpotAdDetails game, SpotAdArt kind) => File.ReadAllBytes(
        Texture.FindResource($"{(kind == SpotAdArt.Icon ? Thumbnails : "Pictures/Puzzles")}/{Path.GetFileNameWithoutExtension(game.IconName)}")!);

    /// <summary>The list as an operator publishes it.</summary>
    public static string Catalogue(List<SpotAdDetails> games)
    {
        // Counted from 0, our own row holds the ids for the two tabs in fields 7 and 8. A game's
        // row leaves these empty, has its type in field 10 and, eight commas on, its stamp in
        // field 18.
        return Lines([
            $"PEXLOR,Pexlor Puzzle,own.png,own.png,,,{SpotAdCatalogue.OwnPackageName},{Ids(forKids: false)},{Ids(forKids: true)},google,general,sample",
            .. games.Select(game => $"{FirstColumns(game)},,,google,{game.GameType},,,,,,,,{game.UpdateDateAndTime}")]);

        string Ids(bool forKids) => string.Join(';', games.Where(game => game.IsForKids == forKids).Select(game => game.GameId));
    }

    /// <summary>The list as it would come with the game.</summary>
    public static string PackagedList(List<SpotAdDetails> games) => Lines(games.Select(game => $"{FirstColumns(game)},google,{game.GameType},packaged,"));

    /// <summary>
    /// Plateform stays empty, so such a record is not offered as it stands; it becomes so once
    /// written to a list, which adds "google", and parsed again.
    /// </summary>
    private static SpotAdDetails Game(string id, string picture, string type) =>
        new(id, $"Sample game {id}", $"{picture}.png", $"{picture}.jpg") { PackageName = $"com.example.{id.ToLowerInvariant()}", GameType = type, UpdateDateAndTime = "1" };

    /// <summary>
    /// Fields 0 to 6, which both lists share; after them only the downloaded one has the
    /// priorities.
    /// </summary>
    private static string FirstColumns(SpotAdDetails game) => $"{game.GameId},{game.GameName},{game.IconName},{game.BannerName},,,{game.PackageName}";

    /// <summary>
    /// CsvRows skips the first line, so without a header the first row would be lost.
    /// </summary>
    private static string Lines(IEnumerable<string> rows) => string.Join('\n', rows.Prepend("header"));
}
