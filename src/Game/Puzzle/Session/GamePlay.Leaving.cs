namespace Pexlor;

// The ways off the board. The screen that the puzzle was chosen from has waited beneath it.
public sealed partial class GamePlay
{
    private bool isAskingToLeave;

    /// <summary>The board has closed and its kind has opened what follows. Not raised when the next board takes its place.</summary>
    public static event Action<PuzzleStart>? OnLeft;

    /// <summary>The player is leaving; the board is still whole.</summary>
    public event Action? OnLeaving;

    /// <summary>Leaving has begun; a puzzle is left only once.</summary>
    public bool ExitButtonPressFlag { get; private set; }

    /// <summary>Saves the game, and closes the board with all that lies over it.</summary>
    /// <param name="removeOtherScreen">Something else is about to take the board's place, so that leaving leads nowhere.</param>
    public void onExit(bool removeOtherScreen = false)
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
        var wasFinished = gameComplete;
        StackManager.Instance.Close(Node);
        if (!removeOtherScreen)
        {
            Kind.Leave(Puzzle, wasFinished);
            Runtime.Raise(OnLeft, Puzzle, this);
        }
    }

    /// <summary>True when leaving loses nothing. Otherwise it asks, and calls <paramref name="anyway"/> if the player insists, and <paramref name="stays"/> if not.</summary>
    public bool IsKeptOrAsk(string yesId, Action anyway, Action? stays = null)
    {
        if (!GameplayReady || Kind.IsSaved || Kind.IsMatch || Puzzle.IsTutorial || !IsBegun || gameComplete || ExitButtonPressFlag)
        {
            return true;
        }

        if (isAskingToLeave)
        {
            stays?.Invoke();
            return false;
        }

        isAskingToLeave = true;
        InputController.Instance.EnableInput();
        Question.Ask(new("txt_leavePuzzleTitle", "txt_leavePuzzleQuestion", yesId, "txt_stay") { IsLoss = true }, anyway, onNo: () =>
        {
            isAskingToLeave = false;
            stays?.Invoke();
        });
        return false;
    }

    /// <summary>Goes on after the result of a finished puzzle.</summary>
    public void onNext() => onExit();

    public void DestroyOtherScreen() => StackManager.Instance.CloseAbove(Node);

    /// <summary>Closing the window leaves the puzzle, too.</summary>
    private bool MayQuit() => IsKeptOrAsk("txt_quit", () =>
    {
        onExit();
        Runtime.AskToQuit();
    });

    private void LeaveAfterResult(bool isSpawned, string screenName)
    {
        if (!isSpawned && GameplayReady && screenName == Kind.ResultScreen)
        {
            onNext();
        }
    }
}
