using static Pexlor.BackEnd.StoreFile;

namespace Pexlor.BackEnd;

// Each table has a column for every key, and the whole row as JSON beside them.
public sealed partial class EmbeddedStore
{
    private const int LargestPage = 1000;

    private protected override Task<Row?> GetRow(TableSchema table, Row key) => worker.Read(file => Find(file, table, key));

    private protected override Task<bool> PutRow(TableSchema table, Row row, bool ifAbsent) => worker.Write(file => Insert(file, table, row, ifAbsent));

    private protected override Task<bool> PutRows(TableSchema table, Row[] rows) => worker.Write(file => rows.All(row => Insert(file, table, row)));

    private protected override Task<bool> DeleteRow(TableSchema table, Row key) =>
        worker.Write(file => file.Run($"DELETE FROM {Quoted(table.Name)} WHERE {Compare(table.Keys.Attributes, "=")}", Cells(table.Keys.Attributes, key)) > 0);

    private protected override Task<Row?> UpdateRow(TableSchema table, RowUpdate update) => worker.Write(file =>
    {
        var old = Find(file, table, update.Key);
        if ((old is null && update.IfPresent) || !update.Conditions.All(condition => condition.HoldsFor(old ?? [])))
        {
            return null;
        }

        var row = (old ?? update.Key).With(update.Set);
        foreach (var (name, amount) in update.Add)
        {
            row[name] = row.GetValueOrDefault(name, 0) is { Type: DataType.Number } counter
                ? counter.Number + amount.Number
                : throw BackEndException.Refusal($"{name} is no number, so nothing can be added to it.");
        }

        Insert(file, table, row);
        return row;
    });

    private protected override Task<RowPage> ScanRows(TableSchema table, RowCondition[] conditions, Row? start) =>
        QueryRows(new(new RowQuery(table.Name) { Start = start }, table, table.Keys, [], conditions));

    private protected override Task<RowPage> QueryRows(QueryPlan plan) => worker.Read(file =>
    {
        var query = plan.Query;
        var limit = Math.Min(query.Limit ?? LargestPage, LargestPage);
        var (sql, values) = Statement(plan);
        var rows = file.Select(sql, [.. values, limit + 1], row => RowJson.Read(row.GetString(0)));
        return new RowPage(
            [.. rows.Take(limit).Where(row => plan.Filters.All(filter => filter.HoldsFor(row))).Select(row => query.Only is null ? row : row.Only(query.Only))],
            rows.Count > limit ? rows[limit - 1].Only(plan.Position.Select(key => key.Name)) : null);
    });

    // A page begins by seeking in the index, never by counting rows off, so its depth costs nothing.
    private static (string Sql, List<object?> Values) Statement(QueryPlan plan)
    {
        List<object?> values = [.. plan.OnKeys.Select(condition => Cell(condition.Value))];
        List<string> tests = [.. plan.OnKeys.Select((condition, i) => $"{Quoted(condition.Name)} {condition.Sign} ${i + 1}")];
        tests.Add($"{Quoted(plan.Keys.Attributes[^1].Name)} IS NOT NULL");

        KeyAttribute[] free = [.. plan.Position.Where(key => !plan.OnKeys.Any(condition => condition.Name == key.Name && condition.Sign == "="))];
        var order = free.Length > 0 ? free : [plan.Keys.Hash];
        if (plan.Query.Start is { } start)
        {
            tests.Insert(0, Compare(order, plan.Query.Descending ? "<" : ">", values.Count + 1));
            values.AddRange(Cells(order, start));
        }

        var direction = plan.Query.Descending ? " DESC" : "";
        return ($"SELECT json FROM {Quoted(plan.Table.Name)} WHERE {string.Join(" AND ", tests)} ORDER BY {Columns(order, direction)} LIMIT ${values.Count + 1}", values);
    }

    private static Row? Find(StoreFile file, TableSchema table, Row key) => file
        .Select($"SELECT json FROM {Quoted(table.Name)} WHERE {Compare(table.Keys.Attributes, "=")}", Cells(table.Keys.Attributes, key), row => RowJson.Read(row.GetString(0)))
        .FirstOrDefault();

    private static bool Insert(StoreFile file, TableSchema table, Row row, bool ifAbsent = false) => file.Run(
        $"INSERT OR {(ifAbsent ? "IGNORE" : "REPLACE")} INTO {Quoted(table.Name)} VALUES ({Parameters(1, table.AllKeys.Count + 1)})",
        Cells(table.AllKeys, row).Append(RowJson.Write(row))) > 0;

    private static string Compare(IReadOnlyList<KeyAttribute> keys, string sign, int firstParameter = 1) =>
        $"({Columns(keys)}) {sign} ({Parameters(firstParameter, keys.Count)})";

    private static string Parameters(int first, int count) => string.Join(", ", Enumerable.Range(first, count).Select(number => $"${number}"));

    private static IEnumerable<object?> Cells(IEnumerable<KeyAttribute> keys, Row row) => keys.Select(key => row.TryGetValue(key.Name, out var value) ? Cell(value) : null);

    private static object Cell(RowValue value) => value switch
    {
        { Type: DataType.String } => value.Text,
        { Number: >= long.MinValue and <= long.MaxValue } when decimal.IsInteger(value.Number) => (long)value.Number,
        _ => (object)(double)value.Number,
    };
}
