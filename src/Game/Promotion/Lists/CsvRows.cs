namespace Pexlor;

/// <summary>Reads the lists of other games. They know no quoting, so a quotation mark in a game's name is only a character.</summary>
internal static class CsvRows
{
    /// <summary>The rows with enough fields. The first line is a header, whatever it holds.</summary>
    public static IEnumerable<string[]> Of(string text, int leastFields) =>
        text.Split(["\r\n", "\n", "\r"], StringSplitOptions.None).Skip(1).Select(line => line.Split(',')).Where(fields => fields.Length >= leastFields);
}
