/*
 * Keeps a list of videos, downloads their files one at a time and plays them in random order
 * within limits. The list comes from the stored file in Start, or from the back end when that file
 * is missing or SetValueFromAWS brings a higher version; either way it goes through Take, which
 * resets the state and starts DownloadNext. ShowRewardedVideo picks a downloaded video, and Finish
 * counts it and raises one of the two events. The counts live in memory only, while the limits and
 * the version are kept in Prefs.
 */
using System.Text;

namespace Pexlor;

/// <summary>Fetches and offers videos about other games, a few in each run. Nothing gives it a list or asks it for one.</summary>
public sealed class StaticVideoAdsController : Singleton<StaticVideoAdsController>
{
    public const string Bucket = "windowsvideoads/video";
    public const string ListName = "VideoWSA.csv";
    public const string VersionKey = "currentVersionForVideoWSA";
    public const string DownloadLimitKey = "sessionWiseVideoDownloadLimitForVideoWSA";
    public const string ShowLimitKey = "sessionWiseShowVideoLimitForVideoWSA";

    /// <summary>
    /// Downloaded videos that have not been shown in the current round.
    /// </summary>
    private readonly List<VideoDetailsForWSA> remaining = [];
    /// <summary>
    /// Videos of the current list whose download has been started, whether or not it succeeded.
    /// </summary>
    private readonly HashSet<VideoDetailsForWSA> taken = [];
    private List<VideoDetailsForWSA> videos = [];
    private bool isFetchingList;
    private bool isDownloading;
    private int downloads;
    private int shows;

    public static event Action? OnAdVideoCompleted;

    public static event Action? OnAdVideoFailed;

    private static string ListPath => VideoDetailsForWSA.PathOf(ListName);

    private static int ShowLimit => Prefs.GetInt(ShowLimitKey, 2);

    /// <param name="key">One of the two limits, or <see cref="VersionKey"/>.</param>
    /// <param name="value">A number; for the version two of them, "version,videos".</param>
    public void SetValueFromAWS(string key, string value)
    {
        if (key is DownloadLimitKey or ShowLimitKey)
        {
            Prefs.SetInt(key, value.TryParseInt());
            // A raised limit may let downloads go on that had stopped at the old one.
            DownloadNext();
        }
        else if (key == VersionKey && !isFetchingList && value.Split(',') is [var version, var count] && version.TryParseInt() > Prefs.GetInt(key))
        {
            Prefs.SetInt(key, version.TryParseInt());
            Prefs.SetInt("currentVersionVideoCountForVideoWSA", count.TryParseInt());
            // The version is already stored, so the same one will not be accepted again. With the
            // file gone, Start fetches the list in the next run should this fetch fail.
            SafeFile.Delete(ListPath);
            // An empty text has no rows, so no video of the old list is offered while the new one
            // is on its way.
            Take("");
            isFetchingList = true;
            Invoke(FetchList, 2);
        }
    }

    /// <summary>Each video has its turn before any comes again.</summary>
    public bool isVideoAviableToShow()
    {
        // Drops videos whose files have gone, and begins a new round when none is left. The check
        // thus changes the list, and ShowRewardedVideo relies on it having run before it picks.
        remaining.RemoveAll(video => !video.isVideoDownloaded);
        if (remaining.Count == 0)
        {
            remaining.AddRange(videos.Where(video => video.isVideoDownloaded));
        }

        return shows < ShowLimit && remaining.Count > 0;
    }

    public void ShowRewardedVideo()
    {
        if (!isVideoAviableToShow())
        {
            Finish(wasWatched: false);
            return;
        }

        var video = Rng.Pick(remaining);
        remaining.Remove(video);
        StackManager.Instance.SpawnUIScreen<HouseAds_VideoPlayer>(nameof(HouseAds_VideoPlayer), player => player.Show(video, Finish));
    }

    internal void Take(string list)
    {
        // A download that is still running keeps isDownloading set, so DownloadNext returns at
        // once here; the end of that download then carries on with the new list.
        videos = VideoDetailsForWSA.Parse(list);
        remaining.Clear();
        taken.Clear();
        downloads = shows = 0;
        DownloadNext();
    }

    protected override void Start()
    {
        if (Prefs.GetInt(VersionKey) == 0)
        {
            return;
        }

        if (StoredList.Read(ListPath) is { } list)
        {
            Take(list);
        }
        else
        {
            FetchList();
        }
    }

    private static void Fetch(string file, Action<bool> done)
    {
        var path = VideoDetailsForWSA.PathOf(file);
        if (SafeFile.Exists(path))
        {
            done(true);
        }
        else
        {
            DataBaseManager.Instance.DownloadFile(Bucket, file, path, () => done(true), _ => done(false));
        }
    }

    /// <summary>
    /// A failure leaves the present videos as they are and only allows another fetch.
    /// </summary>
    private void FetchList() => DataBaseManager.Instance.Download(Bucket, ListName, Encoding.UTF8.GetString, list =>
    {
        isFetchingList = false;
        StoredList.Write(ListPath, list);
        Take(list);
    }, _ => isFetchingList = false);

    private void DownloadNext()
    {
        // A show limit of zero or less stops downloads too, since nothing could be shown.
        if (isDownloading || ShowLimit <= 0 || downloads >= Prefs.GetInt(DownloadLimitKey, 5)
            || videos.Find(video => !video.isVideoDownloaded && !taken.Contains(video)) is not { } next)
        {
            return;
        }

        // Marked before the fetch, so a video that fails is not tried again until Take clears the
        // set. Add returns true here, because the search has passed over videos already in it.
        isDownloading = taken.Add(next);
        Fetch(next.ImageFile, hasImage =>
        {
            if (hasImage)
            {
                Fetch(next.VideoFile, OnFetched);
            }
            else
            {
                OnFetched(false);
            }
        });

        // A video of a list that has been replaced meanwhile does not count.
        void OnFetched(bool isWhole)
        {
            isDownloading = false;
            // A failed download uses up none of the limit, and the next video is tried either way.
            downloads += isWhole && taken.Contains(next) ? 1 : 0;
            DownloadNext();
        }
    }

    private void Finish(bool wasWatched)
    {
        // Only a video watched to its end counts against the show limit.
        shows += wasWatched ? 1 : 0;
        Runtime.Raise(wasWatched ? OnAdVideoCompleted : OnAdVideoFailed, "A handler of a video about another game");
    }
}
