namespace Pexlor;

/// <summary>A category of the pictures that come with the game.</summary>
public sealed record FreeCategory(string Id, string TitleId, IReadOnlyList<FreePicture> Pictures);
