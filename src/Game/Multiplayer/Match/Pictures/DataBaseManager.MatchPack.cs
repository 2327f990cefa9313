namespace Pexlor;

// The further pictures for matches, fetched one after the other. A download that is cut short goes on where it stopped.
public sealed partial class DataBaseManager
{
    /// <summary>A picture has been stored: <see cref="MatchPackPercent"/>.</summary>
    public static event Action<int>? OnMatchPackProgress;

    /// <summary>The download has stopped: true when the pack is whole, false after a failure or offline.</summary>
    public static event Action<bool>? OnMatchPackEnded;

    public static bool HasMatchPack => Prefs.GetInt(PackDoneKey) != 0;

    public static int MatchPackPercent => Math.Min(100, Prefs.GetInt(PackCountKey) * 100 / Math.Max(1, DataManagerScript.Instance.numberOfImagesNeedToDownload));

    public bool IsDownloadingMatchPack { get; private set; }

    /// <summary>Fetches what is missing of the pack, unless that is under way. The end is reported in a later frame.</summary>
    public void DownLoadMultiplayerPuzzleImage()
    {
        if (!IsDownloadingMatchPack)
        {
            IsDownloadingMatchPack = true;
            Invoke(nameof(DownloadNextMatchPicture), 0);
        }
    }

    private void DownloadNextMatchPicture()
    {
        var (data, stored) = (DataManagerScript.Instance, Prefs.GetInt(PackCountKey));
        if (stored >= data.numberOfImagesNeedToDownload)
        {
            UserProfile.Instance.TurnToMatchPack();
            Prefs.SetInt(PackDoneKey, 1);
            EndMatchPack(isWhole: true);
            return;
        }

        var name = $"{stored + 1}.jpg";
        var path = Path.Combine(data.multiplayerImagesStoragePath, name);
        DownloadPicture(Buckets.MatchPictures, name, path, Constants.thumbnilWidth, proof =>
        {
            proof.Dispose();

            // Meanwhile the constants table may have named another pack, which starts over.
            if (Prefs.GetInt(PackCountKey) == stored)
            {
                data.multiPlayerImages.RemoveAll(picture => picture.puzzleID == name);
                data.multiPlayerImages.Add(new(name, path));
                Prefs.SetInt(PackCountKey, stored + 1);
                Runtime.Raise(OnMatchPackProgress, MatchPackPercent, this);
            }

            DownloadNextMatchPicture();
        }, error =>
        {
            DateTimeInAccurate.OpenFor(error);
            EndMatchPack(isWhole: false);
        });
    }

    private void EndMatchPack(bool isWhole)
    {
        IsDownloadingMatchPack = false;
        Runtime.Raise(OnMatchPackEnded, isWhole, this);
    }
}
