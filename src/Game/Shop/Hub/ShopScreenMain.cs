namespace Pexlor;

/// <summary>The shop's tab: a shelf for each of its screens, and a video.</summary>
public sealed class ShopScreenMain : Component
{
    private const string Shelves = "MainContent/shopContent/";

    [Child(Shelves + "Belongings/btn-avatars/Words/Stock")] private Text portraits = null!;
    [Child(Shelves + "Belongings/btn-backgrounds/Words/Stock")] private Text tables = null!;
    [Child(Shelves + "Video")] private Node video = null!;
    [Child(Shelves + "Video/Note")] private Text videoNote = null!;

    protected override void Enable()
    {
        UserProfile.OnProfileSaved += ShowStock;
        ShowStock(default);
        video.ActiveSelf = RewardedAdListener.AreVideosOffered;
        videoNote.SetId("txt_videoEarns", ("###", $"{VideoRewards.InTheShop(Currency.Coins)}"));
    }

    protected override void Disable() => UserProfile.OnProfileSaved -= ShowStock;

    private static void ShowCount(Text note, IReadOnlyList<IBelonging> items)
    {
        var forSale = BelongingOrder.Of(items).Count(item => !item.IsOwned);
        note.SetId(forSale > 0 ? "txt_shopNew" : "txt_shopAllYours", ("###", $"{forSale}"));
    }

    private void ShowStock(AWSUpdateProfile change)
    {
        ShowCount(portraits, UserProfile.Instance.avatarDetails);
        ShowCount(tables, UserProfile.Instance.BGDetails);
    }

    private void OnWatchVideoButton() => CurrencyShop.Watch(this, Currency.Coins);
}
