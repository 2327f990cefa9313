namespace Pexlor;

/// <summary>Fills the empty seats of a match for four.</summary>
public static class AIHelper
{
    public const int Seats = 4;

    /// <summary>At the start of every search.</summary>
    public static void Init()
    {
        AI_Data_OnNetwork.Instance.ClearAIData();
        AISettings.I.Begin(DataManagerScript.Instance.puzzleSelect, FirebaseController.remoteConfig);
    }

    public static int SetAICount(int people)
    {
        var settings = AllSettings.Instance;
        var wanted = settings.useFullCapacityRoom ? settings.aiCounts.ElementAtOrDefault(people) : AISettings.I.testAICount is not 0 and var test ? test : Seats;
        return Math.Clamp(Math.Min(wanted, Seats - people), 0, Seats - 1);
    }

    /// <summary>On the master: makes those that are missing. After a change of master some may exist.</summary>
    public static void OnAIRequest()
    {
        if (!NetworkManager.Client.IsMaster)
        {
            return;
        }

        var (people, count) = (StatsHelper.RPcount, SetAICount(StatsHelper.RPcount));
        foreach (var index in Enumerable.Range(0, count).Where(index => StatsHelper.GetPlayerIndexById($"{index}") < 0))
        {
            CreateAI_AndSynchWithOthers((byte)(people + index), index, count);
        }
    }

    public static PlayerData_AI InitPlayerData(int index)
    {
        var profile = UserProfile.Instance;
        return PlayerData_AI.Resembling(profile.userData, index, profile.NextAIPlayerName(), Rng.Pick(profile.AICountryNameList));
    }

    // Its maker too learns of it from the room. Should two have believed themselves master, the room's order gives everybody the same players.
    private static void CreateAI_AndSynchWithOthers(byte seat, int index, int total)
    {
        var (client, data) = (NetworkManager.Client, InitPlayerData(index));
        var viewId = client.Spawn(nameof(AI4Player), kept: true);
        object[] record = [client.NetworkTime, total, viewId, data.userUID, data.nikName, PlayerData_AI.avtarID, index, seat, 0, 0f, 0f, 0];
        MyPhotonEvents.SendTOAll(PhotonEvents.AI_Init_Synch, cached: true, [.. record, .. PlayerData_AI.PropertyKeys.Select(key => data.properties[key])]);
    }
}
