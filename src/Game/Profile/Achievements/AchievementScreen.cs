/*
 * Spawns one row per listed achievement at the start, then keeps the rows, the counter and the bar
 * in step with the profile for as long as it is enabled. Later changes only refresh the rows, so
 * their order stays that of the start. A row's button collects its tier: the rewards then fly at
 * once, or a video popup opens and the row celebrates when that closes.
 */
namespace Pexlor;

/// <summary>The list of achievements, with those that have a reward waiting at its top.</summary>
public sealed class AchievementScreen : Component
{
    private readonly List<AchievementRow> rows = [];

    [Child("Sheet/List/Viewport/Content")] private Node list = null!;
    [Child("Sheet/Status/Progress/Label")] private Text achStatus = null!;
    [Child("Sheet/Status/Progress/Fill")] private Image statusBar = null!;

    protected override void Enable() => UserProfile.OnAchievementsChanged += Refresh;

    protected override void Disable() => UserProfile.OnAchievementsChanged -= Refresh;

    protected override void Start()
    {
        var profile = UserProfile.Instance;
        // False sorts before true: descending puts waiting rewards first, ascending puts completed
        // awards last.
        foreach (var achievement in profile.ListedAchievements.OrderByDescending(it => it.CanCollect).ThenBy(it => it.completed))
        {
            // The number is the place in achDetails, not the sorted one, so the third entry there
            // stays ach-3 wherever it is shown.
            var name = $"ach-{profile.achDetails.IndexOf(achievement) + 1}";
            rows.Add(Template.Spawn<AchievementRow>("Profile/AchievementRow", list, name, row => row.Achievement = achievement));
        }

        Refresh();
    }

    private void Refresh()
    {
        var completed = rows.Count(row => row.Achievement.completed);
        achStatus.SetId("txt_awardsCount", ("###", $"{completed} / {rows.Count}"));
        // Without rows this is 0 / 1, an empty bar, and no division by zero; 3 of 12 give 0.25.
        statusBar.FillAmount = (float)completed / Math.Max(rows.Count, 1);
        rows.ForEach(row => row.Refresh());
    }

    private void OnCollectButton(Node button)
    {
        var row = button.GetAbove<AchievementRow>()!;
        if (row.Collect() is not { } tier)
        {
            return;
        }

        if (FirebaseController.remoteConfig.AllVideoBtnOnOff == 0)
        {
            row.Rewards.Fly(tier.Payout, Node);
            row.Celebrate();
            return;
        }

        StackManager.Instance.SpawnUIScreen<AchievementCollectVideo>(nameof(AchievementCollectVideo), popup =>
        {
            popup.Achievement = row.Achievement;
            popup.Tier = tier;
            popup.Closed += () => OnReawrdVideoScreenBack(row);
        });
    }

    private void OnReawrdVideoScreenBack(AchievementRow row)
    {
        if (IsLive)
        {
            row.Celebrate();
        }
    }
}
