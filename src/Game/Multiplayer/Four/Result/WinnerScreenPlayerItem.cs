using System.Collections;

namespace Pexlor;

/// <summary>One place of the ranking: who, with how many points, and what they win. The player's own row offers more for a video.</summary>
public sealed class WinnerScreenPlayerItem : Component
{
    private const string OffersKey = "isVideoBtnPopupShow";

    [Child("Line/Place")] private Text place = null!;
    [Child("Line/Frame")] private Image userFram = null!;
    [Child("Line/Portrait/Art")] private Image userpic = null!;
    [Child("Line/Portrait/Crown")] private Node VIPBadgeIcon = null!;
    [Child("Line/Name")] private Text nikName = null!;
    [Child("Line/Score")] private Text ScoreTxt = null!;
    [Child("Line/Share/Amount")] private Text coinCount = null!;
    [Child("Own")] private Node localPlayerBg = null!;
    [Child("Offer")] private Node offer = null!;
    [Child("Offer/videoBtn")] private Node videoBtn = null!;
    [Child("Offer/videoBtn/Label")] private Text videoBtnText = null!;
    [Child("Offer/videoBtnPopup")] private Node videoBtnPopup = null!;

    private MatchSeat seat = null!;
    private int videocoinValue;

    [Child("Line/Response")]
    public ChatBubble OtherPlayerResponse { get; private set; } = null!;

    [Child("Line/Share/Coin")]
    public Node Coin { get; private set; } = null!;

    /// <summary>The height that the offer adds to the row.</summary>
    public float OfferHeight { get; set; }

    private WinnerScreen Screen => Node.GetAbove<WinnerScreen>()!;

    public void Init(MatchSeat taken, int share, int index, bool isOwn)
    {
        var player = (seat = taken).Profile;
        place.Value = $"{index + 1}";
        userFram.Color = Theme.Color(taken.Color);
        userpic.Art = player.Portrait;
        VIPBadgeIcon.ActiveSelf = player.IsVip;
        nikName.Value = isOwn ? PublicProfile.OfPlayerByName().Name : player.Name;
        ScoreTxt.SetId("txt_matchPoints", ("###", $"{taken.Player.score}"));
        coinCount.SetFigures($"{share:N0}");
        localPlayerBg.ActiveSelf = isOwn;
        videocoinValue = isOwn ? share * FirebaseController.remoteConfig.FourPlayer_WinnerscreenVideoCoinPercentageList.ElementAtOrDefault(index) / 100 : 0;
        if (videocoinValue > 0 && RewardedAdListener.AreVideosOffered)
        {
            StartRoutine(onVedioButtonDisplay());
        }
    }

    /// <summary>Gives the row the winner's gold.</summary>
    public void Crown()
    {
        Node.Child("winner_effect")!.ActiveSelf = true;
        place.Node.ActiveSelf = false;
    }

    protected override void Enable()
    {
        GameController.OnChatMessageReceived += OnChatMessageReceived;
        SettingsScreen.OnCrownChanged += OnCrownChanged;
    }

    // The bubble stands where the prize does, unless the row has room for both.
    protected override void LateUpdate() => coinCount.Node.Parent!.Group().Alpha = OtherPlayerResponse.Message is null || Canvas.IsWide ? 1 : 0;

    protected override void Disable()
    {
        GameController.OnChatMessageReceived -= OnChatMessageReceived;
        SettingsScreen.OnCrownChanged -= OnCrownChanged;
    }

    // The result leads to the settings.
    private void OnCrownChanged()
    {
        if (localPlayerBg.ActiveSelf)
        {
            VIPBadgeIcon.ActiveSelf = SettingsScreen.ShowsCrown;
        }
    }

    private void OnChatMessageReceived(string id)
    {
        if (ChatMessage.Parse(id, from: seat.Player.userUID) is { } message)
        {
            OtherPlayerResponse.Show(message);
        }
    }

    private IEnumerator onVedioButtonDisplay()
    {
        yield return Wait.Seconds(1.7);
        yield return Wait.Until(() => !Screen.IsBusy);
        Sound.Play("coin");
        videoBtnText.SetId("txtGetCoins", ("###", videocoinValue.ToString("N0", Localisation.Numbers)));
        ShowOffer(true);

        // One lesson at a time: that of the first chest goes before.
        if (Screen.DoEnableChestHelpFlow)
        {
            yield break;
        }

        var offers = Prefs.GetInt(OffersKey);
        Prefs.SetInt(OffersKey, offers + 1);
        videoBtnPopup.ActiveSelf = offers % 2 == 1;
        if (offers == 0 && FirebaseController.remoteConfig.FourPlayer_isShowWinnerscreenBlackVideoHelp == 1)
        {
            Screen.doLevelUpCall = true;
            yield return Wait.Seconds(0.7);
            var help = Screen.doLeaveRoom ? WinnerVideoHelpScreen.Show(Screen.Node, [videoBtn], _ => OnVideoButtonPressed()) : null;
            yield return Wait.Until(() => help.OrNull() is null);
            Screen.doLevelUpCall = false;
        }
    }

    private void ShowOffer(bool isShown)
    {
        if (offer.ActiveSelf != isShown)
        {
            offer.ActiveSelf = isShown;
            Node.Size += new Vector2(0, isShown ? OfferHeight : -OfferHeight);
        }
    }

    private void OnVideoButtonPressed()
    {
        ShowOffer(!UserProfile.Instance.isInternetAvailable());
        RewardedAdListener.Instance.Watch(this, AdPlacement.Other, () =>
        {
            VideoRewards.Pay(Currency.Coins, videocoinValue);
            PurchaseSuccessfulCommon.ShowCoins(videocoinValue);
        });
    }

    private void OnOpponentProfileViewButtonPressed()
    {
        if (Screen.doLeaveRoom)
        {
            OpponentProfileFourPopup.Open(seat.Profile);
        }
    }
}
