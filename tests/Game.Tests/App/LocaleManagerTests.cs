/*
 * Tests how the game picks, changes and stores its language, and how texts follow it. ChangeLocale
 * only asks for a change, which takes place once the host runs; ChangeLocaleNow acts at once. A
 * change that took place shows in the CurrentLanguage preference, in the texts found by id and in
 * the change event, whose language names the tests collect. Restart with a prepare step stands for
 * a new launch with other preferences or another system language.
 */
namespace Pexlor.Tests;

public sealed class LocaleManagerTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly List<string> announced = [];

    public LocaleManagerTests() => LocaleManager.OnLocaleChangedEvent += Note;

    /// <summary>
    /// Read anew at each use, as a restart lies between some of them.
    /// </summary>
    private static LocaleManager Manager => LocaleManager.Instance!;

    public void Dispose()
    {
        // The event is static and outlives the test, so a handler left on it would hear the
        // changes of later tests.
        LocaleManager.OnLocaleChangedEvent -= Note;
        game.Dispose();
    }

    /// <summary>
    /// Clearing the preferences makes the launch a first one. The second launch finds a stored
    /// language, so French on the computer changes nothing. A language the game does not offer,
    /// such as Hindi, gives English.
    /// </summary>
    [Theory]
    [InlineData("de-AT", "German")]
    [InlineData("nb-NO", "Norwegian")]
    [InlineData("el-GR", "Greek")]
    [InlineData("sk", "Slovak")]
    [InlineData("id", "Indonesian")]
    [InlineData("hi-IN", "English")]
    public void OnlyTheFirstLaunchTakesTheComputersLanguage(string tag, string language)
    {
        game.Restart(prepare: () =>
        {
            Prefs.DeleteAll();
            game.Desktop.SystemLanguages = [tag];
        });
        Assert.Equal(language, Manager.currentLocale!.languageName);

        game.Restart(prepare: () => game.Desktop.SystemLanguages = ["fr-FR"]);
        Assert.Equal(language, Manager.currentLocale!.languageName);
    }

    // A first launch takes Chinese only where there is a font for it, so the script is tested by itself.
    [Theory]
    [InlineData("zh-TW", "ZHtr")]
    [InlineData("zh-Hans-HK", "ZHsi")]
    [InlineData("zh", "EN")]
    public void TheScriptOfChineseFollowsFromTheComputersTag(string tag, string code) => Assert.Equal(code, SystemLanguage.CodeOf(tag));

    /// <summary>
    /// All the requests come before the host runs, so only the last counts and is announced once.
    /// Going back to English, or asking for an unknown name, announces nothing.
    /// </summary>
    [Theory]
    [InlineData("German", "German", "German")]
    [InlineData("French German", "German", "German")]
    [InlineData("German French German", "German", "German")]
    [InlineData("German English", "English", "")]
    [InlineData("English Martian", "English", "")]
    public void OfOverlappingChangesTheLastOneWins(string changes, string result, string events)
    {
        foreach (var language in changes.Split(' '))
        {
            Manager.ChangeLocale(language);
        }

        // Until the host runs, both the stored language and the texts are still the old ones.
        Assert.Equal("English", Prefs.GetString("CurrentLanguage", ""));
        Assert.Equal("Settings", Manager.GetTextFromID("txt_settings"));

        game.Host.Run(0.1);
        Assert.Equal(result, Prefs.GetString("CurrentLanguage", ""));
        Assert.Equal(result == "German" ? "Einstellungen" : "Settings", Manager.GetTextFromID("txt_settings"));
        Assert.Equal(events, string.Join(' ', announced));
    }

    [Fact]
    public void AMissingTableLeavesTheOldLanguageAndAnUnknownStoredOneGivesEnglish()
    {
        Manager.ChangeLocaleNow(Manager.GetLocaleFromCode("DE"));
        // There is no table for this locale, so the change is dropped whole: no event, no new
        // preference, no new texts.
        Manager.ChangeLocale(new Locale("Martian", "Martian", "XX"));
        game.Host.Run(0.1);
        Assert.Equal(["German"], announced);
        Assert.Equal("German", Prefs.GetString("CurrentLanguage", ""));
        Assert.Equal("Einstellungen", Manager.GetTextFromID("txt_settings"));

        game.Restart(prepare: () => Prefs.SetString("CurrentLanguage", "Martian"));
        Assert.Equal("Settings", Manager.GetTextFromID("txt_settings"));
    }

    [Fact]
    public void TextsKeepTheirValuesAcrossAChangeAndTheirWordsForAnUnknownId()
    {
        var text = new Node("Label").Add(new Text { Value = "As laid out" });
        text.setTextWithID("no such id");
        Assert.Equal("As laid out", text.Value);

        text.Node.Add(new LocaleText_uGUI { txtID = "txt_language" });
        Assert.Equal("Language", text.Value);
        // This takes the place of the id from the LocaleText. Both languages write "Version 7", so
        // the check after the change shows that the number is kept and that the text did not fall
        // back to "Sprache".
        text.setFormattedTextWithID("txt_versionNumber", new TextFormation("###", 7));
        Assert.Equal("Version 7", text.Value);
        // The change comes while the node is inactive, so the text must be right once it wakes.
        text.Node.ActiveSelf = false;
        Manager.ChangeLocaleNow(Manager.GetLocaleFromCode("DE"));
        text.Node.ActiveSelf = true;
        Assert.Equal("Version 7", text.Value);

        text.setTextWithID("txt_language");
        Assert.Equal("Sprache", text.Value);
        Manager.ChangeLocaleNow(Manager.GetLocaleFromCode("EN"));
        Assert.Equal("Language", text.Value);
    }

    private void Note(Locale locale) => announced.Add(locale.languageName);
}
