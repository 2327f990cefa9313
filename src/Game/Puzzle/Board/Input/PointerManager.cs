namespace Pexlor;

/// <summary>The player's hand: decides what a press takes, carries it, and asks the board for the move when it is let go.</summary>
public sealed class PointerManager : Component, IPointerHandler, IDragHandler, IKeyHandler
{
    private const float MouseReachPixels = 6;
    private const float FingerReachWorldUnits = 0.55f;
    private const double DoubleClickSeconds = 0.55;

    private GamePlay? game;
    private Draggable? held;
    private TrayPress? trayPress;
    private PointerEvent? pressOnLocked;
    private PointerEvent? pressOnTable;
    private double lastTimeClick = double.MinValue;

    /// <summary>While true, presses take nothing.</summary>
    public bool isAlphaEnable { get; set; }

    public bool IsHolding => held is not null;

    /// <summary>The piece by which something is held.</summary>
    public PiceDetails? HeldPiece => held?.Air.Pivot;

    /// <summary>The pixel of the pointer that holds something.</summary>
    public Vector2? Position => held?.Pointer.Position;

    public CursorShape Cursor => TakesPresses && (IsHolding || IsOverPiece(Input.MousePosition)) ? CursorShape.Hand : CursorShape.Arrow;

    private BoardState Board => game!.Board;

    private TableView Table => game!.Table;

    private bool TakesPresses => game is { TakesMoves: true } && !isAlphaEnable;

    /// <summary>Whether a drag that began near a tray piece has now left the tray.</summary>
    public bool PullsOutOfTray(PointerEvent e) => !IsHolding && trayPress?.Pointer == e && !Table.IsOverTray(e.Position);

    /// <summary>Lets what is held go back to where it was taken.</summary>
    public void Cancel() => Release(Cancellation.Escape);

    /// <summary>Whether a piece is in the hand, by itself or in its group.</summary>
    public bool Holds(PiceDetails piece) => held?.Air.Pieces.Contains(piece) == true;

    public void OnPointerDown(PointerEvent e)
    {
        if (game is null || IsHolding)
        {
            return;
        }

        // A second finger on the table leaves the first its piece, which it may still pull out of the tray.
        if (trayPress?.Pointer is not { IsDown: true } other || other == e)
        {
            trayPress = null;
        }

        pressOnTable = null;
        game.AnnounceTablePressed();
        if (!TakesPresses || e.Button != PointerButton.Left || Input.IsDown(Key.Space))
        {
            return;
        }

        if (game.Powers.isPowerInUse)
        {
            pressOnTable = Table.IsOverTray(e.Position) ? null : e;
        }
        else if (AllSettings.Instance.useOnePiecePower && PieceAt(e) is { } piece)
        {
            game.PlusPower(piece);
        }
        else if (Table.IsOverTray(e.Position))
        {
            PressTray(e);
        }
        else
        {
            PressBoard(e);
        }
    }

    public void OnPointerUp(PointerEvent e)
    {
        // With the button still down, the tray or the table has only taken the drag.
        if (!e.IsDown)
        {
            OnEndDrag(e);
        }

        if (pressOnLocked == e)
        {
            pressOnLocked = null;
            FadeLocked(1, seconds: 0.2f);
        }
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (pressOnTable != e)
        {
            return;
        }

        if (game!.Powers.isPowerInUse)
        {
            game.Powers.OnTouchUpEvent(e.In(Table.piceHolder));
        }
        else if (Clock.RealTime - lastTimeClick < DoubleClickSeconds)
        {
            Table.ResetZoom(0.25f);
        }
        else
        {
            lastTimeClick = Clock.RealTime;
        }
    }

    // A held piece follows the very first pixel; whether the press was only a tap is decided at its end.
    public float DragThreshold(PointerEvent e) => IsHolding ? 0 : 10;

    public bool WantsDrag(PointerEvent e) => (held?.Pointer ?? trayPress?.Pointer) == e;

    public void OnBeginDrag(PointerEvent e) => OnDrag(e);

    public void OnDrag(PointerEvent e)
    {
        if (PullsOutOfTray(e))
        {
            PullOut(trayPress!.Value);
        }

        if (held is not { } drag || drag.Pointer != e)
        {
            return;
        }

        var hadMoved = drag.HasMoved;
        drag.OnDrag();
        if (drag.HasMoved && !hadMoved)
        {
            game!.Score.BeginDrag(Board.isRotateMode);
        }
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (trayPress?.Pointer == e)
        {
            trayPress = null;
        }

        if (held?.Pointer == e)
        {
            Release(e.Cancellation);
        }
    }

    bool IKeyHandler.OnKey(KeyEvent e)
    {
        if (e.Key != Key.Escape || !IsHolding)
        {
            return false;
        }

        Cancel();
        return true;
    }

