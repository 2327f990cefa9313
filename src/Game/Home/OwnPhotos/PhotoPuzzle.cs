/*
 * Lets stored photos be played like other pictures by answering the questions of PuzzleKind from
 * PhotoStore, with the stamp as key. A photo may be deleted while something still refers to it, so
 * lookups can come back empty and callers get null or a fallback.
 */
namespace Pexlor;

/// <summary>A puzzle of a stored photo, the player's own or a friend's. The picture's name is the photo's stamp.</summary>
public class PhotoPuzzle : PuzzleKind
{
    public override IsFromPuzzle Origin => IsFromPuzzle.OwnPuzzle;

    public override bool IsOfferedForResuming => false;

    public override string ResultScreen => SharePuzzleWithFriendsScreen.ScreenName;

    /// <summary>
    /// Goes by the form of the name alone, so a deleted photo still belongs here; HasPicture tells
    /// whether it is still stored.
    /// </summary>
    public override bool Owns(string picture) => PhotoName.IsStamp(picture);

    public override bool HasPicture(string picture) => PhotoStore.Find(picture) is not null;

    /// <summary>
    /// When the full picture can't be read, the thumbnail takes its place. The result is null only
    /// when both fail.
    /// </summary>
    public override Texture? LoadPicture(string picture, int maxSide) => PhotoStore.Load(picture, maxSide) ?? PhotoStore.LoadThumbnail(picture);

    public override Texture? LoadThumbnail(string picture) => PhotoStore.LoadThumbnail(picture) ?? base.LoadThumbnail(picture);

    public override string? TitleOf(string picture) => PhotoStore.Find(picture)?.Label;

    public override PuzzleInfo Describe(PuzzleStart puzzle) =>
        base.Describe(puzzle) with { puzzleName = TitleOf(puzzle.PictureName) ?? "", categoryName = "OwnPuzzle" };

    public override void OnChosen(SaveName choice, bool isNewGame)
    {
        if (isNewGame)
        {
            FirebaseController.analytics.LogEventWithSingleParameter("game_start", "location", "own_puzzle");
        }
    }

    /// <summary>
    /// Origin can be overridden, so a derived kind with another origin earns nothing here.
    /// </summary>
    public override IEnumerable<AchievementId> AwardsFor(PuzzleStart puzzle) => Origin == IsFromPuzzle.OwnPuzzle ? [AchievementId.OwnPuzzlesSolved] : [];

    public override void ShowResult(FinishedPuzzle finished, Node? lyingPicture) => welldoneScreen.Open(finished, lyingPicture, ResultScreen);

    /// <summary>
    /// A friend's photo leads back to the friends' tab. For a deleted one Find gives null, and the
    /// list opens on the player's own.
    /// </summary>
    public override void Leave(PuzzleStart puzzle, bool wasFinished) => OwnPuzzleScreen.Open(PhotoStore.Find(puzzle.PictureName));
}
