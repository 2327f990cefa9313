namespace Pexlor;

/// <summary>The notice of a reached tier. It takes no input.</summary>
public sealed class AchievementNotification : Component
{
    private static readonly Weak<AchievementNotification> Current = new();

    [Child("Place/Card/Emblem")] private EmblemView emblem = null!;
    [Child("Place/Card/Lines/Title")] private Text titelText = null!;
    [Child("Place/Card/Lines/Goal")] private Text disText = null!;

    public static AchievementNotification? Instance => Current.Value;

    /// <summary>It would lie over the title of a celebration, the board's menu or a lesson, or over a popup, a bubble or a text that is being read.</summary>
    public static bool IsInTheWay =>
        UserProfile.Instance.isCalledLevelUpScreen || Ground is { IsBusy: true } || StackManager.Instance.PeekScreen()?.Get<INoticeGround>() is { IsBusy: true }
        || StackManager.Instance.PeekScreen()?.Get<ScreenStyle>() is { Kind: ScreenKind.Popup or ScreenKind.Overlay }
        || StackManager.Instance.GameWindowStack.Any(screen => screen.Get<ScreenStyle>() is { HoldsAwards: true });

    private static INoticeGround? Ground => StackManager.Instance.Find(StackManager.BoardName)?.Get<INoticeGround>();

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
