namespace Pexlor;

/// <summary>How far a match has come. The order matters: code asks whether a state has been reached.</summary>
public enum GameStates
{
    None = -1,
    ModeSelectionScreen = 5,
    RoomSelectionScreen,
    PlayerSearchScreen,
    GamePlayCountDownScreen,
    IsPlaying,

    /// <summary>Four players: somebody has reported the end.</summary>
    PreGameCompleted,
    GameCompleted,
    GameresultsCalculated,
    GameresultsScreen,
}
