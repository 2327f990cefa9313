/*
 * Slides a panel in and changes the card on it at an interval. ShowAds filters and sorts the
 * cards, places the panel and shows the first; from then on Show and ShowNext call each other, one
 * by a timer and the other when its fade ends. Two pictures lie on the panel: the second fades in
 * with the coming card, then the first takes that card over.
 */
namespace Pexlor;

/// <summary>Shows built-in cards for other games in turn, at the edge of a wide window. No screen asks for them.</summary>
public sealed class StaticBannerAdsController : Component
{
    private const float FadeSeconds = 0.6f;
    private const float FullSizeAspect = 1.7f;

    private static readonly BannerPlace UsualButtonPlace = new(MyVerticalAlignment.BOTTOM, MyHorizontalAlignment.CENTER, new(0, 22));

    [Child("MainContent")] private Node content = null!;
    [Child("MainContent/Panel")] private Node AdViewPanel = null!;
    [Child("MainContent/Panel/Picture")] private GamePicture BannerAdsObject = null!;
    [Child("MainContent/Panel/Coming")] private GamePicture BannerAdsObjectDummy = null!;
    [Child("MainContent/Panel/btnPlay")] private Image btnPlay = null!;

    private List<BannerAdDetails> cards = [];
    private BannerAdType currentAdType;

    public float RefreshInterval { get; set; } = 4;

    public BannerAdDetails? currentDisplayedBannerAd { get; private set; }

    /// <summary>Does nothing while a card is showing, or when none has a picture of that shape.</summary>
    public void ShowAds(IEnumerable<BannerAdDetails> all, BannerAdType shape, BannerPlace place)
    {
        if (currentDisplayedBannerAd is not null || !StoreLinks.HasOtherGames)
        {
            return;
        }

        // OrderBy is stable, so cards of equal priority keep the order in which they were given.
        cards = [.. all.Where(card => card.IsEnableForAd && card.Pictures.ContainsKey(shape)).OrderBy(card => card.setPriority)];
        if (cards.Count == 0)
        {
            return;
        }

        currentAdType = shape;
        AdViewPanel.ActiveSelf = true;
        place.Put(AdViewPanel);
        AdViewPanel.Size = shape switch { BannerAdType.SquareBanner => new(360), BannerAdType.VerticalBanner => new(320, 520), _ => new(520, 260) };
        var rest = AdViewPanel.AnchoredPosition;
        // Moves the panel outwards by its own size before it slides back to rest. A square at the
        // bottom has pivot y 0, so 2 * 0 - 1 = -1 and it starts 360 lower; a vertical card at the
        // right starts 320 further right. A horizontal one does not slide.
        AdViewPanel.AnchoredPosition += AdViewPanel.Size * ((2 * AdViewPanel.Pivot) - Vector2.One)
            * shape switch { BannerAdType.SquareBanner => Vector2.UnitY, BannerAdType.VerticalBanner => Vector2.UnitX, _ => Vector2.Zero };
        AdViewPanel.MoveTo(rest, FadeSeconds).Eased(Ease.BackOut);
        Show(cards[0]);
        Resized();
    }

    protected override void Resized()
    {
        content.ActiveSelf = Screen.Aspect is > 1.3f and < 2.3f;
        // Shrinks the panel in narrower windows: an aspect of 1.36 gives 1.36 / 1.7 = 0.8. It
        // never grows beyond 1.
        AdViewPanel.Scale = new(Math.Min(1, Screen.Aspect / FullSizeAspect));
    }

    private void Show(BannerAdDetails card)
    {
        currentDisplayedBannerAd = card;
        BannerAdsObject.ShowResource(card.Pictures[currentAdType]);
        btnPlay.Skin = card.ButtonSkin;
        card.ButtonPlaces.GetValueOrDefault(currentAdType, UsualButtonPlace).Put(btnPlay.Node);
        btnPlay.Node.ScaleTo(1, 0.4f).Eased(Ease.BackOut);
        if (RefreshInterval > 0 && cards.Count > 1)
        {
            Invoke(ShowNext, RefreshInterval);
        }
    }

    private void ShowNext()
    {
        // Wraps round: after the last of three cards, (2 + 1) % 3 is 0.
        var card = cards[(cards.IndexOf(currentDisplayedBannerAd!) + 1) % cards.Count];
        BannerAdsObjectDummy.ShowResource(card.Pictures[currentAdType]);
        BannerAdsObjectDummy.Node.Group().Alpha = 0;
        // The current card changes only when the fade is over, so a press during the fade still
        // opens the old card's game.
        BannerAdsObjectDummy.Node.FadeTo(1, FadeSeconds).OnComplete(() => Show(card));
        btnPlay.Node.ScaleTo(0, 0.3f);
    }

    private void OnCardPressed() => StoreLinks.Open(StoreLinks.OfGame(currentDisplayedBannerAd!.AndroidUrl));
}
