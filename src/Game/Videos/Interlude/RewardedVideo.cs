/*
 * Plays the interlude by adding up real time and passing the share watched to the pieces and the
 * bar. At the end Update closes the screen and reports true; if the screen is destroyed sooner,
 * Destroyed reports false. While it is enabled the music is faded out and a shared flag says that
 * a video is on screen.
 */
namespace Pexlor;

/// <summary>What is shown for a video: a few quiet seconds in which one of our pictures comes together.</summary>
public sealed class RewardedVideo : Component, IBackHandler
{
    private const float MusicFadeSeconds = 0.4f;

    [Child("MainContent/Card/Screen/Pieces")] private DriftingPieces pieces = null!;
    [Child("MainContent/Card/Progress/Label")] private Text secondsLeft = null!;
    [Child("MainContent/Card/Progress/Fill")] private Image bar = null!;

    private float watched;
    private int shownSeconds;

    /// <summary>Raised once, with whether it ran to its end.</summary>
    public event Action<bool>? Ended;

    /// <summary>
    /// Must be above zero, as progress is divided by it.
    /// </summary>
    public float Seconds { get; set; } = 5;

    public bool OnBackButton()
    {
        var wording = new Question.Wording("txt_videoLeaveTitle", "txt_videoLeave", Yes: "txt_videoLeaveYes", No: "txt_videoLeaveNo") { IsLoss = true, Icon = "movie-play" };
        // Yes closes the screen with time still left, so Destroyed reports the video as not
        // watched.
        Question.Ask(wording, onYes: () => StackManager.Instance.Close(Node));
        return false;
    }

    protected override void Enable()
    {
        IpAddressManager.Instance.IsVideoOnScreen = true;
        FadeMusicTo(0);
    }

    protected override void Disable()
    {
        IpAddressManager.Existing?.IsVideoOnScreen = false;
        FadeMusicTo(1);
    }

    protected override void Update()
    {
        // It waits under the question.
        if (StackManager.Instance.PeekScreen() != Node)
        {
            return;
        }

        watched += Clock.RealDelta;
        pieces.Progress = bar.FillAmount = watched / Seconds;
        // Rounded up, so 3.2 seconds left reads as 4 and 0 appears only at the end.
        ShowTimeLeft((int)MathF.Ceiling(Math.Max(Seconds - watched, 0)));
        if (watched >= Seconds)
        {
            StackManager.Instance.Close(Node);
            Ended?.Invoke(true);
        }
    }

    protected override void Destroyed()
    {
        // A full run has already reported true, so it is left out here. Without a live
        // StackManager nothing is reported either.
        if (watched < Seconds && StackManager.Existing is { IsLive: true })
        {
            Ended?.Invoke(false);
        }
    }

    private static void FadeMusicTo(float volume)
    {
        if (UIAudioController.Existing?.BGAudioSource is { IsFadingOut: false } music)
        {
            music.FadeTo(volume, MusicFadeSeconds);
        }
    }

    private void ShowTimeLeft(int seconds)
    {
        // Update comes here each frame it runs; the label is set again only when the whole second
        // changes.
        if (seconds != shownSeconds)
        {
            shownSeconds = seconds;
            secondsLeft.SetId("txt_videoSecondsLeft", ("###", $"{seconds}"));
        }
    }
}
