namespace Pexlor;

/// <summary>Asks before a running match is given up.</summary>
public sealed class QuitConfirmMatch : Component
{
    public const string ScreenName = "QuitConfirm-Match";

    [Child("MainContent/Card/Message")] private Text question = null!;

    private Action? onLeft;
    private Action? onStayed;
    private bool hasLeft;

    /// <param name="onLeft">What follows once the match is left.</param>
    /// <param name="onStayed">What follows when the player goes on with it.</param>
    public static void Ask(Action? onLeft = null, Action? onStayed = null)
    {
        var stack = StackManager.Instance;
        InputController.Instance.EnableInput();
        if ((stack.Find(ScreenName) ?? stack.SpawnUIScreen(ScreenName))?.Get<QuitConfirmMatch>() is { } popup)
        {
            (popup.onLeft, popup.onStayed) = (onLeft, onStayed);
        }
    }

    protected override void Wake() => question.Id = GamePlayContoller.Instance is { Room.IsForFour: true } ? "txt_leaveMatchFour" : question.Id;

    protected override void Destroyed()
    {
        if (!hasLeft && StackManager.Existing is { IsLive: true })
        {
            onStayed?.Invoke();
        }
    }

    private void OnClose() => StackManager.Instance.Close(Node);

    private void OnLeave()
    {
        hasLeft = true;
        OnClose();
        GamePlay.Instance?.onExit();
        onLeft?.Invoke();
    }
}
