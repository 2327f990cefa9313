/*
 * Brings the downloaded list of games into use. LoadSpotAd takes the kept text if its date still
 * holds, or else downloads it, and hands it to CSVReading. That goes over the pictures kind by
 * kind through Pass and Obtain, and each one at hand ends in Register. Register collects names in
 * a set shared by all passes and, when a group is complete, raises its flag, keeps the list's date
 * and, for icons and banners, tells the views. Downloads end in callbacks, so a group may be
 * completed after its pass is over.
 */
using System.Collections;
using System.Text;

namespace Pexlor;

// The list is read once in a run, and its pictures are fetched slowly. What fails is left for the next run.
public sealed partial class SpotAdController
{
    public const string ListBucket = Buckets.Promotion + "/SpotAdCsv";
    public const string ListName = "SpotAd_GameDetails.csv";

    internal const string ListPath = SpotAdArt.Root + "/CSV/" + ListName;

    private const string KeptDateKey = "SpotAdDataUpdateDate";
    private const string LandscapeDateKey = "SpotAdLandscapeLastUpdateDate";
    private const string KidsKey = "KidsIconDownloade";
    /// <summary>
    /// Differs from the default that LoadSpotAd uses for the back end's date, so with neither date
    /// stored the list counts as outdated and is downloaded.
    /// </summary>
    private const string NoDateKept = "2020-07-04 06:54:46";
    private const double SecondsBetweenFetches = 2;

    /// <summary>
    /// The pictures known to be here in this run, by kind and file name rather than by game.
    /// </summary>
    private readonly HashSet<(SpotAdArt Kind, string Name)> present = [];

    /// <summary>The back end's date for the list that this run has. The constants table may name a later one meanwhile.</summary>
    private string listDate = "";

    private bool RequiredToDownload;

    private static int FirstSession => Prefs.GetInt("SpotAd_Download_Start_SessionCount", 3);

    private static bool HasStayed => Prefs.GetInt(SessionManager.CountKey) >= FirstSession;

    /// <summary>
    /// Consent is needed in either case. A player in session 1 of the default 3 who has opened the
    /// games may load, but as HasStayed is still false, CSVReading fetches just the children's
    /// icons.
    /// </summary>
    private static bool MayLoad => GDPRController.HasConsent && (HasStayed || Prefs.GetInt(OpenedKey) == 1);

    public void LoadSpotAd()
    {
        if (!MayLoad)
        {
            return;
        }

        // Forgets the kept date once per installation, which forces one fresh download of the
        // list.
        if (IsFirstTime("SpotAdDataReset"))
        {
            Prefs.DeleteKey(KeptDateKey);
        }

        listDate = Prefs.GetString(DataBaseManager.GamesDateKey, "2020-07-04 06:51:46").Trim();
        RequiredToDownload = Prefs.GetString(KeptDateKey, NoDateKept).Trim() != listDate;
        // A matching date is not enough: if the kept text cannot be read, the list is downloaded
        // after all.
        if (!RequiredToDownload && StoredList.Read(ListPath) is { } kept)
        {
            StartRoutine(CSVReading(kept));
            return;
        }

        DataBaseManager.Instance.Download(ListBucket, ListName, Encoding.UTF8.GetString, text =>
        {
            // The text is stored before its pictures are here, but the date is kept only once a
            // group is complete. A run that ends sooner therefore downloads the list again.
            StoredList.Write(ListPath, text);
            StartRoutine(CSVReading(text));
        }, error => NoteFailure(error, ListName));
    }

    /// <summary>No screen has a use for the round icons yet.</summary>
    public void DownloadRoundIcon(SpotAdDetails game) => Obtain(SpotAdArt.Round, game, RequiredToDownload);

    /// <summary>For the wide banner, which no screen places yet.</summary>
    public IEnumerator DownloadSpotAdsLandscapeIcons()
    {
        // Compared when the method is called, not during the pass, so one answer holds for all its
        // games.
        var isOld = Prefs.GetString(LandscapeDateKey, NoDateKept) != listDate;
        return Pass(SpotAdArt.Landscape, catalogue.Parent, _ => isOld);
    }

