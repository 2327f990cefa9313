namespace Pexlor;

/// <summary>One portrait or table in its shop: for sale, owned or in use.</summary>
public sealed class BelongingCard : Component
{
    [Child("photo")] private BelongingPicture photo = null!;
    [Child("txt-title")] private Text title = null!;
    [Child("img-vip")] private Node vip = null!;
    [Child("btn-buy")] private Node buy = null!;
    [Child("btn-buy/Art")] private Image currency = null!;
    [Child("btn-buy/Label")] private Text price = null!;
    [Child("btn-use")] private Node use = null!;
    [Child("using-content")] private Node inUse = null!;

    public IBelonging Item { get; set; } = null!;

    public void Refresh()
    {
        inUse.ActiveSelf = Item.IsInUse;
        use.ActiveSelf = Item is { IsOwned: true, IsInUse: false };
        buy.ActiveSelf = Item is { IsOwned: false, IsInUse: false };
    }

    protected override void Wake()
    {
        if (Item is null)
        {
            return;
        }

        photo.Show(Item);
        if (BelongingPicture.AccountPictureFor(Item) is null)
        {
            title.SetId(Item.TitleId);
        }
        else
        {
            title.Value = FacebookManager.Instance.meName;
        }

        vip.ActiveSelf = Item.IsVip;
        currency.Art = Item.Currency == Currency.Tickets ? "ticket" : "coin";
        price.SetFigures($"{Item.Price:N0}");
        Refresh();
    }

    private void OnBuyButtonClicked() => Node.GetAbove<BelongingShop>()!.Buy(Item);

    private void OnUseButtonPressed() => Node.GetAbove<BelongingShop>()!.PutInUse(Item);
}
