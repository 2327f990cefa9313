using System.Diagnostics;

namespace Pexlor.Benchmarks;

/// <summary>Walks a leaderboard of 100,000 rows in the embedded store, a hundred at a time, and prints what a page takes at each depth.</summary>
internal static class StoreBenchmark
{
    private const int Rows = 100_000;

    public static async Task<int> Run()
    {
        var folder = Directory.CreateTempSubdirectory("pexlor-store-");
        using (var store = new EmbeddedStore(new(Path.Combine(folder.FullName, "store.db"), folder.FullName)))
        {
            var dice = new Random(1);
            await store.PutMany(Tables.WeeklySlots, [.. Enumerable.Range(0, Rows).Select(i => new Row
            {
                ["Unique_id"] = $"player-{i}", ["TournamentStartTime"] = "week", ["Score"] = dice.Next(5000), ["UserName"] = $"Guest{i}", ["LeaguName"] = "Gold",
            })]);

            foreach (var (tenth, pages) in (await TimePages(store)).Chunk(Rows / 1000).Index())
            {
                Array.Sort(pages);
                Console.WriteLine($"from row {tenth * Rows / 10,6}: median {pages[pages.Length / 2]:0.00} ms, 95 % {pages[pages.Length * 95 / 100]:0.00} ms");
            }
        }

        folder.Delete(recursive: true);
        return 0;
    }

    private static async Task<List<double>> TimePages(EmbeddedStore store)
    {
        var query = new RowQuery(Tables.WeeklySlots, new RowCondition("TournamentStartTime", "week")) { Index = "TournamentStartTime-Score-index", Descending = true, Limit = 100 };
        List<double> times = [];
        do
        {
            var start = Stopwatch.GetTimestamp();
            query = query with { Start = (await store.Query(query)).Next };
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        while (query.Start is not null);
        return times;
    }
}
