namespace Pexlor;

/// <summary>Where a puzzle's picture comes from, given its name. Safe on any thread; the caller owns what it loads.</summary>
public static class PuzzlePictures
{
    public const string Tutorial = "Help_Image";

    private const int ThumbnailSide = 592;

    public static bool Exists(string name) => PathOf(name) is not null;

    /// <summary>The text id of the picture's title, if it has one.</summary>
    public static string? TitleOf(string name) => FreePictures.Find(name)?.TitleId;

    /// <summary>The picture under its own name; none when it is unknown or damaged.</summary>
    public static Texture? Load(string name, int maxSide = 0) => PathOf(name) is { } path ? Texture.FromResource(path, maxSide) : null;

    public static Texture? LoadThumbnail(string name) =>
        FreePictures.Find(name) is { } picture ? Texture.FromResource(picture.ThumbnailPath) : Load(name, ThumbnailSide);

    private static string? PathOf(string name) => name == Tutorial ? $"Pictures/{Tutorial}" : FreePictures.Find(name)?.Path;
}
