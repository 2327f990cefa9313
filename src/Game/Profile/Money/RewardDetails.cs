namespace Pexlor;

/// <summary>One reward, stored as a text such as "coin_50_0".</summary>
public sealed record RewardDetails(GameRewardType rewardId, string rewardValue, int rewardLevel)
{
    public int Amount => rewardValue.TryParseInt();

    /// <summary>Reads the entries, skipping those that are incomplete or name no kind of reward.</summary>
    public static List<RewardDetails> GetRewardsList(string[] rewards) => [.. rewards.Select(Parse).OfType<RewardDetails>()];

    private static RewardDetails? Parse(string entry) =>
        entry.Split('_') is [var kind, var value, var level, ..] && Enum.IsDefined(typeof(GameRewardType), kind)
            ? new RewardDetails(Enum.Parse<GameRewardType>(kind), value, level.TryParseInt())
            : null;
}
