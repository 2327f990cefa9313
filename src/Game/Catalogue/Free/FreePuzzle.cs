namespace Pexlor;

/// <summary>A puzzle of one of the pictures that come with the game.</summary>
public sealed class FreePuzzle : PuzzleKind
{
    public override IsFromPuzzle Origin => IsFromPuzzle.NormalPuzzle;

    public override bool Owns(string picture) => FreePictures.Find(picture) is not null;

    public override Texture? LoadPicture(string picture, int maxSide) => FreePictures.Find(picture) is { } found ? Texture.FromResource(found.Path, maxSide) : null;

    public override Texture? LoadThumbnail(string picture) => FreePictures.Find(picture) is { } found ? Texture.FromResource(found.ThumbnailPath) : null;

    public override string? TitleIdOf(string picture) => FreePictures.Find(picture)?.TitleId;

    public override PuzzleInfo Describe(PuzzleStart puzzle) => base.Describe(puzzle) with { categoryName = CategoryOf(puzzle.PictureName) };

    public override void OnChosen(SaveName choice, bool isNewGame)
    {
        if (isNewGame)
        {
            FirebaseController.analytics.LogEventWithSingleParameter("game_start", "location", DiscoveryScreenManager.Location ?? "my_puzzle");
            FirebaseController.analytics.LogEventWithSingleParameter("game_start", "category", CategoryOf(choice.Picture));
        }
    }

    public override void OnSaved(StartedGame game) => DiscoveryScreenManager.Instance.FreeStandings.SetMyCollectionProgress(game.Name.Picture, Percentage: game.Percent);

    public override void OnSaveDeleted(SaveName save) => DiscoveryScreenManager.Instance.FreeStandings.Restate(save.Picture);

    public override void Book(FinishedPuzzle finished)
    {
        base.Book(finished);
        DiscoveryScreenManager.Instance.FreeStandings.SetMyCollectionProgress(finished.Puzzle.PictureName, finished.Pieces, finished.Puzzle.SaveName.Mode);
    }

    public override void Leave(PuzzleStart puzzle, bool wasFinished) => EpisodeScreen.Instance?.ReturnToCatalogue();

    private static string CategoryOf(string picture) => FreePictures.Find(picture)?.CategoryId ?? "";
}
