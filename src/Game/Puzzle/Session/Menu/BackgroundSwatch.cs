namespace Pexlor;

/// <summary>A sample of one background, with its price while it is locked and a tick while it is in use.</summary>
public sealed class BackgroundSwatch : Component
{
    private const int PictureSide = 480;

    [Child("Picture")] private RawImage picture = null!;
    [Child("VIPBadge")] private Node vipBadge = null!;
    [Child("border_a")] private Node inUseMark = null!;
    [Child("btn-buy")] private Node priceTag = null!;
    [Child("btn-buy/img-coins")] private Node coin = null!;
    [Child("btn-buy/img-tickets")] private Node ticket = null!;
    [Child("btn-buy/txt-costValue")] private Text price = null!;

    public GamePlayBackgroundDetails Background { get; set; } = null!;

    public void Refresh()
    {
        vipBadge.ActiveSelf = Background.isBackgroundVIP;
        inUseMark.ActiveSelf = Background.isBackgroundInUse;
        priceTag.ActiveSelf = !Background.IsOwned;
        coin.ActiveSelf = Background.Currency == Currency.Coins;
        ticket.ActiveSelf = Background.Currency == Currency.Tickets;

        // The small tag has no room for a mark between the thousands.
        price.SetFigures($"{Background.Price}");
    }

    protected override void Wake()
    {
        Refresh();
        Texture.LoadResource(TableBackground.PathOf(Node.Name), PictureSide, ShowPicture);
    }

    protected override void Destroyed() => picture.Texture?.Dispose();

    private void ShowPicture(Texture? texture)
    {
        if (IsDestroyed)
        {
            texture?.Dispose();
        }
        else
        {
            picture.Texture = texture;
        }
    }
}
