namespace Pexlor.Studio;

/// <summary>A category for the players of one country.</summary>
/// <param name="Shelf">Its id, name and the hundred of its picture ids.</param>
/// <param name="Code">The country's two capital letters.</param>
/// <param name="Doubles">
/// The pictures of other categories that it once listed, under its first ids. They are withdrawn from the catalogue,
/// but their files stay there for those who own them.
/// </param>
internal sealed record Country(Shelf Shelf, string Code, params string[] Doubles);
