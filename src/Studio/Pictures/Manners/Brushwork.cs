/*
 * Repaints a finished picture as brush strokes in layers from coarse to fine. Over makes a blurred
 * ground and calls Layer once per brush size; Layer chooses where paint is needed, and Stroke
 * draws a single curved mark there. The model keeps the untouched picture, while the result
 * gathers paint, and a later layer compares the two. Canvas, paint and random numbers are shared,
 * so the strokes must run one after another.
 */
namespace Pexlor.Studio;

/// <summary>Oils: a picture painted over with strokes that follow its forms, broad ones first, fine ones where there is much to see.</summary>
internal static class Brushwork
{
    /// <param name="finest">Half the width of the finest brush, in pixels of the full size.</param>
    public static SKBitmap Over(SKBitmap picture, float finest = 3.2f)
    {
        // Takes over the picture and disposes of it, so the caller must not use it again. The
        // returned bitmap belongs to the caller.
        using var under = picture;
        var model = Raster.Of(under);
        // The fixed seed gives the same strokes for the same picture.
        var random = new Random(17);
        var result = model.Blurred((int)(30 * model.Scale)).ToBitmap();
        using var canvas = new SKCanvas(result);
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        // With the default of 3.2 the brushes are 25.6, 12.8, 6.4 and 3.2; only the first exceeds
        // 22.4 and counts as the first layer.
        for (float brush = finest * 8; brush > finest * 0.9f; brush /= 2)
        {
            Layer(model, result, canvas, paint, random, brush, isFirst: brush > finest * 7);
        }

        return result;
    }

    private static void Layer(Raster model, SKBitmap result, SKCanvas canvas, SKPaint paint, Random random, float brush, bool isFirst)
    {
        float radius = MathF.Max(0.8f, brush * model.Scale), step = radius * 1.1f;
        var soft = model.Blurred(Math.Max(1, (int)(radius * 0.6f)));
        // A copy from before this layer, so strokes within one layer do not affect where its
        // others go. In the test below, a difference of 0.03 in each channel, 0.052 in all, is
        // painted over; 0.02, or 0.035, is left.
        var painted = isFirst ? null : Raster.Of(result).Blurred((int)MathF.Max(1, radius));
        var places = new List<Vector2>();
        for (float y = 0; y < model.Height; y += step)
        {
            for (float x = 0; x < model.Width; x += step)
            {
                places.Add(new Vector2(x + (random.NextSingle() - 0.5f) * step, y + (random.NextSingle() - 0.5f) * step));
            }
        }

        // Mixes the grid's order so that the strokes do not overlap like rows of tiles. The span
        // is a view of the list's own storage, so the list must not grow meanwhile.
        random.Shuffle(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(places));
        foreach (var place in places)
        {
            var colour = soft[(int)place.X, (int)place.Y];
            // Fine brushes only go where the broad ones have missed something.
            if (painted is null || Vector3.Distance(painted[(int)place.X, (int)place.Y], colour) > 0.045f)
            {
                Stroke(soft, canvas, paint, random, place, colour, radius);
            }
        }
    }

    private static void Stroke(Raster soft, SKCanvas canvas, SKPaint paint, Random random, Vector2 place, Vector3 colour, float radius)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(place.X, place.Y);
        var heading = Vector2.Zero;
        int reach = (int)MathF.Max(1, radius);
        for (int length = 0; length < 7; length++)
        {
            float Light(float x, float y) => Raster.Brightness(soft[(int)(place.X + x), (int)(place.Y + y)]);
            var slope = new Vector2(Light(reach, 0) - Light(-reach, 0), Light(0, reach) - Light(0, -reach));
            // Along the form: across the steepest change, or on as before where there is none.
            var along = slope.Length() > 0.012f ? Vector2.Normalize(new Vector2(-slope.Y, slope.X))
                : heading != Vector2.Zero ? heading : Vector2.Normalize(new Vector2(1, 0.25f + 0.4f * MathF.Sin(place.X * 0.004f / soft.Scale)));
            // Either way along the form is right, so the one nearer the last heading is taken.
            // That stops the stroke from doubling back and keeps the sum below from being zero,
            // which could not be normalized.
            if (Vector2.Dot(along, heading) < 0)
            {
                along = -along;
            }

            heading = heading == Vector2.Zero ? along : Vector2.Normalize(heading * 0.5f + along);
            place += heading * radius * 1.3f;
            // Ends the stroke before it enters another colour, as the strange point is not added.
            // The first two steps skip the test, so a stroke has two to seven pieces.
            if (length > 1 && Vector3.Distance(soft[(int)place.X, (int)place.Y], colour) > 0.12f)
            {
                break;
            }

            builder.LineTo(place.X, place.Y);
        }

        using var path = builder.Detach();
        var tone = colour * (1 + (random.NextSingle() - 0.5f) * 0.13f) + new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle()) * 0.03f - new Vector3(0.015f);
        Draw(tone, radius * 2, 0, 0, 235);
        // Thin strokes go without ridges: at half size the 3.2 brush has a radius of 1.6 and gets
        // none.
        if (radius > 1.6f)
        {
            // The ridges that bristles leave, one side in the light.
            Draw(tone * 1.14f + new Vector3(0.015f), radius * 0.4f, -radius * 0.5f, -radius * 0.6f, 120);
            Draw(tone * 0.84f, radius * 0.4f, radius * 0.5f, radius * 0.6f, 110);
        }

        void Draw(Vector3 value, float width, float x, float y, byte opacity)
        {
            value = Vector3.Clamp(value, Vector3.Zero, Vector3.One) * 255;
            paint.Color = new SKColor((byte)value.X, (byte)value.Y, (byte)value.Z, opacity);
            paint.StrokeWidth = width;
            canvas.Save();
            canvas.Translate(x, y);
            canvas.DrawPath(path, paint);
            canvas.Restore();
        }
    }
}
