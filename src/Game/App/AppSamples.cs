/*
 * Opens the loading screen, the quit popup, a question and a toast as sample scenes, each
 * registered by the name in its attribute.
 */
namespace Pexlor;

/// <summary>Sample scenes of the loading screen and the shared notices.</summary>
internal static class AppSamples
{
    [SampleScene("loading")]
    private static void Loading()
    {
        // The screen is spawned disabled, and a repeating call moves its progress instead.
        var screen = Template.Spawn<LoadingScreen>(GameStart.LoadingScene, prepare: loading => loading.Enabled = false);
        screen.InvokeRepeating(nameof(screen.ShowProgress), 0, LoadingPace.TickSeconds);
    }

    [SampleScene("quit")]
    private static void Quit() => StackManager.Instance.SpawnUIScreen(QuitConfirmGame.ScreenName);

    [SampleScene("question")]
    private static void Ask()
    {
        // The quit popup opens first, so the question is seen on top of another screen.
        Quit();
        Question.Ask(new("txt_quitTitle", "txt_quitQuestion") { IsLoss = true }, () => { });
    }

    [SampleScene("toast")]
    private static void Notice() => Toast.Show("txtNotEnoughCoins");
}
