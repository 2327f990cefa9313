namespace Pexlor;

/// <summary>Asks before a running match is given up.</summary>
public sealed class QuitConfirmMatch : Component
{
    public const string ScreenName = "QuitConfirm-Match";

    [Child("MainContent/Card/Message")] private Text question = null!;

    private bool hasLeft;

    /// <summary>What follows once the match is left.</summary>
    public Action? OnLeft { get; set; }

    /// <summary>What follows when the player goes on with it.</summary>
    public Action? OnStayed { get; set; }

    protected override void Wake() => question.Id = GamePlayContoller.Instance is { Room.IsForFour: true } ? "txt_leaveMatchFour" : question.Id;

    protected override void Destroyed()
    {
        if (!hasLeft && StackManager.Existing is { IsLive: true })
        {
            OnStayed?.Invoke();
        }
    }

    private void OnClose() => StackManager.Instance.Close(Node);

    private void OnLeave()
    {
        hasLeft = true;
        OnClose();
        GamePlay.Instance?.onExit();
        OnLeft?.Invoke();
    }
}
