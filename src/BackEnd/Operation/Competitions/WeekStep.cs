namespace Pexlor.BackEnd;

/// <summary>A competition every week, from Monday.</summary>
internal static class WeekStep
{
    /// <summary>An evening of matches brings about nine wins.</summary>
    private const int MostWins = 40;

    public static async Task Run(OperatorShift shift)
    {
        var terms = new Row(WeeklyLeague.All.Select(league => KeyValuePair.Create(league.Name + "Reward", (RowValue)league.Prizes))) { ["RewardWord"] = "C_25000,C_15000,C_10000,T_50" };
        await Rival.WriteProfiles(shift);
        await new RoundKeeper(Tables.WeeklyTournaments, TimeSpan.FromDays(7), round => new("TournamentId", round.Number), _ => terms, WriteRivals).Run(shift);

        Task WriteRivals(Round round) => shift.BackEnd.PutMany(Tables.WeeklySlots, [..
            from rivals in Rival.All.Chunk(Rival.EachLeague)
            let league = rivals[0].League
            from entry in Rival.Field(rivals, rivals.Length, MostWins * league.UsualWin, round, shift.Now)
            select new Row
            {
                ["TournamentStartTime"] = Tables.TimeText(round.Start),
                ["Unique_id"] = entry.Rival.Id,
                ["Score"] = (int)Math.Round(entry.Score / 100) * 100,
                ["LeaguName"] = $"{league.Name}_{round.Number}",
                ["isClaim"] = 0,
                ["CurrentLevel"] = entry.Rival.Level,
                ["UserName"] = entry.Rival.Name,
                ["AvtarId"] = entry.Rival.AvtarId,
            }]);
    }
}
