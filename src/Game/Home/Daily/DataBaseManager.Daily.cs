using System.Collections;

namespace Pexlor;

// Fetching a daily picture. Every download reports its end, whether or not a screen still waits, and only one that succeeded costs anything.
public sealed partial class DataBaseManager
{
    private readonly HashSet<string> DailyPuzzleImageDownloading = [];

    /// <summary>The picture's name; it is stored.</summary>
    public static event Action<string>? OnDailyPuzzleDownloaded;

    public static event Action<string, BackEndException>? OnDailyPuzzleDownloadException;

    public bool IsDownloadingDaily(string imageName) => DailyPuzzleImageDownloading.Contains(imageName);

    /// <param name="imageName">Such as "7.jpg".</param>
    /// <param name="price">The coins to take once it is here.</param>
    public void DownLoadDailyPuzzleImage(string imageName, int price = 0)
    {
        if (DailyPuzzleImageManage.NumberOf(imageName) is not { } number || !DailyPuzzleImageDownloading.Add(imageName))
        {
            return;
        }

        Download(Buckets.DailyPictures, imageName, bytes => StoreDailyPicture(imageName, bytes), _ => TakeDailyPicture(imageName, number, price), error =>
        {
            DailyPuzzleImageDownloading.Remove(imageName);
            DataManagerScript.Instance.AnnounceDailyPictures();
            Runtime.Raise(OnDailyPuzzleDownloadException, imageName, error, this);
            if (ClockWarning.TellOfDownload(error))
            {
                StartRoutine(CheckForDateChangedToOriginal(imageName, price));
            }
        });
        DataManagerScript.Instance.AnnounceDailyPictures();
    }

    private static string? StoreDailyPicture(string imageName, byte[] bytes)
    {
        using var picture = StoredPicture.Receive(bytes, DailyPuzzleImageManage.PictureOf(imageName), 4 * Constants.thumbnilWidth);
        if (picture is null)
        {
            return null;
        }

        DailyPuzzleImageManage.WriteThumbnail(imageName, picture);
        return imageName;
    }

    private IEnumerator CheckForDateChangedToOriginal(string imageName, int price)
    {
        yield return Wait.Until(() => ClockWarning.IsClosed);
        DownLoadDailyPuzzleImage(imageName, price);
    }

    private void TakeDailyPicture(string imageName, int number, int price)
    {
        DailyPuzzleImageDownloading.Remove(imageName);
        UserProfile.SaveTogether(() =>
        {
            if (price > 0)
            {
                UserProfile.DeductCoins(Math.Min(price, UserProfile.CoinBalance));
            }

            Prefs.Increase("DailyPuzzleCount");
            Prefs.SetInt(DataManagerScript.LastDailyKey, Math.Max(number, Prefs.GetInt(DataManagerScript.LastDailyKey)));
        });

        UpdateDailyPuzzleCount();
        var data = DataManagerScript.Instance;
        if (data.FindDaily(imageName) is { } offered)
        {
            offered.isLocal = true;
            data.AnnounceDailyPictures();
        }
        else
        {
            // Midnight has taken it off the offer on its way.
            data.RenewDailyPictures();
        }

        Runtime.Raise(OnDailyPuzzleDownloaded, imageName, this);
    }
}
