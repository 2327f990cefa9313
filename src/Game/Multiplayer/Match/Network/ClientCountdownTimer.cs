namespace Pexlor;

/// <summary>Covers the board while somebody is away, and counts the seconds that they have left. Time in the background counts too.</summary>
public sealed class ClientCountdownTimer : Component
{
    [Child("MainContent/Card/Message")] private Text txtMessage = null!;
    [Child("MainContent/Card/Timer")] private Text txtTimer = null!;

    private double endsAt;
    private int shown = -1;

    /// <summary>The time is up, and the popup has hidden itself: whoever was waited for has lost.</summary>
    public event Action<LoadingType>? OnRanOut;

    /// <summary>The player does not want to wait.</summary>
    public event Action? OnLeaveGameClick;

    public LoadingType thisLoadingType { get; private set; } = LoadingType.OpponentBackgroundCountDown;

    /// <summary>The number that shows. It stays at 0 for the last second.</summary>
    public int countdown => Math.Max(0, (int)Math.Ceiling(endsAt - Clock.RealTime) - 1);

    /// <summary>Shows the popup and starts its count; one that already counts for the same reason goes on.</summary>
    public void Show(LoadingType type)
    {
        if (Node.ActiveSelf && type == thisLoadingType)
        {
            return;
        }

        thisLoadingType = type;
        endsAt = Clock.RealTime + (type is LoadingType.GameCountDown or LoadingType.OpponentBackgroundCountDown ? 31 : 61);
        txtMessage.Value = type switch
        {
            LoadingType.PlayerInternetCountDown => LocalizationExtention.GetTextFromID("txt_connectionLostDesc"),
            LoadingType.ServerCountDown => LocalizationExtention.GetTextFromID("txt_waitingForServer"),
            LoadingType.GameCountDown => txtMessage.Value,
            _ => LocalizationExtention.GetTextFromID("txt_waitingForOpponent"),
        };
        Node.ActiveSelf = true;
        Update();
    }

    protected override void Update()
    {
        if (shown != countdown)
        {
            txtTimer.Value = $"{shown = countdown}";
        }

        if (Clock.RealTime >= endsAt)
        {
            Node.ActiveSelf = false;
            Runtime.Raise(OnRanOut, thisLoadingType, this);
        }
    }

    private void OnLeavePressed() => OnLeaveGameClick?.Invoke();
}
