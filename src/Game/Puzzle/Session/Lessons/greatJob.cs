namespace Pexlor;

/// <summary>The praise that ends the tutorial puzzle, and leads on to the player's pictures.</summary>
public sealed class greatJob : Component
{
    [Child("Puzzle_blast")] private Node Puzzle_blast = null!;

    /// <summary>The player has gone on, and the board has closed.</summary>
    public static event Action? OnLeft;

    private void Blast()
    {
        UIAudioController.Instance.OnPlayAudioOneShot(GamePlaySounds.instance.Puzzle_Blast);
        Effects.Spawn("Puzzle_blast", Puzzle_blast);
    }

    private void OnCloseButton()
    {
        Onboarding.LeaveTutorial();
        LogEventsManager.Instance.Log_tutorial_0_Completion();
        DataManagerScript.Instance.isFirstTimeGameLaunch = false;
        StackManager.Instance.Close(Node);
        GamePlay.Instance?.onNext();
        Runtime.Raise(OnLeft, this);
        InputController.Instance.DisableInputForDelay(SkipArea.SecondClickSeconds);
    }
}
