namespace Pexlor;

/// <summary>Shows the reward of a tier that was just collected and paid; for a first tier it offers a video for more.</summary>
public sealed class AchievementCollectVideo : Component
{
    private const float FlightDelay = 0.45f;

    [Child("MainContent/Card/Title/Ribbon/Label")] private Text TitleText = null!;
    [Child("MainContent/Card/Head/Emblem")] private EmblemView emblem = null!;
    [Child("MainContent/Card/Name")] private Text achievementName = null!;
    [Child("MainContent/Card/Rewards/RewardPanel")] private PayoutView rewards = null!;
    [Child("MainContent/Card/WatchVideoBtn")] private Node WatchVideoBtn = null!;
    [Child("MainContent/Card/WatchVideoBtn/RewardPanel")] private PayoutView offer = null!;
    [Child("MainContent/Card/Answers/NothanksBtn")] private Node NothanksBtn = null!;
    [Child("MainContent/Card/Answers/GreatVideoBtn")] private Node GreatVideoBtn = null!;

    /// <summary>Raised when the popup goes, however it was closed.</summary>
    public event Action? Closed;

    public Achievements Achievement { get => field ?? UserProfile.Instance.achDetails[0]; set; }

    public Ach_Target Tier { get => field ?? Achievement.Tier; set; }

    public bool isVideoBtnShow { get; private set; }

    protected override void Start()
    {
        emblem.Show(Achievement.Id);
        achievementName.SetId(Achievement.title);
        offer.Show(Tier.VideoBonus, isExtra: true);
        OfferVideo(Achievement.star == 1 && RewardedAdListener.AreVideosOffered);
        rewards.Show(Tier.Payout);
        Celebrate(Tier.Payout);
    }

    protected override void Disable() => Closed?.Invoke();

    private void OnVideoButton() => RewardedAdListener.Instance.Watch(this, AdPlacement.Achievement, AdMobAds_OnAdVideoCompleted);

    private void OnShareButton()
    {
        var title = new TextFormation("###", LocalizationExtention.GetTextFromID(Achievement.title));
        var game = new TextFormation("@@@", LocalizationExtention.GetTextFromID("txt_gamename"));
        NativeShareController.ShareWithImage(LocalizationExtention.GetFormattedTextFromID("txtShare_RewardShare", title, game));
    }

    private void AdMobAds_OnAdVideoCompleted()
    {
        OfferVideo(false);
        VideoRewards.Pay(Tier.VideoBonus);
        TitleText.SetId("txt_congratulation");
        rewards.Show(Tier.VideoBonus);
        Celebrate(Tier.VideoBonus);
    }

    private void OfferVideo(bool isOffered)
    {
        isVideoBtnShow = isOffered;
        WatchVideoBtn.ActiveSelf = isOffered;
        NothanksBtn.ActiveSelf = isOffered;
        GreatVideoBtn.ActiveSelf = !isOffered;
    }

    private void Celebrate(Payout paid)
    {
        Sound.Play("reward");
        rewards.Fly(paid, Node, FlightDelay);
    }
}
