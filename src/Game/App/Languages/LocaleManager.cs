namespace Pexlor;

/// <summary>Keeps the player's language and its string table. English stands in for what a table lacks.</summary>
public sealed class LocaleManager : Component
{
    public const string English = "English";

    /// <summary>A text that a language has no use for; an element shows it as nothing.</summary>
    private const string EmptyMark = "@";

    private const string LanguageKey = "CurrentLanguage";
    private const string DeviceChoiceKey = "DefaultLanguage";

    private Dictionary<string, string> englishTable = [];
    private Dictionary<string, string> xDocLocaleDic = [];

    /// <summary>The language whose table is on its way; a later change overtakes it.</summary>
    private Locale? requested;

    /// <summary>Raised once the new language's table is in place.</summary>
    public static event Action<Locale>? OnLocaleChangedEvent;

    public static LocaleManager? Instance { get => field.OrNull(); private set; }

    public IReadOnlyList<Locale> locales { get; private set; } = [];

    /// <summary>None only when not even English could be read.</summary>
    public Locale? currentLocale { get; private set; }

    public static string getSystemLanguage() => SystemLanguage.CodeOf(Platform.Current.Languages.FirstOrDefault());

    /// <summary>The empty text when no table has the id.</summary>
    public string GetTextFromID(string id) => Find(id) ?? "";

    public string GetFormattedTextFromID(string id, TextFormation first, TextFormation second = default) =>
        second.Fill(first.Fill(GetTextFromID(id)));

    /// <summary>The resource path of a picture in the present language, or null when there is none.</summary>
    public string? GetSpriteFromID(string folder, string imageId)
    {
        var path = $"{folder}/{imageId}_{currentLocale?.languageLocale}";
        return Packaged.Exists(path) ? path : null;
    }

    public Locale? GetCurrentLocale() => GetLocaleFromName(Prefs.GetString(LanguageKey, English));

    public Locale? GetLocaleFromName(string name) => locales.FirstOrDefault(locale => locale.languageName == name);

    public Locale? GetLocaleFromCode(string code) =>
        locales.FirstOrDefault(locale => locale.languageLocale.Equals(code, StringComparison.OrdinalIgnoreCase));

    public void ChangeLocale(string languageName) => ChangeLocale(GetLocaleFromName(languageName));

    /// <summary>Loads the table on a worker, then switches. When it cannot be read, the old language stays.</summary>
    public void ChangeLocale(Locale? locale)
    {
        if (locale is null or { languageLocale: "" } || locale == requested)
        {
            return;
        }

        requested = locale == currentLocale ? null : locale;
        if (requested is null)
        {
            return;
        }

        MainQueue.Run(() => LocaleData.ReadTable(locale.languageLocale), table =>
        {
            if (requested == locale && !IsDestroyed)
            {
                Install(locale, table);
            }
        });
    }

    /// <summary>Switches inside the call, as the start does, so that the first frame already speaks the right language.</summary>
    public bool ChangeLocaleNow(Locale? locale) =>
        locale is not null && Install(locale, locale.languageName == English ? englishTable : LocaleData.ReadTable(locale.languageLocale));

    protected override void Wake()
    {
        if (Instance is not null)
        {
            return;
        }

        Instance = this;
        locales = LocaleData.ReadList();
        englishTable = LocaleData.ReadTable("EN") ?? [];
        if (!ChangeLocaleNow(TakeDeviceLanguage()) && !ChangeLocaleNow(GetCurrentLocale()))
        {
            ChangeLocaleNow(GetLocaleFromName(English));
        }
    }

    /// <summary>The computer's language, on the very first launch only.</summary>
    private Locale? TakeDeviceLanguage()
    {
        if (locales.Count == 0 || Prefs.GetInt(DeviceChoiceKey, 0) != 0)
        {
            return null;
        }

        Prefs.SetInt(DeviceChoiceKey, 1);
        return GetLocaleFromCode(getSystemLanguage()) is { HasFont: true } system ? system : GetLocaleFromCode("EN");
    }

    private bool Install(Locale locale, Dictionary<string, string>? table)
    {
        requested = null;
        if (table is null)
        {
            return false;
        }

        xDocLocaleDic = table;
        currentLocale = locale;
        Prefs.SetString(LanguageKey, locale.languageName);
        Localisation.Use(locale.Tag, id => Find(id) is var text and not EmptyMark ? text : "");
        Runtime.Raise(OnLocaleChangedEvent, locale, "A change of language");
        return true;
    }

    private string? Find(string id)
    {
        var text = xDocLocaleDic.GetValueOrDefault(id) ?? englishTable.GetValueOrDefault(id);
        return text is not null && OperatingSystem.IsMacOS() ? MacKeys.Name(text) : text;
    }
}
