namespace Pexlor;

/// <summary>A list of portraits or tables, to buy and to put in use.</summary>
/// <param name="cardName">What the name of each card begins with; its item's id follows.</param>
public abstract class BelongingShop(string cardName) : Component
{
    private readonly List<BelongingCard> cards = [];

    [Child("MainContent/Sheet/List/Viewport/Content")] private Node scrollContent = null!;

    protected abstract IReadOnlyList<IBelonging> Items { get; }

    public void Buy(IBelonging item)
    {
        if (UserProfile.Instance.TryBuy(item))
        {
            Refresh();
            PurchaseSuccessfulCommon.ShowItem(item, use: () => PutInUse(item));
        }
    }

    public void PutInUse(IBelonging item)
    {
        Use(item);
        Refresh();
        Sound.Play("check");
    }

    protected abstract void Use(IBelonging item);

    // The order is settled once, so that nothing moves under the pointer after a purchase.
    protected override void Wake()
    {
        foreach (var item in BelongingOrder.Of(Items))
        {
            cards.Add(Template.Spawn<BelongingCard>("Shop/BelongingCard", scrollContent, cardName + item.Id, card => card.Item = item));
        }
    }

    private void Refresh() => cards.ForEach(card => card.Refresh());
}
