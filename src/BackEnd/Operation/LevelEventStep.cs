namespace Pexlor.BackEnd;

/// <summary>Keeps the present and the next level event in their table: three days each, of seven and of fifteen levels by turns.</summary>
public static class LevelEventStep
{
    public const string SevenLevelRewards = "coin_50_0,ticket_10_0,xp_99_0,morecoins_10@1_0";
    public const string FifteenLevelRewards = "coin_60_4,ticket_3_10,coin_250_0,ticket_10_0";

    private const int Days = 3;
    private const int KeptDays = 60;

    internal static async Task Run(OperatorShift shift)
    {
        var present = ((shift.Now - DateTime.UnixEpoch).Days / Days) + 1;
        await shift.BackEnd.Put(Tables.LevelTournaments, RowOf(present), ifAbsent: true);
        await shift.BackEnd.Put(Tables.LevelTournaments, RowOf(present + 1), ifAbsent: true);

        var isOld = new RowCondition("EndDate", Tables.TimeText(shift.Now.AddDays(-KeptDays)), ConditionExpression.LessThen);
        foreach (var row in await shift.BackEnd.ScanAll(Tables.LevelTournaments, isOld))
        {
            await shift.BackEnd.Delete(Tables.LevelTournaments, row.Only(["Id"]));
        }
    }

    private static Row RowOf(int id) => new()
    {
        ["Id"] = id,
        ["StartDate"] = Tables.TimeText(DateTime.UnixEpoch.AddDays((id - 1) * Days)),
        ["EndDate"] = Tables.TimeText(DateTime.UnixEpoch.AddDays(id * Days)),
        ["EventType"] = id % 2 == 1 ? "Level_7" : "Level_15",
        ["Rewards"] = $"{SevenLevelRewards};{FifteenLevelRewards}",
        ["TotalUsers"] = 0,
    };
}
