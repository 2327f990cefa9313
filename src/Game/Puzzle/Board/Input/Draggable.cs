namespace Pexlor;

/// <summary>Keeps a held piece or group under the pointer, over board and tray, for the length of one press.</summary>
public sealed class Draggable(BoardState board, TableView table, AirPieces air, PointerEvent pointer)
{
    private const float HeldScale = 1.06f;

    /// <summary>How quickly size, height and the place above a finger are reached; nearly there after 0.1 s.</summary>
    private const float SettleRate = 28;

    /// <summary>A piece on its way out of the tray crosses other slots; they make way only for one that lingers.</summary>
    private const float TrayLingerSeconds = 0.25f;

    private const float EdgePanDelay = 0.7f;

    /// <summary>The way to and from the tray leads through the edge, and must not push the board along.</summary>
    private const float EdgeLingerSeconds = 0.2f;

    // In world units, of which ten make the window's height.
    private const float EdgePanMargin = 0.4f;
    private const float EdgePanSpeed = 9;

    private readonly double DraggableStart = Clock.GameTime;

    /// <summary>From the grabbed point to the middle of the piece's body, in the piece's own size.</summary>
    private Vector2 offset;

    /// <summary>Pixels from a finger to where the piece is carried, so that the finger does not hide it.</summary>
    private Vector2 raised;

    private int? shownSlot;
    private float secondsOnSlot;
    private float secondsAtEdge;

    public AirPieces Air => air;

    public PointerEvent Pointer => pointer;

    /// <summary>The pointer has gone too far for a tap.</summary>
    public bool HasMoved { get; private set; }

    /// <summary>The tray slot that a release would put the piece into; none over the board, and for a group.</summary>
    public int? Slot { get; private set; }

    /// <summary>The piece's centre if it were let go now, pulled back to what can be seen of the table.</summary>
    public Vector2 DropPosition =>
        board.Layout.LandingCell(air.Pose.Body, table.VisibleArea) + QuarterTurns.Rotate(air.Pivot._DiffPosition, air.Pivot.Turns);

    private bool IsLone => air.Pieces.Count == 1;

    /// <summary>Holds the piece by the point that lies under a pixel.</summary>
    public void GrabAt(Vector2 pixel)
    {
        offset = (air.Pose.Body - table.piceHolder.FromPixels(pixel)) / air.Pose.Scale;
        Follow(air.Pose);
    }

    public void OnDrag()
    {
        HasMoved |= Vector2.Distance(pointer.Position, pointer.PressPosition) >= (pointer.Kind == PointerKind.Mouse ? 4 : 10);
        Follow(air.Pose);
    }

    public void Advance(float seconds, bool mayPan)
    {
        var share = 1 - MathF.Exp(-SettleRate * seconds);
        if (pointer.Kind == PointerKind.Finger && HasMoved && IsLone)
        {
            offset = Vector2.Lerp(offset, Vector2.Zero, share);
            raised = Vector2.Lerp(raised, Slot is null ? AboveFinger() : Vector2.Zero, share);
        }

        if (mayPan && HasMoved)
        {
            PanAtEdge(seconds);
        }

        secondsOnSlot += seconds;

        // A group keeps its size: its far pieces would otherwise hover well beside the places they are about to take.
        var scale = !IsLone ? 1 : HeldScale * (Slot is null ? 1 : air.TrayScale);
        Follow(air.Pose with { Scale = Approach(air.Pose.Scale, scale, share), Height = Approach(air.Pose.Height, 1, share) });
    }

    private static float Approach(float value, float goal, float share) => Math.Abs(goal - value) < 0.002f ? goal : float.Lerp(value, goal, share);

    private void Follow(PiecePose pose)
    {
        air.Pose = pose with { Body = table.piceHolder.FromPixels(pointer.Position + raised) + offset * pose.Scale };

        int? slot = IsLone && table.IsOverTray(pointer.Position) ? table.TraySlotAt(pointer.Position) : null;
        if (slot != Slot)
        {
            (Slot, secondsOnSlot) = (slot, 0);
        }

        var isPassing = slot is not null && air.Pivot._IsInScroll && secondsOnSlot < TrayLingerSeconds;
        if (slot == shownSlot || isPassing)
        {
            return;
        }

        shownSlot = slot;
        table.ShowTraySlot(air.Pivot, slot);
    }

    private Vector2 AboveFinger() => Screen.PixelsPerWorldUnit *
        (board.isPortrait ? new Vector2(0, -0.5f) : new Vector2(DataManagerScript.Instance.userSide == 1 ? 0.1f : -0.1f, -1));

    private void PanAtEdge(float seconds)
    {
        var unitsPerWorldUnit = Screen.PixelsPerWorldUnit / table.piceHolder.PixelsPerUnit;
        var margin = EdgePanMargin * unitsPerWorldUnit;
        var (min, max) = table.VisibleArea;
        var point = table.piceHolder.FromPixels(pointer.Position + raised);
        var depth = point - new BoardArea(min + new Vector2(margin), max - new Vector2(margin)).Clamp(point);
        secondsAtEdge = depth == Vector2.Zero || table.IsOverTray(pointer.Position) ? 0 : secondsAtEdge + seconds;
        if (secondsAtEdge < EdgeLingerSeconds || Clock.GameTime - DraggableStart <= EdgePanDelay)
        {
            return;
        }

        var wanted = Vector2.Clamp(depth / margin, -Vector2.One, Vector2.One) * EdgePanSpeed * unitsPerWorldUnit * seconds;

        // No further than it takes to see the board's end.
        var half = PuzzleLayout.BoardSize / 2;
        var step = Vector2.Clamp(wanted, Vector2.Min(-half - min, Vector2.Zero), Vector2.Max(half - max, Vector2.Zero));
        if (step != Vector2.Zero)
        {
            table.PanBy(table.piceHolder.ToPixels(Vector2.Zero) - table.piceHolder.ToPixels(step));
        }
    }
}
