namespace Pexlor;

/// <summary>Announces what the player has just received. It grants nothing.</summary>
public sealed class PurchaseSuccessfulCommon : Component
{
    public const string ScreenName = "Purchase-Successful-Common";

    private const string Card = "MainContent/Card/";
    private const float SoundDelay = 0.3f;

    [Child(Card + "Show")] private Node show = null!;
    [Child(Card + "Show/photo")] private BelongingPicture photo = null!;
    [Child(Card + "Show/musicTrack")] private Image musicTrack = null!;
    [Child(Card + "Show/musicTrack/Note")] private Image musicIcon = null!;
    [Child(Card + "Show/coins")] private Node coins = null!;
    [Child(Card + "Name")] private Text txtPurchasedItemTitle = null!;
    [Child(Card + "Words")] private Text txtDesc = null!;
    [Child(Card + "btn_great/Label")] private Text GreatBtnText = null!;
    [Child("Balances")] private Node coinObject = null!;

    private IBelonging? item;
    private AudioTrackDetails? track;
    private Action? use;
    private int? rewardvalue;

    /// <param name="item">The portrait or table that was bought.</param>
    /// <param name="use">What the main button does; without it the button only closes.</param>
    public static void ShowItem(IBelonging item, Action? use) => Open(popup => (popup.item, popup.use) = (item, use));

    public static void ShowTrack(AudioTrackDetails track) => Open(popup => popup.track = track);

    /// <summary>Coins that are credited already.</summary>
    public static void ShowCoins(int gain) => Open(popup => popup.rewardvalue = gain);

    protected override void Wake()
    {
        photo.Node.ActiveSelf = item is not null;
        coins.ActiveSelf = coinObject.ActiveSelf = rewardvalue is not null;
        musicTrack.Node.ActiveSelf = track is not null;
        GreatBtnText.SetId(use is null ? "txt_great" : "txt_use");
        if (item is not null)
        {
            photo.Show(item);
            txtPurchasedItemTitle.SetId(item.TitleId);
            txtDesc.SetId(item is AvatarDetails ? "txt_portraitIsYours" : "txt_tableIsYours");
        }
        else if (track is not null)
        {
            track.Adorn(musicTrack, musicIcon);
            txtPurchasedItemTitle.SetId(track.TrackName);
            txtDesc.SetId("txt_trackIsYours");
        }
        else
        {
            txtPurchasedItemTitle.SetId("txt_congratulations");
            txtDesc.SetId("txtCoinsBack", ("###", (rewardvalue ?? 0).ToString("N0", Localisation.Numbers)));
        }
    }

    protected override void Start()
    {
        Sound.Play(rewardvalue is null ? "purchase" : "reward", delay: SoundDelay);
        Effects.Spawn("sparkle", show, scale: 2.6f);
        CoinFlight.Play(Currency.Coins, rewardvalue ?? 0, show, Node, delay: 0.5f);
    }

    private static void Open(Action<PurchaseSuccessfulCommon> fill) => StackManager.Instance.SpawnUIScreen(ScreenName, fill);

    private void OnGreatButtonPressed()
    {
        StackManager.Instance.Close(Node);
        use?.Invoke();
    }
}
