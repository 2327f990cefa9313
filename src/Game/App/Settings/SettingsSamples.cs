/*
 * Sample scenes that open the settings, or a screen that belongs to them, through StackManager.
 * Those that need several steps are coroutines: they open the settings first, then wait between
 * one step and the next.
 */
using System.Collections;

namespace Pexlor;

/// <summary>The settings and the screens that hang below them.</summary>
internal static class SettingsSamples
{
    [SampleScene("settings")]
    private static void Settings() => StackManager.Instance.SpawnUIScreen("SettingsScreen");

    [SampleScene("settings-language")]
    private static IEnumerator Language()
    {
        Settings();
        yield return Wait.Seconds(0.4);
        // Pushed second, so it lies above the settings in the stack and closing it leads back to
        // them.
        StackManager.Instance.SpawnUIScreen("SelectLanguage");
    }

    [SampleScene("settings-help")]
    private static void Help() => StackManager.Instance.SpawnUIScreen("Settings-HelpScreen");

    /// <summary>Something to listen to: menu music, then the board's, with a row of joins over it.</summary>
    [SampleScene("sound-check")]
    private static IEnumerator SoundCheck()
    {
        var audio = UIAudioController.Instance;
        Settings();
        audio.EnableBGSoundForUI();
        yield return Wait.Seconds(4);
        audio.DisableBGSoundForUI();
        audio.EnableBGSoundForGamePlay();
        yield return Wait.Seconds(2);
        // Seven joins, 0.3 seconds apart, take about two seconds in all.
        for (var i = 0; i < 7; i++)
        {
            audio.OnPlayJoin(GamePlaySounds.instance.puzzle_Right_place_match_1_Piece);
            yield return Wait.Seconds(0.3);
        }
    }

    [SampleScene("replace-sounds")]
    private static void Replace() => StackManager.Instance.SpawnUIScreen("ReplaceSound");
}
