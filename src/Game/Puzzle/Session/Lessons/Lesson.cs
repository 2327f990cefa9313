namespace Pexlor;

/// <summary>A help that lies over the board and lets the pointer through. A move, its close button, Escape or any control ends it.</summary>
public class Lesson : Component
{
    private const float FadeSeconds = 0.2f;

    public LessonEnd EndsWith { get; set; }

    /// <summary>The preference that is set when it appears.</summary>
    public string? ShownKey { get; set; }

    /// <summary>The preference that is set when it ends.</summary>
    public string? DoneKey { get; set; }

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
        Remember(DoneKey);
        Closing();
        Node.Group().TakesPointer = false;
        Node.FadeTo(0, FadeSeconds).OnComplete(Node.Destroy);
    }

    protected virtual void Closing()
    {
    }

    protected override void Enable()
    {
        Remember(ShownKey);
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

    private static void Remember(string? key)
    {
        if (key is not null)
        {
            Prefs.SetInt(key, 1);
        }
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
