namespace Pexlor;

/// <summary>Plays one track after another on the game's music source, for as long as the music screen is open.</summary>
/// <remarks>
/// Every track is played as a loop, and what is playing goes on until the next is loaded. So a repeat has no seam, and a change no gap.
/// </remarks>
public sealed class MusicPlayer : Component
{
    private const string RepeatKey = "IsSoundTrackOnRepeate";

    private double roundEnds;
    private int requests;

    public event Action? OnChanged;

    /// <summary>The playing track, or the one that was selected last.</summary>
    public AudioTrackDetails playingAudioClip { get; private set; } = MusicLibrary.Remembered;

    /// <summary>The clip that was started last, which the board takes over.</summary>
    public AudioClip? finalAudioClip { get; private set; }

    public AudioTrackDetails? Loading { get; private set; }

    public bool IsPlaying { get; private set; }

    /// <summary>How many tracks the screen lists.</summary>
    public int totalAudioClip { get; set; }

    public bool isRepeat
    {
        get => Prefs.GetInt(RepeatKey) == 1;
        set => Prefs.SetInt(RepeatKey, value ? 1 : 0);
    }

    public int SecondsLeft => Math.Clamp((int)Math.Ceiling(roundEnds - Audio.MusicSeconds), 0, playingAudioClip.LenghtInSeconds);

    private static UIAudioController Audio => UIAudioController.Instance;

    /// <summary>The next track comes in under the last moment of this one.</summary>
    private bool IsEnding => roundEnds - Audio.MusicSeconds <= UIAudioController.HandOverSeconds;

    /// <summary>Takes a track up without counting that as a selection; if it is being heard already, it goes on.</summary>
    public void Resume(AudioTrackDetails track)
    {
        playingAudioClip = MusicLibrary.IsLocal(track) ? track : AudioTrackDetails.All[0];
        if (AudioManager.MusicStatus)
        {
            Play([playingAudioClip, .. After(playingAudioClip)], isSelection: false);
        }
    }

    /// <summary>Plays a track at the player's wish, and switches the music on for it.</summary>
    public void Select(AudioTrackDetails track)
    {
        Play([track], isSelection: true);
        if (!AudioManager.MusicStatus)
        {
            AudioManager.SetMusicStatus(true);
        }
    }

    public void Pause()
    {
        Audio.DisableBGSoundForUI();
        LetGo();
    }

    protected override void Enable() => AudioManager.OnMusicStatusChangedEvent += OnMusicSwitched;

    protected override void Disable()
    {
        AudioManager.OnMusicStatusChangedEvent -= OnMusicSwitched;
        requests++;
    }

    protected override void Update()
    {
        if (!IsPlaying || Loading is not null)
        {
            return;
        }

        // A match that ends under the screen brings its own music.
        if (!Audio.IsPlayingMusic(finalAudioClip))
        {
            LetGo();
        }
        else if (IsEnding)
        {
            EndRound();
        }
    }

    /// <summary>One round of the list, ending with the track itself.</summary>
    private static IEnumerable<AudioTrackDetails> After(AudioTrackDetails track) =>
        [.. AudioTrackDetails.All.Skip(track.Id + 1), .. AudioTrackDetails.All.Take(track.Id + 1)];

    private void EndRound()
    {
        // A new track would sound through a video, which has only turned this one down.
        if (!isRepeat && StackManager.Instance.Find(nameof(RewardedVideo)) is null)
        {
            Play(After(playingAudioClip), isSelection: true);
        }
        else if (Audio.MusicSeconds >= roundEnds)
        {
            roundEnds += finalAudioClip!.Seconds;
        }
    }

    /// <summary>Plays the first of these tracks that is here and whole.</summary>
    private void Play(IEnumerable<AudioTrackDetails> candidates, bool isSelection)
    {
        var playable = candidates.Where(MusicLibrary.IsLocal).ToList();
        if (playable.Count == 0)
        {
            GiveUp();
            return;
        }

        var (track, request) = (playable[0], ++requests);
        Loading = track;
        Runtime.Raise(OnChanged, this);
        MusicLibrary.LoadSingleAudioFile(track, clip =>
        {
            if (request != requests)
            {
                return;
            }

            if (clip is null)
            {
                Toast.Show("txt_trackDamaged");
                Play(playable.Skip(1), isSelection);
                return;
            }

            Begin(track, clip, fromTheStart: isSelection);
            if (isSelection)
            {
                MusicLibrary.RecordSelection(track, totalAudioClip);
            }
        });
    }

    /// <summary>Nothing else can be played: the present track is heard to its end, and there the music stops.</summary>
    private void GiveUp()
    {
        if (!IsPlaying || IsEnding)
        {
            Pause();
            return;
        }

        Loading = null;
        Runtime.Raise(OnChanged, this);
    }

    private void Begin(AudioTrackDetails track, AudioClip clip, bool fromTheStart)
    {
        if (fromTheStart || !Audio.IsPlayingMusic(clip))
        {
            Audio.DisableBGSoundForUI();
            Audio.EnableBGSoundForUI(clip);
        }

        roundEnds = (Math.Floor(Audio.MusicSeconds / clip.Seconds) + 1) * clip.Seconds;
        (playingAudioClip, finalAudioClip, Loading, IsPlaying) = (track, clip, null, true);
        Runtime.Raise(OnChanged, this);
    }

    private void LetGo()
    {
        requests++;
        (Loading, IsPlaying) = (null, false);
        Runtime.Raise(OnChanged, this);
    }

    private void OnMusicSwitched(bool on)
    {
        if (!on)
        {
            Pause();
        }
        else if (!IsPlaying && Loading is null)
        {
            Play([playingAudioClip, .. After(playingAudioClip)], isSelection: true);
        }
    }
}
