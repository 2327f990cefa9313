namespace Pexlor;

/// <summary>Covers the board until the match begins: for people in the same second of network time, against the computer after a few steps.</summary>
public sealed class GameCountdown : Component
{
    private const double LoadingSeconds = 1;

    [Child("Timer")] private Text txtTimer = null!;
    [Child("Words")] private Text words = null!;

    private double countFrom;
    private double startsAt;
    private int shown = -1;

    /// <summary>Just before the state becomes <see cref="GameStates.IsPlaying"/>: computer players may begin.</summary>
    public static event Action? OnGameReady;

    private static bool IsAlone => MatchSession.Present is { IsAgainstComputer: true };

    private static double Now => IsAlone ? Clock.GameTime : NetworkManager.Client.NetworkTime;

    protected override void Enable()
    {
        countFrom = Now + LoadingSeconds;
        startsAt = IsAlone ? countFrom + Rng.Range(4, 6) : StartClock.StartTime ?? 0;
    }

    protected override void Update()
    {
        // The match can be over before it has begun, when the opponent leaves.
        if (GameManager.CurrentGameState > GameStates.GamePlayCountDownScreen)
        {
            Node.DestroyNow();
            return;
        }

        if (Now < countFrom)
        {
            return;
        }

        if (shown < 0)
        {
            GameManager.CurrentGameState = GameStates.GamePlayCountDownScreen;
        }

        if (Now >= startsAt)
        {
            Node.DestroyNow();
            Runtime.Raise(OnGameReady, "The start of a match");
            GameManager.CurrentGameState = GameStates.IsPlaying;
        }
        else if ((int)Math.Ceiling(startsAt - Now) - 1 is var remaining && remaining != shown)
        {
            Show(shown = remaining);
        }
    }

    private void Show(int remaining)
    {
        txtTimer.Value = remaining > 0 ? $"{remaining}" : "";
        words.SetId("txt_ready");
        words.Node.ActiveSelf = remaining == 0;
        Sound.Play(remaining > 0 ? "switch" : "select");
        var label = remaining > 0 ? txtTimer.Node : words.Node;
        label.Scale = new(0.6f);
        label.ScaleTo(1, 0.3f).Eased(Ease.BackOut);
    }
}
