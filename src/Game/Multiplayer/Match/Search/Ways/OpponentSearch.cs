using Pexlor.Rooms;
using static Pexlor.NetworkManager;

namespace Pexlor;

/// <summary>One way of finding the opponent. It owns the matchmaking until somebody is found or the search is called off; the screen only shows how far it is.</summary>
public abstract class OpponentSearch(MatchPlan plan) : Component
{
    /// <summary>The opponent is known, and their match is the present one.</summary>
    public event Action<MatchSession>? OnFound;

    /// <summary>Whoever was to come has not, and nobody stands in.</summary>
    public event Action? OnNobodyCame;

    /// <summary>The search or the match that it has found cannot go on without the room service.</summary>
    public bool NeedsService { get; protected set; }

    /// <summary>The player may still change their mind.</summary>
    public bool MayBeLeft { get; protected set; } = true;

    protected MatchPlan Plan => plan;

    protected bool IsOver { get; private set; }

    protected static GameController Game => GameController.Instance;

    protected static UserProfile Profile => UserProfile.Instance;

    protected static RemoteConfig Settings => FirebaseController.remoteConfig;

    public static OpponentSearch For(MatchPlan plan) => plan switch
    {
        { IsRematch: true } => new RematchSearch(plan),
        { Friend: not null } => new FriendSearch(plan),
        { Room.IsForFour: true } => new FourSearch(plan),
        _ => new StrangerSearch(plan),
    };

    public abstract void Begin();

    /// <summary>Frees the seat and ends the connection. Nothing has been paid yet.</summary>
    public virtual void CallOff()
    {
        Stop();
        NeedsService = false;
        Disconnect();
    }

    protected override void Enable()
    {
        OnPhotonResponse += Hear;
        OnPhotonDisconnected += HearDrop;
    }

    protected override void Disable()
    {
        OnPhotonResponse -= Hear;
        OnPhotonDisconnected -= HearDrop;
    }

    /// <summary>The packaged settings keep searches short because nobody can come without a server. With one, at least the built-in time holds.</summary>
    protected static int SearchSeconds(Func<RemoteConfig, int> setting) => Math.Max(setting(Settings), HasServer ? setting(new RemoteConfig()) : 0);

    protected virtual void OnResponse(PhotonResponses response)
    {
    }

    /// <summary>The line has broken before anybody was found.</summary>
    protected virtual void OnDropped()
    {
    }

    /// <summary>Both seats of a room for two are taken.</summary>
    protected bool IsRoomFull(PhotonResponses response) =>
        response is PhotonResponses.OnJoinedRoom or PhotonResponses.OnPhotonPlayerConnected && Client.Room?.ActiveCount == Plan.Room.Players;

    protected void FindPerson()
    {
        // Should the other leave during the reveal, this game stays where it is, and no third slips into the seat.
        NetworkManager.Instance.StopMatchMaking();
        Client.CloseRoom();
        NeedsService = true;
        var other = PlayerProperties.Read(Game.otherPlayer?.Properties ?? new Dictionary<string, object>());
        other.CoinBalance = Math.Max(0, other.CoinBalance - Plan.Room.Stake);
        Find(new(Plan) { Opponent = other });
    }

    protected void Find(MatchSession match)
    {
        Stop();
        match.Begin();
        Runtime.Raise(OnFound, match, this);
    }

    protected void GiveUp()
    {
        CallOff();
        Runtime.Raise(OnNobodyCame, this);
    }

    private void Stop()
    {
        (IsOver, MayBeLeft) = (true, false);
        CancelInvoke();
        StopAllRoutines();
        NetworkManager.Instance.StopMatchMaking();
    }

    private void Hear(PhotonResponses response)
    {
        if (!IsOver)
        {
            OnResponse(response);
        }
    }

    private void HearDrop(DisconnectCause cause)
    {
        if (!IsOver && cause != DisconnectCause.OwnRequest)
        {
            OnDropped();
        }
    }
}
