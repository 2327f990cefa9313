namespace Pexlor;

/// <summary>Opens every screen and popup by name, stacks them, and closes the top one. docs/screens.md shows how to add one.</summary>
public sealed partial class StackManager : Singleton<StackManager>
{
    public const string HomeName = "EpisodeScreen";
    public const string BoardName = "GamePlay";

    // Bottom first.
    private readonly List<StackedScreen> stack = [];
    private Node? home;

    /// <summary>Whether a screen was opened or closed, and its name.</summary>
    public static event Action<bool, string>? OnScreenStatusUpdatedEvent;

    /// <summary>The pushed screen or the popped one.</summary>
    public static event Action<Node?, Node?>? GameWindowStackChangedEvent;

    /// <summary>A board exists: from the moment it wakes until it is destroyed.</summary>
    public static bool HasBoard => Board.Value is not null;

    /// <summary>The board names itself here, so that what lies below it need not know it.</summary>
    internal static Weak<Component> Board { get; } = new();

    /// <summary>The stage.</summary>
    public Node UICanvas { get; set; } = null!;

    /// <summary>The window-sized canvas of the board, below the stage.</summary>
    public Node BoardCanvas { get; set; } = null!;

    /// <summary>Asked before the back action closes a screen; true when it has led somewhere else instead.</summary>
    public Func<Node, bool>? BackDetour { get; set; }

    /// <summary>The open screens, from the top down.</summary>
    public IEnumerable<Node> GameWindowStack => stack.Select(screen => screen.Node).Reverse();

    /// <summary>A screen is open that nothing from outside may close; see <see cref="ScreenStyle.HoldsPlayer"/>.</summary>
    public bool IsPlayerHeld => stack.Exists(screen => screen.Style.HoldsPlayer);

    public Node? PeekScreen() => stack.Count > 0 ? stack[^1].Node : null;

    public string PeekScreenName() => PeekScreen()?.Name ?? "";

    /// <summary>The topmost open screen of this name.</summary>
    public Node? Find(string screenName) => stack.FindLast(screen => screen.Node.Name == screenName)?.Node;

    /// <summary>Opens a fresh copy of the template of this name; without such a template nothing happens.</summary>
    /// <param name="screenName">The template's path below "Prefabs", which is also the screen's name.</param>
    /// <param name="prepare">Fills in fields before anything in the copy wakes.</param>
    public Node? SpawnUIScreen(string screenName, Action<Node>? prepare = null)
    {
        if (stack is [.., { Style.ClosesForNext: true }])
        {
            OnBackButtonPressed(ignoreInput: true);
        }

        // Only the home screen is kept; it is opened again rather than copied.
        var screen = screenName == HomeName ? home = home.OrNull() ?? Create(screenName, prepare) : Create(screenName, prepare);
        if (screen.OrNull() is null)
        {
            return null;
        }

        screen!.ActiveSelf = true;
        if (screenName != BoardName)
        {
            invokeScreenStatusMethod(isSpawned: true, screenName);
        }

        PushScreen(screen);
        return screen;
    }

    /// <summary>Opens a screen and returns the component on its root.</summary>
    public T? SpawnUIScreen<T>(string screenName, Action<T>? prepare = null) where T : Component =>
        SpawnUIScreen(screenName, node => prepare?.Invoke(node.Get<T>()!))?.Get<T>();

    /// <summary>Puts an existing object on the stack, unless it is there already.</summary>
    public void PushScreen(Node screen)
    {
        if (EntryOf(screen) is null)
        {
            var pushed = new StackedScreen(screen);
            stack.Add(pushed);
            OnGameWindowStackChanged(pushed, popped: null);
        }

        if (screen.Name == BoardName)
        {
            invokeScreenStatusMethod(isSpawned: true, screen.Name);
        }
    }

    /// <summary>Takes the top screen off the stack, and neither hides nor destroys it.</summary>
    public Node? PopScreeen()
    {
        var top = PeekScreen();
        Forget(top);
        return top;
    }

    /// <summary>The back action: closes the top screen unless it refuses; on the home screen it asks whether to quit.</summary>
    public void OnBackButtonPressed(bool ignoreInput = true)
    {
        if (!(ignoreInput || InputController.canInput) || PeekScreen() is not { } top || !AllowsBack(top) || BackDetour?.Invoke(top) == true)
        {
            return;
        }

        if (top.Name != HomeName)
        {
            Close(top);
        }
        else if (Onboarding.IsTutorialDone)
        {
            SpawnUIScreen(QuitConfirmGame.ScreenName);
        }
    }

    /// <summary>Closes and destroys a screen wherever it lies in the stack, without asking it. The home screen stays.</summary>
    public void Close(Node screen)
    {
        if (EntryOf(screen) is not { IsHome: false } closed)
        {
            return;
        }

        Scenery.SeeOff(closed);
        Forget(screen);
        invokeScreenStatusMethod(isSpawned: false, screen.Name);
        screen.DestroyNow();
    }

    /// <summary>Closes everything above a screen, from the top down.</summary>
    public void CloseAbove(Node screen) => GameWindowStack.TakeWhile(other => other != screen).ToList().ForEach(Close);

    /// <summary>Pauses, saves and ends the process.</summary>
    public void QuitGame() => Runtime.AskToQuit();

    internal void Forget(Node? screen)
    {
        if (EntryOf(screen) is { } popped && stack.Remove(popped) && IsLive)
        {
            OnGameWindowStackChanged(pushed: null, popped);
        }
    }

    protected override void Enable() => InputController.OnBackButtonPressedEvent += OnBackButtonPressed;

    protected override void Disable() => InputController.OnBackButtonPressedEvent -= OnBackButtonPressed;

    private static void invokeScreenStatusMethod(bool isSpawned, string name)
    {
        if (isSpawned)
        {
            FirebaseController.Instance?.LogCrashlyticsCustomKeys("CurrentScreen", name);
        }

        Runtime.Raise(OnScreenStatusUpdatedEvent, isSpawned, name, "A listener of the screen stack");
    }

    // The board is only ever left through its own exit, which saves it.
    private static bool AllowsBack(Node screen) => (screen.GetBelow<IBackHandler>()?.OnBackButton() ?? true) && screen.Name != BoardName;

    // Asked in every frame of a drag, which must leave no garbage.
    private StackedScreen? EntryOf(Node? node)
    {
        foreach (var screen in stack)
        {
            if (screen.Node == node)
            {
                return screen;
            }
        }

        return null;
    }

    private Node? Create(string screenName, Action<Node>? prepare)
    {
        var parent = screenName == BoardName ? BoardCanvas : UICanvas;
        var screen = Template.Spawn(screenName, parent, screenName, prepare);
        if (screen is null)
        {
            Log.Info($"The screen \"{screenName}\" has no template and was not opened.");
        }

        return screen;
    }
}
