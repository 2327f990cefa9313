/*
 * Opens the setup popup in the states worth looking at: beside saved games, on a picture, on an
 * exact choice, or after a series of button presses made by Press.
 */
using System.Collections;

namespace Pexlor;

/// <summary>Sample scenes of the setup popup.</summary>
internal static class SetupSamples
{
    private const string Picture = BoardSamples.Picture;

    [SampleScene("puzzle-setup")]
    private static void WithSavedGames()
    {
        SampleGames.Save(new SaveName(Picture, 140), locked: 59);
        SampleGames.Save(new SaveName(Picture, 630), locked: 12);
        PieceSelectPopupFilter.Open(Picture);
    }

    [SampleScene("puzzle-setup-new")]
    private static void FirstVisit() => PieceSelectPopupFilter.Open(Picture);

    [SampleScene("puzzle-setup-parts")]
    private static void InParts() => PieceSelectPopupFilter.Open(new SaveName(Picture, 840, Rotates: true, InParts: true));

    [SampleScene("puzzle-setup-help")]
    private static IEnumerator ViewHelp() => Press(new SaveName(Picture, 280, InParts: true), "Options/Notes/btn_viewHelp");

    [SampleScene("puzzle-setup-effects")]
    private static IEnumerator EffectPanel() => Press(new SaveName(Picture, 70), "Preview/btn_filter", "FilterContainer/Effects/Sepia");

    /// <summary>
    /// The paths start at MainContent/Card. Each button is looked up only after its wait of 0.3
    /// seconds, so a press can lead to the next one: btn_filter comes first, then Sepia in the
    /// effects.
    /// </summary>
    private static IEnumerator Press(SaveName choice, params string[] buttons)
    {
        var card = PieceSelectPopupFilter.Open(choice)!.Node.Find("MainContent/Card")!;
        foreach (var button in buttons)
        {
            yield return Wait.Seconds(0.3);
            card.Find(button)!.Get<Button>()!.Press();
        }
    }
}
