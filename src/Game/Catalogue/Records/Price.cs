namespace Pexlor;

/// <summary>What a picture costs once the day's free one is taken, or what a whole pack costs.</summary>
public readonly record struct Price(int Tag, int Value)
{
    private const int CoinsWithoutVideos = 70;

    public Currency? Currency => Tag switch
    {
        PriceTag.Coins => Pexlor.Currency.Coins,
        PriceTag.Tickets => Pexlor.Currency.Tickets,
        _ => null,
    };

    /// <summary>The drawing of its currency.</summary>
    public string Art => Tag == PriceTag.Coins ? "coin" : "ticket";

    public bool IsVideo => Tag == PriceTag.Video;

    /// <summary>It costs nothing on any day.</summary>
    public bool IsNothing => Currency is null && !IsVideo;

    public static Price Of(DiscoveryALLDataImageList item)
    {
        var settings = FirebaseController.remoteConfig;
        var tag = item.IsPack ? item.OrignalTag : item.PremiumFlag;
        if (settings.AllVideoBtnOnOff == 0 && (tag == PriceTag.Video || (!item.IsPack && tag != PriceTag.Free)))
        {
            return new(PriceTag.Coins, CoinsWithoutVideos);
        }

        return tag >= PriceTag.Quota && settings.disc_subfreesubcat_price.Split(',') is [var value, var quotaTag, ..]
            ? new(quotaTag.TryParseInt(), value.TryParseInt())
            : new(tag, item.PremiumValue);
    }
}
