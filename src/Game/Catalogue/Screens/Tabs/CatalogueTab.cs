namespace Pexlor;

/// <summary>A tab that shows the catalogue's lists. It asks for them when it opens, and again when the connection is back.</summary>
public abstract class CatalogueTab : CatalogueView
{
    protected static bool IsOnline => UserProfile.Instance.isInternetAvailable();

    protected override void Enable()
    {
        base.Enable();
        DiscoveryScreenManager.OnListsChanged += Refresh;
        DataBaseManager.OnOnlineChanged += OnOnlineChanged;
    }

    protected override void Disable()
    {
        base.Disable();
        DiscoveryScreenManager.OnListsChanged -= Refresh;
        DataBaseManager.OnOnlineChanged -= OnOnlineChanged;
    }

    protected override void Start() => Ask();

    protected void Ask()
    {
        Catalogue.ReadDownloadImageData();
        Refresh();
    }

    protected void OnLoadingMorePuzzleButtonClick()
    {
        if (!ConnectionLost.OpenIfOffline())
        {
            Ask();
        }
    }

    private void OnOnlineChanged(bool isOnline)
    {
        if (isOnline)
        {
            Ask();
        }
        else
        {
            Refresh();
        }
    }
}