    /// <summary>Ends the drag that holds a piece. A lone piece is handed over in the air; a group is laid down where the hand is.</summary>
    internal AirPieces? GiveUp(PiceDetails piece)
    {
        if (held is not { } drag || !Holds(piece))
        {
            return null;
        }

        held = null;
        Table.ShowTraySlot(drag.Air.Pivot, null);
        if (drag.Air.Pieces.Count == 1)
        {
            return drag.Air;
        }

        if (drag.HasMoved)
        {
            Board.LayDown(drag.Air.Pivot, drag.DropPosition);
        }

        drag.Air.PutDown();
        return null;
    }

    internal void Begin(GamePlay gamePlay) => game = gamePlay;

    protected override void Enable()
    {
        Screen.Resized += Interrupt;
        Runtime.Paused += Interrupt;
    }

    protected override void Disable()
    {
        Screen.Resized -= Interrupt;
        Runtime.Paused -= Interrupt;
    }

    protected override void Update()
    {
        if (game is not null && !StackManager.Instance.TakesInput(game.Node))
        {
            Interrupt();
        }

        held?.Advance(Clock.RealDelta, mayPan: Table.Zoom.IsMovable);
    }

    private void PressTray(PointerEvent e)
    {
        if (Table.TrayPieceAt(e.Position) is not { } piece)
        {
            return;
        }

        // Taken at the press, because a tray that still rolls from the wheel would carry the piece away under the mouse.
        if (e.Kind != PointerKind.Finger && IsOnTrayPiece(piece, e.Position))
        {
            Take(piece, e).GrabAt(e.Position);
        }
        else
        {
            trayPress = new TrayPress(e, piece);
        }
    }

    private void PressBoard(PointerEvent e)
    {
        if (LoosePieceAt(e.Position, e.Kind) is { } piece)
        {
            Take(piece, e).GrabAt(e.Position);
        }
        else if (Board.InParts && Board.LockedPieceAt(e.In(Table.piceHolder)) is not null)
        {
            pressOnLocked = e;
            FadeLocked(0.7f, seconds: 1);
        }
        else
        {
            pressOnTable = e;
        }
    }

    private void PullOut(TrayPress press)
    {
        trayPress = null;
        if (TakesPresses && Board.TraySlotOf(press.Piece) >= 0)
        {
            Take(press.Piece, press.Pointer);
        }
    }

    private Draggable Take(PiceDetails piece, PointerEvent e)
    {
        var drag = new Draggable(Board, Table, game!.Raise(piece), e);
        held = drag;
        game.AnnounceLifted(drag.Air);
        return drag;
    }

    private void Release(Cancellation why)
    {
        if (held is not { } drag)
        {
            return;
        }

        held = null;
        Table.ShowTraySlot(drag.Air.Pivot, null);

        if (why == Cancellation.Escape || (!drag.HasMoved && (why != Cancellation.None || drag.Air.Pivot._IsInScroll)))
        {
            game!.LetReturn(drag.Air);
        }
        else if (!drag.HasMoved)
        {
            game!.Tap(drag.Air);
        }
        else if (drag.Slot is { } slot)
        {
            game!.PutIntoTray(drag.Air, slot);
        }
        else
        {
            game!.Drop(drag.Air, drag.DropPosition);
        }
    }

    private void Interrupt()
    {
        trayPress = null;
        Release(Cancellation.Interrupted);
    }

    private PiceDetails? PieceAt(PointerEvent e) => Table.IsOverTray(e.Position) ? Table.TrayPieceAt(e.Position) : LoosePieceAt(e.Position, e.Kind);

    private PiceDetails? LoosePieceAt(Vector2 pixel, PointerKind kind)
    {
        var point = Table.piceHolder.FromPixels(pixel);
        var pixelsPerUnit = Table.piceHolder.PixelsPerUnit;
        return kind == PointerKind.Finger
            ? Board.LoosePieceAt(point) ?? Board.LoosePieceNear(point, FingerReachWorldUnits * Screen.PixelsPerWorldUnit / pixelsPerUnit)
            : Board.LoosePieceAt(point, MouseReachPixels / pixelsPerUnit);
    }

    /// <summary>In the tray a piece's whole rectangle counts, so that a press into a socket does not scroll.</summary>
    private bool IsOnTrayPiece(PiceDetails piece, Vector2 pixel)
    {
        var size = Vector2.Abs(QuarterTurns.Rotate(piece._MaskSprite.Size, piece.Turns)) * Table.TrayPixelsPerUnit;
        return BoardArea.Around(Table.Tray.ShownCentre(piece), size).Contains(pixel);
    }

    private bool IsOverPiece(Vector2 pixel) => Table.IsOverTray(pixel)
        ? Table.TrayPieceAt(pixel) is { } piece && IsOnTrayPiece(piece, pixel)
        : LoosePieceAt(pixel, PointerKind.Mouse) is not null;

    private void FadeLocked(float alpha, float seconds) =>
        Tweens.Number(this, nameof(Table.LockedAlpha), () => Table.LockedAlpha, value => Table.LockedAlpha = value, alpha, seconds);

    /// <summary>A press that scrolls the tray, and takes its piece only when it leaves the tray.</summary>
    private readonly record struct TrayPress(PointerEvent Pointer, PiceDetails Piece);
}
