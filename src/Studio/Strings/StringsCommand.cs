using System.Text;
using System.Xml;

namespace Pexlor.Studio;

/// <summary>Keeps the string tables full and tidy. Translators get and hand in lines of id, tab and text.</summary>
internal sealed class StringsCommand : Command
{
    private static readonly string[] Placeholders = ["###", "@@@"];

    public override string Name => "strings";

    public override string Summary => "[missing CODE | merge CODE FILE | tidy]  lists, fills and sorts the string tables";

    public override int Run(string[] args)
    {
        Console.OutputEncoding = new UTF8Encoding();
        try
        {
            var english = new TableFile("EN");
            return args switch
            {
                [] => Report(english),
                ["missing", var code] => ListMissing(english, new TableFile(code)),
                ["merge", var code, var file] => Merge(english, new TableFile(code), File.ReadLines(file)),
                ["tidy"] => Tidy(english),
                _ => throw new InvalidDataException($"Usage: {Name} {Summary}"),
            };
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or XmlException)
        {
            Console.Error.WriteLine(exception.Message);
            return 2;
        }
    }

    private static List<string> Missing(TableFile english, TableFile table) => [.. english.Texts.Keys.Except(table.Texts.Keys)];

    private static int Report(TableFile english)
    {
        const int shown = 4;
        var gaps = TableFile.Codes
            .Select(code => (Code: code, Ids: Missing(english, new TableFile(code))))
            .Where(gap => gap.Ids.Count > 0)
            .ToList();
        foreach (var (code, ids) in gaps)
        {
            Console.WriteLine($"{code} lacks {ids.Count}: {string.Join(' ', ids.Take(shown))}{(ids.Count > shown ? " …" : "")}");
        }

        Console.WriteLine($"{english.Texts.Count} ids in English; {gaps.Count} tables lack some.");
        return gaps.Count == 0 ? 0 : 1;
    }

    private static int ListMissing(TableFile english, TableFile table)
    {
        foreach (var id in Missing(english, table))
        {
            Console.WriteLine($"{id}\t{english.Texts[id].ReplaceLineEndings(@"\n")}");
        }

        return 0;
    }

    private static int Merge(TableFile english, TableFile table, IEnumerable<string> lines)
    {
        var refused = 0;
        foreach (var line in lines.Where(line => !string.IsNullOrWhiteSpace(line)))
        {
            var parts = line.Split('\t', 2, StringSplitOptions.TrimEntries);
            var text = parts.ElementAtOrDefault(1)?.Replace(@"\n", "\n") ?? "";
            if (Fault(english, table, parts[0], text) is { } fault)
            {
                Console.Error.WriteLine($"Refused, {fault}: {line}");
                refused++;
                continue;
            }

            table.Texts[parts[0]] = text;
        }

        table.Save();
        NameTable.Write();
        Console.WriteLine($"{table.Code}: {refused} refused, {Missing(english, table).Count} still missing.");
        return refused == 0 ? 0 : 1;
    }

    private static string? Fault(TableFile english, TableFile table, string id, string text)
    {
        if (text.Length == 0)
        {
            return "no text after a tab";
        }

        if (table.Code == english.Code)
        {
            return null;
        }

        if (!english.Texts.TryGetValue(id, out var original))
        {
            return "English has no such id";
        }

        return Placeholders.All(mark => original.Contains(mark) == text.Contains(mark)) ? null : "placeholders differ from English";
    }

    private static int Tidy(TableFile english)
    {
        foreach (var table in TableFile.Codes.Select(code => new TableFile(code)))
        {
            foreach (var id in table.Texts.Keys.Except(english.Texts.Keys).ToList())
            {
                Console.WriteLine($"{table.Code}: dropped {id}, which English no longer has.");
                table.Texts.Remove(id);
            }

            table.Save();
        }

        return 0;
    }
}
