namespace Pexlor;

/// <summary>Lets at most one popup greet the player each time the home comes into view, and never under their hand.</summary>
public sealed partial class menuBackLight : Component
{
    /// <summary>The home has slid in by then.</summary>
    private const double SettleSeconds = 0.4;

    /// <summary>Whoever has just clicked may be about to click again, and whoever is about to click does not see at once what opens.</summary>
    private const float QuietSeconds = 0.5f;

    /// <summary>How long the place is kept for a result that is on its way.</summary>
    private const double ResultPatience = 3;

    /// <summary>How long an invitation leaves the player in peace after the last greeting.</summary>
    private const double PeaceSeconds = 300;

    private const double RetrySeconds = 0.125;

    /// <summary>After this the player has seen the home, and it stays.</summary>
    private const double StartSeconds = 1;

    private EpisodeScreen home = null!;
    private double lastPress = double.NegativeInfinity;
    private double lastGreeting = double.NegativeInfinity;
    private View view = new();
    private bool isGreeting;
    private bool isRunNew = !GameStart.IsStaged;

    /// <summary>The home is in view, and something may open over it at any moment.</summary>
    public bool IsChoosing => IsInView && !view.IsSeen;

    private static int Session => SessionManager.Instance.GetSessionInfo().currentSessionCount;

    private static bool IsBusy => !InputController.canInput || PuzzleLauncher.Instance.IsLoading || SharedLinks.IsBusy;

    /// <summary>A popup would hold them where they are, above their slots.</summary>
    private bool AreChestsMoving => home.Node.AllBelow<ChestBoxSlotManager>().Any(slot => slot.IsMoving);

    private bool IsInView => home.IsOnTop && !home.IsChestHelpShown && !Onboarding.IsTutorialDue && Erasure.End is null;

    protected override void Wake() => home = Node.Get<EpisodeScreen>()!;

    protected override void Enable()
    {
        StackManager.GameWindowStackChangedEvent += OnStackChanged;
        SessionManager.OnSessionChangedEvent += OnSessionChanged;
        PlayDay.OnTurned += OnDayTurned;
        Greetings.OnNews += CheckSoon;
        Input.PointerPressed += OnPressed;
    }

    protected override void Start()
    {
        DropStaleOffer();

        // The game opens with its greeting in place, before anybody can aim at a button.
        CheckIn(0);
        Invoke(nameof(EndStart), StartSeconds);
        BeginDay();
    }

    protected override void Disable()
    {
        StackManager.GameWindowStackChangedEvent -= OnStackChanged;
        SessionManager.OnSessionChangedEvent -= OnSessionChanged;
        PlayDay.OnTurned -= OnDayTurned;
        Greetings.OnNews -= CheckSoon;
        Input.PointerPressed -= OnPressed;
    }

    private void OnPressed(PointerEvent press) => (lastPress, isRunNew) = (Clock.RealTime, false);

    private void OnSessionChanged(SessionInfo session)
    {
        sessionBegan = PlayDay.Today;
        if (!session.isFreshLaunchSession)
        {
            BeginView();
            CheckSoon();
        }

        if (GamePlay.Instance is not null)
        {
            preSessionCount = Session;
        }
    }

    private void OnStackChanged(Node? pushed, Node? popped)
    {
        isRunNew &= popped is null;
        if (pushed?.Name == GamePlay.ScreenName)
        {
            // They have found their way into a puzzle without the offer.
            preSessionCount = Session;
        }
        else if (pushed?.Name == DailyPopup.ScreenName)
        {
            NoteDailyPictures();
        }

        // A popup leaves the home in view, and a greeting must not make room for the next by being closed.
        if (!isGreeting && pushed != Node && pushed?.Get<ScreenStyle>()?.Kind is ScreenKind.Tab or ScreenKind.Page or ScreenKind.Board)
        {
            BeginView();
        }

        // Not inside the change of the stack: whoever closed a screen may be about to open another.
        if (popped is not null && home.IsOnTop)
        {
            CheckIn(SettleSeconds);
        }
    }

    private void BeginView() => view = new();

    private void CheckSoon()
    {
        if (!IsInvoking(nameof(Check)))
        {
            CheckIn(0);
        }
    }

    private void CheckIn(double seconds)
    {
        CancelInvoke(nameof(Check));
        Invoke(nameof(Check), seconds);
    }

    private void Check()
    {
        if (!IsInView || view is { HasGreeted: true, IsTellingResults: false })
        {
            return;
        }

        if (IsBusy || AreChestsMoving || Input.IsPointerDown || Clock.RealTime - lastPress < QuietSeconds)
        {
            CheckIn(RetrySeconds);
            return;
        }

        isGreeting = true;
        try
        {
            Greet();
        }
        finally
        {
            isGreeting = false;
        }
    }

    private void Greet()
    {
        view.WaitsUntil ??= Clock.RealTime + ResultPatience;
        if (Results().Any(HasOpened))
        {
            view.HasGreeted = view.IsTellingResults = true;
        }
        else if (!view.HasGreeted && HomeCompetitions.AwaitsResult && DataBaseManager.Instance.IsInternetAvailable() && Clock.RealTime < view.WaitsUntil)
        {
            CheckIn(RetrySeconds);
            return;
        }
        else
        {
            view.HasGreeted = view.HasGreeted || Offers().Any(HasOpened);
        }

        CallHelp_Multiplayer();
        OpenCatalogue();
    }

    private bool HasOpened(Action offer)
    {
        offer();
        if (IsInView)
        {
            return false;
        }

        lastGreeting = Clock.RealTime;
        if (!isRunNew)
        {
            // A click that was meant for the home must not send it away unseen.
            InputController.Instance.DisableInputForDelay(QuietSeconds);
        }

        return true;
    }

    // The hand is shown once in a player's life, so not behind a popup, nor on a home that is about to give way to the catalogue.
    private void CallHelp_Multiplayer()
    {
        if (view.HasGreeted)
        {
            home.DisabledHandAnim();
        }
        else if (!view.IsSeen && !isRunNew && !GameStart.IsStaged)
        {
            home.CallMultiplayerHandHelp();
        }

        view.IsSeen = true;
    }

    // A later start has its first picture there already, unless something greets the player.
    private void OpenCatalogue()
    {
        if (isRunNew && Session >= 2)
        {
            isRunNew = false;
            home.CallDiscoveryIntially();
        }
    }

    private void EndStart() => isRunNew = false;

    /// <summary>What belongs to one view of the home.</summary>
    private sealed class View
    {
        public bool HasGreeted { get; set; }

        /// <summary>A result has greeted the player, and further ones may follow it.</summary>
        public bool IsTellingResults { get; set; }

        public bool IsSeen { get; set; }

        /// <summary>Until then the place is kept for a result.</summary>
        public double? WaitsUntil { get; set; }
    }
}
