namespace Pexlor;

/// <summary>One tournament, as its row describes it.</summary>
public sealed record Tournamentdata(string TournamentId, string StartTime, string EndTime, string Reward)
{
    private const int UsualSlotLimit = 50;

    public int SlotLimit { get; init; } = UsualSlotLimit;

    public int UserCount { get; init; }

    public int UserLimit { get; init; }

    /// <summary>The slot of whoever joins next.</summary>
    public int NextSlot => Math.Max(UserCount, 0) / SlotLimit + 1;

    public static Tournamentdata From(Row row) => new(row.Text("Tournament_Id"), row.Text("StartTime"), row.Text("EndTime"), row.Text("Reward", Tables.UsualTournamentReward))
    {
        SlotLimit = row.Int("SlotLimit") is > 0 and var limit ? limit : UsualSlotLimit,
        UserCount = row.Int("UserCount"),
        UserLimit = row.ContainsKey("UserLimit") ? row.Int("UserLimit", 10_000) : 0,
    };

    /// <summary>Nobody is drawn into a tournament in its last hour.</summary>
    public bool IsOpenAt(DateTime now) => StoredCountdown.Read(StartTime) <= now && now.AddHours(1) <= StoredCountdown.Read(EndTime);
}
