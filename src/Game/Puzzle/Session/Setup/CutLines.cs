/*
 * Draws the seams of a puzzle layout over a picture, each as a light edge under a darker or
 * coloured line, then optionally the borders of the parts. Draw lets nothing through until a
 * layout is set, and Paint relies on that. Paint maps layout coordinates to the canvas through one
 * scale and one local function, which seams and borders share.
 */
namespace Pexlor;

/// <summary>The lines of a cut over a picture, with the borders of its parts where it is played in parts.</summary>
public sealed class CutLines : CachedGraphic
{
    public PuzzleLayout? Layout { get; set => Change(ref field, value); }

    public float Radius { get; set; }

    /// <summary>The lit edge beside each line, and the borders of the parts.</summary>
    public SKColor Light { get; set; }

    public bool ShowsParts { get; set; } = true;

    protected override Look Look => new(Layout!);

    protected override bool HasOwnLook => true;

    public override void Draw(SKCanvas canvas, SKRect rect)
    {
        if (Layout is not null)
        {
            base.Draw(canvas, rect);
        }
    }

    protected override void Paint(SKCanvas canvas, SKRect rect, SKColor color)
    {
        using var corners = new SKRoundRect(rect, Radius);
        canvas.ClipRoundRect(corners, antialias: true);
        var layout = Layout!;
        var scale = rect.Width / PuzzleLayout.BoardSize.X;

        // Layout places are measured from the picture's centre with y upwards, while canvas y
        // grows downwards, so y is subtracted.
        SKPoint At(Vector2 place) => new(rect.MidX + place.X * scale, rect.MidY - place.Y * scale);

        // Lines are finer between small pieces.
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = Math.Clamp(layout.BoxSize.X * scale / 26, 0.8f, 2.4f) };
        foreach (var piece in layout.SeamPieces)
        {
            using var outline = piece.OutlineInPicture(scale, At(Vector2.Zero));
            paint.Color = Light.Faded(0.55f);
            canvas.Translate(paint.StrokeWidth * 0.7f, paint.StrokeWidth * 0.7f);
            canvas.DrawPath(outline, paint);
            // Undoes the shift made for the light edge. Without it the line would cover that edge,
            // and each further piece would drift.
            canvas.Translate(paint.StrokeWidth * -0.7f, paint.StrokeWidth * -0.7f);
            paint.Color = color.Faded(0.75f);
            canvas.DrawPath(outline, paint);
        }

        if (!ShowsParts || !layout.Options.InParts)
        {
            return;
        }

        paint.Color = Light;
        paint.StrokeWidth = 4;
        foreach (var part in Screen.Width > Screen.Height ? layout.PartPicesLandscape : layout.PartPicesPortrait)
        {
            var area = layout.AreaOf(part.Box);
            // The flip of y makes the area's minimum its bottom edge on the canvas, so the
            // rectangle takes its top from the maximum.
            var (from, to) = (At(area.Min), At(area.Max));
            canvas.DrawRect(new SKRect(from.X, to.Y, to.X, from.Y), paint);
        }
    }
}
