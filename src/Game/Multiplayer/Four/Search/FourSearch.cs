using System.Collections;
using static Pexlor.NetworkManager;

namespace Pexlor;

/// <summary>Finds three more: whoever comes within the window, and computer players for the rest. Only the present master closes the room and starts.</summary>
public sealed class FourSearch(MatchPlan plan) : OpponentSearch(plan)
{
    private const double LongestWaitForService = 5;
    private const double SearchTimeOut = 60;

    /// <summary>A longer window would leave no time to start, not even against the computer.</summary>
    private const int LongestWindow = 45;

    /// <summary>Longer than a master needs from the end of the window to the start.</summary>
    private const double HandOverSeconds = 4;

    private double timeAtSearchSTarted;
    private bool responseFound;
    private bool started;

    private static bool IsAlone => Client.Room is not { ActiveCount: > 1 };

    private bool IsTimeOut => Clock.RealTime - timeAtSearchSTarted > SearchTimeOut;

    private bool MayStart => Client.IsMaster && !started && !IsTimeOut;

    public override void Begin()
    {
        Profile.SetGamePuzzleImage();
        StartRoutine(Search());
    }

    protected override void Enable()
    {
        base.Enable();
        MyPhotonEvents.OnPhotonEvent += On4PlayerPhotonEvent;
    }

    protected override void Disable()
    {
        base.Disable();
        MyPhotonEvents.OnPhotonEvent -= On4PlayerPhotonEvent;
    }

    private IEnumerator Search()
    {
        AllSettings.Instance.startGameNow = false;
        AIHelper.Init();
        Connect();
        NetworkManager.Instance.StartMatchMaking();
        timeAtSearchSTarted = Clock.RealTime;
        yield return Wait.Until(() => Client.InRoom || Clock.RealTime - timeAtSearchSTarted > LongestWaitForService);

        timeAtSearchSTarted = Clock.RealTime;
        yield return Client.InRoom ? WaitForPlayerSearch() : PlayOffline();
        MayBeLeft = false;
        while (!started && !IsTimeOut)
        {
            yield return Client.IsMaster ? StartAsMaster() : NonMasterShouldWait();
        }

        if (started)
        {
            Find(new(Plan) { Pot = Plan.Room.Stake * StatsHelper.dataCount });
        }
        else
        {
            GiveUp();
        }
    }

    private IEnumerator WaitForPlayerSearch()
    {
        NeedsService = true;
        var end = Clock.RealTime + Math.Min(LongestWindow, SearchSeconds(settings => settings.FourPlayer_playerSearchTimeOut));

        // Whoever is alone changes rooms now and then. On the way there is none, and the window cannot end.
        bool IsWindowOver() => Client.Room is { } present ? Clock.RealTime >= end || !present.IsOpen || present.ActiveCount == Plan.Room.Players : IsTimeOut;
        while (!AllSettings.Instance.startGameNow && !IsWindowOver())
        {
            MayBeLeft = IsAlone;
            yield return null;
        }

        NetworkManager.Instance.StopMatchMaking();
        yield return Wait.Seconds(0.25);
    }

    private IEnumerator PlayOffline()
    {
        NeedsService = false;
        StatsHelper.InitOrReset();
        yield return PhotonHelper.SetUpOfflineMode;
        yield return Wait.Seconds(1);
    }

    // The role can move on during any wait, and then the rest falls to the new master.
    private IEnumerator StartAsMaster()
    {
        Client.CloseRoom();
        yield return GoIfResponseFound();
        yield return Wait.Until(() => !MayStart || Client.Room!.Players.All(player => player.IsInactive || StatsHelper.GetPlayerIndexById(player.UserId) >= 0));
        if (MayStart && IsAlone && !Client.IsOffline && AI_Data_OnNetwork.allAIs.Count == 0)
        {
            yield return PlayOffline();
            yield break;
        }

        if (MayStart)
        {
            AIHelper.OnAIRequest();
            yield return Wait.Seconds(Rng.Range(0.5f, 1));
            yield return GoIfResponseFound();
        }

        for (var isRepeat = false; MayStart; isRepeat = true)
        {
            MyPhotonEvents.SendTOAll(PhotonEvents.GAME_START, cached: isRepeat);
            yield return WhileMaster(seconds: 1, until: () => false);
        }
    }

    private IEnumerator GoIfResponseFound()
    {
        for (responseFound = false; MayStart && !responseFound;)
        {
            MyPhotonEvents.SendTOAll(PhotonEvents.CheckNetworkResponse);
            yield return WhileMaster(seconds: 0.5, until: () => responseFound);
        }
    }

    private IEnumerator WhileMaster(double seconds, Func<bool> until)
    {
        for (var end = Clock.RealTime + seconds; MayStart && Clock.RealTime < end && !until();)
        {
            yield return null;
        }
    }

    /// <summary>Gives the master its time, and those who are ahead in the line theirs, before it claims the role.</summary>
    private IEnumerator NonMasterShouldWait()
    {
        var (since, master) = (Clock.RealTime, Client.Room?.MasterActor);
        yield return null;
        while (!started && !IsTimeOut && !Client.IsMaster && Client.Room is { } seats && seats.MasterActor == master)
        {
            if (Clock.RealTime - since > HandOverSeconds * AI_Controller.PlaceInLine(seats) && !Runtime.IsPaused)
            {
                since = Clock.RealTime;
                Client.ClaimMaster();
            }

            yield return null;
        }
    }

    private void On4PlayerPhotonEvent(PhotonEvents code)
    {
        responseFound |= code == PhotonEvents.CheckNetworkResponse;
        started |= code == PhotonEvents.GAME_START && Client.Room is { IsOpen: false };
    }
}
