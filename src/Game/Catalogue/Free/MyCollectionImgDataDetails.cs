namespace Pexlor;

/// <summary>How far the player has come with a free picture.</summary>
public sealed record MyCollectionImgDataDetails(FreePicture Picture, PuzzleStanding Standing)
{
    public string ImgName => Picture.Name;

    public bool IsUntouched => Standing == PuzzleStanding.Untouched;
}
