namespace Pexlor;

/// <summary>One achievement: up to three tiers, each counted, reached and collected in turn.</summary>
public sealed class Achievements(
    string id,
    string title,
    int star,
    bool completed,
    int targetCount,
    bool isShow,
    List<Ach_Target> target,
    bool toDayDone)
{
    public string id { get; } = id;
    public string title { get; } = title;

    /// <summary>The number of tiers collected, which is also the index of the tier being worked on.</summary>
    public int star { get; private set; } = star;
    public bool completed { get; private set; } = completed;
    public int targetCount { get; } = targetCount;
    public bool isShow { get; } = isShow;
    public List<Ach_Target> target { get; } = target;

    /// <summary>Today's share of a daily award is done.</summary>
    public bool toDayDone { get; private set; } = toDayDone;

    public AchievementId Id { get; } = int.TryParse(id, out var number) ? (AchievementId)number : default;

    /// <summary>The tier being worked on; the last one once all are collected.</summary>
    public Ach_Target Tier => target[Math.Min(star, targetCount - 1)];

    /// <summary>All that has ever counted, towards the tiers collected and those to come.</summary>
    public float ScoreOfAllTiers => target.Take(targetCount).Sum(tier => tier.currentScore);

    public bool CanCollect => isShow && !completed && Tier.currentScore >= Tier.totalScore;

    /// <summary>What a daily award has come to; none of another.</summary>
    public float? DaysInARow => OpenDailyTier?.currentScore;

    private Ach_Target? OpenDailyTier => isShow && OpenTiers.FirstOrDefault() is { IsDaily: true } open ? open : null;

    private IEnumerable<Ach_Target> OpenTiers => target.Take(targetCount).Skip(star).Where(tier => !tier.targetCompleted);

    /// <summary>Of two standings of one award, the one that has come further.</summary>
    public bool IsAheadOf(Achievements other) => (star, ScoreOfAllTiers).CompareTo((other.star, other.ScoreOfAllTiers)) > 0;

    /// <summary>
    /// Adds to the score, or sets that of a best figure, and answers the tiers that this report completed. While a reward waits, what adds up
    /// counts towards the next tier; a best figure is taken over when the reward is collected.
    /// </summary>
    public List<Ach_Target> Report(float value, bool reset)
    {
        List<Ach_Target> reached = [];
        if (!isShow || completed || OpenTiers.FirstOrDefault() is not { } open || (reset && !open.IsDaily && open != Tier))
        {
            return reached;
        }

        if (open.IsDaily)
        {
            ReportForToday(open, value, reset);
        }
        else
        {
            open.currentScore = reset ? value : open.currentScore + value;
        }

        while (open is not null && open.currentScore >= open.totalScore)
        {
            var (surplus, goal) = (open.currentScore - open.totalScore, open.totalScore);
            (open.currentScore, open.targetCompleted) = (goal, true);
            reached.Add(open);
            var isDaily = open.IsDaily;
            open = reset ? null : OpenTiers.FirstOrDefault();

            // Seven days in a row begin with the three that were the last goal.
            open?.currentScore += isDaily ? goal : surplus;
        }

        return reached;
    }

    /// <summary>Opens a daily award for a new day; it starts over when the last day's share was not done.</summary>
    public void BeginDay()
    {
        if (OpenDailyTier is not { } open)
        {
            return;
        }

        if (!toDayDone)
        {
            open.currentScore = 0;
            open.subCurrentScore = 0;
        }

        toDayDone = false;
    }

    /// <summary>Takes a daily award back to where it stood before a wrong date.</summary>
    public void GoOn(int days, bool isDone)
    {
        if (OpenDailyTier is { } open && open.currentScore <= days)
        {
            (open.currentScore, toDayDone) = (days, isDone);
        }
    }

    /// <summary>Marks the first <paramref name="stars"/> tiers as collected; a collection is never taken back.</summary>
    public void CollectUpTo(int stars)
    {
        for (; star < Math.Min(stars, targetCount); star++)
        {
            var tier = target[star];
            tier.currentScore = tier.totalScore;
            tier.targetCompleted = true;
            tier.rewardCollected = true;
        }

        completed = star == targetCount;
    }

    private void ReportForToday(Ach_Target tier, float value, bool reset)
    {
        if (toDayDone)
        {
            return;
        }

        if (reset)
        {
            tier.subCurrentScore = value;
            tier.currentScore = 0;
            return;
        }

        tier.subCurrentScore += value;
        if (tier.subCurrentScore >= tier.subTotalScore)
        {
            toDayDone = true;
            tier.currentScore += value;
            tier.subCurrentScore = 0;
        }
    }
}
