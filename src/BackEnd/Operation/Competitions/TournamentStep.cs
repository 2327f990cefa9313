namespace Pexlor.BackEnd;

/// <summary>A tournament every day, from midnight.</summary>
internal static class TournamentStep
{
    private const int Rivals = 19;

    /// <summary>Two puzzles of 70 pieces bring about 150 points, and a long evening a prize.</summary>
    private const int BestScore = 1000;

    private static readonly TimeSpan Length = TimeSpan.FromDays(1);

    public static async Task Run(OperatorShift shift)
    {
        var terms = new Row { ["Reward"] = Tables.UsualTournamentReward, ["UserCount"] = shift.IsEmbedded ? Rivals : 0, ["UserLimit"] = 1_000_000, ["SlotLimit"] = 50 };
        await new RoundKeeper(Tables.Tournaments, Length, KeyOf, _ => terms, WriteRivals).Run(shift);
        if (!shift.IsEmbedded)
        {
            var present = Round.At(shift.Now, Length, offset: default);
            await PutBackCount(shift.BackEnd, present);
            await PutBackCount(shift.BackEnd, present.Next);
        }

        Task WriteRivals(Round round) => shift.BackEnd.PutMany(Tables.TournamentSlots,
            [.. Rival.Field(Rival.All, Rivals, BestScore, round, shift.Now).Select(entry => KeyOf(round).With(round.Times).With(new()
            {
                ["Unique_Id"] = entry.Rival.Id,
                ["Score"] = (int)entry.Score,
                ["SlotNo"] = 1,
                ["AvtarId"] = entry.Rival.AvtarId,
                ["UserName"] = entry.Rival.Name,
                ["IsClaim"] = 0,
            }))]);
    }

    /// <summary>
    /// Players count themselves, and anybody can make it more: at the limit no game lets its player in. Each has a row before counting, so it is never put back too far.
    /// A player has one row in a tournament, but can put any number of others among its groups, where each game would have to read them. These go.
    /// </summary>
    private static async Task PutBackCount(IBackEnd backEnd, Round round)
    {
        var (key, start) = (KeyOf(round), Tables.TimeText(round.Start));
        var held = await backEnd.ScanAll(Tables.Tournaments, new RowCondition("StartTime", start));
        var (counted, players) = (held.Find(row => key.All(row.Contains))?.Number("UserCount") ?? 0, 0);
        for (var slot = 1; players < counted; slot++)
        {
            var found = 0;
            await foreach (var page in backEnd.QueryPages(new(Tables.TournamentSlots, new("SlotNo", slot), new("StartTime", start)) { Index = "SlotNo-StartTime-index", Only = ["Unique_Id", .. key.Keys] }))
            {
                var strays = page.Where(row => !held.Exists(tournament => tournament["Tournament_Id"] == row["Tournament_Id"]));
                await Task.WhenAll(strays.Select(row => backEnd.Delete(Tables.TournamentSlots, row)));
                found += page.Count(row => key.All(row.Contains));
            }

            players += found;
            if (found == 0)
            {
                await backEnd.Update(new(Tables.Tournaments, key) { Set = new("UserCount", players), IfPresent = true });
                return;
            }
        }
    }

    private static Row KeyOf(Round round) => new("Tournament_Id", $"day-{round.Number}");
}
