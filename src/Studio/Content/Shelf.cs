namespace Pexlor.Studio;

/// <summary>A category or a pack: the pictures whose names begin with its id.</summary>
/// <param name="Hundred">Its pictures' catalogue ids count on from here. Players' saves are keyed by them, so it never changes.</param>
/// <param name="Id">Without an underscore, for saved games split their names there.</param>
/// <param name="Title">The English name.</param>
internal sealed record Shelf(int Hundred, string Id, string Title)
{
    /// <summary>The numbers of the pictures that come with the game and are not in the catalogue.</summary>
    public int[] BuiltIn { get; init; } = [];

    /// <summary>The number of the picture that stands for it in the catalogue.</summary>
    public int Cover { get; init; } = 1;

    /// <summary>The categories that someone who likes this one is offered next.</summary>
    public string[] Related { get; init; } = [];

    /// <summary>What a pack costs as a whole.</summary>
    public Price Price { get; init; }

    public string TitleId => $"category_{Id}";

    /// <summary>Its pictures that have been painted at full size.</summary>
    public List<Painting> Packaged => [.. Painting.All.Where(painting => painting.Category == Id && File.Exists(painting.File))];

    public List<Painting> InCatalogue => [.. Packaged.Where(painting => !BuiltIn.Contains(painting.Number))];

    public string PhotoId(int number) => $"img_{Hundred + number}";
}
