namespace Pexlor;

/// <summary>Coins, tickets and hints that are paid together.</summary>
public readonly record struct Payout(int Coins = 0, int Tickets = 0, int Hints = 0)
{
    public static Payout Of(IReadOnlyList<RewardDetails> rewards)
    {
        return new Payout(Sum(GameRewardType.coin), Sum(GameRewardType.ticket), Sum(GameRewardType.HintPower));

        int Sum(GameRewardType kind) => rewards.Where(reward => reward.rewardId == kind).Sum(reward => reward.Amount);
    }
}
