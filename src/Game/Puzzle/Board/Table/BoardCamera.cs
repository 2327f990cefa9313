namespace Pexlor;

/// <summary>Where the board lies in the window. Zoom and shift are measured from the view at rest, so they outlast any resize.</summary>
/// <param name="Subject">What the view at rest shows: the board or one part.</param>
/// <param name="Zoom">1 is the size at which the subject fits.</param>
/// <param name="Shift">How far the middle of the view is from its place at rest, in board units.</param>
public readonly record struct BoardCamera(TableBands Bands, BoardArea Subject, float Zoom = 1, Vector2 Shift = default)
{
    public const float ZoomOutMin = 0.5f;

    /// <summary>How much of the table's margin the view at rest keeps, from 0 to 1. A section needs none, since its neighbours surround it.</summary>
    public float Margin { get; init; } = 1;

    /// <summary>Interface units to a board unit at rest.</summary>
    public float FitScale => Math.Max(0.01f, Math.Min(Room.X / Subject.Size.X, Room.Y / Subject.Size.Y));

    public float Scale => FitScale * Zoom;

    /// <summary>The picture's centre in the window.</summary>
    public Vector2 Origin => Bands.Free.Center - Centre * Scale;

    public BoardArea Visible => BoardArea.Around(Centre, Bands.Free.Size / Scale);

    /// <summary>What the smallest zoom shows; the view never leaves it.</summary>
    public BoardArea Reachable => BoardArea.Around(Subject.Centre, Bands.Free.Size / (FitScale * ZoomOutMin));

    public BoardCamera AtRest => this with { Zoom = 1, Shift = default };

    private Vector2 Room => Bands.Free.Size - 2 * Margin * Bands.BoardMargin;

    /// <summary>In a tall window the board lies at the top, which leaves the free table in one piece below it.</summary>
    private Vector2 RestCentre => Subject.Centre - new Vector2(0, Bands.IsPortrait ? (Room.Y / FitScale - Subject.Size.Y) / 2 : 0);

    private Vector2 Centre => BoardArea.Around(Subject.Centre, Vector2.Max(Reachable.Size - Bands.Free.Size / Scale, Vector2.Zero)).Clamp(RestCentre + Shift);

    /// <summary>The smaller the pieces, the closer the player may go.</summary>
    public static float MostZoomFor(int pieces) => pieces switch { <= 35 => 1.5f, <= 70 => 2, <= 140 => 3, <= 176 => 3.2f, _ => 4 };

    public static BoardCamera Mix(BoardCamera from, BoardCamera to, float share) => to with
    {
        Subject = from.Subject.Towards(to.Subject, share),
        Margin = float.Lerp(from.Margin, to.Margin, share),
        Zoom = 1 / float.Lerp(1 / from.Zoom, 1 / to.Zoom, share),
        Shift = Vector2.Lerp(from.Shift, to.Shift, share),
    };

    /// <summary>The board moved by interface units, as far as it may go.</summary>
    public BoardCamera Panned(Vector2 distance) => LookingAt(Centre - distance / Scale);

    /// <summary>Another zoom, with the same point of the board under a point of the window.</summary>
    public BoardCamera Zoomed(float zoom, Vector2 around)
    {
        var fromMiddle = around - Bands.Free.Center;
        return (this with { Zoom = zoom }).LookingAt(Centre + fromMiddle / Scale - fromMiddle / (FitScale * zoom));
    }

    /// <summary>Zoomed out just far enough to show an area, or as far as it may go.</summary>
    public BoardCamera Showing(BoardArea area)
    {
        var fit = Bands.Free.Size / (area.Size * FitScale);
        return (this with { Zoom = Math.Max(ZoomOutMin, Math.Min(Zoom, Math.Min(fit.X, fit.Y))) }).LookingAt(area.Centre);
    }

    private BoardCamera LookingAt(Vector2 centre) => this with { Shift = (this with { Shift = centre - RestCentre }).Centre - RestCentre };
}
