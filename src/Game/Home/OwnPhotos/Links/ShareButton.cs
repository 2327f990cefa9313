namespace Pexlor;

/// <summary>The button that shares a photo. While it promises coins, a share that succeeds pays them, once.</summary>
public sealed class ShareButton : Component
{
    /// <summary>1 from the making of a photo until a share has been paid for.</summary>
    public const string OfferKey = "OwnPuzzleShareCoinsFlag";

    private const int Coins = 20;

    [Child("Offer")] private Node offer = null!;
    [Child("Offer/Label")] private Text ShareCoinsText = null!;

    private bool promisesCoins;

    public event Action? OnPaid;

    public void Offer(bool withCoins)
    {
        promisesCoins = offer.ActiveSelf = withCoins;
        ShareCoinsText.Value = $"+{Coins}";
    }

    public void Share(PhotoName photo) => PhotoSharing.Share(photo, onShared: FreeCoinButton);

    private void FreeCoinButton()
    {
        if (!promisesCoins)
        {
            return;
        }

        promisesCoins = false;
        UserProfile.SaveTogether(() =>
        {
            UserProfile.AddCoins(Coins);
            UserProfile.Instance.CountFreeCoins();
            Prefs.SetInt(OfferKey, 0);
        });
        if (!IsDestroyed)
        {
            Offer(withCoins: false);
            CoinFlight.Play(Currency.Coins, Coins, Node, Node.GetAbove<ScreenStyle>()!.Node);
            Runtime.Raise(OnPaid, this);
        }
    }
}
