namespace Pexlor;

/// <summary>The codes of the custom events; <see cref="EventPayloads"/> has what each carries. From 200 on they belong to the room service.</summary>
public enum PhotonEvents : byte
{
    GAME_START = 0,
    GAME_COMPLETE = 1,
    AI_DATA_Synch = 2,
    OnIdle_Master = 3,
    Master_AI_Controller_Response = 4,
    NonMaster_AI_Controller_Response = 5,
    OnMasterAIControllResume = 6,
    AI_Init_Synch = 7,
    Game_Results = 8,
    Master_AI_Started = 9,
    NPlayerScoreSynch = 10,
    AI_ScoreSynch = 11,
    CheckMasterClientResponse = 12,
    MasterClientResponded = 13,
    testEvent = 20,
    aiLevelChanged = 21,
    MasterGoneInBackground = 22,

    /// <summary>A list of computer players in one message. It is read but never sent.</summary>
    AIDataInit_test = 23,

    CheckNetworkResponse = 50,
    CheckNetworkResponse2 = 51,
    None = 200,
}
