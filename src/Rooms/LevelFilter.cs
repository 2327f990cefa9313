/*
 * Keeps an inclusive range for one lobby property as text such as "C0 BETWEEN 5 AND 10", which
 * Parse reads back.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Pexlor.Rooms;

/// <summary>Which rooms a random join will take: those whose lobby property lies in a range.</summary>
public readonly partial record struct LevelFilter(string Property, int From, int To)
{
    /// <summary>
    /// Pattern lets at most four ASCII digits through, so int.Parse cannot overflow; other text
    /// gives null.
    /// </summary>
    public static LevelFilter? Parse(string text) => Pattern().Match(text) is { Success: true, Groups: var parts }
        ? new(parts[1].Value, int.Parse(parts[2].Value, CultureInfo.InvariantCulture), int.Parse(parts[3].Value, CultureInfo.InvariantCulture))
        : null;

    public bool Admits(int level) => level >= From && level <= To;

    /// <summary>
    /// A negative bound is written too, but Parse then gives null.
    /// </summary>
    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Property} BETWEEN {From} AND {To}");

    [GeneratedRegex(@"\A(C[0-9]{1,2}) BETWEEN ([0-9]{1,4}) AND ([0-9]{1,4})\z")]
    private static partial Regex Pattern();
}
