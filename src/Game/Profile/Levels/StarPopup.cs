namespace Pexlor;

/// <summary>Tells the player's level, league and next reward, above the ladder of all leagues.</summary>
public sealed class StarPopup : Component
{
    private const float AheadAlpha = 0.55f;

    public Text LeagueName { get; set; } = null!;

    public Text Next { get; set; } = null!;

    public PayoutView Reward { get; set; } = null!;

    /// <summary>The hidden pattern of one step of the ladder.</summary>
    public Node Rung { get; set; } = null!;

    protected override void Start()
    {
        var level = UserProfile.Instance.userData.UserRank;
        var isLast = level >= LevelTable.LastLevel;
        LeagueName.SetId(League.Of(level).TextId);
        Next.SetId(isLast ? "txt_lastLevel" : "txt_nextLevelReward", ("###", $"{level + 1}"));
        Reward.Show(new Payout(isLast ? 0 : League.Of(level + 1).LevelUpCoins));
        foreach (var league in League.All)
        {
            var rung = Rung.Copy(name: league.Name);
            var badge = rung.GetBelow<StarImagesManage>()!;
            badge.Level = league.FirstLevel;
            badge.Node.Group().Alpha = level >= league.FirstLevel ? 1 : AheadAlpha;
            rung.Child("Name")!.Get<Text>()!.SetId(league.TextId);
            rung.Child("Current")!.ActiveSelf = league == League.Of(level);
        }
    }
}
