using Pexlor.Rooms;

namespace Pexlor;

/// <summary>Covers the board while the line is down or the opponent is away, and ends the match when either takes too long.</summary>
public sealed partial class MatchWatch : Component
{
    private const float CheckSeconds = 1;

    /// <summary>For how long an opponent may hold the board up in all. From then on play goes on without them, until their seat is free.</summary>
    private const double Patience = 120;

    [Child(".")] private GamePlayContoller match = null!;

    private ClientCountdownTimer? Loadingbar;
    private double pauseStart;
    private double keptWaiting;

    /// <summary>The board is uncovered again, after so many seconds.</summary>
    public event Action<double>? OnBackOnline;

    public bool isShowLoading => Loadingbar is { Node.ActiveSelf: true };

    /// <summary>The very first match, which is against the computer, runs whatever the connection does.</summary>
    private bool IsWatched => WinnerScreen.ResultsSeen > 0 || match.Room.IsForFour;

    private static RoomClient Client => NetworkManager.Client;

    private bool HasPeople => !match.Session.IsAgainstComputer && !Client.IsOffline;

    private bool IsOn => match.Game.PieceGenerateAnimFlag && !match.isGameCompleted;

    public void ShowLoading(LoadingType type)
    {
        if (Loadingbar is null)
        {
            Loadingbar = Template.Spawn<ClientCountdownTimer>("Match/Waiting", match.Game.Node);
            Loadingbar.OnRanOut += OnRanOut;
            Loadingbar.OnLeaveGameClick += match.Game.Menu.onExitButton;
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
            var seconds = Clock.RealTime - pauseStart;
            keptWaiting += Loadingbar.thisLoadingType == LoadingType.PlayerInternetCountDown ? 0 : seconds;
            Runtime.Raise(OnBackOnline, seconds, this);
        }
    }

    protected override void Wake()
    {
        match.OnBegan += InitGamePlay;
        match.OnDecided += _ => DisableLoading();
    }

    protected override void Enable()
    {
        NetworkManager.OnPhotonDisconnected += OnDisconnected;
        Client.Joined += OnRejoined;
        Client.JoinFailed += OnRejoinRefused;
        Client.PlayerEntered += OnSeatChanged;
        Client.PlayerLeft += OnSeatChanged;
        GameController.OnPauseStatusReceived += OnOpponentPaused;
        IpAddressManager.OnAppPauseResumeHandle += TellOfPause;
    }

    protected override void Disable()
    {
        NetworkManager.OnPhotonDisconnected -= OnDisconnected;
        Client.Joined -= OnRejoined;
        Client.JoinFailed -= OnRejoinRefused;
        Client.PlayerEntered -= OnSeatChanged;
        Client.PlayerLeft -= OnSeatChanged;
        GameController.OnPauseStatusReceived -= OnOpponentPaused;
        IpAddressManager.OnAppPauseResumeHandle -= TellOfPause;
    }

    /// <summary>Whatever happened during the reveal, the loading or the countdown is noticed here.</summary>
    private void InitGamePlay()
    {
        if (HasPeople)
        {
            Review();
        }
        else if (IsWatched)
        {
            InvokeRepeating(nameof(CheckInternet), 0, CheckSeconds);
        }
    }

    private void CheckInternet()
    {
        if (IsOn)
        {
            Cover(UserProfile.Instance.isInternetAvailable() ? null : LoadingType.PlayerInternetCountDown);
        }
    }

    /// <summary>Goes by how the room stands and not by what has just happened, for a rejoin brings old news in one heap.</summary>
    private void Review()
    {
        if (!IsOn || !HasPeople)
        {
            return;
        }

        if (Client.Room is not { } room)
        {
            EndWithoutSeat();
        }
        else if (isOwnInternetSlow)
        {
            Cover(LoadingType.PlayerInternetCountDown);
        }
        else if (match.Room.IsForFour || match.IsDeciding)
        {
            Cover(null);
        }
        else if (room.Players.FirstOrDefault(player => player != room.Me) is { } opponent)
        {
            Cover(keptWaiting > Patience ? null
                : opponent.IsInactive ? LoadingType.OpponentInternetCountDown
                : GameController.Instance.isOtherPlayerGamePause ? LoadingType.OpponentBackgroundCountDown
                : null);
        }
        else
        {
            match.GameCompleteWhenOtherPlayerLeft();
        }
    }

    private void Cover(LoadingType? waitingFor)
    {
        if (waitingFor is { } type)
        {
            ShowLoading(type);
        }
        else
        {
            DisableLoading();
        }
    }

    private void OnSeatChanged(RoomPlayer player) => Review();

    private void OnOpponentPaused(bool isPaused) => Review();

    private void OnRanOut(LoadingType type)
    {
        if (type != LoadingType.PlayerInternetCountDown)
        {
            match.GameCompleteWhenOtherPlayerLeft();
        }
        else if (HasPeople)
        {
            NetworkManager.Disconnect();
            EndWithoutSeat();
        }
        else
        {
            match.Abandon();
        }
    }

    // The return is always told, or the other side would wait for somebody who is long back.
    private void TellOfPause(bool isPaused)
    {
        if (!match.isGameCompleted && !(isPaused && isShowLoading))
        {
            GameController.Instance.SendGamePauseStatus(isPaused);
        }
    }
}
