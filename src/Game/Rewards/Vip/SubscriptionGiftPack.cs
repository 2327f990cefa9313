namespace Pexlor;

/// <summary>The VIP's screen: what the perks are, and when the next gift and chest come.</summary>
public sealed class SubscriptionGiftPack : Component
{
    public const string ScreenName = "SubscriptionReward";

    [Child("MainContent/Card/Belongings/Words")] private Text txtavatarsBgs = null!;
    [Child("MainContent/Card/Dailies/Words")] private Text txtAdFreeDailyPuzzles = null!;

    protected override void Start()
    {
        var profile = UserProfile.Instance;
        txtavatarsBgs.SetId("txt_avatarsBackgrounds", ("###", $"{profile.avatarDetails.Count(avatar => avatar.IsVip)}"), ("@@@", $"{profile.BGDetails.Count(table => table.IsVip)}"));
        txtAdFreeDailyPuzzles.SetId("txt_adFreeDailyPuzzles");
    }
}
