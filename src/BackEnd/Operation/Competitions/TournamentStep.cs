namespace Pexlor.BackEnd;

/// <summary>A tournament every day, from midnight.</summary>
internal static class TournamentStep
{
    private const int Rivals = 19;

    /// <summary>Two puzzles of 70 pieces bring about 150 points, and a long evening a prize.</summary>
    private const int BestScore = 1000;

    public static Task Run(OperatorShift shift)
    {
        var terms = new Row { ["Reward"] = Tables.UsualTournamentReward, ["UserCount"] = shift.IsEmbedded ? Rivals : 0, ["UserLimit"] = 1_000_000, ["SlotLimit"] = 50 };
        return new RoundKeeper(Tables.Tournaments, TimeSpan.FromDays(1), KeyOf, _ => terms, WriteRivals).Run(shift);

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

    private static Row KeyOf(Round round) => new("Tournament_Id", $"day-{round.Number}");
}
