namespace Pexlor;

/// <summary>The notice of a reached tier. It takes no input.</summary>
public sealed class AchievementNotification : Component
{
    private static readonly Weak<AchievementNotification> Current = new();

    [Child("Place/Card/Emblem")] private EmblemView emblem = null!;
    [Child("Place/Card/Lines/Title")] private Text titelText = null!;
    [Child("Place/Card/Lines/Goal")] private Text disText = null!;

    public static AchievementNotification? Instance => Current.Value;

    public static Node Show(Achievements achievement, Ach_Target tier)
    {
        Sound.Play("notice");
        var notice = Template.Spawn<AchievementNotification>(nameof(AchievementNotification), StackManager.Instance.UICanvas, nameof(AchievementNotification));
        notice.emblem.Show(achievement.Id);
        notice.titelText.SetId(achievement.title);
        notice.disText.ShowGoal(tier);
        Current.Value = notice;
        return notice.Node;
    }
}
