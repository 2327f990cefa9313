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
            DestroyHiddenPieceHelp();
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
            return;

        if (Puzzle.IsTutorial)
        {
            board.PlaceInAdvance(LessonPieces.firstTimeGameName);
            setHelpPiece(board);
        }
        else if (lessons.Zoom)
        {
            board.PlaceInAdvance(LessonPieces.Corners(board.Layout));
        }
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
        OnPuzzleCompleted += OnDisableHelp;
        OnLeaving += OnDisableHelp;

        if (lessons.Zoom)
            StartRoutine(ShowHelp(LessonPlan.ZoomLesson, DealingSeconds, () => true));
        if (lessons.Menu)
            StartRoutine(ShowHelp(LessonPlan.MenuLesson, DealingSeconds, () => !settingButtonManage.HasBeenOpened));
        if (lessons.Rotation)
            StartRoutine(ShowHelp(LessonPlan.RotationLesson, FirstHelpSeconds, () => LessonPlan.KnowsMenu && !hasTurnedPiece));
        if (lessons.IdleHint)
            Invoke(nameof(StartHint), showHintTime);
        if (xposforHelp is not null)
            StartRoutine(TeachFirstDrag());
    }

    /// <summary>Shows a lesson once nothing else asks for the player's attention, if it is still wanted then.</summary>
    private IEnumerator ShowHelp(string name, float delay, Func<bool> isWanted)
    {
        yield return Wait.Seconds(delay);
        yield return Wait.Until(() => !isHelpShow && !Hand.IsHolding && !settingButtonManage.isSettingEnabled && StackManager.Instance.PeekScreen() == Node);
        if (!gameComplete && isWanted())
            ShowLesson(name);
    }

    private IEnumerator TeachFirstDrag()
    {
        yield return ShowHelp(LessonPlan.DragLesson, FirstHelpSeconds, () => AwaitsFirstPiece);
        yield return Wait.Until(() => !isHelpShow);
        NoteActivity();
    }

    private void StartHint()
    {
        if (isHelpShow)
            return;
        var help = AwaitsFirstPiece ? LessonPlan.DragReminder : LessonPlan.IdleHand;
        StartRoutine(ShowHelp(help, delay: 0.5f, () => Board.Tray.Count > 0), nameof(StartHint));
    }

    /// <summary>Calls the idle hint off. In the tutorial it comes after every try, until a piece has found its place.</summary>
    private void NoteActivity()
    {
        CancelInvoke(nameof(StartHint));
        StopRoutine(nameof(StartHint));
        if (AwaitsFirstPiece)
            Invoke(nameof(StartHint), showHintTime);
    }

    private void AnswerDrop(DropResult drop)
    {
        NoteActivity();
        if (!lessons.Pinch || isHelpShow || gameComplete)
            return;
        lessons = lessons with { Pinch = false };
        ShowLesson(LessonPlan.PinchLesson);
    }
}
