/*
 * Repaints a finished picture as a watercolour of the same subject. It calms the colours into flat
 * washes and keeps a blurred copy of them, then builds each pixel from a slightly displaced wash,
 * darkened at its rim and laid over tinted paper. Lengths are meant for the full-size sheet and
 * follow the model's scale, so a small preview gets the same look.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Washes on rough paper: colours run together, settle at their edges, and let the paper show.</summary>
internal static class Watercolour
{
    private static readonly Vector3 Paper = new(0.985f, 0.97f, 0.935f);

    public static SKBitmap Over(SKBitmap picture)
    {
        // Takes over the bitmap and disposes it on return, so the caller must go on with the
        // result only.
        using var under = picture;
        var model = Raster.Of(under);
        int Pixels(float full) => Math.Max(1, (int)(full * model.Scale));
        var washes = model.Calmed(Pixels(4)).Calmed(Pixels(3));
        var soft = washes.Blurred(Pixels(9));
        return washes.Map((x, y) =>
        {
            float u = x / model.Scale, v = y / model.Scale;
            // The wet edge wanders a little.
            int driftX = (int)((Rough(u * 0.012f, v * 0.012f, 3) - 0.5f) * 26 * model.Scale), driftY = (int)((Rough(u * 0.012f + 9, v * 0.012f, 3) - 0.5f) * 26 * model.Scale);
            var wash = washes[x + driftX, y + driftY];
            // Positive where the wash is darker than its blurred surroundings, so pigment gathers
            // on the dark side of a border.
            float rim = Raster.Brightness(soft[x + driftX, y + driftY] - wash);
            float pigment = 0.96f + 0.34f * Rough(u * 0.004f, v * 0.004f, 5) + 0.12f * (Rough(u * 0.16f, v * 0.16f, 2) - 0.5f);
            var colour = Vector3.One - (Vector3.One - wash) * Saturate(pigment + Max(0, rim) * 1.9f);
            // Towards its border the sheet stays white.
            float edge = Min(Min(u, Painting.FullWidth - u), Min(v, Painting.FullHeight - v)) + 60 * (Rough(u * 0.01f, v * 0.01f, 4) - 0.5f);
            return Mix(Paper * (0.97f + 0.05f * Rough(u * 0.2f, v * 0.2f, 2)), colour * Paper * 1.03f, Ramp(12, 46, edge));
        }).ToBitmap();
    }
}
