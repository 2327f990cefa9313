using Pexlor.Rooms;

namespace Pexlor;

/// <summary>In a match between people: covers the board while the line is down or the opponent is away, and ends the match when either takes too long.</summary>
public sealed partial class MatchWatch : Component
{
    /// <summary>For how long an opponent may hold the board up in all. From then on play goes on without them, until their seat is free.</summary>
    private const double Patience = 120;

    /// <summary>A seat that has been silent since before the deal is dropped by then, at the room's next look.</summary>
    private const double ProofSeconds = RoomLimits.RoomSilence + RoomLimits.PingSeconds;

    [Child(".")] private GamePlayContoller match = null!;

    private ClientCountdownTimer? Loadingbar;
    private double pauseStart;
    private double keptWaiting;

    /// <summary>The opponent has shown that they were there after the deal. Without that there has been no match.</summary>
    private bool hasMet;

    /// <summary>From then on only a piece shows it: a game whose line comes back too late leaves at once.</summary>
    private bool hasFallenSilent;

    private bool isProofDue;

    public bool isShowLoading => Loadingbar is { Node.ActiveSelf: true };

    private static RoomClient Client => NetworkManager.Client;

    private static RoomPlayer? Opponent => Client.Room?.Players.FirstOrDefault(player => player != Client.Room.Me);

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
            keptWaiting += Loadingbar.thisLoadingType is LoadingType.PlayerInternetCountDown or LoadingType.ServerCountDown ? 0 : Clock.RealTime - pauseStart;
        }
    }

    protected override void Wake()
    {
        match.OnBegan += OnDealt;
        match.OnDecided += _ => DisableLoading();
    }

    protected override void Enable()
    {
        NetworkManager.OnPhotonDisconnected += OnDisconnected;
        NetworkManager.OnBackgroundTimeout += OnAwayTooLong;
        Client.Joined += OnRejoined;
        Client.JoinFailed += OnRejoinRefused;
        Client.PlayerEntered += OnSeatChanged;
        Client.PlayerLeft += OnSeatLeft;
        GameController.OnPauseStatusReceived += OnOpponentPaused;
        IpAddressManager.OnAppPauseResumeHandle += TellOfPause;
    }

    protected override void Start() => Review();

    protected override void Disable()
    {
        NetworkManager.OnPhotonDisconnected -= OnDisconnected;
        NetworkManager.OnBackgroundTimeout -= OnAwayTooLong;
        Client.Joined -= OnRejoined;
        Client.JoinFailed -= OnRejoinRefused;
        Client.PlayerEntered -= OnSeatChanged;
        Client.PlayerLeft -= OnSeatLeft;
        GameController.OnPauseStatusReceived -= OnOpponentPaused;
        IpAddressManager.OnAppPauseResumeHandle -= TellOfPause;
    }

    /// <summary>Goes by how the room stands and not by what has just happened, for a rejoin brings old news in one heap.</summary>
    private void Review()
    {
        if (match.isGameCompleted || !match.Session.HasPeople)
        {
            return;
        }

        var isDealt = match.Game.PieceGenerateAnimFlag;
        hasMet |= isDealt && (match.Score.OtherPlayerCount > 0 || (isProofDue && !hasFallenSilent && Client.InRoom && !isOwnInternetSlow && Opponent is { IsInactive: false }));
        hasFallenSilent |= Opponent is { IsInactive: true };
        if (!isDealt)
        {
            // The countdown covers the board. Whoever has only dropped may be back by its end.
            if (Client.Room is not null && !isOwnInternetSlow && !match.Room.IsForFour && Opponent is null)
            {
                EndWithoutOpponent();
            }
        }
        else if (Client.Room is null)
        {
            EndWithoutSeat();
        }
        else if (isOwnInternetSlow)
        {
            Cover(hasRunOut ? LoadingType.ServerCountDown : LoadingType.PlayerInternetCountDown);
        }
        else if (match.Room.IsForFour || match.IsDeciding)
        {
            Cover(null);
            if (Client.Room.Players.Count == 1)
            {
                Client.AfterRoundTrip(NeedNobody);
            }
        }
        else if (Opponent is { } opponent)
        {
            Cover(keptWaiting > Patience ? null
                : opponent.IsInactive ? LoadingType.OpponentInternetCountDown
                : GameController.Instance.isOtherPlayerGamePause ? LoadingType.OpponentBackgroundCountDown
                : null);
        }
        else
        {
            EndWithoutOpponent();
        }
    }

    // Whoever is left alone with computer players needs no line. At the end the room's answer may be on its way.
    private void NeedNobody()
    {
        if (IsLive && match is { IsDeciding: false, isGameCompleted: false })
        {
            Client.StayAlone();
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

    private void EndWithoutOpponent()
    {
        if (hasMet)
        {
            match.GameCompleteWhenOtherPlayerLeft();
        }
        else
        {
            match.Annul("txt_oppLeftBefore");
        }
    }

    // The room drops a silent seat only after a while, so until then an active one proves nothing.
    private void OnDealt()
    {
        Review();
        Invoke(nameof(AskForProof), ProofSeconds);
    }

    private void AskForProof() => Client.AfterRoundTrip(() =>
    {
        if (IsLive)
        {
            isProofDue = true;
            Review();
        }
    });

    private void OnSeatChanged(RoomPlayer player) => Review();

    /// <summary>Whoever quits at once has still been there, unless their line was dead by then.</summary>
    private void OnSeatLeft(RoomPlayer player)
    {
        hasMet |= match.Game.PieceGenerateAnimFlag && !player.IsInactive && !hasFallenSilent;
        Review();
    }

    private void OnOpponentPaused(bool isPaused) => Review();

    private void OnRanOut(LoadingType type)
    {
        switch (type)
        {
            case LoadingType.PlayerInternetCountDown:
                hasRunOut = true;
                Review();
                break;
            case LoadingType.ServerCountDown:
                NetworkManager.Disconnect();
                EndWithoutSeat();
                break;
            default:
                EndWithoutOpponent();
                break;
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
