namespace Pexlor;

/// <summary>Asks before a game of a template's strip is opened in the store.</summary>
public sealed class PlayStoreRedirectConfirm : Component
{
    [Child("MainContent/Card/Banner/Picture")] private GamePicture IconImage = null!;

    public string? googleUrl { get; set; }

    /// <summary>Packaged pictures; "owls-banner" belongs to the icon "icon-owls".</summary>
    public string[] Banner_List { get; set; } = [];

    /// <summary>Shows the banner that belongs to an icon, or else the icon itself.</summary>
    public void LoadImage(string icon)
    {
        var key = Path.GetFileName(icon).Split('-').ElementAtOrDefault(1);
        IconImage.ShowResource(Array.Find(Banner_List, banner => Path.GetFileName(banner) == $"{key}-banner") ?? icon);
    }

    private void OnYesButtonPressed()
    {
        StoreLinks.Open(googleUrl);
        StackManager.Instance.Close(Node);
    }
}
