namespace Pexlor;

/// <summary>Places the board in the window, and lets the player zoom and pan it by wheel, drag and pinch.</summary>
public sealed class PinchZoom : Component, IDragHandler, IScrollHandler
{
    private const float ZoomPerNotch = 1.2f;
    private const float ZoomRate = 20;
    private const float DemonstrationZoom = 1.5f;
    private const float DemonstrationSway = 250;

    private readonly List<PointerEvent> pointers = [];

    [Child("Board")] private Node boardTrans = null!;

    private BoardState? board;
    private BoardArea subject;
    private float margin = 1;
    private (float Zoom, Vector2 Around)? wheel;

    /// <summary>The view changed.</summary>
    public event Action? OnMoved;

    /// <summary>The player is about to move the view.</summary>
    public event Action<ViewGesture>? OnGesture;

    public BoardCamera Camera { get; private set; }

    public float ZoomOutMax { get; private set; }

    /// <summary>The player may zoom and pan: not in the split view, the first puzzle or a finished one.</summary>
    public bool IsMovable => board is { InParts: false, IsComplete: false } && !Game.Puzzle.IsTutorial;

    /// <summary>The object in whose units the camera measures.</summary>
    private Node Window => Node.Parent!;

    private GamePlay Game => field ??= Node.GetAbove<GamePlay>()!;

    private PointerManager Hand => field ??= Node.GetAbove<PointerManager>()!;

    public void Begin(BoardState state)
    {
        board = state;
        ZoomOutMax = BoardCamera.MostZoomFor(state.totalPiecesList.Count);
    }

    /// <summary>Follows the window; zoom and pan stay as the player left them.</summary>
    public void Arrange(TableBands bands) => Show(Camera.Zoom == 0 ? new BoardCamera(bands, subject) { Margin = margin } : Camera with { Bands = bands });

    /// <summary>Makes another area the one that the view at rest shows, and goes there.</summary>
    /// <inheritdoc cref="BoardCamera.Margin"/>
    public void Frame(BoardArea area, float seconds = 0, float delay = 0, float margin = 1)
    {
        (subject, this.margin) = (area, margin);
        if (Camera.Zoom != 0)
        {
            Glide(new BoardCamera(Camera.Bands, area) { Margin = margin }, seconds, delay);
        }
    }

    public void ResetZoom(float seconds) => Frame(subject, seconds, margin: margin);

    public void Reveal(BoardArea area, float seconds) => Glide(Camera.Showing(area), seconds);

    /// <summary>The player asks for the whole board.</summary>
    public void ResetByPlayer(float seconds)
    {
        Runtime.Raise(OnGesture, ViewGesture.Reset, this);
        ResetZoom(seconds);
    }

    public void PanBy(Vector2 pixels) => Show(Camera.Panned(new Vector2(pixels.X, -pixels.Y) / Window.PixelsPerUnit));

    /// <summary>Shows a lesson's zooming in.</summary>
    public void ZoomHelpCalled(bool issetPos) => Glide((issetPos ? Camera.AtRest : Camera) with { Zoom = DemonstrationZoom }, seconds: 0.5f);

    /// <summary>Sways the board from side to side for a lesson, twice or until <see cref="MoveHelpEnd"/>.</summary>
    public void MoveHelpCalled()
    {
        var sway = DemonstrationSway / Camera.Scale;
        Tween SwayTo(float x) =>
            Tweens.Number(this, nameof(Camera), () => Camera.Shift.X, value => Show(Camera with { Shift = Camera.Shift with { X = value } }), x, 1);

        SwayTo(sway).OnComplete(() => SwayTo(-sway).Eased(Ease.Linear).Looped(3, backAndForth: true).OnComplete(() => SwayTo(0)));
    }

    public void MoveHelpEnd() => Tween.Kill(this);

    bool IDragHandler.WantsDrag(PointerEvent e) => IsMovable && !Hand.IsHolding;

    // The finger that stays put in a pinch hardly moves at all.
    float IDragHandler.DragThreshold(PointerEvent e) => pointers.Count > 0 ? 0 : 4;

    void IDragHandler.OnBeginDrag(PointerEvent e)
    {
        Tween.Kill(this);
        pointers.Add(e);
    }

    void IDragHandler.OnDrag(PointerEvent e)
    {
        if (!IsMovable)
        {
            return;
        }

        Runtime.Raise(OnGesture, pointers.Count > 1 ? ViewGesture.Zoom : ViewGesture.Pan, this);
        PanBy(e.Delta / pointers.Count);
        if (pointers is not [var first, var second])
        {
            return;
        }

        var other = (e == first ? second : first).Position;
        var factor = Vector2.Distance(e.Position, other) / Math.Max(1, Vector2.Distance(e.Position - e.Delta, other));
        Show(Camera.Zoomed(Limited(Camera.Zoom * factor), Window.FromPixels((e.Position + other) / 2)));
    }

    void IDragHandler.OnEndDrag(PointerEvent e) => pointers.Remove(e);

    bool IScrollHandler.Zooms => true;

    bool IScrollHandler.OnScroll(PointerEvent e)
    {
        if (!IsMovable || e.Scroll.Y == 0)
        {
            return false;
        }

        Runtime.Raise(OnGesture, ViewGesture.Zoom, this);
        Tween.Kill(this);
        wheel = (Limited((wheel?.Zoom ?? Camera.Zoom) * MathF.Pow(ZoomPerNotch, e.Scroll.Y)), e.In(Window));
        return true;
    }

    protected override void Update()
    {
        if (wheel is not var (goal, around))
        {
            return;
        }

        var zoom = float.Lerp(goal, Camera.Zoom, MathF.Exp(-ZoomRate * Clock.RealDelta));
        if (Math.Abs(zoom / goal - 1) < 0.002f)
        {
            (zoom, wheel) = (goal, null);
        }

        Show(Camera.Zoomed(zoom, around));
    }

    private float Limited(float zoom) => Math.Clamp(zoom, BoardCamera.ZoomOutMin, ZoomOutMax);

    private void Glide(BoardCamera goal, float seconds, float delay = 0)
    {
        wheel = null;
        Tween.Kill(this);
        var start = Camera;
        void Step(float share) => Show(BoardCamera.Mix(start, goal, share) with { Bands = Camera.Bands });

        if (seconds > 0)
        {
            Tweens.Number(this, nameof(Camera), () => 0, Step, 1, seconds).After(delay).Eased(Ease.CubicInOut);
        }
        else
        {
            Step(1);
        }
    }

    private void Show(BoardCamera camera)
    {
        Camera = camera;
        boardTrans.Scale = new Vector2(camera.Scale);

        // On a whole pixel, pieces that were pressed for this size are copied exactly into their places.
        boardTrans.WorldPosition = Screen.ToWorld(Vector2.Round(Window.ToPixels(camera.Origin)));
        Runtime.Raise(OnMoved, this);
    }
}
