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

    /// <summary>Today's share of a daily tier is done, or the tier is reached.</summary>
    public bool toDayDone { get; private set; } = toDayDone;

    public AchievementId Id { get; } = int.TryParse(id, out var number) ? (AchievementId)number : default;

    /// <summary>The tier being worked on; the last one once all are collected.</summary>
    public Ach_Target Tier => target[Math.Min(star, targetCount - 1)];

    /// <summary>All that has ever counted, towards the tiers collected and those to come.</summary>
    public float ScoreOfAllTiers => target.Take(targetCount).Sum(tier => tier.currentScore);

    public bool CanCollect => isShow && !completed && Tier.currentScore >= Tier.totalScore;

    public bool TakesProgress => isShow && !completed && (CountsPurchases || !Tier.targetCompleted);

    /// <summary>A thing can be bought only once, so a purchase beyond the present goal must go towards the next.</summary>
    private bool CountsPurchases => Id is AchievementId.AvatarsUnlocked or AchievementId.BackgroundsUnlocked
        or AchievementId.PicturesBoughtWithCoins or AchievementId.PicturesBoughtWithTickets or AchievementId.PicturesUnlockedByVideo;

    public bool IsAheadOf(Achievements other) => (star, Tier.currentScore).CompareTo((other.star, other.Tier.currentScore)) > 0;

    /// <summary>Adds to the score, or sets it; true when this report reached the tier's goal.</summary>
    public bool Report(float value, bool reset)
    {
        if (!TakesProgress)
        {
            return false;
        }

        var tier = Tier;
        if (tier.IsDaily)
        {
            ReportForToday(tier, value, reset);
        }
        else
        {
            tier.currentScore = reset ? value : tier.currentScore + value;
        }

        if (tier.currentScore < tier.totalScore)
        {
            return false;
        }

        if (CountsPurchases)
        {
            CarryOver(tier.currentScore - tier.totalScore);
        }

        var isNews = !tier.targetCompleted;
        tier.currentScore = tier.totalScore;
        tier.targetCompleted = true;
        toDayDone = true;
        return isNews;
    }

    /// <summary>Opens a daily tier for a new day; it starts over when the last day's share was not done.</summary>
    public void BeginDay()
    {
        if (!TakesProgress || !Tier.IsDaily)
        {
            return;
        }

        if (!toDayDone)
        {
            Tier.currentScore = 0;
            Tier.subCurrentScore = 0;
        }

        toDayDone = false;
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
            toDayDone = false;
        }

        completed = star == targetCount;
    }

    private void CarryOver(float surplus)
    {
        foreach (var later in target.Take(targetCount).Skip(star + 1))
        {
            var taken = Math.Min(surplus, later.totalScore - later.currentScore);
            later.currentScore += taken;
            later.targetCompleted = later.currentScore >= later.totalScore;
            surplus -= taken;
        }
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
