using System.Collections;

namespace Pexlor;

/// <summary>Watches one sitting at a board: keeps its save current, times it, and reports it to the profile.</summary>
public sealed class PuzzleRun : Component
{
    /// <summary>Changes that follow each other this closely, as in tidying up, are saved as one.</summary>
    private static readonly Wait SaveDelay = Wait.RealSeconds(0.25);

    private GamePlay game = null!;
    private bool isSaveDue;
    private bool isPlaying;

    public PlayClock Sitting { get; } = new();

    /// <summary>Ends the sitting with a last save. Only the first call counts.</summary>
    public void End()
    {
        if (!isPlaying)
            return;
        isPlaying = false;
        Sitting.Stop();
        game.SaveGame();
        ReportToProfile();
    }

    protected override void Enable()
    {
        game = Node.Get<GamePlay>()!;
        game.OnPlayBegan += OnPlayBegan;
        game.OnBoardChanged += OnBoardChanged;
        Runtime.Paused += OnPaused;
        Runtime.Resumed += OnResumed;
        StackManager.OnScreenStatusUpdatedEvent += OnScreenStatusUpdated;
    }

    protected override void Disable()
    {
        game.OnPlayBegan -= OnPlayBegan;
        game.OnBoardChanged -= OnBoardChanged;
        Runtime.Paused -= OnPaused;
        Runtime.Resumed -= OnResumed;
        StackManager.OnScreenStatusUpdatedEvent -= OnScreenStatusUpdated;

        // A board closed in any other way than by its exit loses nothing either. Quitting has saved in its pause.
        if (!Runtime.IsQuitting && SaveGameFileFinder.Existing is not null)
            End();
    }

    private void OnPlayBegan()
    {
        isPlaying = true;
        game.NameTheGame();
        if (!Runtime.IsPaused)
            Sitting.Run();
    }

    private void OnBoardChanged()
    {
        if (game.gameComplete)
            Sitting.Stop();
        else if (isPlaying && !isSaveDue)
            StartRoutine(SaveSoon());
    }

    private IEnumerator SaveSoon()
    {
        isSaveDue = true;
        yield return SaveDelay;
        isSaveDue = false;
        if (isPlaying)
            game.SaveGame();
    }

    private void OnPaused()
    {
        if (!isPlaying)
            return;
        Sitting.Stop();
        game.SaveGame();
        ReportToProfile();
    }

    private void OnResumed(double secondsAway)
    {
        if (isPlaying && !game.gameComplete)
            Sitting.Run();
    }

    private void OnScreenStatusUpdated(bool isSpawned, string screenName)
    {
        if (!isSpawned && screenName == "welldoneScreen")
            game.onNext();
    }

    private void ReportToProfile()
    {
        var data = DataManagerScript.Instance;
        var setsRecords = !data.isFirstTimeGameLaunch && data.isFromPuzzle is not (IsFromPuzzle.OwnPuzzle or IsFromPuzzle.DailyPuzzle);
        var profile = UserProfile.Instance;
        profile.userData.TotalPlayedTime += (float)Sitting.TakeNewSeconds();
        profile.RecordRun(setsRecords ? game.Score.localStreakCount : 0, setsRecords ? game.Score.localComboCount : 0);
    }
}
