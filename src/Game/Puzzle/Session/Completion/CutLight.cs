namespace Pexlor;

/// <summary>A ring of light that spreads from the last piece through every line of the cut.</summary>
public sealed class CutLight : Graphic
{
    private const float Seconds = 1.7f;

    /// <summary>The depth of the ring, in board units.</summary>
    private const float Depth = 520;

    private readonly SKPaint paint = new() { IsAntialias = true, IsStroke = true };
    private (SKPath Outline, float Distance)[] lines = [];
    private SKPoint source;
    private float cell;
    private float front;

    /// <summary>The colour of the glow beside the white lines.</summary>
    public SKColor Glow { get; set; }

    public void Run(PuzzleLayout layout, Vector2 start, float delay)
    {
        // Every inner line borders one black square of a chessboard, so half the pieces draw them all.
        lines =
        [
            .. from piece in layout.totalPiecesList
               where (piece._ColumnId + piece._RowId) % 2 == 0
               let place = piece._DummyPosition
               select (piece._MaskSprite.ToPath(1, new SKPoint(place.X, -place.Y)), Vector2.Distance(place, start)),
        ];
        (source, cell) = (new SKPoint(start.X, -start.Y), layout.BoxSize.X);

        var farthestCorner = (Vector2.Abs(start) + PuzzleLayout.BoardSize / 2).Length();
        Tweens.Number(this, nameof(front), () => 0, radius => Change(ref front, radius), farthestCorner + Depth, Seconds)
            .After(delay)
            .Eased(Ease.Linear)
            .OnComplete(() => Change(ref front, 0));
    }

    public override void Draw(SKCanvas canvas, SKRect rect)
    {
        if (front <= 0)
            return;

        // The picture's own edge is no line of the cut.
        var width = Math.Clamp(cell / 34, 2, 5);
        canvas.ClipRect(SKRect.Inflate(rect, -2 * width, -2 * width));
        DrawRing(canvas, Glow, 3.5f * width);
        DrawRing(canvas, Color, width);
    }

    protected override void Destroyed()
    {
        paint.Dispose();
        foreach (var (outline, _) in lines)
            outline.Dispose();
    }

    private void DrawRing(SKCanvas canvas, SKColor color, float width)
    {
        float Behind(float share) => Math.Max(0, 1 - share * Depth / front);

        var clear = color.WithAlpha(0);
        using var ring = SKShader.CreateRadialGradient(source, front, [clear, color, color, clear], [Behind(1), Behind(0.4f), Behind(0.2f), 1], SKShaderTileMode.Clamp);
        (paint.Shader, paint.StrokeWidth) = (ring, width);
        foreach (var (outline, distance) in lines)
        {
            if (distance < front + cell && distance > front - Depth - cell)
                canvas.DrawPath(outline, paint);
        }

        paint.Shader = null;
    }
}
