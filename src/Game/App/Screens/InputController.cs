namespace Pexlor;

/// <summary>The gate that every button and the back key ask, and what all buttons do on a click before their own work.</summary>
public sealed class InputController : Singleton<InputController>
{
    // Long enough to swallow the second half of a double click.
    private const float UsualRepeatBlock = 0.3f;
    private const float SameSpotPixels = 6;

    private readonly Weak<Button> lastButton = new();
    private readonly HashSet<Component> covers = [];
    private double closedUntil;
    private bool isClosed;
    private bool delayHoldsOrientation;
    private double lastClickTime = double.NegativeInfinity;
    private Vector2? pressSinceClick;
    private Vector2? pressOfClick;
    private Node? newScreen;
    private double? newScreenSeenAt;

    /// <summary>Raised by Escape, with "ignore the gate" false.</summary>
    public static event Action<bool>? OnBackButtonPressedEvent;

    public static bool canInput => Existing is not { } gate || !(gate.isLoading || gate.isClosed);

    /// <summary>Whether a cover over the whole window shows; it closes the gate by itself.</summary>
    public bool isLoading => covers.Count > 0;

    /// <summary>Each cover speaks for itself, so that the first of two to go does not open the gate under the other.</summary>
    public void SetLoading(Component cover, bool isShown)
    {
        if (isShown)
        {
            covers.Add(cover);
        }
        else
        {
            covers.Remove(cover);
        }
    }

    /// <summary>Closes the gate for real seconds that the player watches pass. Button handlers never need it.</summary>
    public void DisableInputForDelay(float delay)
    {
        DisableInput(isUpdateOrientation: true);
        delayHoldsOrientation = true;
        closedUntil = Clock.RealTime + delay;
        Update();
    }

    public void DisableInput(bool isUpdateOrientation = false)
    {
        isClosed = true;
        closedUntil = double.PositiveInfinity;
        if (isUpdateOrientation)
        {
            OrientationDetector.Existing?.LockOrientation(doHardLock: false);
        }
    }

    public void EnableInput(bool isUpdateOrientation = false)
    {
        isClosed = false;

        // A delay that is cut short must not leave the board deaf to the window's shape.
        if (isUpdateOrientation || delayHoldsOrientation)
        {
            delayHoldsOrientation = false;
            OrientationDetector.Existing?.UnlockOrientation(doForceUnlock: false);
        }
    }

    protected override void Enable()
    {
        Button.Gate = Allows;
        Button.AnyClicked += OnClicked;
        Input.KeyPressed += OnKey;
        Input.PointerPressed += OnPointerPressed;
        StackManager.GameWindowStackChangedEvent += OnStackChanged;
    }

    protected override void Disable()
    {
        Button.Gate = null;
        Button.AnyClicked -= OnClicked;
        Input.KeyPressed -= OnKey;
        Input.PointerPressed -= OnPointerPressed;
        StackManager.GameWindowStackChangedEvent -= OnStackChanged;
    }

    protected override void Update()
    {
        newScreenSeenAt ??= Clock.RealTime;
        if (Clock.RealTime - newScreenSeenAt >= UsualRepeatBlock)
        {
            newScreen = null;
        }

        if (isClosed && Clock.RealTime >= closedUntil)
        {
            EnableInput(isUpdateOrientation: true);
        }
    }

    private static void OnKey(KeyEvent key)
    {
        if (key is { Key: Key.Escape, IsRepeat: false } && canInput)
        {
            OnBackButtonPressedEvent?.Invoke(false);
        }
    }

    private static float RepeatBlockOf(Button button) => button.Node.Get<TapStyle>()?.RepeatBlock ?? (button is Toggle ? 0 : UsualRepeatBlock);

    private bool Allows(Button button) => canInput && !IsSecondHalfOfDoubleClick(button) && !IsAimedAtWhatLayBeneath(button);

    // The first half may have opened or closed a screen, and so have put another button under the pointer.
    private bool IsSecondHalfOfDoubleClick(Button button) => button == lastButton.Value
        ? Clock.RealTime - lastClickTime < RepeatBlockOf(button)
        : Clock.RealTime - lastClickTime < UsualRepeatBlock && (pressSinceClick - pressOfClick)?.Length() <= SameSpotPixels;

    // Of two quick clicks at different things the first may open a screen, whose button the second would then press.
    private bool IsAimedAtWhatLayBeneath(Button button) =>
        newScreen is { } screen && button.Node.IsWithin(screen) && button.Node.Get<TapStyle>()?.RepeatBlock != 0;

    private void OnStackChanged(Node? pushed, Node? popped)
    {
        if (pushed is not null && Clock.RealTime - lastClickTime < UsualRepeatBlock)
        {
            (newScreen, newScreenSeenAt) = (pushed, null);
        }
    }

    private void OnPointerPressed(PointerEvent press) => pressSinceClick = press.Position;

    private void OnClicked(Button button)
    {
        lastButton.Value = button;
        lastClickTime = Clock.RealTime;
        (pressOfClick, pressSinceClick) = (pressSinceClick, null);
        var sound = button.Node.Get<TapStyle>()?.Sound;
        UIAudioController.Instance.OnButtonTap(button.Node, ButtonTypes.None, playTap: sound is null);
        if (!string.IsNullOrEmpty(sound))
        {
            UIAudioController.Instance.OnPlayAudioOneShot(AudioClip.Named(sound));
        }
    }
}
