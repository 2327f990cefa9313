namespace Pexlor;

/// <summary>The awards of a player whose profile is being looked at: each with the goal that they are working on, or with its tick.</summary>
public sealed class OpponentAchievementScreen : Component
{
    [Child("Sheet/List/Viewport/Content")] private Node list = null!;
    [Child("Sheet/Status")] private Text achStatus = null!;

    /// <summary>That player's list of collected tiers.</summary>
    public string? Collected { get; set; }

    protected override void Start()
    {
        var stars = CollectedTiers.Read(Collected).ToLookup(tier => tier.Id, tier => tier.Stars);
        var awards = UserProfile.Instance.ListedAchievements.Select(award => (Award: award, Stars: stars[award.id].Append(0).Max())).ToList();
        foreach (var (index, (award, reached)) in awards.Index())
        {
            var row = Template.Spawn("Match/AwardRow", list, $"ach-{index + 1}")!;
            row.GetBelow<EmblemView>()!.Show(award.Id);
            row.Find("text-contents/txt-title")!.Get<Text>()!.Id = award.title;
            row.Find("text-contents/txt-desc")!.Get<Text>()!.ShowGoal(award.target[Math.Min(reached, award.targetCount - 1)]);
            row.Child("img-checkmark")!.ActiveSelf = reached >= award.targetCount;
        }

        achStatus.Value = $"({awards.Count(it => it.Stars >= it.Award.targetCount)}/{awards.Count})";
    }
}
