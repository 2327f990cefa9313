namespace Pexlor;

// The ways off the board. The screen that the puzzle was chosen from has waited beneath it.
public sealed partial class GamePlay
{
    /// <summary>The player is leaving; the board is still whole.</summary>
    public event Action? OnLeaving;

    /// <summary>Leaving has begun; a puzzle is left only once.</summary>
    public bool ExitButtonPressFlag { get; private set; }

    /// <summary>Saves the game, and closes the board with all that lies over it.</summary>
    public void onExit()
    {
        if (ExitButtonPressFlag)
        {
            return;
        }

        ExitButtonPressFlag = true;
        Hand?.Cancel();
        Runtime.Raise(OnLeaving, this);
        SaveGame();
        if (HasSave)
        {
            KeepAtlas();
        }

        DestroyOtherScreen();
        StackManager.Instance.Close(Node);
    }

    /// <summary>Goes on after the result of a finished puzzle.</summary>
    public void onNext() => onExit();

    public void DestroyOtherScreen() => StackManager.Instance.CloseAbove(Node);

    private void LeaveAfterResult(bool isSpawned, string screenName)
    {
        if (!isSpawned && screenName == welldoneScreen.ScreenName)
        {
            onNext();
        }
    }
}
