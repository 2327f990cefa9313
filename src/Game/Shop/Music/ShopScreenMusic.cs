/*
 * Lists the tracks as rows and carries out what those rows ask for: buying, unlocking by video,
 * and downloading. MusicLibrary decides each track's state, while the MusicPlayer on the same node
 * does the playing. Any change in the player, the downloads or the saved profile redraws the rows
 * through Refresh. Wake builds the rows before Start resumes a track and scrolls to it. Disable
 * settles which music goes on after the screen.
 */
namespace Pexlor;

/// <summary>The list of tracks, to unlock, download and play. The one heard last goes along to the board.</summary>
public sealed class ShopScreenMusic : Component
{
    private readonly List<TrackRow> rows = [];

    [Child("Sheet/List")] private ScrollView scrollContent = null!;
    [Child("Sheet/Switches/Music/Place/BtnMusic")] private Toggle BtnMusic = null!;
    [Child("Sheet/Switches/Repeat/Place/BtnShuffle")] private Toggle BtnShuffle = null!;

    /// <summary>
    /// The track last scrolled to. It keeps repeated player events for the same track from pulling
    /// the list back while the player browses.
    /// </summary>
    private AudioTrackDetails? revealed;

    public bool IsFromGamePlay { get; private set; }

    public MusicPlayer Player => field ??= Node.Get<MusicPlayer>()!;

    private static UIAudioController Audio => UIAudioController.Instance;

    public void Buy(AudioTrackDetails track)
    {
        // The connection is checked before paying, because Deliver may need to download the file.
        // TryBuy charges only a track that is still for sale, so a second press after a purchase
        // takes nothing.
        if (!ConnectionLost.OpenIfOffline() && MusicLibrary.TryBuy(track))
        {
            Deliver(track);
        }
    }

    public void WatchVideoButtonClicked(AudioTrackDetails track) => RewardedAdListener.Instance.Watch(this, AdPlacement.Other, () =>
    {
        MusicLibrary.Unlock(track);
        Deliver(track);
    });

    public void Download(AudioTrackDetails track)
    {
        if (!ConnectionLost.OpenIfOffline())
        {
            MusicLibrary.CheckForDownloadRequest(track);
            Refresh();
        }
    }

    protected override void Wake()
    {
        IsFromGamePlay = GamePlay.Instance is not null;
        FillTrackDetails();
        BtnShuffle.Show(Player.isRepeat);
        Player.OnChanged += OnPlayerChanged;
    }

    protected override void Enable()
    {
        GamePlay.Instance?.OnDisableHelp();
        BtnMusic.Show(AudioManager.MusicStatus);
        AudioManager.OnMusicStatusChangedEvent += BtnMusic.Show;
        DataBaseManager.OnCompleteAudioDownload += DataBaseManager_OnCompleteAudioDownload;
        DataBaseManager.OnFailedAudioDownload += DataBaseManager_OnFailedAudioDownload;
        UserProfile.OnProfileSaved += OnProfileSaved;
    }

    protected override void Start()
    {
        Player.Resume(TrackOnTheBoard() ?? MusicLibrary.Remembered);
        // Resume has already set playingAudioClip, even if its clip is still loading, and has put
        // the first track in place of one that is not local. Recording it in revealed here also
        // spares a second scroll once it starts.
        Reveal(Player.playingAudioClip, glide: false);
    }

    protected override void Disable()
    {
        AudioManager.OnMusicStatusChangedEvent -= BtnMusic.Show;
        DataBaseManager.OnCompleteAudioDownload -= DataBaseManager_OnCompleteAudioDownload;
        DataBaseManager.OnFailedAudioDownload -= DataBaseManager_OnFailedAudioDownload;
        UserProfile.OnProfileSaved -= OnProfileSaved;
        // HandOver works on the audio controller, so it is skipped when that no longer exists or
        // is no longer live.
        if (UIAudioController.Existing is { IsLive: true })
        {
            HandOver();
        }
    }

