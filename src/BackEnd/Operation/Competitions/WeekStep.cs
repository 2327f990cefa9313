namespace Pexlor.BackEnd;

/// <summary>A competition every week, from Monday.</summary>
internal static class WeekStep
{
    /// <summary>An evening of matches brings about nine wins.</summary>
    private const int MostWins = 40;

    /// <summary>From so many players on, the world's first ten win whole prizes. Among a handful of them everybody would be one of the ten.</summary>
    private const int FullWorld = 100;

    private static readonly TimeSpan Length = TimeSpan.FromDays(7);

    public static async Task Run(OperatorShift shift)
    {
        var percent = shift.IsEmbedded ? FullWorld : Math.Max(1, await PlayersOfLastWeek(shift));
        var terms = new Row(WeeklyLeague.All.Select(league => KeyValuePair.Create(league.Name + "Reward", (RowValue)league.Prizes))) { ["RewardWord"] = WorldPrizes(percent) };
        await Rival.WriteProfiles(shift);
        await new RoundKeeper(Tables.WeeklyTournaments, Length, KeyOf, _ => terms, WriteRivals).Run(shift);
        if (!shift.IsEmbedded)
        {
            await RemoveStrays(shift);
        }

        Task WriteRivals(Round round) => shift.BackEnd.PutMany(Tables.WeeklySlots, [..
            from rivals in Rival.All.Chunk(Rival.EachLeague)
            let league = rivals[0].League
            from entry in Rival.Field(rivals, rivals.Length, MostWins * league.UsualWin, round, shift.Now)
            select new Row
            {
                ["TournamentStartTime"] = Tables.TimeText(round.Start),
                ["Unique_id"] = entry.Rival.Id,
                ["Score"] = (int)Math.Round(entry.Score / 100) * 100,
                ["LeaguName"] = LeagueIn(round, league),
                ["isClaim"] = 0,
                ["CurrentLevel"] = entry.Rival.Level,
                ["UserName"] = entry.Rival.Name,
                ["AvtarId"] = entry.Rival.AvtarId,
            }]);
    }

    internal static string WorldPrizes(int percent) => $"C_{250 * percent},C_{150 * percent},C_{100 * percent},T_{(percent + 1) / 2}";

    /// <summary>A player has one row in a week, but can put any number of others at the top of a league, where each game would have to read them.</summary>
    private static async Task RemoveStrays(OperatorShift shift)
    {
        var present = Round.At(shift.Now, Length, offset: default);
        if ((await shift.BackEnd.Get(Tables.WeeklyTournaments, KeyOf(present)))?.Text("StartTime") is not { } start)
        {
            return;
        }

        foreach (var league in WeeklyLeague.All)
        {
            var strays = new RowQuery(Tables.WeeklySlots, new("LeaguName", LeagueIn(present, league)), new("TournamentStartTime", start, ConditionExpression.NotEquals))
            {
                Index = "LeaguName-Score-index",
                Only = ["Unique_id", "TournamentStartTime"],
            };
            await foreach (var page in shift.BackEnd.QueryPages(strays))
            {
                await Task.WhenAll(page.Select(row => shift.BackEnd.Delete(Tables.WeeklySlots, row)));
            }
        }
    }

    private static Row KeyOf(Round round) => new("TournamentId", round.Number);

    private static string LeagueIn(Round round, WeeklyLeague league) => $"{league.Name}_{round.Number}";

    /// <summary>Those who won at least one match in the last complete week, up to a full world.</summary>
    private static async Task<int> PlayersOfLastWeek(OperatorShift shift)
    {
        var last = Round.At(shift.Now - Length, Length, await shift.RoundOffset());
        var query = new RowQuery(Tables.WeeklySlots, new("TournamentStartTime", Tables.TimeText(last.Start)), new("Score", 0, ConditionExpression.GreaterThen))
        {
            Index = "TournamentStartTime-Score-index",
            Descending = true,
            Limit = FullWorld,
            Only = ["Score"],
        };
        return (await shift.BackEnd.Query(query)).Rows.Count;
    }
}
