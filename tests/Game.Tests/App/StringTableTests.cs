using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Pexlor.Tests;

public sealed partial class StringTableTests
{
    private static readonly Dictionary<string, string> English = LocaleData.ReadTable("EN")!;

    [Fact]
    public void EnglishHasEveryIdThatCodeAndTemplatesUse()
    {
        var inCode = SourceTree.Matches("*.cs", IdInCode());
        var inTemplates = SourceTree.Matches("Resources/Prefabs", "*.xml", IdInTemplate());

        Assert.NotEmpty(inCode);
        Assert.NotEmpty(inTemplates);
        var missing = inCode.Concat(inTemplates).Where(use => !English.ContainsKey(use.Name)).Distinct().ToList();
        Assert.True(missing.Count == 0, "English lacks:\n" + string.Join('\n', missing));
    }

    [Fact]
    public void EveryLanguageHasATableWithTheSamePlaceholdersAsEnglish()
    {
        var locales = LocaleData.ReadList();
        Assert.Equal(26, locales.DistinctBy(locale => locale.languageName).DistinctBy(locale => locale.languageLocale).Count());
        Assert.All(locales, locale =>
        {
            var table = LocaleData.ReadTable(locale.languageLocale);
            Assert.NotNull(table);
            Assert.DoesNotContain(table, entry => entry.Value.Length == 0
                || (English.TryGetValue(entry.Key, out var original) && Placeholders(original) != Placeholders(entry.Value)));
        });
    }

    [Fact]
    public void OnAMacTheTextsNameItsKeysInEveryLanguage() => Assert.All(LocaleData.ReadList(), locale =>
    {
        var table = LocaleData.ReadTable(locale.languageLocale)!;
        Assert.Contains("⌘V", MacKeys.Name(table["txt_pasteLink"]));
        Assert.Contains("⌘V", MacKeys.Name(table["txt_dropOrPaste"]));
        Assert.Contains("⌃⌘F", MacKeys.Name(table["txt_helpTrouble"]));
    });

    [Fact]
    public void NoEnglishIdHasTwoMeanings()
    {
        var entries = XDocument.Parse(Packaged.ReadText("Locales/strings-EN")!).Descendants("string");

        Assert.Empty(entries.Where(entry => English[(string)entry.Attribute("name")!] != entry.Value).Select(entry => entry.ToString()));
    }

    /// <summary>Word order differs between languages, so a translator needs the whole sentence, with placeholders.</summary>
    [Fact]
    public void NoSentenceIsPutTogetherFromSeveralTexts() => Assert.Empty(SourceTree.Matches("*.cs", PartOfText()));

    private static (bool, bool) Placeholders(string text) => (text.Contains("###"), text.Contains("@@@"));

    /// <summary>A whole literal that is handed to a look-up, or that begins as ids do and is not an object's name.</summary>
    [GeneratedRegex("""(?:(?:TextWithID|TextFromID|SetId|Toast\.Show)\("(?<name>\w+)"|(?<!(?:Child|Find|Node)\(|\+ )"(?<name>txt\w+)")(?! \+)""")]
    private static partial Regex IdInCode();

    [GeneratedRegex("""(?:<Text\b[^>]*\sid|\stxtID)="(?<name>\w+)"|\s(?!name=|target=)\w+="(?<name>txt\w+)(?=")""")]
    private static partial Regex IdInTemplate();

    [GeneratedRegex("""\{LocalizationExtention\.GetTextFromID\("(?<name>\w+)"\)\}""")]
    private static partial Regex PartOfText();
}
