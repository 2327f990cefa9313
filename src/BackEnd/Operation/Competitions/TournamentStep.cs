namespace Pexlor.BackEnd;

/// <summary>A tournament every day, from midnight.</summary>
internal static class TournamentStep
{
    private const int Rivals = 19;

    /// <summary>An evening of puzzles brings about 550 points.</summary>
    private const int BestScore = 2500;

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
