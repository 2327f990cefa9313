/*
 * Turns an account name into a vector drawing of its initials and hands back the drawing's name.
 * ArtOf picks a ground colour and the letters from the name alone, then registers the drawing with
 * VectorArt under a key made of both. Names with the same letters and ground therefore share one
 * key.
 */
using System.Globalization;
using System.Xml.Linq;

namespace Pexlor;

/// <summary>The picture of an account: a round tile with the initials of its name.</summary>
public static class InitialsTile
{
    private static readonly string[] Grounds = ["blue", "green", "purple", "pink", "navy"];

    /// <summary>The name of the drawing, for <see cref="Image.Art"/>.</summary>
    public static string ArtOf(string name)
    {
        // The character codes are summed as long, so the index cannot be negative. "Al" gives 65 +
        // 108 = 173, and 173 % 5 = 3 is pink; an empty name gives blue and "?".
        var (letters, ground) = (InitialsOf(name), Grounds[name.Sum(letter => (long)letter) % Grounds.Length]);
        var art = $"initials {ground} {letters}";
        VectorArt.Define(art, () => new XElement(
            "svg",
            new XAttribute("viewBox", "0 0 100 100"),
            Element("circle", ("cx", 50), ("cy", 50), ("r", 50), ("fill", "#fff")),
            Element("circle", ("cx", 50), ("cy", 50), ("r", 46), ("fill", Theme.Color(ground))),
            new XElement("text", Attributes(("x", 50), ("y", 63.5), ("font-size", 37), ("font-weight", 800), ("text-anchor", "middle"), ("fill", "#fff")), letters)));
        return art;
    }

    /// <summary>The first letters of the first and the last word.</summary>
    public static string InitialsOf(string name) => (name.Split(' ', StringSplitOptions.RemoveEmptyEntries) switch
    {
        [var first, .., var last] => StringInfo.GetNextTextElement(first) + StringInfo.GetNextTextElement(last),
        [var only] => StringInfo.GetNextTextElement(only),
        _ => "?",
    }).ToUpperInvariant();

    private static XElement Element(string name, params (string Name, object Value)[] attributes) => new(name, Attributes(attributes));

    private static XAttribute[] Attributes(params (string Name, object Value)[] attributes) => [.. attributes.Select(it => new XAttribute(it.Name, it.Value))];
}
