namespace Pexlor;

/// <summary>How far the player has come with a free picture: either a progress or a completion, never both.</summary>
/// <param name="Progress">The percentage of the game saved last; 0 when none is started.</param>
/// <param name="IsPuzzleCompleted">The piece count and the mode, as in "70_1"; empty when it is not completed.</param>
public sealed record MyCollectionImgDataDetails(FreePicture Picture, int Progress = 0, string IsPuzzleCompleted = "")
{
    public string ImgName => Picture.Name;

    public PuzzleStanding Standing => new(Progress, IsPuzzleCompleted);

    public int CompletedPieces => Standing.CompletedPieces;

    public bool IsUntouched => Progress == 0 && CompletedPieces == 0;

    public MyCollectionImgDataDetails WithProgress(int percent) => new(Picture, percent);

    public MyCollectionImgDataDetails WithCompletion(int pieces, int mode) => new(Picture, 0, Standing.WithCompletion(pieces, mode).IsPuzzleCompleted);
}
