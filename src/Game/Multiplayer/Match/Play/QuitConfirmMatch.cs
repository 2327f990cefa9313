namespace Pexlor;

/// <summary>Asks before a running match is given up.</summary>
public sealed class QuitConfirmMatch : Component
{
    public const string ScreenName = "QuitConfirm-Match";

    [Child("MainContent/Card/Message")] private Text question = null!;

    /// <summary>The player wants to close the game, and not only to leave the match.</summary>
    private bool quits;

    public static void Ask(bool quits)
    {
        var stack = StackManager.Instance;
        InputController.Instance.EnableInput();
        if ((stack.Find(ScreenName) ?? stack.SpawnUIScreen(ScreenName))?.Get<QuitConfirmMatch>() is { } popup)
        {
            popup.quits = quits;
        }
    }

    protected override void Wake() => question.Id = GamePlayContoller.Instance is { Room.IsForFour: true } ? "txt_leaveMatchFour" : question.Id;

    private void OnClose() => StackManager.Instance.Close(Node);

    private void OnLeave()
    {
        OnClose();
        GamePlay.Instance?.onExit();
        if (quits)
        {
            Runtime.AskToQuit();
        }
    }
}
