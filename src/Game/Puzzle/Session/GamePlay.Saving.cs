namespace Pexlor;

// What is saved of the game on this board, and under which name. AutoSave decides when.
public sealed partial class GamePlay
{
    private bool hasWarnedOfSaving;

    /// <summary>The image effect that the picture shows.</summary>
    public FilterDetails Effect => Puzzle.ShownEffect;

    public SaveName SaveName => Puzzle.SaveName;

    /// <summary>What the registry of completed puzzles is to record of this game.</summary>
    public PuzzleInfo puzzleInfo => Kind.Describe(Puzzle);

    /// <summary>What other parts of the game keep in this game's save, each under the name of its element. A change is written with the next save.</summary>
    public Dictionary<string, string> SavedValues => field ??= new(Puzzle.SavedValues);

    /// <summary>The best streak and combo on this puzzle, over all sittings.</summary>
    public (int Streak, int Combo) BestRun => (BestOf("LongestStreak", Score.localStreakCount), BestOf("LongestCombo", Score.localComboCount));

    /// <summary>The player has laid something: there is a game to keep. What a lesson laid before the first move is none.</summary>
    public bool IsBegun => Board.totalPiecesList.Count(piece => piece._IsInPieceHolder) > Lessons.LaidInAdvance;

    /// <summary>A lesson has laid the first pieces, and the player none yet.</summary>
    public bool HasHeadStart => Lessons.LaidInAdvance > 0 && !IsBegun;

    private bool CanBeResumed => GameplayReady && Kind.IsSaved;

    private bool HasSave => CanBeResumed && SaveGameFileFinder.Instance.Find(SaveName) is not null;

    /// <summary>Brings the save up to date. A game that has not begun has none.</summary>
    public void SaveGame()
    {
        if (!CanBeResumed || gameComplete)
        {
            return;
        }

        if (!IsBegun)
        {
            DeleteXMLFile();
            return;
        }

        (SavedValues["LongestStreak"], SavedValues["LongestCombo"]) = ($"{BestRun.Streak}", $"{BestRun.Combo}");
        var saves = SaveGameFileFinder.Instance;
        var game = SaveGameData.Of(Board) with
        {
            gameplayTime = PlayedSeconds,
            Effect = Effect,
            LastPlayed = Clock.TrustedUtcNow,
            Era = saves.EraFor(SaveName),
            Values = SavedValues.ToDictionary(),
        };
        WarnUnless(saves.Write(SaveName, game, Kind.IsOfferedForResuming));
    }

    /// <summary>Removes this game's save, inside the caller's saved step when there is one, and its cached pieces.</summary>
    public void DeleteXMLFile()
    {
        if (!HasSave)
        {
            return;
        }

        SaveGameFileFinder.Instance.Delete(SaveName);
        AtlasCache.Delete(Puzzle.AtlasName);
    }

    private int BestOf(string savedName, int ofThisSitting) => Math.Max(ofThisSitting, SavedValues.GetValueOrDefault(savedName).TryParseInt());

    /// <summary>Tells of a failed save while the player can still make room: not at every move, but again when play ends.</summary>
    private void WarnUnless(Task<bool> saved) => MainQueue.When(saved, stands =>
    {
        if (!stands && (!hasWarnedOfSaving || gameComplete || ExitButtonPressFlag))
        {
            Toast.Show(UnsavedWork.Reason ?? "txt_notSavedNotWritable");
        }

        hasWarnedOfSaving = !stands;
    });
}
