namespace Pexlor;

/// <summary>A list of other games as it was read. Our own row in it says which of them are shown, and in what order.</summary>
/// <param name="Games">All that are offered, each once.</param>
/// <param name="Parent">The games for everybody.</param>
/// <param name="Child">The games for children.</param>
/// <param name="ReferalShuffix">The campaign that links to the store name; null when the list says nothing of it.</param>
public sealed record SpotAdCatalogue(List<SpotAdDetails> Games, List<SpotAdDetails> Parent, List<SpotAdDetails> Child, string? ReferalShuffix)
{
    public const string OwnPackageName = "pexlor.puzzle";
    public const string WindowsAppId = "pexlor-puzzle";

    public static SpotAdCatalogue Empty { get; } = new([], [], [], null);

    public static SpotAdCatalogue Parse(string text)
    {
        var rows = Rows(text, hasPriorities: true);
        var games = Offered(rows);
        var own = rows.FindLast(row => row.PackageName == OwnPackageName);
        return new(games, [.. Named(own?.GameDispalyPriorityParent).Where(IsAnother)], [.. Named(own?.GameDispalyPriorityChild)], own?.ReferalShuffix);

        IEnumerable<SpotAdDetails> Named(string? ids) =>
            (ids ?? "").Split(';').Select(id => games.Find(game => game.GameId.ToUpperInvariant() == id)).OfType<SpotAdDetails>();
    }

    /// <summary>The list that comes with the game has no row that orders it.</summary>
    public static SpotAdCatalogue ParsePackaged(string text)
    {
        var rows = Rows(text, hasPriorities: false);
        List<SpotAdDetails> games = [.. Offered(rows).Where(IsAnother)];
        return new(games, games, [], rows.LastOrDefault()?.ReferalShuffix);
    }

    private static List<SpotAdDetails> Rows(string text, bool hasPriorities) =>
        [.. CsvRows.Of(text, SpotAdDetails.LeastFields).Select(fields => SpotAdDetails.Read(fields, hasPriorities))];

    private static List<SpotAdDetails> Offered(List<SpotAdDetails> rows) => [.. rows.Where(row => row.IsOffered).DistinctBy(row => row.GameId)];

    private static bool IsAnother(SpotAdDetails game) => game.PackageName != OwnPackageName && game.WindowAppId != WindowsAppId;
}
