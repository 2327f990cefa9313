namespace Pexlor;

/// <summary>The day's free picture is taken: tells when the next one comes, and offers a picture at its price until then.</summary>
public sealed class DisFreeImagePopup : CatalogueView
{
    public const string ScreenName = "SubscriptionReward-1";

    private const string Card = "MainContent/Card/";

    [Child(Card + "Title/Ribbon/Label")] private Text title = null!;
    [Child(Card + "Preview/Photo/img_photo")] private CheckObjVisible photo = null!;
    [Child(Card + "Message")] private Text message = null!;
    [Child(Card + "Timer")] private Node timer = null!;
    [Child(Card + "Timer/txt_timer")] private Text txt_timer = null!;
    [Child(Card + "Offer")] private Node offer = null!;
    [Child(Card + "btn_buy")] private PriceButton buy = null!;

    private DiscoveryALLDataImageList picture = new();

    private static bool IsTimerFinished => FreePictureQuota.Left > 0;

    public static void Open(DiscoveryALLDataImageList picture) => StackManager.Instance.SpawnUIScreen<DisFreeImagePopup>(ScreenName, popup => popup.picture = picture);

    protected override void Enable()
    {
        base.Enable();
        DiscSubscriptionFreeImgTimer.OnSubscriptionFreeImgTimerUpdateEvent += ShowTime;
        Sound.Play("notice", delay: 0.1f);
        photo.Show(picture);
        Refresh();
    }

    protected override void Disable()
    {
        base.Disable();
        DiscSubscriptionFreeImgTimer.OnSubscriptionFreeImgTimerUpdateEvent -= ShowTime;
    }

    protected override void Refresh()
    {
        message.Node.ActiveSelf = timer.ActiveSelf = offer.ActiveSelf = FreePictureQuota.Limit > 0;
        title.Id = FreePictureQuota.Limit > 0 ? "txtFreeImages" : "txt_downloadPhoto";
        message.SetId(IsTimerFinished ? "txt_freePicturesBack" : "txt_freePicturesUsed", ("###", $"{FreePictureQuota.Limit}"));
        timer.Group().Alpha = IsTimerFinished ? 0.4f : 1;
        ShowTime(DiscSubscriptionFreeImgTimer.Countdown);
        buy.Show(picture);
    }

    private void ShowTime(string countdown) => txt_timer.Value = IsTimerFinished ? CountdownText.Of(TimeSpan.Zero) : countdown;

    private void OnButonBuyPressed()
    {
        if (TakeIfFree())
        {
            return;
        }

        if (Price.Of(picture).IsVideo)
        {
            RewardedAdListener.Instance.Watch(this, AdPlacement.Other, OnVideoAdCompleted, new(OnBoughtInsteadOfVideo, TakeIfFree));
            return;
        }

        StackManager.Instance.Close(Node);
        DownloadConfirmationPopup.Open(picture);
    }

    private bool TakeIfFree()
    {
        var isFree = Catalogue.StartDownLoad(picture);
        if (isFree)
        {
            StackManager.Instance.Close(Node);
        }

        return isFree;
    }

    private void OnVideoAdCompleted()
    {
        StackManager.Instance.Close(Node);
        Catalogue.Downloads.OnVideoAdCompleted(picture);
    }

    private void OnBoughtInsteadOfVideo(int price)
    {
        StackManager.Instance.Close(Node);
        Catalogue.Downloads.OnBoughtInsteadOfVideo(picture, price);
    }
}
