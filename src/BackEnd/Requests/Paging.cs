/*
 * Turns a back end's single-page Query and Scan into a stream of pages or one list. The public
 * methods only bind the request to a function of the start row; Pages calls it until a page has no
 * Next, and All drains that stream into memory.
 */
namespace Pexlor.BackEnd;

/// <summary>For those who want every page: in one list, or one after another where strangers may have written more than the memory holds.</summary>
public static class Paging
{
    public static Task<List<Row>> QueryAll(this IBackEnd backEnd, RowQuery query) => All(backEnd.QueryPages(query));

    public static Task<List<Row>> ScanAll(this IBackEnd backEnd, string table, params IReadOnlyList<RowCondition> conditions) => All(backEnd.ScanPages(table, conditions));

    /// <summary>
    /// The caller's own Start serves the first page only; after that each page's Next replaces it.
    /// </summary>
    public static IAsyncEnumerable<IReadOnlyList<Row>> QueryPages(this IBackEnd backEnd, RowQuery query) => Pages(start => backEnd.Query(query with { Start = start ?? query.Start }));

    public static IAsyncEnumerable<IReadOnlyList<Row>> ScanPages(this IBackEnd backEnd, string table, params IReadOnlyList<RowCondition> conditions) =>
        Pages(start => backEnd.Scan(table, conditions, start));

    private static async IAsyncEnumerable<IReadOnlyList<Row>> Pages(Func<Row?, Task<RowPage>> read)
    {
        Row? next = null;
        do
        {
            var page = await read(next).ConfigureAwait(false);
            // The next read waits until the consumer has finished with this page, which may be
            // empty.
            yield return page.Rows;
            next = page.Next;
        }
        while (next is not null);
    }

    private static async Task<List<Row>> All(IAsyncEnumerable<IReadOnlyList<Row>> pages)
    {
        List<Row> rows = [];
        await foreach (var page in pages.ConfigureAwait(false))
        {
            rows.AddRange(page);
        }

        return rows;
    }
}
