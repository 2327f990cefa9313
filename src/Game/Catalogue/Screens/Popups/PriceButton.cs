namespace Pexlor;

/// <summary>On a button with an icon, a drawing and a label: what it takes to get a picture or pack, or how far its download is.</summary>
public sealed class PriceButton : Component
{
    [Child("Icon")] private Image icon = null!;
    [Child("Art")] private Image currency = null!;
    [Child("Label")] private Text label = null!;

    public void Show(DiscoveryALLDataImageList item)
    {
        var catalogue = DiscoveryScreenManager.Instance;
        var (state, price) = (catalogue.StateOf(item), Price.Of(item));
        var isDue = catalogue.Downloads.IsPriceDue(item);
        Node.Get<Button>()!.Interactable = state != PictureState.Downloading;
        currency.Node.ActiveSelf = isDue && price.Currency is not null;
        currency.Art = price.Art;
        icon.Node.ActiveSelf = state == PictureState.ToFetchAgain || (isDue && price.IsVideo);
        icon.Icon = isDue ? "movie-play" : "download";
        if (currency.Node.ActiveSelf)
        {
            label.SetFigures($"{price.Value:N0}");
        }
        else if (catalogue.Downloads.PackOf(item) is { } download)
        {
            label.Value = $"{download.ImageDownLoadCount}/{download.Total}";
        }
        else
        {
            label.Id = state switch
            {
                PictureState.Downloading => "txt_downloading",
                PictureState.Owned => "txt_done",
                PictureState.ToFetchAgain => "txtDownloadBtn",
                _ => icon.Node.ActiveSelf ? "txt_watch" : catalogue.Downloads.IsFreeToday(item) ? "txt_freeToday" : "txt_free",
            };
        }
    }
}
