/*
 * Keeps track of which client plays the computer players, and moves the role when its holder goes
 * quiet. The controller sends a sign of life from Update, while the other clients look for one and
 * ask when it is missing. If the question stays unanswered, TakeAIControll lets clients in by
 * their place in line and claims the master role. Changes of master, game state or room membership
 * all pass through OnMasterClientSwitched, which settles the role anew from IsMaster.
 */
using Pexlor.Rooms;
using static Pexlor.PhotonEvents;

namespace Pexlor;

/// <summary>Decides whether this client runs the computer players. The master does, and says so twice a second; when it falls silent, the next in line takes over.</summary>
public sealed class AI_Controller : PhotonSingleton<AI_Controller>
{
    private const float HeartbeatSeconds = 0.5f;
    private const float LookSeconds = 1;

    /// <summary>By then somebody else may have taken over.</summary>
    private const double LongestSilence = 2.5;

    private bool thisisAIController;
    private bool aiControllerIsActive;
    /// <summary>
    /// Set while a question to the controller is open; an answer or any sign of life closes it.
    /// </summary>
    private bool checkingForMasterResponse;
    /// <summary>
    /// Questions in a row that nobody answered, which is also how far down the line a takeover is
    /// allowed.
    /// </summary>
    private int unansweredChecks;
    private float timer;

    public static bool isAiController => Instance.thisisAIController;

    /// <summary>The computer players act on this client, in this frame.</summary>
    public static bool isAIRunning => isAiController && IsOn && RoomClient.NetworkTime - RoomClient.LastAcknowledged < LongestSilence;

    public static bool AllotherPlayersAreInactive => RoomClient.Room is not { } room || room.Players.All(player => player == room.Me || player.IsInactive);

    /// <summary>
    /// The timer in Update stands still while this is false, so a pause or a menu does not count as
    /// silence.
    /// </summary>
    private static bool IsOn => GameManager.CurrentGameState == GameStates.IsPlaying && RoomClient.InRoom && !Runtime.IsPaused && AI_Data_OnNetwork.allAIs.Count > 0;

    /// <summary>1 for the active player who follows the master, and so on round the room; 0 for the master.</summary>
    public static int PlaceInLine(RoomView room) => 1 + room.Players
        .Where(player => !player.IsInactive && player.Actor != room.MasterActor)
        .OrderBy(player => player.Actor < room.MasterActor)
        .ToList()
        .IndexOf(room.Me);

    protected override void Enable()
    {
        MyPhotonEvents.OnPhotonEvent += OnAIResponse;
        MyPhotonEvents.OnMasterResponded += OnMasterResponded;
        GameManager.OnGameStateChanged += OnGameEvents;
        StatsHelper.OnPlayerScoreUpdated += OnScoreUpdated;
        IpAddressManager.OnAppPauseResumeHandle += OnMyApplicationPause;
        RoomClient.MasterChanged += OnMasterClientSwitched;
        RoomClient.Joined += OnJoined;
    }

    protected override void Disable()
    {
        MyPhotonEvents.OnPhotonEvent -= OnAIResponse;
        MyPhotonEvents.OnMasterResponded -= OnMasterResponded;
        GameManager.OnGameStateChanged -= OnGameEvents;
        StatsHelper.OnPlayerScoreUpdated -= OnScoreUpdated;
        IpAddressManager.OnAppPauseResumeHandle -= OnMyApplicationPause;
        RoomClient.MasterChanged -= OnMasterClientSwitched;
        RoomClient.Joined -= OnJoined;
    }

    protected override void Update()
    {
        // Signs go out twice as often as they are looked for, so one that comes late does not by
        // itself start a takeover.
        if (!IsOn || (timer += Clock.Delta) < (thisisAIController ? HeartbeatSeconds : LookSeconds))
        {
            return;
        }

        timer = 0;
        if (thisisAIController)
        {
            MyPhotonEvents.SendOthers(RoomClient.IsMaster ? Master_AI_Controller_Response : NonMaster_AI_Controller_Response);
        }
        else
        {
            Look();
        }
    }

    private static void OnScoreUpdated(string userId, int score)
    {
        // Only the controller changes pairings, and only for people's scores; a computer player's
        // own pieces lead to its level review instead.
        if (isAiController && IsOn && !StatsHelper.FindPlayerById(userId).isAi)
        {
            AI_Data_OnNetwork.Behavior.CheckRealPlayer_Competition();
        }
    }

    private void Look()
    {
        // Each look clears the flag, and only a new sign sets it again. After the last sign, one
        // look clears it, the next asks, and the third counts the silence, so the first in line
        // acts after two to three seconds. Each further place in line costs two more looks.
        if (aiControllerIsActive)
        {
            (aiControllerIsActive, checkingForMasterResponse, unansweredChecks) = (false, false, 0);
        }
        else if (checkingForMasterResponse)
        {
            checkingForMasterResponse = false;
            TakeAIControll(++unansweredChecks);
        }
        else
        {
            checkingForMasterResponse = true;
            MyPhotonEvents.SendTOAll(CheckMasterClientResponse);
        }
    }

    // The first in line may be away too, so each further silence is the turn of one more.
    private void TakeAIControll(int turn)
    {
        // With actors 1 to 4 listed in order and 2 as master, the places are 1 for actor 3, 2 for
        // actor 4 and 3 for actor 1. Turn 2 thus admits actors 3 and 4. The master has place 0 and
        // passes at any turn.
        if (IsOn && PlaceInLine(RoomClient.Room!) <= turn)
        {
            // The role is taken at once, before the claim is answered; a change of master then
            // decides it again.
            thisisAIController = true;
            RoomClient.ClaimMaster();
        }
    }

    private void OnMasterResponded() => (checkingForMasterResponse, unansweredChecks) = (false, 0);

    private void OnAIResponse(PhotonEvents code)
    {
        switch (code)
        {
            case Master_AI_Controller_Response or NonMaster_AI_Controller_Response or Master_AI_Started:
                aiControllerIsActive = true;
                break;
            case OnMasterAIControllResume:
                OnMasterClientSwitched();
                break;
            // An announced absence needs no waiting: the first in line takes over immediately.
            case MasterGoneInBackground when !RoomClient.IsMaster:
                TakeAIControll(turn: 1);
                break;
        }
    }

    private void OnMasterClientSwitched()
    {
        // Marking the controller as active gives a new one time until the second look before
        // anybody asks for it.
        thisisAIController = RoomClient.IsMaster && GameManager.CurrentGameState == GameStates.IsPlaying;
        (aiControllerIsActive, checkingForMasterResponse, unansweredChecks, timer) = (true, false, 0, 0);
    }

    // Whoever was away is not told of a new master, but finds one.
    private void OnJoined(JoinKind kind) => OnMasterClientSwitched();

    private void OnGameEvents(GameStates previous, GameStates state)
    {
        // Must come before the test below, which reads the role that it sets.
        OnMasterClientSwitched();
        if (thisisAIController && IsOn)
        {
            MyPhotonEvents.SendOthers(Master_AI_Started);
        }
    }

    private void OnMyApplicationPause(bool isPaused)
    {
        if (RoomClient.IsMaster && GameManager.CurrentGameState == GameStates.IsPlaying && AI_Data_OnNetwork.allAIs.Count > 0)
        {
            // Going away is told only to the others, one of whom takes over. Coming back is sent
            // to all, so that this client settles its own role by the same event.
            RoomClient.RaiseEvent((byte)(isPaused ? MasterGoneInBackground : OnMasterAIControllResume), [], toAll: !isPaused);
        }
    }
}
