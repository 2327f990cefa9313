namespace Pexlor;

/// <summary>A piece or group off the table: in the hand, or on its way to where the board's state already has it.</summary>
public sealed class AirPieces : Component
{
    private BoardState board = null!;
    private TableView table = null!;
    private Action<float> showHeight = null!;
    private Action? landed;
    private bool isDown;

    public IReadOnlyList<PiceDetails> Pieces { get; private set; } = [];

    /// <summary>The piece whose pose the others follow.</summary>
    public PiceDetails Pivot { get; private set; } = null!;

    public PiecePose Pose
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>The size of a tray piece as a multiple of its size on the board.</summary>
    public float TrayScale => table.TrayPixelsPerUnit / table.piceHolder.PixelsPerUnit;

    /// <summary>Takes pieces off the table, exactly where they lie.</summary>
    public static AirPieces Raise(BoardState board, TableView table, PiceDetails pivot, IReadOnlyList<PiceDetails> pieces)
    {
        var air = new Node("Temp", table.AirLayer).Add(new AirPieces { board = board, table = table, Pivot = pivot, Pieces = pieces });
        air.showHeight = table.ShowPieces(new Node("Pieces", air.Node), pieces, pivot);
        air.Pose = air.RestingPose();
        table.SetInAir(pieces, true);
        return air;
    }

    /// <summary>Glides to where the state has the pivot, and is gone. Without any time it lands inside the call.</summary>
    public void Land(float seconds, Action? onLanded = null, float delay = 0)
    {
        landed = onLanded;
        if (seconds <= 0)
        {
            PutDown();
            return;
        }

        // The goal is asked for anew in each frame: the tray may scroll and the board zoom meanwhile.
        var start = Pose;
        Tweens.Number(this, nameof(Pose), () => 0, share => Pose = PiecePose.Mix(start, RestingPose(), share), 1, seconds)
            .After(delay).Eased(Ease.CubicOut).OnComplete(PutDown);
    }

    /// <summary>Ends the flight now.</summary>
    public void PutDown()
    {
        if (isDown)
        {
            return;
        }

        isDown = true;
        table.SetInAir(Pieces, false);
        Node.DestroyNow();
        landed?.Invoke();
    }

    protected override void LateUpdate() => Show();

    private PiecePose RestingPose()
    {
        if (Pivot._IsInPieceHolder)
        {
            return new PiecePose(Pivot.BodyCentre, Pivot.Angle, Scale: 1, Height: 0);
        }

        // A piece that the filter or the part keeps out of the tray shrinks away on its way there.
        if (board.TraySlotOf(Pivot) < 0)
        {
            var inTray = table.Tray.NearestOnMiddleLine(table.piceHolder.ToPixels(Pose.Body));
            return new PiecePose(table.piceHolder.FromPixels(inTray), Pivot.Angle, Scale: 0, Height: 0);
        }

        // A slot that is scrolled far away counts as just beyond the tray's end, so that the flight can be followed.
        var beyond = Pivot._MaskSprite.Size * table.TrayPixelsPerUnit;
        var pixel = Vector2.Clamp(table.Tray.ShownCentre(Pivot), -beyond, new Vector2(Screen.Width, Screen.Height) + beyond);
        var centre = table.piceHolder.FromPixels(pixel);
        return new PiecePose(centre - QuarterTurns.Rotate(Pivot._DiffPosition, Pivot.Turns) * TrayScale, Pivot.Angle, TrayScale, Height: 0);
    }

    private void Show()
    {
        var toCentre = Vector2.Transform(Pivot._DiffPosition, Matrix3x2.CreateRotation(float.DegreesToRadians(Pose.Angle)));
        Node.WorldPosition = table.piceHolder.ToWorld(Pose.Body + toCentre * Pose.Scale);
        Node.Scale = new Vector2(Pose.Scale * table.piceHolder.PixelsPerUnit / table.AirLayer.PixelsPerUnit);
        Node.Rotation = Pose.Angle;
        showHeight(Pose.Height);
    }
}
