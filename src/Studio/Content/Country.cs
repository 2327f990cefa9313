namespace Pexlor.Studio;

/// <summary>A category for the players of one country. It lists pictures of other categories under ids of its own.</summary>
/// <param name="Shelf">Its id, name and the hundred of its picture ids.</param>
/// <param name="Code">The country's two capital letters.</param>
/// <param name="Pictures">A picture's place here is part of its id: add at the end only.</param>
internal sealed record Country(Shelf Shelf, string Code, params string[] Pictures);
