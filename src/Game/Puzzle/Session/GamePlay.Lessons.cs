using System.Collections;

namespace Pexlor;

// When the lessons come and go. One shows at a time, and none ever keeps the player from playing.
public sealed partial class GamePlay
{
    private const float DealingSeconds = 0.6f;
    private const float FirstHelpSeconds = 1.4f;

    [Child("Lessons")] private Node lessonLayer = null!;

    private LessonPlan lessons;
    private Lesson? lesson;
    private bool hasTurnedPiece;

    /// <summary>The name of the lesson or idle hint that shows, if any.</summary>
    public string? ShownHelp => lesson.OrNull() is { IsOpen: true } open ? open.Node.Name : null;

    public bool isHelpShow => ShownHelp is not null;

    /// <summary>The lesson that points at the menu button shows.</summary>
    public bool settingHelpShow => ShownHelp == LessonPlan.MenuLesson;

    /// <summary>The tray piece that the tutorial shows its drag with.</summary>
    public PiceDetails? xposforHelp { get; private set; }

    private float showHintTime => Puzzle.IsTutorial ? 3 : 10;

    private bool AwaitsFirstPiece => xposforHelp is not null && Board.fixedPieceCount == LessonPieces.firstTimeGameName.Count;

    /// <summary>Closes whatever help shows; every control does so before it acts.</summary>
    public void OnDisableHelp()
    {
        lesson.OrNull()?.Close();
        if (DataManagerScript.Instance.thisGameMode != GameMode.Regular)
        {
            DestroyHiddenPieceHelp();
        }
    }

    /// <summary>Plays the zoom lesson again.</summary>
    public void OnZoomHelpClick()
    {
        settingButtonManage.onSettingDrag();
        ShowLesson(LessonPlan.ZoomLesson);
    }

    internal void ShowLesson(string name)
    {
        OnDisableHelp();
        lesson = Template.Spawn<Lesson>($"Lessons/{name}", lessonLayer, name);
    }

    /// <summary>Chooses this puzzle's lessons, and gives a new board the pieces that they need to be seen.</summary>
    private void PrepareLessons(BoardState board)
    {
        lessons = GameStart.IsStaged ? default : LessonPlan.For(Puzzle);
        if (board.fixedPieceCount > 0 || board.LooseGroups.Count > 0)
        {
            return;
        }

        if (Puzzle.IsTutorial)
        {
            board.PlaceInAdvance(LessonPieces.firstTimeGameName);
            setHelpPiece(board);
        }
        else if (lessons.Zoom)
        {
            board.PlaceInAdvance(LessonPieces.Corners(board.Layout));
        }

        laidInAdvance = board.fixedPieceCount;
    }

    private void setHelpPiece(BoardState board)
    {
        xposforHelp = board.totalPiecesList[LessonPieces.HelpPiece];
        board.PuttingBackPice(xposforHelp, LessonPieces.HelpSlot);
    }

    private void BeginLessons()
    {
        OnTablePressed += NoteActivity;
        OnPieceTurned += _ => hasTurnedPiece = true;
        OnPieceDropped += AnswerDrop;
        OnPlayEnded += OnDisableHelp;
        OnLeaving += OnDisableHelp;

        if (lessons.Zoom)
        {
            StartRoutine(TeachZoom());
        }

        if (lessons.Menu)
        {
            StartRoutine(TeachMenu());
        }

        if (lessons.Rotation)
        {
            StartRoutine(TeachRotation());
        }

        if (lessons.IdleHint)
        {
            Invoke(nameof(StartHint), showHintTime);
        }

        if (xposforHelp is not null)
        {
            StartRoutine(TeachFirstDrag());
        }
    }

    /// <summary>Waits a while, and then until nothing else asks for the player's attention.</summary>
    private IEnumerator AwaitQuiet(float delay)
    {
        yield return Wait.Seconds(delay);
        yield return Wait.Until(() => !isHelpShow && !Hand.IsHolding && !settingButtonManage.isSettingEnabled
            && AchievementNotification.Instance is null && StackManager.Instance.PeekScreen() == Node);
    }

    /// <summary>A player who has already done what a lesson explains is spared it, now and later.</summary>
    private void ShowHelp(string name, bool isKnown = false)
    {
        if (isKnown)
        {
            LessonPlan.MarkLearnt(name);
        }
        else if (!gameComplete)
        {
            ShowLesson(name);
        }
    }

    private IEnumerator TeachFirstDrag()
    {
        yield return AwaitQuiet(FirstHelpSeconds);
        ShowHelp(LessonPlan.DragLesson, isKnown: !AwaitsFirstPiece);
        yield return Wait.Until(() => !isHelpShow);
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

    private IEnumerator TeachRotation()
    {
        yield return AwaitQuiet(FirstHelpSeconds);
        if (LessonPlan.KnowsMenu)
        {
            ShowHelp(LessonPlan.RotationLesson, isKnown: hasTurnedPiece);
        }
    }

    private void StartHint()
    {
        if (!isHelpShow)
        {
            StartRoutine(callStartHint(), nameof(StartHint));
        }
    }

    private IEnumerator callStartHint()
    {
        yield return AwaitQuiet(delay: 0.5f);
        if (Board.Tray.Count > 0)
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
        if (!lessons.Pinch || isHelpShow || gameComplete)
        {
            return;
        }

        lessons = lessons with { Pinch = false };
        ShowLesson(LessonPlan.PinchLesson);
    }
}
