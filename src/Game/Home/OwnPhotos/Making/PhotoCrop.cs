namespace Pexlor;

/// <summary>How a photo lies behind the frame: turned, mirrored, zoomed and moved, always covering it and never stretched.</summary>
/// <remarks>Places are in board units from the frame's middle, with y down.</remarks>
public sealed class PhotoCrop(SKSizeI photo)
{
    public const float MostZoom = 2;

    /// <summary>The saved picture is a whole multiple of the board's shape, 25 by 18: from 1500 pixels wide up to 2250.</summary>
    private const int LeastMultiple = 60;
    private const int MostMultiple = 90;

    private static readonly Vector2 Frame = PuzzleLayout.BoardSize;

    private int turns;
    private bool isMirrored;
    private Vector2 middle;

    /// <summary>At 1 the photo just covers the frame.</summary>
    public float Zoom { get; private set; } = 1;

    /// <summary>As many pixels as the framed part of the photo has, within the limits.</summary>
    public SKSizeI ResultSize
    {
        get
        {
            var multiple = Math.Clamp((int)MathF.Round(Frame.X / Scale / 25), LeastMultiple, MostMultiple);
            return new(25 * multiple, 18 * multiple);
        }
    }

    private Vector2 Turned => turns % 2 == 0 ? new(photo.Width, photo.Height) : new(photo.Height, photo.Width);

    private float Scale => Zoom * Math.Max(Frame.X / Turned.X, Frame.Y / Turned.Y);

    /// <summary>From the photo's pixels to a place where the frame is the given rectangle.</summary>
    public SKMatrix Onto(SKRect frame)
    {
        var unit = frame.Width / Frame.X;
        var (cos, sin) = turns switch { 0 => (1, 0), 1 => (0, 1), 2 => (-1, 0), _ => (0, -1) };
        return new SKMatrix(cos, -sin, frame.MidX + middle.X * unit, sin, cos, frame.MidY + middle.Y * unit, 0, 0, 1)
            .PreConcat(SKMatrix.CreateScale((isMirrored ? -unit : unit) * Scale, unit * Scale))
            .PreConcat(SKMatrix.CreateTranslation(-photo.Width / 2f, -photo.Height / 2f));
    }

    public void Move(Vector2 by)
    {
        var slack = Vector2.Max(Vector2.Zero, (Turned * Scale - Frame) / 2);
        middle = Vector2.Clamp(middle + by, -slack, slack);
    }

    /// <summary>What lies at the given place stays there, as far as the edges allow.</summary>
    public void ZoomTo(float zoom, Vector2 around = default)
    {
        var before = Zoom;
        Zoom = Math.Clamp(zoom, 1, MostZoom);
        Move((middle - around) * (Zoom / before - 1));
    }

    /// <summary>A quarter clockwise, back in the middle, and no smaller than before.</summary>
    public void Turn()
    {
        var before = Scale;
        (turns, middle, Zoom) = ((turns + 1) % 4, Vector2.Zero, 1);
        ZoomTo(before / Scale);
    }

    /// <summary>Swaps the photo's own left and right.</summary>
    public void Mirror() => isMirrored = !isMirrored;
}
