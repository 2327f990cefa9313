namespace Pexlor;

/// <summary>One tier of an achievement: its goal, the score so far and its rewards.</summary>
public sealed class Ach_Target(
    int id,
    bool targetCompleted,
    bool rewardCollected,
    List<RewardDetails> completionRewards,
    string desc,
    float totalScore,
    float currentScore,
    float subTotalScore,
    float subCurrentScore)
{
    public int id { get; } = id;
    public bool targetCompleted { get; set; } = targetCompleted;
    public bool rewardCollected { get; set; } = rewardCollected;
    public List<RewardDetails> completionRewards { get; } = completionRewards;
    public string desc { get; } = desc;
    public float totalScore { get; } = totalScore;
    public float currentScore { get; set; } = currentScore;

    /// <summary>The score needed within one day for a step of <see cref="currentScore"/>; 0 on an ordinary tier.</summary>
    public float subTotalScore { get; } = subTotalScore;
    public float subCurrentScore { get; set; } = subCurrentScore;

    public bool IsDaily => subTotalScore != 0;

    public float Progress => totalScore > 0 ? Math.Clamp(currentScore / totalScore, 0, 1) : 1;

    public Payout Payout => Payout.Of(completionRewards);

    /// <summary>What a watched video pays on top: twice the coins, and the rest once more.</summary>
    public Payout VideoBonus => Payout with { Coins = 2 * Payout.Coins };
}
