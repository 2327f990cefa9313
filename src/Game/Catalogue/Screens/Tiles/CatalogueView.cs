namespace Pexlor;

/// <summary>Something that mirrors the catalogue, and is told whenever its names or the player's pictures may have changed.</summary>
public abstract class CatalogueView : Component
{
    protected static DiscoveryScreenManager Catalogue => DiscoveryScreenManager.Instance;

    protected abstract void Refresh();

    protected override void Enable()
    {
        DiscoveryScreenManager.ReFreshDiscoveryData += Refresh;
        DiscoveryLocalization.OnChanged += Refresh;
        Localisation.Changed += Refresh;
    }

    protected override void Disable()
    {
        DiscoveryScreenManager.ReFreshDiscoveryData -= Refresh;
        DiscoveryLocalization.OnChanged -= Refresh;
        Localisation.Changed -= Refresh;
    }
}
