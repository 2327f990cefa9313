namespace Pexlor;

/// <summary>Knows the other games of the operator: a packaged list, and a downloaded one that takes its place once all its pictures are here.</summary>
public sealed partial class SpotAdController : Singleton<SpotAdController>
{
    public const string OpenedKey = "MoreGamesOpen";

    private SpotAdCatalogue packaged = SpotAdCatalogue.Empty;
    private SpotAdCatalogue catalogue = SpotAdCatalogue.Empty;

    /// <summary>Raised whenever there may be more to show than before.</summary>
    public static event Action? SpotAdStart;

    /// <summary>The packaged list.</summary>
    public string SpoadDetails_local_csv { get; set; } = "DataFiles/SpotAd_Offline.csv";

    /// <summary>The folder of the resources that has the icons of the packaged list.</summary>
    public string PackagedIcons { get; set; } = "Icons";

    public IReadOnlyList<SpotAdDetails> SpotAdDataList_Local => packaged.Games;

    public IReadOnlyList<SpotAdDetails> ParentGameList => IsSpotAdAvailable ? catalogue.Parent : [];

    public IReadOnlyList<SpotAdDetails> ChildGameList =>
        IsSpotAdAvailable || IsKidsIconDownloaded ? [.. catalogue.Child.Where(game => game.PackageName != SpotAdCatalogue.OwnPackageName).Distinct()] : [];

    public bool IsSpotAdAvailable { get; private set; }

    public bool IsKidsIconDownloaded { get; private set; }

    public bool IsSpotAdLandscapeIconAvailable { get; private set; }

    /// <summary>Whether the home may show its button, if there is a game behind it.</summary>
    public bool IsSpotAdShow { get; private set; }

    public void CSVReading_Offline(string text)
    {
        packaged = SpotAdCatalogue.ParsePackaged(text);
        Announce();
    }

    /// <summary>The file of a packaged game's icon; null when there is none.</summary>
    public string? PackagedIconOf(SpotAdDetails game) => Texture.FindResource($"{PackagedIcons}/{game.IconName.Split('.')[0]}");

    /// <summary>Opens a game's page in the store; nothing for an id that neither list has.</summary>
    public void RedirectToStore(string gameId)
    {
        if (gameId != "" && catalogue.Games.Concat(packaged.Games).FirstOrDefault(game => game.GameId == gameId) is { } found)
        {
            StoreLinks.Open(StoreLinks.OfGame(found.PackageName, catalogue.ReferalShuffix ?? packaged.ReferalShuffix ?? ""));
        }
    }

    protected override void Start()
    {
        CSVReading_Offline(Packaged.ReadText(SpoadDetails_local_csv) ?? "");
        var mayLoad = MayLoad;
        if (mayLoad)
        {
            Invoke(LoadSpotAd, 1);
        }

        // A player who knows the children's tab waits for it, rather than find a menu without it.
        if (!mayLoad || (Prefs.GetInt(KidsKey) == 0 && !MoreGamesMainMenu.IsChildTabChosen))
        {
            Invoke(ShowButtonCall, 0.3);
        }
    }

    private static void Announce() => Runtime.Raise(SpotAdStart, "A view of the other games");

    private void ShowButtonCall()
    {
        IsSpotAdShow = true;
        Announce();
    }
}
