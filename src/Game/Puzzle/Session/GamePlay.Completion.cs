namespace Pexlor;

// What a finished puzzle leaves in the books, and the way on to its result. All is saved before anything is shown.
public sealed partial class GamePlay
{
    private const float MenuMusicDelay = 4.8f;

    [Child("Celebration")] private Celebration celebration = null!;

    /// <summary>
    /// Raised inside the one saved step of a solo puzzle's finish, after its coins and wins: whatever a listener saves lands with them or not at all.
    /// What it has to show later, it leaves with <see cref="BookedResult.Add"/>.
    /// </summary>
    public static event Action<FinishedPuzzle>? OnBooking;

    /// <summary>The finish of a solo puzzle: the books, the show on the board, and then the kind's result.</summary>
    public void BookAndCelebrate()
    {
        var coins = Kind.CoinsFor(Puzzle.Pieces, Puzzle.Rotate);
        var finished = new FinishedPuzzle(Puzzle, Picture, Board.Layout, PlayedSeconds, BestRun.Streak, BestRun.Combo, coins);
        UserProfile.SaveTogether(() => OfflineDataUpdate(finished));
        Celebrate(coins, then: wasSkipped => onComplateAnima(finished, wasSkipped));
    }

    /// <inheritdoc cref="Celebration.Play"/>
    public void Celebrate(int? coins, Action<bool> then) => celebration.Play(this, coins, wasSkipped =>
    {
        DestroyOtherScreen();
        then(wasSkipped);
    });

    /// <summary>Clears the table and shows the whole picture, and leaves it at that.</summary>
    public void RevealPicture() => celebration.Play(this, coins: null, then: _ => { });

    private void onGamecomplete()
    {
        OrientationDetector.Instance.LockOrientation(doHardLock: true);
        Kind.Finish(this);
    }

    private void OfflineDataUpdate(FinishedPuzzle finished)
    {
        using var step = SafeFile.Together();
        WarnUnless(step.Saved);
        DeleteXMLFile();
        List<AchievementId> awards = [.. Kind.AwardsFor(Puzzle)];
        Kind.Book(finished);
        UserProfile.AddCoins(finished.Coins);
        UserProfile.Instance.RecordSolvedPuzzle(new SolvedPuzzle(Puzzle.Pieces, Puzzle.Rotate), awards);
        playTime?.End();
        CompletionCounters.Count(finished, Board.isPortrait);
        Runtime.Raise(OnBooking, finished, this);
    }

    private void onComplateAnima(FinishedPuzzle finished, bool wasSkipped)
    {
        Kind.ShowResult(finished, wasSkipped ? null : celebration.WinImages);
        Invoke(nameof(StartMenuMusic), MenuMusicDelay);
    }

    private void StartMenuMusic() => UIAudioController.Instance.ChangeToMenuMusic();
}
