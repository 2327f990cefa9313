namespace Pexlor;

/// <summary>Saved games for sample scenes and tests.</summary>
internal static class SampleGames
{
    /// <summary>Saves a game in which the first pieces lie in place.</summary>
    public static void Save(SaveName name, int locked, TimeSpan ago = default, int flip = 0, FilterDetails? effect = null)
    {
        var board = new BoardState(ReadXml.Read(name.Pieces, new LayoutOptions(flip, name.InParts))!, name.Rotates, Rng.Shared);
        board.PlaceInAdvance(Enumerable.Range(0, locked));
        SaveGameFileFinder.Instance.Write(name, SaveGameData.Of(board) with { LastPlayed = Clock.TrustedUtcNow - ago, Effect = effect ?? FilterDetails.None });
    }

    /// <summary>Records a picture as solved.</summary>
    public static void Solve(string picture, int pieces, int mode = 0)
    {
        PuzzleDataHandler.Instance.AddPuzzleInfo(new PuzzleInfo(picture, puzzleSelect: pieces, puzzleMode: mode), overrightIfExists: true);
        PuzzleKind.OfPicture(picture).OnSaveDeleted(new SaveName(picture, pieces));
    }
}
