namespace Pexlor;

/// <summary>On a button: shows on its child "Badge" how many rewards wait, and hides the badge when none does.</summary>
public sealed class AchievementBadge : Component
{
    [Child("Badge/Label")] private Text count = null!;

    protected override void Enable()
    {
        UserProfile.OnAchievementsChanged += Show;
        Show();
    }

    protected override void Disable() => UserProfile.OnAchievementsChanged -= Show;

    private void Show()
    {
        var waiting = UserProfile.Instance.CollectableAchievements;
        count.Value = waiting.ToString();
        count.Node.Parent!.ActiveSelf = waiting > 0;
    }
}
