namespace Pexlor;

/// <summary>A level event: seven matches to win in a row, or fifteen in all.</summary>
/// <param name="rewards">What has yet to be paid. Level 0 marks a reward for finishing.</param>
public sealed record LevelTournament(TournamentTypes tournamentType, string startTime, IReadOnlyList<RewardDetails> rewards, string endTime)
{
    public bool IsInARow => tournamentType == TournamentTypes.Level_7;

    public int totalLevels => IsInARow ? 7 : 15;

    public string TitleId => IsInARow ? "txt_7LevelTitle" : "txt_15LevelTitle";

    public IEnumerable<RewardDetails> FinalRewards => Payable.Where(reward => reward.rewardLevel == 0);

    /// <summary>The rewards along the path, which only the longer event has.</summary>
    public IEnumerable<RewardDetails> LevelRewards => Payable.Where(reward => !IsInARow && reward.rewardLevel > 0);

    /// <summary>What the popups list beneath the path.</summary>
    public IEnumerable<RewardDetails> ListedRewards => IsInARow ? Payable : FinalRewards;

    public string RewardsText => string.Join(',', rewards.Select(reward => $"{reward.rewardId}_{reward.rewardValue}_{reward.rewardLevel}"));

    private IEnumerable<RewardDetails> Payable => rewards.Where(reward => reward.rewardId != GameRewardType.HintPower);

    public static TournamentTypes? TypeNamed(string name) => name switch
    {
        nameof(TournamentTypes.Level_7) => TournamentTypes.Level_7,
        nameof(TournamentTypes.Level_15) => TournamentTypes.Level_15,
        _ => null,
    };

    /// <summary>The two halves of a coin bonus such as "10@1".</summary>
    public static (int Percent, int Hours) BonusOf(RewardDetails reward)
    {
        var halves = reward.rewardValue.Split('@');
        return (halves[0].TryParseInt(), halves is [_, var hours, ..] ? hours.TryParseInt() : 0);
    }

    /// <summary>The name of one of this event's screens, such as "Intro".</summary>
    public string Screen(string purpose) => $"LevelTournament_{totalLevels}_{purpose}";

    /// <summary>What marks a level on the path: the kind of its reward, "both" for several, or nothing.</summary>
    public string? MarkOf(int level) => LevelRewards.Where(reward => reward.rewardLevel == level).ToList() switch
    {
        [] => null,
        [var only] => $"{only.rewardId}",
        _ => "both",
    };
}
