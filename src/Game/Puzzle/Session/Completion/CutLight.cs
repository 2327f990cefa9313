namespace Pexlor;

/// <summary>A ring of light that spreads from the last piece through every line of the cut.</summary>
public sealed class CutLight : Graphic
{
    private const float Seconds = 1.7f;

    /// <summary>The depth of the ring, in board units.</summary>
    private const float Depth = 520;

    /// <summary>The share of its depth in which the ring swells; behind that it dies away.</summary>
    private const float Attack = 0.25f;

    private const int Bands = 20;

    private readonly SKPaint paint = new() { IsStroke = true, StrokeWidth = Depth / Bands };
    private SKPoint source;
    private float front;

    /// <summary>The colour of the glow beside the white lines.</summary>
    public SKColor Glow { get; set; }

    public void Run(PuzzleLayout layout, Vector2 start, float delay)
    {
        source = new SKPoint(start.X, -start.Y);
        var farthestCorner = (Vector2.Abs(start) + PuzzleLayout.BoardSize / 2).Length();
        MainQueue.Run(() => PaintLines(layout), lines =>
        {
            if (IsDestroyed)
            {
                return;
            }

            paint.Shader = lines;
            Tweens.Number(this, nameof(front), () => 0, radius => Change(ref front, radius), farthestCorner + Depth, Seconds)
                .After(delay)
                .Eased(Ease.Linear)
                .OnComplete(PutOut);
        });
    }

    // A finished picture of the lines, seen through plain rings, is far cheaper than stroking them with a gradient in every frame.
    public override void Draw(SKCanvas canvas, SKRect rect)
    {
        canvas.ClipRect(rect);
        for (var band = 0; band < Bands; band++)
        {
            var share = (band + 0.5f) / Bands;
            var radius = front - share * Depth;
            if (radius <= 0)
            {
                return;
            }

            paint.Color = SKColors.White.Faded(Math.Min(1, 1.25f * Math.Min(share / Attack, (1 - share) / (1 - Attack))));
            canvas.DrawCircle(source, radius, paint);
        }
    }

    protected override void Destroyed() => paint.Dispose();

    private void PutOut()
    {
        paint.Shader?.Dispose();
        paint.Shader = null;
        Change(ref front, 0);
    }

    private SKShader PaintLines(PuzzleLayout layout)
    {
        var size = PuzzleLayout.BoardSize;
        var width = Math.Clamp(layout.BoxSize.X / 34, 2, 5);
        using var picture = Texture.Draw((int)size.X, (int)size.Y, canvas =>
        {
            // The picture's own edge is no line of the cut.
            canvas.ClipRect(SKRect.Inflate(SKRect.Create(size.X, size.Y), -2 * width, -2 * width));
            using var pen = new SKPaint { IsAntialias = true, IsStroke = true };

            foreach (var piece in layout.SeamPieces)
            {
                using var outline = piece.OutlineInPicture(1, new SKPoint(size.X / 2, size.Y / 2));
                (pen.Color, pen.StrokeWidth) = (Glow, 3.5f * width);
                canvas.DrawPath(outline, pen);
                (pen.Color, pen.StrokeWidth) = (Color, width);
                canvas.DrawPath(outline, pen);
            }
        });
        var centred = SKMatrix.CreateTranslation(-size.X / 2, -size.Y / 2);
        return picture.Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear), centred);
    }
}
