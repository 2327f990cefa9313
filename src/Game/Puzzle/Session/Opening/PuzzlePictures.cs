namespace Pexlor;

/// <summary>A puzzle's picture by its name alone, from whichever kind owns it. Loading is safe on any thread; the caller owns what it loads.</summary>
public static class PuzzlePictures
{
    public static bool Exists(string name) => PuzzleKind.OfPicture(name).HasPicture(name);

    /// <summary>The picture's title in the present language, if it has one.</summary>
    public static string? TitleOf(string name) => PuzzleKind.OfPicture(name).TitleOf(name);

    /// <summary>Puts the title into a label, so that it follows a change of language where it can.</summary>
    public static void ShowTitle(Text label, string name, string otherwiseId)
    {
        var kind = PuzzleKind.OfPicture(name);
        if (kind.TitleIdOf(name) is null && kind.TitleOf(name) is { } words)
        {
            label.Value = words;
        }
        else
        {
            label.Id = kind.TitleIdOf(name) ?? otherwiseId;
        }
    }

    /// <summary>None when the picture is unknown or damaged.</summary>
    public static Texture? Load(string name, int maxSide = 0) => PuzzleKind.OfPicture(name).LoadPicture(name, maxSide);

    public static Texture? LoadThumbnail(string name) => PuzzleKind.OfPicture(name).LoadThumbnail(name);
}
