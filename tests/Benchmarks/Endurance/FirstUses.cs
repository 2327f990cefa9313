using System.Globalization;

namespace Pexlor.Benchmarks;

/// <summary>
/// Makes ready what the game keeps from its first use on: templates, components, sounds, fonts and the languages' ways of writing a date.
/// There is only so much of it, but a player comes across the last of it after hours, and until then it would look like a leak.
/// </summary>
internal static class FirstUses
{
    private const string PrefabFolder = "Prefabs/";

    public static void BringForward(HeadlessHost host)
    {
        foreach (var template in Template.All().Concat(Packaged.List("Effects", "*.xml")))
        {
            // By the name under which the game asks for it.
            Template.Preload(template.StartsWith(PrefabFolder, StringComparison.Ordinal) ? template[PrefabFolder.Length..] : template);
        }

        foreach (var type in new[] { typeof(Component).Assembly, typeof(GamePlay).Assembly }.SelectMany(assembly => assembly.GetTypes()))
        {
            _ = type.IsSubclassOf(typeof(Component)) ? ComponentType.Of(type) : null;
        }

        foreach (var sound in Packaged.List("Sounds").Concat(Packaged.List("Music")))
        {
            _ = AudioClip.Named(Path.GetFileName(sound)).IsReadable;
        }

        foreach (var language in LocaleData.ReadList().Where(language => language.HasFont))
        {
            var letters = LocaleData.ReadTable(language.languageLocale)!.Values.SelectMany(text => text.EnumerateRunes()).Distinct();
            Draw(host, string.Join(' ', letters), language.Tag);
            _ = DateTime.UnixEpoch.ToString("M", CultureInfo.GetCultureInfo(language.Tag));
        }

        Draw(host, string.Join(' ', Monkey.Texts), "en");
    }

    private static void Draw(HeadlessHost host, string words, string language)
    {
        foreach (var weight in new[] { 400, 700 })
        {
            var page = Template.FromText("""<Node inset="0"><Text wrap="true" size="12" /></Node>""", StackManager.Instance.UICanvas);
            var text = page.Get<Text>()!;
            (text.Language, text.Weight, text.Value) = (language, weight, words);
            host.Step();
            host.Draw();
            page.DestroyNow();
        }
    }
}
