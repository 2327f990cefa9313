namespace Pexlor;

// The tracks that do not come with the game. Every download ends in one of the two events, also offline.
public sealed partial class DataBaseManager
{
    private readonly HashSet<string> tracksUnderWay = [];

    /// <summary>The file's name; it stands in <see cref="MusicFolder"/>, and its track is unlocked.</summary>
    public static event Action<string>? OnCompleteAudioDownload;

    public static event Action<string>? OnFailedAudioDownload;

    public static string MusicFolder => UIAudioController.AudioFileStoreFolderPath;

    public bool isAudioDownloadInProgress => tracksUnderWay.Count > 0;

    public bool IsDownloadingAudio(string audioName) => tracksUnderWay.Contains(audioName);

    /// <param name="audioName">Such as "Pexlor_Music_7.ogg". Asking again while it is under way changes nothing.</param>
    public void DownLoadAudioFiles(string audioName)
    {
        if (!tracksUnderWay.Add(audioName))
        {
            return;
        }

        // Whoever plays when it arrives may be somebody else. A guest who has signed in meanwhile is not.
        var buyer = Account.Id;

        // The download refuses an unsafe name before anything is written.
        DownloadFile(Buckets.Music, audioName, Path.Combine(MusicFolder, audioName), Arrived, Failed, isSound: bytes => bytes.AsSpan().StartsWith("OggS"u8));

        void Arrived()
        {
            tracksUnderWay.Remove(audioName);
            if (buyer == Account.Id || buyer == SocialAccount.None.Id)
            {
                UnlockTrack(Path.GetFileNameWithoutExtension(audioName).Split('_')[^1]);
            }

            Runtime.Raise(OnCompleteAudioDownload, audioName, this);
        }

        void Failed(BackEndException error)
        {
            tracksUnderWay.Remove(audioName);
            ClockWarning.TellOfDownload(error);
            Runtime.Raise(OnFailedAudioDownload, audioName, this);
        }
    }

    /// <summary>Enters a track among the player's own, here and in the back end.</summary>
    public void UnlockTrack(string id)
    {
        if (UserProfile.Instance.AddTrack(id))
        {
            UpdateAudioTrackData();
        }
    }
}
