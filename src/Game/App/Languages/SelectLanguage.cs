namespace Pexlor;

/// <summary>The popup with all languages: the present one first, then English, then the others.</summary>
public sealed class SelectLanguage : Component
{
    [Child("MainContent/Card/List/Viewport/Content/Language")] private Node langaugeButtonTemplate = null!;

    private readonly List<Node> rows = [];

    protected override void Wake()
    {
        if (LocaleManager.Instance is { } manager)
        {
            CreateLanguageList(manager);
        }
    }

    protected override void Enable() => LocaleManager.OnLocaleChangedEvent += OnLocaleChanged;

    protected override void Disable() => LocaleManager.OnLocaleChangedEvent -= OnLocaleChanged;

    private void CreateLanguageList(LocaleManager manager)
    {
        foreach (var locale in manager.locales.Where(locale => locale.isAvailable))
        {
            var row = langaugeButtonTemplate.Copy();
            row.Name = locale.languageName;
            row.Child("Text-LangName")!.Get<Text>()!.Value = locale.ReadableTitle;
            rows.Add(row);
        }

        // Ordered only once: after a pick, every row stays where the pointer found it.
        MoveToFront(LocaleManager.English);
        MoveToFront(manager.currentLocale?.languageName);
        OnLocaleChanged(manager.currentLocale);
    }

    private void OnLanguageSelected(Node row)
    {
        if (LocaleManager.Instance is { } manager && manager.GetLocaleFromName(row.Name) is { HasFont: false } unreadable)
        {
            OnLocaleChanged(manager.currentLocale);
            Toast.Show("txt_languageWithoutFont", ("###", unreadable.ReadableTitle));
            return;
        }

        Prefs.SetInt("systemLanguageOnLaunch", 1);
        LocaleManager.Instance?.ChangeLocale(row.Name);
        if (AudioManager.SoundStatus)
        {
            UIAudioController.Instance.thisAudioSource.Play();
        }
    }

    private void OnLocaleChanged(Locale? locale)
    {
        foreach (var row in rows)
        {
            row.Child("Toggle")!.Get<Toggle>()!.Show(row.Name == locale?.languageName);
        }
    }

    private void MoveToFront(string? languageName) => rows.Find(row => row.Name == languageName)?.SiblingIndex = 0;
}
