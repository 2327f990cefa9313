namespace Pexlor;

/// <summary>The pixels of one piece: a rectangle of an image, and how they lie on the piece.</summary>
/// <param name="ToPiece">From the rectangle's own pixels to board units around the upright piece's centre, y down.</param>
public readonly record struct PieceSprite(SKImage Image, SKRect Source, Matrix3x2 ToPiece)
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    public float Pixels => Source.Width * Source.Height;

    /// <summary>Draws it with the canvas's origin at the piece's centre.</summary>
    public void Draw(SKCanvas canvas, SKPaint? paint = null, Vector2 shiftInPixels = default)
    {
        const float tolerance = 0.0005f;
        var total = canvas.TotalMatrix;
        var place = ToPiece * new Matrix3x2(total.ScaleX, total.SkewY, total.SkewX, total.ScaleY, total.TransX, total.TransY);
        place.Translation += shiftInPixels;

        var isCopy = Math.Abs(place.M11 - 1) + Math.Abs(place.M22 - 1) + Math.Abs(place.M12) + Math.Abs(place.M21) < tolerance;
        if (isCopy)
        {
            // Joined pieces share their fraction of a pixel. The odd bias keeps them from rounding apart at exactly a half.
            place = Matrix3x2.CreateTranslation(MathF.Floor(place.M31 + 0.4713f), MathF.Floor(place.M32 + 0.4713f));
        }

        canvas.SetMatrix(place.ToSkia());
        canvas.DrawImage(Image, Source, SKRect.Create(Source.Size), isCopy ? SKSamplingOptions.Default : Smooth, paint);
        canvas.SetMatrix(total);
    }
}
