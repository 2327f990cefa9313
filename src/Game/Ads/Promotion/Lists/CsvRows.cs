using System.Globalization;
using CsvHelper;
using CsvHelper.Configuration;

namespace Pexlor;

/// <summary>Reads the lists of other games.</summary>
internal static class CsvRows
{
    // The lists know no quoting, so a quotation mark in a game's name is only a character.
    private static readonly CsvConfiguration Plain = new(CultureInfo.InvariantCulture) { Mode = CsvMode.NoEscape, BadDataFound = null };

    /// <summary>The rows with enough fields. The first line is a header, whatever it holds.</summary>
    public static IEnumerable<string[]> Of(string text, int leastFields)
    {
        using var lines = new StringReader(text);
        lines.ReadLine();
        using var parser = new CsvParser(lines, Plain);
        while (parser.Read())
        {
            if (parser.Record is { } fields && fields.Length >= leastFields)
            {
                yield return fields;
            }
        }
    }
}
