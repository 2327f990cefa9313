namespace Pexlor;

// Music only starts on an idle source: to change it, disable and enable in the same frame.
public sealed partial class UIAudioController
{
    public const string ChosenTrackKey = "LastSelectedAudioTrack";

    private const float StartVolume = 0.3f;
    private const float FadeSeconds = 2.5f;

    /// <summary>The old music dies away under the new one, so that a change has neither a gap nor a cut.</summary>
    public const float HandOverSeconds = 0.9f;

    public AudioClip MainManuBG = AudioClip.Named("morning");
    public AudioClip GameplayBG = AudioClip.Named("still-water");

    /// <summary>Changes places with <see cref="GameplayBG"/> whenever that has been started: on the next board, or when it has been heard to its end.</summary>
    public AudioClip NextGameplayBG = AudioClip.Named("lanterns");

    private bool boardPiecesTakeTurns;

    /// <summary>The track that the player chose for the board, if any.</summary>
    public AudioClip? MusicPlayerSelectedSound;

    /// <summary>The tracks that come with the game, by their id in the music player.</summary>
    public static IReadOnlyList<string> BuiltInTracks { get; } = ["still-water", "lanterns", "morning"];

    public static string AudioFileStoreFolderPath => Path.Combine(Folders.Persistent, "MusicTracks");

    public AudioSource BGAudioSource { get; private set; } = null!;

    /// <summary>How much of the present music has been heard, all rounds together. Like the sound, it stands while the game is paused.</summary>
    public double MusicSeconds { get; private set; }

    /// <summary>Music on its way out does not hold the source: new music takes over and is not stopped with it.</summary>
    private bool MayStartMusic => AudioManager.MusicStatus && (!BGAudioSource.IsPlaying || BGAudioSource.IsFadingOut);

    public static string TrackFileName(int track) => $"Pexlor_Music_{track}.ogg";

    public bool IsPlayingMusic(AudioClip? clip) => BGAudioSource is { IsPlaying: true, IsFadingOut: false } && BGAudioSource.clip == clip;

    /// <summary>Begins the menu's music, or another, unless some is playing.</summary>
    public void EnableBGSoundForUI(AudioClip? music = null)
    {
        if (!MayStartMusic)
        {
            return;
        }

        BGAudioSource.Stop();
        BGAudioSource.Volume = StartVolume;
        BGAudioSource.FadeTo(1, FadeSeconds);
        BGAudioSource.clip = music ?? MainManuBG;
        MusicSeconds = 0;
        boardPiecesTakeTurns = false;
        BGAudioSource.Play();
    }

    /// <summary>Takes over from any other music; when it is playing already, it goes on.</summary>
    public void ChangeToMenuMusic()
    {
        if (BGAudioSource.clip != MainManuBG)
        {
            DisableBGSoundForUI();
        }

        EnableBGSoundForUI();
    }

    public void EnableBGSoundForGamePlay()
    {
        if (!MayStartMusic)
        {
            return;
        }

        EnableBGSoundForUI(MusicPlayerSelectedSound ?? GameplayBG);
        (GameplayBG, NextGameplayBG) = (NextGameplayBG, GameplayBG);
        boardPiecesTakeTurns = MusicPlayerSelectedSound is null;
    }

    /// <summary>Stops the music; the source is free at once.</summary>
    public void DisableBGSoundForUI() => BGAudioSource.Stop();

    public void FadeOutBGSoundForUI()
    {
        if (BGAudioSource.IsPlaying)
        {
            BGAudioSource.FadeOut(FadeSeconds);
        }
    }

    /// <summary>Readies the stored choice for the board.</summary>
    public void TakeUpChosenTrack()
    {
        MusicPlayerSelectedSound = BuiltInTracks.ElementAtOrDefault(Prefs.GetInt(ChosenTrackKey, -1)) is { } builtIn ? AudioClip.Named(builtIn) : null;
        LoadSingleAudioFile(Prefs.GetInt(ChosenTrackKey));
    }

    protected override void Start() => TakeUpChosenTrack();

    protected override void Update()
    {
        MusicSeconds += Clock.RealDelta;
        // The length is only known for certain once the music has begun to sound.
        // The change comes just before the end, or the old piece's first note would sound once more, into the new piece.
        if (boardPiecesTakeTurns && MusicSeconds > FadeSeconds && MusicSeconds >= BGAudioSource.clip!.Seconds - HandOverSeconds && IsPlayingMusic(BGAudioSource.clip))
        {
            DisableBGSoundForUI();
            EnableBGSoundForGamePlay();
        }
    }

    private void LoadSingleAudioFile(int track)
    {
        var path = Path.Combine(AudioFileStoreFolderPath, TrackFileName(track));
        if (!File.Exists(path))
        {
            return;
        }

        var clip = AudioClip.FromFile(path);
        MainQueue.Run(() => clip.IsReadable, readable => MusicPlayerSelectedSound = readable ? clip : MusicPlayerSelectedSound);
    }
}
