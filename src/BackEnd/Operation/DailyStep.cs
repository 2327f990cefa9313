using System.Globalization;

namespace Pexlor.BackEnd;

/// <summary>Keeps the series of daily pictures a week ahead, going round and round the pool. A number that is out never changes.</summary>
internal static class DailyStep
{
    private const string FirstDayName = "Operator_DailyFirstDay";
    private const string CountName = "Operator_DailyCount";
    private const int EachDay = 2;
    private const int Ahead = 14;

    /// <summary>Decades of pictures; a wild clock must not keep the store busy for minutes.</summary>
    private const int MostAtOnce = 20_000;

    public static async Task Run(OperatorShift shift)
    {
        var pool = shift.Content.DailyPool;
        if (pool.Count == 0)
        {
            return;
        }

        var today = DateOnly.FromDateTime(shift.Now);
        if (!DateOnly.TryParse(await shift.ReadConstant(FirstDayName), CultureInfo.InvariantCulture, out var firstDay))
        {
            await shift.WriteConstant(FirstDayName, (firstDay = today).ToString("O"));
        }

        var published = int.TryParse(await shift.ReadConstant(CountName), out var count) ? count : 0;
        var due = Math.Max(EachDay * (today.DayNumber - firstDay.DayNumber + 1), shift.Player?.LastDaily ?? 0);
        var missing = Math.Min(due + Ahead - published, MostAtOnce);
        if (missing > 0)
        {
            await Task.WhenAll(Enumerable.Range(published, missing).Select(index => shift.BackEnd.Publish(Buckets.DailyPictures, $"{index + 1}.jpg", pool[index % pool.Count])));
            await shift.WriteConstant(CountName, $"{published + missing}");
        }
    }
}
