namespace Pexlor;

/// <summary>Asks before a running match is given up.</summary>
public sealed class QuitConfirmMatch : Component
{
    public const string ScreenName = "QuitConfirm-Match";

    private void OnClose() => StackManager.Instance.Close(Node);

    private void OnLeave()
    {
        OnClose();
        GamePlay.Instance?.onExit();
    }
}
