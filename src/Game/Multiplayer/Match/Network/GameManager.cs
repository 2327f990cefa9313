namespace Pexlor;

/// <summary>The state of the match. It is not reset when a match ends; the next search does that.</summary>
public static class GameManager
{
    private static GameStates gameState = GameStates.None;

    static GameManager() => Runtime.Resetting += () => gameState = GameStates.None;

    /// <summary>The previous state and the new one; only when they differ.</summary>
    public static event Action<GameStates, GameStates>? OnGameStateChanged;

    /// <summary>After every assignment.</summary>
    public static event Action<GameStates>? OnCurrentStateEvent;

    public static GameStates CurrentGameState
    {
        get => gameState;
        set
        {
            var previous = gameState;
            gameState = value;
            if (previous != value)
            {
                Runtime.Raise(OnGameStateChanged, previous, value, "A listener of the match state");
            }

            Runtime.Raise(OnCurrentStateEvent, value, "A listener of the match state");
        }
    }
}
