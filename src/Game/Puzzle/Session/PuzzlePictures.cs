namespace Pexlor;

/// <summary>Where a puzzle's picture comes from, given its name. Safe on any thread; the caller owns what it loads.</summary>
public static class PuzzlePictures
{
    public const string Tutorial = "Help_Image";

    private const int ThumbnailSide = 592;

    public static bool Exists(string name) => PathOf(name) is not null;

    /// <summary>The picture under its own name; none when it is unknown or damaged.</summary>
    public static Texture? Load(string name, int maxSide = 0) => PathOf(name) is { } path ? Texture.FromFile(path, maxSide) : null;

    public static Texture? LoadThumbnail(string name) => Find("Thumbnails", name) is { } path ? Texture.FromFile(path) : Load(name, ThumbnailSide);

    private static string? PathOf(string name) => Find(name == Tutorial ? "" : "Puzzles", name);

    private static string? Find(string folder, string name) =>
        SafeName.TryCombine(Path.Combine("Pictures", folder), name, out var path) ? Texture.FindResource(path + ".jpg") : null;
}
