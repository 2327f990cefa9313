namespace Pexlor;

/// <summary>The web addresses that the settings name. One that is missing, or is no web address, is null; whatever would lead there stays hidden.</summary>
public static class StoreLinks
{
    public static string? Review => Web(Settings.review_page_url) ?? Web(Settings.store_page_url);

    public static string? Update => Web(Settings.update_page_url) ?? Web(Settings.store_page_url);

    public static bool HasOtherGames => Web(Settings.other_games_store_url) is not null;

    private static RemoteConfig Settings => FirebaseController.remoteConfig;

    /// <summary>The page of another game. Its id and campaign come from downloaded lists, so neither can add to the address.</summary>
    public static string? OfGame(string id, string? campaign = null)
    {
        var referrer = campaign is null ? "" : $"&referrer={Uri.EscapeDataString($"utm_source=GAME&utm_campaign={campaign}")}";
        return Web(Settings.other_games_store_url) is { } store ? $"{store}{(store.Contains('?') ? '&' : '?')}id={Uri.EscapeDataString(id)}{referrer}" : null;
    }

    public static void Open(string? address)
    {
        if (address is not null)
        {
            Platform.Current.OpenUrl(address);
        }
    }

    private static string? Web(string address) => Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https" ? address : null;
}
