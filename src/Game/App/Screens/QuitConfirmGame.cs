namespace Pexlor;

/// <summary>The question whether to leave the game.</summary>
public sealed class QuitConfirmGame : Component
{
    public const string ScreenName = "QuitConfirm-Game";

    [Child("MainContent/Card/Answers/btn_keepPlaying/Label")] private Text stay = null!;

    /// <summary>For a notice that stands before the game: whoever stays cannot play on.</summary>
    public static void OpenBeforeGame() => StackManager.Instance.SpawnUIScreen<QuitConfirmGame>(ScreenName, question => question.stay.Id = "txt_stay");

    public void OnClose() => StackManager.Instance.OnBackButtonPressed();

    public void OnQuit() => StackManager.Instance.QuitGame();
}
