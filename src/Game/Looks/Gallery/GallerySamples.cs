/*
 * Provides three sample scenes: the gallery sheet with a list of languages beside it, a popup, and
 * a short run of effects. Gallery spawns its template, lets GallerySheet fill the sheet and then
 * copies a pattern line once per language. The effects scene is a routine, because it has to wait
 * before it spawns anything.
 */
using System.Collections;

namespace Pexlor;

/// <summary>Sample scenes that show the theme, the widgets and the effects.</summary>
internal static class GallerySamples
{
    /// <summary>
    /// The tag names the line, sets the label's language and appears as the detail text; the words
    /// show that language's letters and accents.
    /// </summary>
    private static readonly (string Tag, string Words)[] Languages =
    [
        ("en", "Every piece finds its place"),
        ("fr", "Chaque pièce trouve sa place, déjà"),
        ("de", "Große Puzzles für schöne Stunden"),
        ("es", "¡Mañana habrá más rompecabezas!"),
        ("it", "Il puzzle più bello è già qui"),
        ("pt", "A diversão começa peça a peça"),
        ("nl", "Eén stukje en hij is af"),
        ("da", "Læg brikken på plads i hjørnet"),
        ("no", "Prøv å være først ferdig"),
        ("sv", "Lägg nästa bit på hörnet"),
        ("fi", "Päivän palapeli on täällä"),
        ("pl", "Ułóż każdą część łamigłówki"),
        ("cs", "Přilož další dílek, už zbývá pět"),
        ("sk", "Ďalší dielik ľahko priložíš"),
        ("hu", "Gyönyörű képek, ezer kis részből"),
        ("ro", "Așază încă o bucățică"),
        ("el", "Κάθε κομμάτι βρίσκει τη θέση του"),
        ("ru", "Каждая деталь найдёт своё место"),
        ("tr", "İşte doğru parçayı buldun"),
        ("ja", "今日のパズルを直ぐに始めよう。"),
        ("ko", "모든 조각이 제자리를 찾아요"),
        ("zh-Hans", "每一块拼图都有自己的位置。"),
        ("zh-Hant", "每一塊拼圖都有自己的位置。"),
        ("ms", "Setiap kepingan ada tempatnya"),
        ("id", "Setiap keping menemukan tempatnya"),
        ("vi", "Mỗi mảnh ghép đều có chỗ của mình"),
    ];

    /// <summary>Every skin in every state, which alone fills a window of 1900 × 2240; beside it, controls that work and all languages.</summary>
    [SampleScene("gallery")]
    private static void Gallery()
    {
        var gallery = Template.Spawn("Samples/Gallery")!;
        new GallerySheet(gallery.Find("Sheet")!).Build();
        // The pattern has to contain "Label" and "Detail", since each copy is searched for both.
        var pattern = gallery.Find("Live/Languages/Viewport/Content/Line")!;
        foreach (var (tag, words) in Languages)
        {
            var line = pattern.Copy(name: tag);
            // The language is set along with the words, so that each sample is shown as text of
            // its own language and not of the player's.
            var label = line.Find("Label")!.Get<Text>()!;
            (label.Language, label.Value) = (tag, words);
            line.Find("Detail")!.Get<Text>()!.Value = tag;
        }
    }

    [SampleScene("gallery-popup")]
    private static void Popup() => Template.Spawn("Samples/GalleryPopup");

    [SampleScene("gallery-effects")]
    private static IEnumerator Celebration()
    {
        var window = Template.Spawn("Samples/GalleryEffects")!;
        yield return Wait.Seconds(0.7f);
        foreach (var (i, effect) in ((string[])["sparkle", "ring", "confetti", "coins"]).Index())
        {
            // Subtracting 1.5 centres the four effects: x is -480, -160, 160 and 480. Another
            // number of effects needs another offset, half of the count less one.
            Effects.Spawn(effect, window, new Vector2((i - 1.5f) * 320, -300));
        }
    }
}