    /// <summary>A match leaves no time for downloads, so it lists only what is here.</summary>
    private void FillTrackDetails()
    {
        var isInMatch = GamePlay.Instance?.Puzzle is { Kind.IsMatch: true };
        // VIP tracks come first. The sort is stable, so within both groups the order of the full
        // list remains.
        foreach (var track in AudioTrackDetails.All.Where(track => !isInMatch || track.IsBuiltIn || SafeFile.Exists(track.FilePath)).OrderByDescending(track => track.IsVip))
        {
            // Track and Shop are set in the callback because the row's own Wake already reads
            // both.
            rows.Add(Template.Spawn<TrackRow>("Music/TrackRow", scrollContent.Content, $"AudioClip_{track.TrackId}", row => (row.Track, row.Shop) = (track, this)));
        }

        // RecordSelection compares this count with the tracks heard so far: with 5 rows, repeats
        // count for the award once 5 different tracks are recorded.
        Player.totalAudioClip = rows.Count;
    }

    /// <summary>Until the player has chosen, the board takes turns with the built-in tracks; opening the list should not change its music.</summary>
    private AudioTrackDetails? TrackOnTheBoard() => IsFromGamePlay
        ? AudioTrackDetails.All.FirstOrDefault(track => track.IsBuiltIn && Audio.IsPlayingMusic(AudioClip.Named(track.ClipName)))
        : null;

    private void HandOver()
    {
        // Closed before the first track was loaded, the screen has changed nothing.
        if (Player.finalAudioClip is not null || Player.Loading is null)
        {
            // A paused track is handed over too, since Pause leaves finalAudioClip in place.
            Audio.MusicPlayerSelectedSound = Player.finalAudioClip;
        }

        // True without a board as well as with a completed game; only an unfinished game keeps
        // board music.
        if (GamePlay.Instance is not { gameComplete: false })
        {
            Audio.ChangeToMenuMusic();
        }
        else if (!Audio.IsPlayingMusic(Audio.MusicPlayerSelectedSound))
        {
            // Reached only if the selected clip is not the one being heard, so a track that
            // already plays goes on without a restart.
            Audio.DisableBGSoundForUI();
            Audio.EnableBGSoundForGamePlay();
        }
    }

    private void Deliver(AudioTrackDetails track)
    {
        // A file already here only needs unlocking; otherwise the download starts. The refresh
        // after it lets the row show the new state behind the popup.
        MusicLibrary.CheckForDownloadRequest(track);
        Refresh();
        PurchaseSuccessfulCommon.ShowTrack(track);
    }

    // What has arrived is read once, so that a damaged file is known now and not when it should play.
    private void DataBaseManager_OnCompleteAudioDownload(string fileName)
    {
        Refresh();
        if (AudioTrackDetails.All.FirstOrDefault(track => track.FileName == fileName) is not { } arrived)
        {
            return;
        }

        // Loading deletes a damaged file before it answers null, so the refresh in the failure
        // handler finds the track without a file. The answer comes later, when the screen may be
        // gone, hence the check of IsLive.
        MusicLibrary.LoadSingleAudioFile(arrived, clip =>
        {
            if (clip is null && IsLive)
            {
                DataBaseManager_OnFailedAudioDownload(fileName);
            }
        });
    }

    private void DataBaseManager_OnFailedAudioDownload(string fileName)
    {
        Refresh();
        Toast.Show("txt_trackNotFetched");
    }

    private void OnProfileSaved(AWSUpdateProfile change) => Refresh();

    private void OnPlayerChanged()
    {
        Refresh();
        // While the player drags the list it is left alone, and revealed stays unchanged, so a
        // later player event can still scroll to the track.
        if (Player.IsPlaying && Player.playingAudioClip != revealed && !scrollContent.IsDragging)
        {
            Reveal(Player.playingAudioClip, glide: true);
        }
    }

    private void Reveal(AudioTrackDetails track, bool glide)
    {
        revealed = track;
        // A track can lack a row, as a match leaves out those without a file; then nothing
        // scrolls.
        if (rows.Find(row => row.Track == track) is { } found)
        {
            scrollContent.Reveal(found.Node, glide);
        }
    }

    private void Refresh() => rows.ForEach(row => row.Refresh());

    private void ToggleMusicStatus(bool on) => AudioManager.SetMusicStatus(on);

    private void ToggleRepeatStatus(bool on) => Player.isRepeat = on;
}
