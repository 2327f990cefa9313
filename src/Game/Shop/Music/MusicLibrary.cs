namespace Pexlor;

/// <summary>The player's tracks: what is owned, what is here, and what has been heard.</summary>
public static class MusicLibrary
{
    private const string PlayedKey = "playingAudioClipList";

    /// <summary>The track that was selected last; the first one until then.</summary>
    public static AudioTrackDetails Remembered =>
        AudioTrackDetails.All.ElementAtOrDefault(Prefs.GetInt(UIAudioController.ChosenTrackKey)) ?? AudioTrackDetails.All[0];

    public static TrackState StateOf(AudioTrackDetails track)
    {
        if (track.IsBuiltIn)
        {
            return TrackState.Local;
        }

        var (isOwned, hasFile) = (UserProfile.Instance.OwnsTrack(track.TrackId), SafeFile.Exists(track.FilePath));
        if (isOwned && hasFile)
        {
            return TrackState.Local;
        }

        if (DataBaseManager.Instance.IsDownloadingAudio(track.FileName))
        {
            return TrackState.Downloading;
        }

        // A paid file that the profile does not list belongs to whoever played here before.
        var wasUnlockedHere = Prefs.GetInt(PurchaseFlag(track)) == 1 && (!hasFile || track.IsForVideo);
        return isOwned || track.IsVip || wasUnlockedHere ? TrackState.Unlocked : TrackState.ForSale;
    }

    public static bool IsLocal(AudioTrackDetails track) => StateOf(track) == TrackState.Local;

    /// <summary>Pays and unlocks in one saved step. A player who has too little is led to the shop.</summary>
    public static bool TryBuy(AudioTrackDetails track) =>
        StateOf(track) == TrackState.ForSale && track.Price is var (currency, price) && UserProfile.TryPayOrShop(currency, price, () => Unlock(track));

    public static void Unlock(AudioTrackDetails track) => UserProfile.SaveTogether(() =>
    {
        Prefs.SetInt(PurchaseFlag(track), 1);
        DataBaseManager.Instance.UnlockTrack(track.TrackId);
    });

    /// <summary>Brings an unlocked track here; one whose file is here already needs no download.</summary>
    public static void CheckForDownloadRequest(AudioTrackDetails track)
    {
        if (SafeFile.Exists(track.FilePath))
        {
            DataBaseManager.Instance.UnlockTrack(track.TrackId);
        }
        else
        {
            DataBaseManager.Instance.DownLoadAudioFiles(track.FileName);
        }
    }

    /// <summary>Reads a track on a worker. A damaged file is dropped, so that the track is offered for download again, and the answer is null.</summary>
    public static void LoadSingleAudioFile(AudioTrackDetails track, Action<AudioClip?> loaded)
    {
        var chosen = UIAudioController.Instance.MusicPlayerSelectedSound;
        var clip = track.IsBuiltIn ? AudioClip.Named(track.ClipName) : chosen?.Name == track.ClipName ? chosen : AudioClip.FromFile(track.FilePath);
        MainQueue.Run(() => clip.Seconds > 0, isWhole =>
        {
            if (!isWhole && !track.IsBuiltIn)
            {
                SafeFile.Delete(track.FilePath);
            }

            loaded(isWhole ? clip : null);
        });
    }

    /// <summary>Remembers a selection. The first of each track counts for the award, and every one once all that are listed have been heard.</summary>
    public static void RecordSelection(AudioTrackDetails track, int listed) => UserProfile.SaveTogether(() =>
    {
        Prefs.SetInt(UIAudioController.ChosenTrackKey, track.Id);
        var played = Prefs.GetString(PlayedKey).Split(':', StringSplitOptions.RemoveEmptyEntries);
        var isNew = !played.Contains(track.TrackId);
        if (isNew)
        {
            Prefs.SetString(PlayedKey, $"{Prefs.GetString(PlayedKey)}:{track.TrackId}");
        }

        if (isNew || played.Length >= listed)
        {
            UserProfile.Instance.UpdateAchievementsProgress(AchievementId.TracksPlayed);
        }
    });

    private static string PurchaseFlag(AudioTrackDetails track) => $"TrackPurchaseFlag_{track.TrackId}";
}
