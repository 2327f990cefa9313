namespace Pexlor.BackEnd;

/// <summary>
/// Tidies what players have written into shared tables, whose counters anybody may set: in any row, and so also in one that never was, and to anything.
/// Every game loads these tables.
/// </summary>
internal static class JunkStep
{
    // Ahead of whatever writes a row only where there is none.
    public static async Task Run(OperatorShift shift)
    {
        foreach (var table in Tables.All.Where(table => table.Counters.Count > 0))
        {
            await ForEachRow(shift.BackEnd, table, row => row.Keys.Except(table.Keys.Attributes.Select(key => key.Name)).All(table.Counters.Contains)
                ? shift.BackEnd.Delete(table.Name, table.KeyOf(row))
                : Reset(shift.BackEnd, table, row, table.Counters.Where(row.ContainsKey)));
        }

        await ForEachRow(shift.BackEnd, Tables.Named(Tables.Constants), row =>
            Tables.OpponentCounters.Contains(row.Text("ConstantName")) ? Reset(shift.BackEnd, Tables.Named(Tables.Constants), row, ["ConstantValue"]) : Task.CompletedTask);
    }

    private static async Task ForEachRow(IBackEnd backEnd, TableSchema table, Func<Row, Task> tidy)
    {
        await foreach (var page in backEnd.ScanPages(table.Name))
        {
            await Task.WhenAll(page.Select(tidy));
        }
    }

    private static Task Reset(IBackEnd backEnd, TableSchema table, Row row, IEnumerable<string> counters)
    {
        var wrong = new Row(counters.Where(name => !row.TryGetValue(name, out var value) || value.Type != DataType.Number).Select(name => KeyValuePair.Create(name, (RowValue)0)));
        return wrong.Count > 0 ? backEnd.Update(new(table.Name, table.KeyOf(row)) { Set = wrong, IfPresent = true }) : Task.CompletedTask;
    }
}