    internal IEnumerator CSVReading(string text)
    {
        catalogue = SpotAdCatalogue.Parse(text);
        // Each kind has its own stamps, so fetching a game's icon does not mark its banner as up
        // to date.
        ArtStamps icons = new($"{SpotAdArt.Root}/SpotAdDateAndTime_Icon.csv"), banners = new($"{SpotAdArt.Root}/SpotAdDateAndTime_Banner.csv");
        // Asked once for both kinds, since a second call with the same key would answer false.
        if (IsFirstTime("DateAndTimePatch"))
        {
            catalogue.Games.ForEach(icons.Seed);
            catalogue.Games.ForEach(banners.Seed);
        }

        // The children's icons go first because they alone can complete a group, the children's
        // tab, before anything else is fetched.
        yield return Pass(SpotAdArt.Icon, catalogue.Child, icons.HasChanged, icons.Store);
        if (HasStayed)
        {
            yield return Pass(SpotAdArt.Icon, catalogue.Parent, icons.HasChanged, icons.Store);
            yield return Pass(SpotAdArt.Banner, [.. catalogue.Parent, .. catalogue.Child], banners.HasChanged, banners.Store);
        }
    }

    /// <summary>
    /// Asking also marks the key as used, so call it once per decision and keep the answer.
    /// </summary>
    private static bool IsFirstTime(string key)
    {
        var isFirst = Prefs.GetInt(key) == 0;
        Prefs.SetInt(key, 1);
        return isFirst;
    }

    // No warning: a back end without a list is the usual case.
    private static void NoteFailure(BackEndException error, string name)
    {
        if (error.Failure != Failure.Unreachable)
        {
            Log.Info($"Errro in download./..==Purpose===={error.Message}===={name}");
        }
    }

    /// <summary>
    /// Pauses only before a picture that has to be fetched: 18 new ones take at least 36 seconds,
    /// while kept ones pass without delay. It does not wait for a download to end.
    /// </summary>
    private IEnumerator Pass(SpotAdArt kind, List<SpotAdDetails> games, Func<SpotAdDetails, bool> hasChanged, Action<SpotAdDetails>? fetched = null)
    {
        foreach (var game in games)
        {
            var isChanged = hasChanged(game);
            if (isChanged || !kind.IsKept(game))
            {
                yield return Wait.Seconds(SecondsBetweenFetches);
            }

            Obtain(kind, game, isChanged, fetched);
        }
    }

    private void Obtain(SpotAdArt kind, SpotAdDetails game, bool isChanged, Action<SpotAdDetails>? fetched = null)
    {
        if (!isChanged && kind.IsKept(game))
        {
            Register(kind, game);
            return;
        }

        DataBaseManager.Instance.DownloadPicture(kind.Bucket, kind.NameOf(game), kind.PathOf(game), maxSide: 64, picture =>
        {
            // Only the stored file is wanted here. The stamp is updated after a success alone, so
            // a failed picture still counts as changed in the next run.
            picture.Dispose();
            fetched?.Invoke(game);
            Register(kind, game);
        }, error => NoteFailure(error, kind.NameOf(game)));
    }

    private void Register(SpotAdArt kind, SpotAdDetails game)
    {
        present.Add((kind, kind.NameOf(game)));
        if (kind != SpotAdArt.Landscape)
        {
            CheckAllIconAndBannerDownloaded();
        }
        else if (HasAll(kind, catalogue.Parent))
        {
            // The date is kept only when the wide pictures of all parent games are in, so a
            // broken-off pass is not taken for a finished one.
            IsSpotAdLandscapeIconAvailable = true;
            Prefs.SetString(LandscapeDateKey, listDate);
        }
    }

    // Several games may share one picture.
    private bool HasAll(SpotAdArt kind, IEnumerable<SpotAdDetails> games) => games.All(game => present.Contains((kind, kind.NameOf(game))));

    // A list is there when each of its games has its pictures, and it has a game. The children's tab can do without banners.
    private void CheckAllIconAndBannerDownloaded()
    {
        List<SpotAdDetails> all = [.. catalogue.Parent, .. catalogue.Child];
        // Each flag shuts out its own group once raised, so later pictures do not announce it
        // again. The counts matter because HasAll is true for an empty list.
        var hasKids = !IsKidsIconDownloaded && catalogue.Child.Count > 0 && HasAll(SpotAdArt.Icon, catalogue.Child);
        var hasAll = !IsSpotAdAvailable && all.Count > 0 && HasAll(SpotAdArt.Icon, all) && HasAll(SpotAdArt.Banner, all);
        if (hasKids)
        {
            IsKidsIconDownloaded = true;
            Prefs.SetInt(KidsKey, 1);
        }

        if (hasKids || hasAll)
        {
            // Only ever raises the flag; a plain assignment would clear it when just the
            // children's group is new.
            IsSpotAdAvailable |= hasAll;
            Prefs.SetString(KeptDateKey, listDate);
            ShowButtonCall();
        }
    }
}
