namespace Pexlor;

/// <summary>Opens the shop's screens for the rest of the game, which need not know them.</summary>
public sealed class ShopKeeper : Component
{
    protected override void Enable()
    {
        UserProfile.OnShortOf += CurrencyShop.OpenShortOf;
        GamePlayBGManager.OnBought += ShowTable;
    }

    protected override void Disable()
    {
        UserProfile.OnShortOf -= CurrencyShop.OpenShortOf;
        GamePlayBGManager.OnBought -= ShowTable;
    }

    private static void ShowTable(GamePlayBackgroundDetails bought) => PurchaseSuccessfulCommon.ShowItem(bought, use: null);
}
