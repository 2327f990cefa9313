/*
 * Adds a coin purchase to the wait for a video that VideoWait runs. Whoever opens it supplies
 * Sale, OnWatched and the placement.
 */
namespace Pexlor;

/// <summary>Waits for the video that unlocks a picture, or offers the picture for coins.</summary>
public sealed class NoVideosCoinBuyImage : VideoWait
{
    /// <summary>
    /// Read once per popup, so the price shown, charged and passed to HandOver is the same.
    /// </summary>
    private readonly int buyCoinValue = Constants.noVideoImageDownloadCoinValue;

    [Child("MainContent/Card/btn_coins/Label")] private Text txtCoinValueBuy = null!;

    public VideoSale? Sale { get; set; }

    public void setPlacement(AdPlacement mPlacement) => LastPlacement = mPlacement;

    protected override void Enable() => txtCoinValueBuy.SetFigures($"{buyCoinValue:N0}");

    private void OnCoinButton()
    {
        // Asked first, so that goods which have become free since the offer are not charged for.
        if (Sale?.TakeIfFree() == true)
        {
            StackManager.Instance.Close(Node);
            return;
        }

        UserProfile.TryPayOrShop(Currency.Coins, buyCoinValue, () =>
        {
            StackManager.Instance.Close(Node);
            Runtime.Raise(Sale?.HandOver, buyCoinValue, this);
        });
    }
}
