namespace Pexlor;

/// <summary>A puzzle's picture, from its small file where that is large enough.</summary>
public sealed class Thumbnail : PictureLoader
{
    protected override int WidthStep => Constants.thumbnilWidth;

    protected override Texture? Make(string picture, FilterDetails effect, int width)
    {
        using var small = width <= 2 * WidthStep ? PuzzlePictures.LoadThumbnail(picture) : null;
        var sized = small?.Width >= width ? small.Scaled(width, width * small.Height / small.Width) : PuzzlePictures.Load(picture, width);
        return ImageEffects.Exchange(sized, effect);
    }
}
