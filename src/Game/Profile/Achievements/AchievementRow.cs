using System.Collections;

namespace Pexlor;

/// <summary>One achievement in the list: its tier, progress, rewards and stars.</summary>
public sealed class AchievementRow : Component
{
    private const float StarSeconds = 0.3f;
    private const float BarSeconds = 0.5f;
    private const float Margin = 20;
    private const float RoomForButton = 246;

    [Child("Due")] private Node dueMark = null!;
    [Child("Emblem")] private EmblemView emblem = null!;
    [Child("text-contents")] private Node words = null!;
    [Child("text-contents/txt-title")] private Text title = null!;
    [Child("text-contents/txt-desc")] private Text goal = null!;
    [Child("progress-content/Fill")] private Image bar = null!;
    [Child("progress-content/Label")] private Text score = null!;
    [Child("reward-content")] private Node rewardContent = null!;
    [Child("reward-content/RewardPanel")] private PayoutView rewards = null!;
    [Child("reward-content/btn-collect")] private Node collectButton = null!;
    [Child("reward-content/btn-collect/RewardPanel")] private PayoutView rewardsOnButton = null!;
    [Child("img-checkmark")] private Node checkMark = null!;
    [Child("stars-content")] private Node stars = null!;

    private bool isCollecting;

    public Achievements Achievement { get; set; } = null!;

    /// <summary>From where a collected reward sets out.</summary>
    public PayoutView Rewards => rewardsOnButton;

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
        collectButton.ActiveSelf = false;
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
        rewardsOnButton.Show(tier.Payout);
        collectButton.ActiveSelf = Achievement.CanCollect;
        rewards.Node.ActiveSelf = !Achievement.CanCollect;
        rewardContent.ActiveSelf = !Achievement.completed;
        checkMark.ActiveSelf = Achievement.completed;
        dueMark.ActiveSelf = Achievement.CanCollect;
        MakeRoom();
        for (var i = 0; i < stars.Children.Count; i++)
        {
            LitStar(i).ActiveSelf = i < StarsEarned;
        }
    }

    protected override void Enable() => Screen.Resized += MakeRoom;

    protected override void Disable() => Screen.Resized -= MakeRoom;

    protected override void Start()
    {
        emblem.Show(Achievement.Id);
        title.SetId(Achievement.title);
        Refresh();
    }

    // In the low rows of the wide form, the button stands beside the words too.
    private void MakeRoom() => words.OffsetMax = words.OffsetMax with { X = Canvas.IsWide && Achievement.CanCollect ? -RoomForButton : -Margin };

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
