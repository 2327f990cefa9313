namespace Pexlor;

/// <summary>The question whether to leave the game.</summary>
public sealed class QuitConfirmGame : Component
{
    public const string ScreenName = "QuitConfirm-Game";

    public void OnClose() => StackManager.Instance.OnBackButtonPressed();

    public void OnQuit() => StackManager.Instance.QuitGame();
}
