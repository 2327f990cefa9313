namespace Pexlor;

/// <summary>The notice of a reached tier. It takes no input, and keeps clear of the board's tools and tray.</summary>
public sealed class AchievementNotification : Component
{
    private static readonly Weak<AchievementNotification> Current = new();

    [Child("Place")] private Node place = null!;
    [Child("Place/Card/Emblem")] private EmblemView emblem = null!;
    [Child("Place/Card/Title")] private Text titelText = null!;
    [Child("Place/Card/Goal")] private Text disText = null!;

    private bool hasMadeRoom;

    public static AchievementNotification? Instance => Current.Value;

    /// <summary>It would lie over the title of a celebration, or over the board's menu or a lesson.</summary>
    public static bool IsInTheWay =>
        UserProfile.Instance.isCalledLevelUpScreen || Ground is { IsBusy: true };

    /// <summary>The distance from the top beside a board whose tools stand at the sides.</summary>
    public float TopBesideTools { get; set; }

    /// <summary>The distance from the top under a header.</summary>
    public float TopUnderHeader { get; set; }

    /// <summary>The distance from the tray in a tall window, whose free table lies below the board.</summary>
    public float AboveTray { get; set; }

    /// <summary>A popup has its title and its close button where the notice would be, which then lies over the dimmed tabs.</summary>
    private static bool IsOverPopup => StackManager.Instance.PeekScreen()?.Get<ScreenStyle>() is { Kind: ScreenKind.Popup };

    private static INoticeGround? Ground => StackManager.Instance.Find(StackManager.BoardName)?.Get<INoticeGround>();

    public static void Show(Achievements achievement, Ach_Target tier)
    {
        Sound.Play("notice");
        var notice = Template.Spawn<AchievementNotification>(nameof(AchievementNotification), StackManager.Instance.UICanvas, nameof(AchievementNotification));
        notice.emblem.Show(achievement.Id);
        notice.titelText.SetId(achievement.title);
        notice.disText.ShowGoal(tier);
        Current.Value = notice;
    }

    protected override void Enable() => Resized();

    protected override void Update()
    {
        if (IsInTheWay)
        {
            Node.Destroy();
        }
        else if (IsOverPopup && !hasMadeRoom)
        {
            hasMadeRoom = true;
            Resized();
        }
    }

    protected override void Resized()
    {
        var top = Ground switch
        {
            null when IsOverPopup => Node.Height - place.Height,
            null => TopUnderHeader,
            { TrayBelow: { } tray } => Node.Height - tray / Canvas.StageScale - AboveTray - place.Height,
            _ => TopBesideTools,
        };
        place.AnchoredPosition = new Vector2(0, -top);
    }

    private void OnComplete() => Node.Destroy();
}
