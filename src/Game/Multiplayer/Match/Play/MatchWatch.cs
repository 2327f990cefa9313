using Pexlor.Rooms;

namespace Pexlor;

/// <summary>Watches the line and the opponent's seat during a match, and covers the board while the line is down.</summary>
public sealed class MatchWatch : Component
{
    private const double StallSeconds = 7;
    private const float CheckSeconds = 1;

    [Child(".")] private GamePlayContoller match = null!;

    private ClientCountdownTimer? Loadingbar;
    private double m_LastPhotonACKTime;
    private double? m_LastPhotonACKTimeReceived;
    private double pauseStart;

    /// <summary>The board is uncovered again, after so many seconds.</summary>
    public event Action<double>? OnBackOnline;

    /// <summary>The line was seen stalling, so that a drop is no defeat.</summary>
    public bool isOwnInternetSlow { get; private set; }

    public bool isShowLoading => Loadingbar is { Node.ActiveSelf: true };

    /// <summary>The very first match, which is against the computer, runs whatever the connection does.</summary>
    private static bool IsWatched => WinnerScreen.ResultsSeen > 0 || NetworkManager.isFourPlayer;

    private static RoomClient Client => NetworkManager.Client;

    private bool IsOn => match.Game.PieceGenerateAnimFlag && !match.isGameCompleted;

    public void ShowLoading(LoadingType type)
    {
        if (Loadingbar is null)
        {
            Loadingbar = Template.Spawn<ClientCountdownTimer>("Match/Waiting", match.Game.Node);
            Loadingbar.OnRanOut += OnRanOut;
        }

        if (!isShowLoading)
        {
            pauseStart = Clock.RealTime;
            match.Game.OnDisableHelp();
            match.Game.Hand.Cancel();
            match.Game.Menu.onSettingDrag();
        }

        match.Game.IsCovered = true;
        Loadingbar.Show(type);
    }

    public void DisableLoading()
    {
        match.Game.IsCovered = false;
        if (isShowLoading)
        {
            Loadingbar!.Node.ActiveSelf = false;
            Runtime.Raise(OnBackOnline, Clock.RealTime - pauseStart, this);
        }
    }

    protected override void Wake()
    {
        match.OnBegan += InitGamePlay;
        match.OnDecided += _ => DisableLoading();
    }

    protected override void Enable()
    {
        NetworkManager.OnPhotonDisconnected += NoteCause;
        NetworkManager.OnPhotonResponse += NetworkManager_OnPhotonResponse;
        IpAddressManager.OnAppPauseResumeHandle += TellOfPause;
    }

    protected override void Disable()
    {
        NetworkManager.OnPhotonDisconnected -= NoteCause;
        NetworkManager.OnPhotonResponse -= NetworkManager_OnPhotonResponse;
        IpAddressManager.OnAppPauseResumeHandle -= TellOfPause;
    }

    /// <summary>Whatever happened during the reveal, the loading or the countdown is noticed here.</summary>
    private void InitGamePlay()
    {
        if (!Constants.isAIPlayer && !Client.InRoom)
        {
            match.LoseByDisconnection();
        }
        else if (!Constants.isAIPlayer && Client.Room!.Players.Count < 2)
        {
            match.GameCompleteWhenOtherPlayerLeft();
        }
        else if (IsWatched)
        {
            m_LastPhotonACKTime = Client.LastAcknowledged;
            InvokeRepeating(nameof(StartCheckingOpponentConnectionHelper), 0, CheckSeconds);
        }
    }

    private void StartCheckingOpponentConnectionHelper()
    {
        if (!IsOn)
        {
            return;
        }

        if (Constants.isAIPlayer || Client.IsOffline)
        {
            ShowLine(isDown: !UserProfile.Instance.isInternetAvailable());
        }
        else if (Client.InRoom && Client.LastAcknowledged != m_LastPhotonACKTime)
        {
            (m_LastPhotonACKTime, m_LastPhotonACKTimeReceived) = (Client.LastAcknowledged, Client.NetworkTime);
            ShowLine(isDown: false);
        }
        else if (Client.NetworkTime - m_LastPhotonACKTimeReceived > StallSeconds)
        {
            ShowLine(isDown: true);
        }
    }

    private void ShowLine(bool isDown)
    {
        if (isDown)
        {
            ShowLoading(LoadingType.PlayerInternetCountDown);
        }
        else if (isOwnInternetSlow)
        {
            DisableLoading();
        }

        isOwnInternetSlow = isDown;
    }

    // The client gives up after the same seven seconds as the watch, and may be the first to notice.
    private void NoteCause(DisconnectCause cause)
    {
        if (cause == DisconnectCause.TimedOut && IsOn && !Constants.isAIPlayer)
        {
            ShowLine(isDown: true);
        }
    }

    private void NetworkManager_OnPhotonResponse(NetworkManager.PhotonResponses response)
    {
        if (!IsOn || Constants.isAIPlayer)
        {
            return;
        }

        switch (response)
        {
            case NetworkManager.PhotonResponses.OnDisconnectedFromPhoton when !isOwnInternetSlow:
                match.LoseByDisconnection();
                break;
            case NetworkManager.PhotonResponses.OnJoinedRoom or NetworkManager.PhotonResponses.OnPhotonPlayerConnected:
                isOwnInternetSlow = false;
                DisableLoading();
                break;
            case NetworkManager.PhotonResponses.OnPhotonPlayerDisconnected:
                match.GameCompleteWhenOtherPlayerLeft();
                break;
        }
    }

    private void OnRanOut(LoadingType type)
    {
        if (type == LoadingType.PlayerInternetCountDown)
        {
            match.Abandon();
        }
        else
        {
            match.GameCompleteWhenOtherPlayerLeft();
        }
    }

    private void TellOfPause(bool isPaused)
    {
        if (!match.isGameCompleted && !isShowLoading)
        {
            GameController.Instance.SendGamePauseStatus(isPaused);
        }
    }
}
