namespace Pexlor;

/// <summary>The praise that ends the tutorial puzzle, and leads on to the player's pictures.</summary>
public sealed class greatJob : Component
{
    /// <summary>2 once the tutorial is solved, 1 once it has also been left.</summary>
    public const string HelpStateKey = "IsOfflineHelpFinish";

    [Child("Puzzle_blast")] private Node Puzzle_blast = null!;

    private void Blast()
    {
        UIAudioController.Instance.OnPlayAudioOneShot(GamePlaySounds.instance.Puzzle_Blast);
        Effects.Spawn("Puzzle_blast", Puzzle_blast);
    }

    private void OnCloseButton()
    {
        Prefs.SetInt("LeaderboardStartNotificationManage", 1);
        Prefs.SetInt(HelpStateKey, 1);
        LogEventsManager.Instance.Log_tutorial_0_Completion();
        DataManagerScript.Instance.isFirstTimeGameLaunch = false;
        StackManager.Instance.Close(Node);
        GamePlay.Instance?.onNext();
        EpisodeScreen.Instance?.ShowMyPuzzles();
        InputController.Instance.DisableInputForDelay(SkipArea.SecondClickSeconds);
    }
}
