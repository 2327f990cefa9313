namespace Pexlor;

/// <summary>Asks before a running match is given up.</summary>
public sealed class QuitConfirmMatch : Component
{
    public const string ScreenName = "QuitConfirm-Match";

    [Child("MainContent/Card/Message")] private Text question = null!;

    protected override void Wake() => question.Id = GamePlayContoller.Instance is { Room.IsForFour: true } ? "txt_leaveMatchFour" : question.Id;

    private void OnClose() => StackManager.Instance.Close(Node);

    private void OnLeave()
    {
        OnClose();
        GamePlay.Instance?.onExit();
    }
}
