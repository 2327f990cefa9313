namespace Pexlor.BackEnd;

/// <summary>For those who want every page.</summary>
public static class Paging
{
    public static Task<List<Row>> QueryAll(this IBackEnd backEnd, RowQuery query) => All(start => backEnd.Query(query with { Start = start ?? query.Start }));

    public static Task<List<Row>> ScanAll(this IBackEnd backEnd, string table, params IReadOnlyList<RowCondition> conditions) =>
        All(start => backEnd.Scan(table, conditions, start));

    private static async Task<List<Row>> All(Func<Row?, Task<RowPage>> read)
    {
        List<Row> rows = [];
        Row? next = null;
        do
        {
            var page = await read(next).ConfigureAwait(false);
            rows.AddRange(page.Rows);
            next = page.Next;
        }
        while (next is not null);
        return rows;
    }
}
