using System.Collections;

namespace Pexlor;

/// <summary>One achievement in the list: its tier, progress, rewards and stars.</summary>
public sealed class AchievementRow : Component
{
    private const float StarSeconds = 0.3f;
    private const float BarSeconds = 0.5f;

    [Child("Due")] private Node dueMark = null!;
    [Child("Emblem")] private EmblemView emblem = null!;
    [Child("text-contents/txt-title")] private Text title = null!;
    [Child("text-contents/txt-desc")] private Text goal = null!;
    [Child("progress-content/Fill")] private Image bar = null!;
    [Child("progress-content/Label")] private Text score = null!;
    [Child("reward-content")] private Node rewardContent = null!;
    [Child("reward-content/RewardPanel")] private PayoutView rewards = null!;
    [Child("reward-content/btn-collect")] private Button collectButton = null!;
    [Child("img-checkmark")] private Node checkMark = null!;
    [Child("stars-content")] private Node stars = null!;

    private bool isCollecting;

    public Achievements Achievement { get; set; } = null!;

    public PayoutView Rewards => rewards;

    // A completed achievement shows all stars, however many tiers it had.
    private int StarsEarned => Achievement.completed ? stars.Children.Count : Achievement.star;

    /// <summary>Pays the reached tier. The row goes on showing that tier until <see cref="Celebrate"/> has run.</summary>
    public Ach_Target? Collect()
    {
        if (isCollecting || !Achievement.CanCollect)
        {
            return null;
        }

        isCollecting = true;
        collectButton.Interactable = false;
        return UserProfile.Instance.UpdateAchievementsData(Achievement.Id);
    }

    public void Celebrate() => StartRoutine(OnAchievementCollectAnim());

    public void Refresh()
    {
        if (isCollecting)
        {
            return;
        }

        var tier = Achievement.Tier;
        goal.ShowGoal(tier);
        score.ShowScore(tier);
        bar.FillAmount = tier.Progress;
        rewards.Show(tier.Payout);
        collectButton.Interactable = Achievement.CanCollect;
        rewardContent.ActiveSelf = !Achievement.completed;
        checkMark.ActiveSelf = Achievement.completed;
        dueMark.ActiveSelf = Achievement.CanCollect;
        for (var i = 0; i < stars.Children.Count; i++)
        {
            LitStar(i).ActiveSelf = i < StarsEarned;
        }
    }

    protected override void Start()
    {
        emblem.Show(Achievement.Id);
        title.SetId(Achievement.title);
        Refresh();
    }

    private static void PopIn(Node node)
    {
        node.ActiveSelf = true;
        node.Scale = Vector2.Zero;
        node.ScaleTo(1, StarSeconds).Eased(Ease.BackOut);
        Effects.Spawn("sparkle", node.Parent!, node.LocalPosition, scale: 0.7f);
    }

    private Node LitStar(int index) => stars.Children[index].Child("enable-star")!;

    private IEnumerator OnAchievementCollectAnim()
    {
        yield return Wait.Seconds(StarSeconds);
        for (var i = Achievement.star - 1; i < Math.Min(StarsEarned, stars.Children.Count); i++)
        {
            Sound.Play("star");
            PopIn(LitStar(i));
            yield return Wait.Seconds(StarSeconds);
        }

        if (Achievement.completed)
        {
            Sound.Play("check");
            PopIn(checkMark);
        }
        else
        {
            Sound.Play("bar-fill");
            yield return bar.FillTo(Achievement.Tier.Progress, BarSeconds);
        }

        isCollecting = false;
        Refresh();
    }
}
