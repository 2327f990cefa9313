namespace Pexlor;

// What is saved of the game on this board, and under which name. AutoSave decides when.
public sealed partial class GamePlay
{
    private bool isSaved;

    /// <summary>The image effect that the picture shows.</summary>
    public FilterDetails Effect { get; set; } = FilterDetails.None;

    /// <summary>The name of this game's save; there from <see cref="OnPlayBegan"/> on.</summary>
    public SaveName SaveName { get; private set; }

    /// <summary>What the registry of completed puzzles is to record of this game.</summary>
    public PuzzleInfo puzzleInfo { get; private set; } = new();

    /// <summary>Brings the save up to date. With every piece in the tray there is no game to keep, and so no save.</summary>
    public void SaveGame()
    {
        if (!isSaved || gameComplete)
            return;

        var game = SaveGameData.Of(Board) with { Effect = Effect, LastPlayed = Clock.UtcNow };
        if (game._currGameList.Count == 0)
            SaveGameFileFinder.Instance.Delete(SaveName);
        else
            SaveGameFileFinder.Instance.Write(SaveName, game, offerToResume: DataManagerScript.Instance.isFromPuzzle != IsFromPuzzle.OwnPuzzle);
    }

    /// <summary>Removes this game's save, inside the caller's saved step when there is one.</summary>
    public void DeleteXMLFile()
    {
        if (isSaved)
            SaveGameFileFinder.Instance.Delete(SaveName);
    }

    /// <summary>Settles who this game is, once: the shared choices move on while it still lies under the next setup popup.</summary>
    internal void NameTheGame()
    {
        var data = DataManagerScript.Instance;
        var picture = data.selectedSprite?.Name ?? "";
        var isDaily = data.isFromPuzzle is IsFromPuzzle.DailyPuzzle or IsFromPuzzle.DiscDailyPuzzle;
        SaveName = new SaveName(picture, Board.totalPiecesList.Count, Board.isRotateMode, Board.InParts, isDaily);
        puzzleInfo = new PuzzleInfo(picture, data.puzzleName ?? "", PuzzleLocation.Local, data.categoryName, data.transformName, SaveName.Pieces, SaveName.Mode);
        isSaved = picture.Length > 0 && data is { thisGameMode: GameMode.Regular, isFirstTimeGameLaunch: false };
    }
}
