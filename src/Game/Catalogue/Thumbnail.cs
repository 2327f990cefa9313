namespace Pexlor;

/// <summary>A puzzle's picture as it is, from its small file where that is large enough.</summary>
public sealed class Thumbnail : PictureLoader
{
    protected override int WidthStep => Constants.thumbnilWidth;

    protected override Texture? Make(string picture, int width)
    {
        using var small = width <= 2 * WidthStep ? PuzzlePictures.LoadThumbnail(picture) : null;
        return small?.Scaled(width, width * small.Height / small.Width) ?? PuzzlePictures.Load(picture, width);
    }
}
