using System.IO.Enumeration;

namespace Pexlor.BackEnd;

/// <summary>Removes rows of shared tables that hold nothing but counters. Every player may count in any row, and so can make one that never was.</summary>
internal static class JunkStep
{
    // Ahead of whatever writes a row only where there is none.
    public static async Task Run(OperatorShift shift)
    {
        foreach (var table in Tables.All.Where(table => table.Counters.Count > 0))
        {
            var rows = await shift.BackEnd.ScanAll(table.Name);
            await Task.WhenAll(rows.FindAll(row => row.Keys.Except(table.Keys.Attributes.Select(key => key.Name)).All(name => IsCounter(table, name)))
                .Select(row => shift.BackEnd.Delete(table.Name, table.KeyOf(row))));
        }
    }

    private static bool IsCounter(TableSchema table, string name) => table.Counters.Any(pattern => FileSystemName.MatchesSimpleExpression(pattern, name, ignoreCase: false));
}
