using System.Diagnostics;

namespace Pexlor.BackEnd;

/// <summary>Carries out the erasures that have fallen due. The table of requests says whom to look at; the profile decides.</summary>
internal static class ErasureStep
{
    private const string FoundDue = "FoundDue";
    private const int DaysOfDoubt = 7;

    /// <summary>So many requests are looked at in one run, and so many ids of one player erased.</summary>
    private const int MostAtOnce = 50;
    private const int MostIdsEach = 10;

    public static async Task Run(OperatorShift shift)
    {
        var now = new DateTimeOffset(shift.Now, TimeSpan.Zero).ToUnixTimeSeconds();
        List<Exception> failures = [];
        var begun = Stopwatch.GetTimestamp();
        foreach (var request in await Draw(shift))
        {
            try
            {
                await Settle(request);
            }
            catch (BackEndException failure)
            {
                // The next player's has nothing to do with it.
                failures.Add(failure);
            }

            if (Stopwatch.GetElapsedTime(begun) > shift.Patience)
            {
                break;
            }
        }

        if (failures.Count > 0)
        {
            throw failures[0];
        }

        async Task Settle(Row request)
        {
            var id = request.Text("Unique_Id");
            if (shift.Player is not null && !await HasBeenDue(shift, request))
            {
                return;
            }

            var profile = await shift.BackEnd.Get(Tables.UserProfile, new("UniqueId", id));
            if (profile?.Flag("delete_request_status") == false)
            {
                await shift.BackEnd.Delete(Tables.ErasureRequests, new("Unique_Id", id));
            }
            else if (profile is null || (long.TryParse(profile.Text("delete_request_timestamp"), out var end) && end <= now))
            {
                await PlayerErasure.CarryOut(shift.BackEnd, id, MostIdsEach);
            }
            else
            {
                // Looked at again every time, it would take up somebody else's turn.
                await shift.BackEnd.Update(new(Tables.ErasureRequests, new("Unique_Id", id)) { Set = new("Delete_Time", Tables.TimeText(shift.Now.AddDays(1))), IfPresent = true });
            }
        }
    }

    /// <summary>
    /// Some of the requests that are due. Strangers may file as many as they like, each as large as a row can be and with any date.
    /// So they are read page by page, and chance decides whose turn it is.
    /// </summary>
    private static async Task<IEnumerable<Row>> Draw(OperatorShift shift)
    {
        var due = new RowCondition("Delete_Time", Tables.TimeText(shift.Now), ConditionExpression.LessThenOrEquals);
        List<(int Lot, Row Request)> drawn = [];
        await foreach (var page in shift.BackEnd.ScanPages(Tables.ErasureRequests, due))
        {
            // The game sees to its own player, by a better clock and together with the files.
            drawn = [.. page.Where(request => request.Text("Unique_Id") != shift.Player?.Id)
                .Select(request => (Lot: Random.Shared.Next(), Request: request.Only(["Unique_Id", "Delete_Time", FoundDue])))
                .Concat(drawn).OrderBy(entry => entry.Lot).Take(MostAtOnce)];
        }

        return drawn.Select(entry => entry.Request);
    }

    /// <summary>A player's computer may have a wrong date for once, so a request must have been found due by another run before, as long ago as a player has to cancel.</summary>
    private static async Task<bool> HasBeenDue(OperatorShift shift, Row request)
    {
        var (now, found) = (Tables.TimeText(shift.Now), request.Text(FoundDue));
        if (string.CompareOrdinal(found, request.Text("Delete_Time")) >= 0 && string.CompareOrdinal(found, now) <= 0)
        {
            return string.CompareOrdinal(found, Tables.TimeText(shift.Now.AddDays(-DaysOfDoubt))) <= 0;
        }

        await shift.BackEnd.Update(new(Tables.ErasureRequests, new("Unique_Id", request.Text("Unique_Id"))) { Set = new(FoundDue, now), IfPresent = true });
        return false;
    }
}
