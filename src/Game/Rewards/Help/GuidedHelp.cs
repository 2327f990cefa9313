namespace Pexlor;

/// <summary>Darkens the window around one control and points at it. It takes all input, and the first click or Enter goes on.</summary>
public abstract class GuidedHelp : Component, IPointerHandler, IKeyHandler, IBackHandler
{
    private const float BubbleDistance = 86;
    private const float SideMargin = 16;
    private const float RoomForHand = 100;

    [Child("blackBG")] private Spotlight light = null!;
    [Child("HandAnim")] private Node HandAnim = null!;
    [Child("HelpContainer")] private Node HelpContainer = null!;
    [Child("HelpContainer/Label")] private Text words = null!;

    private Node? Destination;
    private Action? onTouch;
    private Func<bool>? isReady;
    private string textId = "";
    private double shownAt;

    /// <summary>Escape, or a click beside the control, then closes the help and presses nothing.</summary>
    protected virtual bool MayBeDeclined => false;

    private bool isTouchEnable => isReady is null && Clock.RealTime - shownAt >= SkipArea.SecondClickSeconds;

    /// <summary>Takes no click, and says why, until the condition holds.</summary>
    public void WaitUntil(Func<bool> condition, string waitingTextId)
    {
        isReady = condition;
        HandAnim.ActiveSelf = false;
        words.SetId(waitingTextId);
    }

    public bool OnBackButton() => false;

    void IPointerHandler.OnPointerDown(PointerEvent e) => OnHelpTouch(isTaken: !MayBeDeclined || light.Window.Contains(e.In(Node)));

    bool IKeyHandler.OnKey(KeyEvent e)
    {
        if (e is { Key: Key.Enter or Key.Space, IsRepeat: false })
        {
            OnHelpTouch(isTaken: true);
        }
        else if (e.Key == Key.Escape && MayBeDeclined)
        {
            OnHelpTouch(isTaken: false);
        }

        return e.Key is Key.Enter or Key.Space or Key.Escape;
    }

    protected static T Spawn<T>(string template, Node screen, string name, Node destination, string textId, Action onTouch) where T : GuidedHelp =>
        Template.Spawn<T>(template, screen, name, help => (help.Destination, help.textId, help.onTouch) = (destination, textId, onTouch));

    protected override void Enable()
    {
        shownAt = Clock.RealTime;
        words.Id = Destination is null ? null : textId;
    }

    protected override void LateUpdate()
    {
        if (isReady?.Invoke() == true)
        {
            isReady = null;
            HandAnim.ActiveSelf = true;
            words.SetId(textId);
        }

        if (Destination.OrNull() is not { } control)
        {
            return;
        }

        var window = control.Rect;
        var (low, high) = (Node.FromWorld(control.ToWorld(window.Min)), Node.FromWorld(control.ToWorld(window.Max)));
        var middle = (low + high) / 2;
        var reach = Math.Max(0, ((Canvas.StageSize.X - HelpContainer.Width) / 2) - SideMargin);
        light.Window = new Rect(low, high);
        HandAnim.LocalPosition = new Vector2(float.Lerp(low.X, high.X, 0.72f), float.Lerp(low.Y, high.Y, 0.3f));
        HandAnim.Rotation = low.Y - Node.Rect.Min.Y < RoomForHand ? 75 : 20;
        HelpContainer.LocalPosition = new Vector2(Math.Clamp(middle.X, -reach, reach), high.Y + BubbleDistance);
        HelpContainer.Child("Arrow")!.AnchoredPosition = HelpContainer.Child("Arrow")!.AnchoredPosition with { X = middle.X - HelpContainer.LocalPosition.X };
    }

    private void OnHelpTouch(bool isTaken)
    {
        if (!isTouchEnable)
        {
            return;
        }

        Sound.Play("tap");
        InputController.Instance.DisableInputForDelay(SkipArea.SecondClickSeconds);
        Node.DestroyNow();
        if (isTaken)
        {
            onTouch?.Invoke();
        }
    }
}
