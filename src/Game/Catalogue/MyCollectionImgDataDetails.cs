namespace Pexlor;

/// <summary>How far the player has come with a free picture: either a progress or a completion, never both.</summary>
/// <param name="Progress">The percentage of the game saved last; 0 when none is started.</param>
/// <param name="IsPuzzleCompleted">The piece count and the mode, as in "70_1"; empty when it is not completed.</param>
public sealed record MyCollectionImgDataDetails(FreePicture Picture, int Progress = 0, string IsPuzzleCompleted = "")
{
    public string ImgName => Picture.Name;

    /// <summary>The piece count of its completion; 0 without one.</summary>
    public int CompletedPieces => IsPuzzleCompleted.Split('_') is [var pieces, _, ..] ? pieces.TryParseInt() : 0;

    public bool IsCompletedRotated => IsPuzzleCompleted.Split('_') is [_, not "0", ..];

    public bool IsUntouched => Progress == 0 && CompletedPieces == 0;

    public MyCollectionImgDataDetails WithProgress(int percent) => new(Picture, percent);

    /// <summary>A completion with fewer pieces leaves the earlier mark.</summary>
    public MyCollectionImgDataDetails WithCompletion(int pieces, int mode) =>
        pieces < CompletedPieces ? this : new(Picture, IsPuzzleCompleted: $"{pieces}_{mode}");
}
