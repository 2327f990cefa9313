using System.Collections;

namespace Pexlor;

/// <summary>When the lessons of a board come and go. One shows at a time, and none ever keeps the player from playing.</summary>
public sealed class BoardLessons : Component
{
    private const float DealingSeconds = 0.6f;
    private const float FirstHelpSeconds = 1.4f;
    private const double QuietSeconds = 10;
    private const string LaidKey = nameof(LaidInAdvance);

    [Child("Lessons")] private Node layer = null!;

    private LessonPlan plan;
    private Lesson? lesson;
    private double quietSince;

    /// <summary>The name of the lesson or idle hint that shows, if any.</summary>
    public string? Shown => lesson.OrNull() is { IsOpen: true } open ? open.Node.Name : null;

    /// <summary>How many pieces lay on the board before the player's first move.</summary>
    public int LaidInAdvance { get; private set; }

    /// <summary>The tray piece that the tutorial shows its drag with.</summary>
    public PiceDetails? xposforHelp { get; private set; }

    private GamePlay Game => field ??= Node.Get<GamePlay>()!;

    private float showHintTime => Game.Puzzle.IsTutorial ? 3 : 10;

    /// <summary>Nothing else asks for the player's attention.</summary>
    private bool IsQuiet => Shown is null && !Game.Hand.IsHolding && !Game.Menu.isSettingEnabled
        && AchievementNotification.Instance is null && StackManager.Instance.PeekScreen() == Node;

    private bool AwaitsFirstPiece => xposforHelp is not null && Game.Board.fixedPieceCount == LessonPieces.firstTimeGameName.Count;

    /// <summary>Closes whatever help shows.</summary>
    public void Close() => lesson.OrNull()?.Close();

    /// <summary>Plays the zoom lesson again.</summary>
    public void OnZoomHelpClick()
    {
        Game.Menu.onSettingDrag();
        ShowLesson(LessonPlan.ZoomLesson);
    }

    internal void ShowLesson(string name)
    {
        Game.OnDisableHelp();
        lesson = Template.Spawn<Lesson>($"Lessons/{name}", layer, name);
    }

    /// <summary>Chooses this puzzle's lessons, and gives a new board the pieces that they need to be seen.</summary>
    internal void Prepare(BoardState board)
    {
        plan = GameStart.IsStaged ? default : LessonPlan.For(Game.Puzzle);
        if (board.fixedPieceCount > 0 || board.LooseGroups.Count > 0)
        {
            LaidInAdvance = Game.SavedValues.GetValueOrDefault(LaidKey).TryParseInt();
            return;
        }

        if (Game.Puzzle.IsTutorial)
        {
            board.PlaceInAdvance(LessonPieces.firstTimeGameName);
            setHelpPiece(board);
        }
        else if (plan.Zoom)
        {
            board.PlaceInAdvance(LessonPieces.Corners(board.Layout));
            Game.SavedValues[LaidKey] = $"{board.fixedPieceCount}";
        }

        LaidInAdvance = board.fixedPieceCount;
    }

    private void setHelpPiece(BoardState board)
    {
        xposforHelp = board.totalPiecesList[LessonPieces.HelpPiece];
        board.PuttingBackPice(xposforHelp, LessonPieces.HelpSlot);
    }

    internal void Begin()
    {
        Game.OnTablePressed += NoteActivity;
        Game.OnPieceTurned += _ => LessonPlan.MarkLearnt(LessonPlan.RotationLesson);
        Game.OnPieceDropped += AnswerDrop;
        Game.OnPlayEnded += Game.OnDisableHelp;
        Game.OnLeaving += Game.OnDisableHelp;

        if (plan.Zoom)
        {
            StartRoutine(TeachZoom());
        }

        if (plan.Menu)
        {
            StartRoutine(TeachMenu());
        }

        if (plan.Rotation)
        {
            StartRoutine(TeachRotation());
        }

        if (plan.IdleHint)
        {
            Invoke(nameof(StartHint), showHintTime);
        }

        if (xposforHelp is not null)
        {
            StartRoutine(TeachFirstDrag());
        }
    }

    protected override void Enable() => Input.PointerPressed += OnPressed;

    protected override void Disable() => Input.PointerPressed -= OnPressed;

    private void OnPressed(PointerEvent press) => quietSince = Clock.GameTime;

    /// <summary>Waits a while, and then until nothing else asks for the player's attention.</summary>
    private IEnumerator AwaitQuiet(float delay)
    {
        yield return Wait.Seconds(delay);
        yield return Wait.Until(() => IsQuiet);
    }

    /// <summary>Waits until for a while nothing has asked for the player's attention, and they have pressed nothing.</summary>
    private IEnumerator AwaitPause(double seconds)
    {
        quietSince = Clock.GameTime;
        while (Clock.GameTime - quietSince < seconds)
        {
            yield return null;
            quietSince = IsQuiet ? quietSince : Clock.GameTime;
        }
    }

    /// <summary>A player who has already done what a lesson explains is spared it, now and later.</summary>
    private void ShowHelp(string name, bool isKnown = false)
    {
        if (isKnown)
        {
            LessonPlan.MarkLearnt(name);
        }
        else if (!Game.gameComplete)
        {
            ShowLesson(name);
        }
    }

    private IEnumerator TeachFirstDrag()
    {
        yield return AwaitQuiet(FirstHelpSeconds);
        ShowHelp(LessonPlan.DragLesson, isKnown: !AwaitsFirstPiece);
        yield return Wait.Until(() => Shown is null);
        NoteActivity();
    }

    private IEnumerator TeachZoom()
    {
        yield return AwaitQuiet(DealingSeconds);
        ShowHelp(LessonPlan.ZoomLesson);
    }

    private IEnumerator TeachMenu()
    {
        yield return AwaitQuiet(DealingSeconds);
        ShowHelp(LessonPlan.MenuLesson, isKnown: LessonPlan.KnowsMenu);
    }

    // Nobody gets on without it, so it comes again until it has been read or a piece turned.
    private IEnumerator TeachRotation()
    {
        yield return AwaitPause(FirstHelpSeconds);
        while (!LessonPlan.KnowsRotation && !Game.gameComplete)
        {
            ShowLesson(LessonPlan.RotationLesson);
            yield return AwaitPause(QuietSeconds);
        }
    }

    private void StartHint()
    {
        if (Shown is null)
        {
            StartRoutine(callStartHint(), nameof(StartHint));
        }
    }

    private IEnumerator callStartHint()
    {
        yield return AwaitQuiet(delay: 0.5f);
        if (Game.Board.Tray.Count > 0)
        {
            ShowHelp(AwaitsFirstPiece ? LessonPlan.DragReminder : LessonPlan.IdleHand);
        }
    }

    /// <summary>Calls the idle hint off. In the tutorial it comes after every try, until a piece has found its place.</summary>
    private void NoteActivity()
    {
        CancelInvoke(nameof(StartHint));
        StopRoutine(nameof(StartHint));
        if (AwaitsFirstPiece)
        {
            Invoke(nameof(StartHint), showHintTime);
        }
    }

    private void AnswerDrop(DropResult drop)
    {
        NoteActivity();
        if (!plan.Pinch || Shown is not null || Game.gameComplete)
        {
            return;
        }

        plan = plan with { Pinch = false };
        ShowLesson(LessonPlan.PinchLesson);
    }
}
