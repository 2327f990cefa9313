namespace Pexlor;

// What a finished puzzle leaves in the books, and the way on to its result. All is saved before anything is shown.
public sealed partial class GamePlay
{
    private const float MenuMusicDelay = 4.8f;

    [Child("Celebration")] private Celebration celebration = null!;

    private FinishedPuzzle? finished;

    private void onGamecomplete()
    {
        OrientationDetector.Instance.LockOrientation(doHardLock: true);
        if (Puzzle.IsTutorial)
        {
            RecordTutorial();
            celebration.Play(this, coins: null, then: _ => onGreatJob());
            return;
        }

        var coins = UserProfile.CoinValueOf(Puzzle.Pieces, Puzzle.Rotate);
        finished = new FinishedPuzzle(Picture, Board.Layout, PlayedSeconds, Score.localStreakCount, Score.localComboCount, coins);
        UserProfile.SaveTogether(() => OfflineDataUpdate(finished));
        celebration.Play(this, coins, then: onComplateAnima);
    }

    private void OfflineDataUpdate(FinishedPuzzle puzzle)
    {
        using var step = SafeFile.Together();
        WarnUnless(step.Saved);
        PuzzleDataHandler.Instance.AddPuzzleInfo(puzzleInfo, overrightIfExists: true);
        DeleteXMLFile();
        DiscoveryScreenManager.Instance.SetMyCollectionProgress(Puzzle.PictureName, Puzzle.Pieces, SaveName.Mode);
        UserProfile.AddCoins(puzzle.Coins);
        UserProfile.Instance.RecordSolvedPuzzle(new SolvedPuzzle(Puzzle.Pieces, Puzzle.Rotate, Puzzle.Origin));
        EndSitting();
        CompletionCounters.Count(puzzle, Board.isPortrait);
    }

    private static void RecordTutorial()
    {
        Onboarding.SolveTutorial();
        FirebaseController.analytics.LogEventWithoutParameters("first_help_level_completed");
    }

    private void onComplateAnima(bool wasSkipped)
    {
        DestroyOtherScreen();
        welldoneScreen.Open(finished!, wasSkipped ? null : celebration.WinImages);
        Invoke(nameof(StartMenuMusic), MenuMusicDelay);
    }

    private void onGreatJob()
    {
        DestroyOtherScreen();
        StackManager.Instance.SpawnUIScreen(nameof(greatJob));
    }

    private void StartMenuMusic() => UIAudioController.Instance.ChangeToMenuMusic();
}
