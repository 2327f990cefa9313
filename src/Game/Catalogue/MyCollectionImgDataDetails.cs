namespace Pexlor;

/// <summary>How far the player has come with a free picture: either a progress or a completion, never both.</summary>
/// <param name="Progress">The percentage of its newest started game; 0 when none is started.</param>
/// <param name="Completion">Its best completion, while no game of it is started.</param>
public sealed record MyCollectionImgDataDetails(FreePicture Picture, int Progress, PuzzleInfo? Completion)
{
    public bool IsPuzzleCompleted => Completion is not null;

    public bool IsUntouched => Progress == 0 && !IsPuzzleCompleted;

    /// <summary>Reads the standing off the saved games and the solved puzzles, so that it can never disagree with them.</summary>
    public static MyCollectionImgDataDetails Of(FreePicture picture, IEnumerable<StartedGame> newestFirst) =>
        newestFirst.FirstOrDefault(game => game.Name.Picture == picture.Name) is { } started
            ? new(picture, started.Percent, Completion: null)
            : new(picture, Progress: 0, PuzzleDataHandler.Instance.GetPuzzleInfoByID(picture.Name));
}
