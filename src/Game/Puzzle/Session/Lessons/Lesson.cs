namespace Pexlor;

/// <summary>A help that lies over the board and lets the pointer through. A move, its close button, Escape or any control ends it.</summary>
public class Lesson : Component
{
    private const float FadeSeconds = 0.2f;

    public LessonEnd EndsWith { get; set; }

    /// <summary>It counts as learnt as soon as it appears, and not only when it ends.</summary>
    public bool IsLearntAtOnce { get; set; }

    /// <summary>Only its button says that it has been read; closed by anything else, it does not count as learnt.</summary>
    public bool HasToBeRead { get; set; }

    /// <summary>False while it fades away.</summary>
    public bool IsOpen { get; private set; } = true;

    protected GamePlay Game => field ??= Node.GetAbove<GamePlay>()!;

    public void Close()
    {
        if (!IsOpen)
        {
            return;
        }

        IsOpen = false;
        if (!HasToBeRead)
        {
            LessonPlan.MarkLearnt(Node.Name);
        }

        Closing();
        Node.Group().TakesPointer = false;
        Node.FadeTo(0, FadeSeconds).OnComplete(Node.Destroy);
    }

    protected virtual void Closing()
    {
    }

    private void OnRead()
    {
        LessonPlan.MarkLearnt(Node.Name);
        Close();
    }

    protected override void Enable()
    {
        if (IsLearntAtOnce)
        {
            LessonPlan.MarkLearnt(Node.Name);
        }

        Node.Group().Alpha = 0;
        Node.FadeTo(1, FadeSeconds);
        Game.OnTablePressed += OnTablePressed;
        Game.OnPieceLifted += OnPieceLifted;
        Game.OnPieceTurned += OnPieceTurned;
    }

    protected override void Disable()
    {
        Game.OnTablePressed -= OnTablePressed;
        Game.OnPieceLifted -= OnPieceLifted;
        Game.OnPieceTurned -= OnPieceTurned;
    }

    private void OnTablePressed() => CloseOn(LessonEnd.TablePress);

    private void OnPieceLifted(PiceDetails piece) => CloseOn(LessonEnd.PieceLift);

    private void OnPieceTurned(PiceDetails piece) => CloseOn(LessonEnd.PieceTurn);

    private void CloseOn(LessonEnd move)
    {
        if (EndsWith == move)
        {
            Close();
        }
    }
}
