namespace Pexlor;

/// <summary>Shows the present language's version of a picture, where there is one.</summary>
public sealed class LocaleImage : Component
{
    public string imageID = "";
    public string loadFolderName = "";

    /// <summary>Whether the object takes the picture's own size.</summary>
    public bool doOverrideNativeSize;

    protected override void Enable()
    {
        LocaleManager.OnLocaleChangedEvent += OnLocaleChanged;
        OnLocaleChanged(null);
    }

    protected override void Disable() => LocaleManager.OnLocaleChangedEvent -= OnLocaleChanged;

    private void OnLocaleChanged(Locale? locale)
    {
        if (LocaleManager.Instance?.GetSpriteFromID(loadFolderName, imageID) is not { } picture)
        {
            return;
        }

        Node.Get<Image>()?.Picture = picture;
        if (doOverrideNativeSize && Texture.Shared(picture) is { } texture)
        {
            Node.Size = texture.Size;
        }
    }
}
