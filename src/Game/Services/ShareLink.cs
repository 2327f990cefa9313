namespace Pexlor;

/// <summary>The link that carries a picture's name to a friend.</summary>
public static class ShareLink
{
    private const int PrefixLength = 2;

    public static string To(string shareName) => $"{FirebaseController.remoteConfig.share_link_url.TrimEnd('/')}/?data=a_{Uri.EscapeDataString(shareName)}";

    /// <summary>Whether a link means to name a photo, be it cut off after that.</summary>
    public static bool IsToPhoto(string link) => link.Contains("?data=", StringComparison.Ordinal);

    /// <summary>The value of the link's first query key without its two leading characters; empty when there is none.</summary>
    public static string ValueOf(string link)
    {
        var query = link.IndexOf('?');
        if (query < 0 || link[query..].Split('&', '#')[0].Split('=') is not [_, { Length: > PrefixLength } value, ..])
        {
            return "";
        }

        return Uri.UnescapeDataString(value[PrefixLength..]);
    }
}
