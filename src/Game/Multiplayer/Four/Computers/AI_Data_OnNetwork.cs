namespace Pexlor;

/// <summary>The computer players as this client knows them. They outlive their networked objects, which a drop takes away and a rejoin brings back.</summary>
public sealed class AI_Data_OnNetwork : Singleton<AI_Data_OnNetwork>
{
    private readonly List<AI4Data> known = [];
    private IReadOnlyList<AIDataCarrier> InitialAIData2 = [];

    public static IReadOnlyList<AI4Data> allAIs => Instance.known;

    /// <summary>The rules as they stand at this point of the match.</summary>
    public static AIBehavior Behavior => new(allAIs, AISettings.I.currentCompetitionDifference, AISettings.I.currentProp.pieceCount);

    /// <summary>Computer players come only during a search for four.</summary>
    public static bool IsSearchOn => NetworkManager.isFourPlayer && GameManager.CurrentGameState == GameStates.PlayerSearchScreen;

    public AI4Data? Find(int viewId) => known.Find(ai => ai.viewId == viewId);

    /// <summary>Seats one of a list that came in a single message. The game itself announces its computer players one by one.</summary>
    public bool FindAIData(int index, int viewId) =>
        InitialAIData2.ElementAtOrDefault(index) is { } entry && Seat(viewId, new(entry.userUID, entry.nikName, entry.properties));

    public void ClearAIData()
    {
        known.Clear();
        InitialAIData2 = [];
    }

    protected override void Enable()
    {
        MyPhotonEvents.OnPhotonEvent_withData += OnPhotonEvent;
        NetworkManager.OnExitButtonPressed += ClearAIData;
        NetworkManager.OnExitFromRunningGame += ClearAIData;
        WinnerScreenManager.OnGameResultPublished += ClearAIData;
    }

    protected override void Disable()
    {
        MyPhotonEvents.OnPhotonEvent_withData -= OnPhotonEvent;
        NetworkManager.OnExitButtonPressed -= ClearAIData;
        NetworkManager.OnExitFromRunningGame -= ClearAIData;
        WinnerScreenManager.OnGameResultPublished -= ClearAIData;
    }

    private static void OnReceivedAIData_ToSynch(AI4Data ai, int score, int level, float wait, float timer)
    {
        StatsHelper.UpdateAIScoreOnReceiver(ai.userUID, score);

        // What a former controller still had on its way must not set the present one back.
        if (!AI_Controller.isAiController)
        {
            (ai.aiLevel, ai.timeForNextPiecePutting, ai.currentTimer) = ((AI_TYPE)level, wait, timer);
        }
    }

    private void OnPhotonEvent(PhotonEvents code, object[] payload)
    {
        switch (code, payload)
        {
            case (PhotonEvents.AI_Init_Synch, [_, _, int viewId, string id, string name, _, _, _, _, _, _, _, .. var properties]):
                Seat(viewId, PlayerData_AI.From(id, name, properties));
                break;
            case (PhotonEvents.AI_DATA_Synch or PhotonEvents.AI_ScoreSynch, [int viewId, int score, int level, float wait, float timer, ..]) when Find(viewId) is { } ai:
                OnReceivedAIData_ToSynch(ai, score, level, wait, timer);
                break;
            case (PhotonEvents.AIDataInit_test, [List<AIDataCarrier> list]):
                InitialAIData2 = list;
                break;
        }
    }

    /// <summary>Only during the search, only into a free seat, and each of the three ids once.</summary>
    private bool Seat(int viewId, PlayerData_AI data)
    {
        var mayJoin = IsSearchOn && StatsHelper.dataCount < AIHelper.Seats
            && data.userUID is "0" or "1" or "2" && StatsHelper.GetPlayerIndexById(data.userUID) < 0 && Find(viewId) is null;
        if (mayJoin)
        {
            known.Add(new AI4Data(viewId, data));
            StatsHelper.AddAIPlayerStats(data.userUID, data.nikName, 0, data.properties);
        }

        return mayJoin;
    }
}
