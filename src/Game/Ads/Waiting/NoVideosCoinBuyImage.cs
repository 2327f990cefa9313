namespace Pexlor;

/// <summary>Waits for the video that unlocks a picture, or offers the picture for coins.</summary>
public sealed class NoVideosCoinBuyImage : VideoWait
{
    private readonly int buyCoinValue = Constants.noVideoImageDownloadCoinValue;

    [Child("MainContent/Card/btn_coins/Label")] private Text txtCoinValueBuy = null!;

    /// <summary>Hands over the picture for the price that was paid, inside the saved step of the payment.</summary>
    public Action<int>? OnBought { get; set; }

    public void setPlacement(AdPlacement mPlacement) => LastPlacement = mPlacement;

    protected override void Enable() => txtCoinValueBuy.SetFigures($"{buyCoinValue:N0}");

    private void OnCoinButton() => UserProfile.TryPayOrShop(Currency.Coins, buyCoinValue, () =>
    {
        StackManager.Instance.Close(Node);
        Runtime.Raise(OnBought, buyCoinValue, this);
    });
}
