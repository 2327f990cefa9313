namespace Pexlor;

/// <summary>Shows the player's id in short, and copies the whole of it at a press.</summary>
public sealed class PlayerIdRow : Component
{
    [Child("Label")] private Text uniqueId = null!;
    [Child("Copy")] private Node copy = null!;

    private static string Shown => GDPRController.GetEncryptedUniqueId(DataBaseManager.Instance.UniqueId);

    protected override void Enable()
    {
        DataBaseManager.OnAWSUniqueIdFatched += Show;
        DataBaseManager.OnProfileLoaded += Refresh;
        LocaleManager.OnLocaleChangedEvent += OnLocaleChanged;
        Show(true);
    }

    protected override void Disable()
    {
        DataBaseManager.OnAWSUniqueIdFatched -= Show;
        DataBaseManager.OnProfileLoaded -= Refresh;
        LocaleManager.OnLocaleChangedEvent -= OnLocaleChanged;
    }

    private static void OnCopyId()
    {
        Platform.Current.ClipboardText = Shown;
        Toast.Show("txt_idCopied");
    }

    private void OnLocaleChanged(Locale locale) => Show(true);

    // A sign-in may have brought another id.
    private void Refresh() => Show(true);

    private void Show(bool isFetched)
    {
        uniqueId.SetId("txtUserId", ("###", DisplayId.Shortened(Shown)));
        copy.ActiveSelf = Shown.Length > 0;
    }
}
