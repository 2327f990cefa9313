namespace Pexlor;

// Counting levels. A level is stored as begun when its match begins, so that closing the window is no way round a loss.
public sealed partial class LevelTournamentManager
{
    /// <summary>A level that was begun in time counts, however late it is won, and its event stays until then.</summary>
    private bool isLevelUnderWay;

    /// <summary>The level being played, or else the last one won.</summary>
    public int CurrentLevelProgress { get; private set; }

    /// <summary>A run of wins in a row has been broken, and the player has not seen it go yet.</summary>
    public bool isEventProgressReset => IsRunBroken && GetCurrentProgressStatus() > 0;

    private bool IsRunBroken =>
        CurrentTournamentDetails is { IsInARow: true } joined && Prefs.GetInt(LevelEventStore.StartedKey(joined.tournamentType)) > GetCurrentProgressStatus();

    /// <summary>The levels won.</summary>
    public int GetCurrentProgressStatus() => CurrentTournamentDetails is { } joined ? Prefs.GetInt(LevelEventStore.CompletedKey(joined.tournamentType)) : 0;

    public bool IsPlayerCompletedLevelTournament() => GetCurrentProgressStatus() >= CurrentTournamentDetails?.totalLevels;

    /// <summary>Whether a match would be a level. Wins in a row count only against one stranger.</summary>
    public bool Counts(bool isAgainstOneStranger) => IsRunning && IsTournamentEligible && (isAgainstOneStranger || !CurrentTournamentDetails!.IsInARow);

    public void BeginLevel(bool isAgainstOneStranger)
    {
        isLevelUnderWay = Counts(isAgainstOneStranger) && !IsPlayerCompletedLevelTournament();
        if (isLevelUnderWay)
        {
            using var step = SafeFile.Together();
            StartTournamentLevels();
            SetLevelStatus(++CurrentLevelProgress, IsCompleted: false);
        }
    }

    /// <summary>Answers nothing when the match was no level.</summary>
    public PlayedLevel? EndLevel(bool isWon)
    {
        var counts = isLevelUnderWay;
        isLevelUnderWay = false;
        if (counts && isWon)
        {
            SetLevelStatus(CurrentLevelProgress, IsCompleted: true);
        }

        return counts ? new PlayedLevel(isWon) : null;
    }

    /// <summary>A match that is void was never begun.</summary>
    public void AnnulLevel()
    {
        if (isLevelUnderWay)
        {
            isLevelUnderWay = false;
            SetLevelStatus(--CurrentLevelProgress, IsCompleted: false);
        }
    }

    public void SetLevelStatus(int currentProgress, bool IsCompleted)
    {
        if (CurrentTournamentDetails is not { tournamentType: var type })
        {
            return;
        }

        using var step = SafeFile.Together();
        Prefs.SetInt(LevelEventStore.StartedKey(type), currentProgress);
        if (IsCompleted)
        {
            Prefs.SetInt(LevelEventStore.CompletedKey(type), currentProgress);
        }
    }

    /// <summary>Throws a broken run back to its start.</summary>
    public void StartTournamentLevels()
    {
        if (IsRunBroken)
        {
            LevelEventStore.DeleteLevelProgress_Tournament(TournamentTypes.Level_7);
        }

        CurrentLevelProgress = GetCurrentProgressStatus();
    }

    /// <summary>The same, and answers whether that has cost any level.</summary>
    public bool ResetProgressTournamentLevels()
    {
        var isLost = isEventProgressReset;
        StartTournamentLevels();
        return isLost;
    }
}
