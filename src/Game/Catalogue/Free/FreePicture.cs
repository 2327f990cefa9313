namespace Pexlor;

/// <summary>One of the pictures that come with the game.</summary>
/// <param name="Name">Its key in saved games and records; it never changes.</param>
/// <param name="TitleId">The text id of its title.</param>
/// <param name="CategoryId">The id of its category.</param>
public sealed record FreePicture(string Name, string TitleId, string CategoryId)
{
    /// <summary>The packaged picture at its full size.</summary>
    public string Path => $"Pictures/Puzzles/{Name}";

    public string ThumbnailPath => $"Pictures/Thumbnails/{Name}";
}
