/*
 * Reduces a picture to a few flat, warm tones by calming it, stepping its brightness and calming
 * it again; the picture passed in is disposed of.
 */
using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio;

/// <summary>Gouache as on old travel posters: few flat tones with clean edges, and no texture.</summary>
internal static class PosterColours
{
    public static SKBitmap Over(SKBitmap picture, int tones = 7, float warmth = 0.06f)
    {
        using var under = picture;
        var model = Raster.Of(under);
        int Pixels(float full) => Math.Max(1, (int)(full * model.Scale));
        var calm = model.Calmed(Pixels(9)).Calmed(Pixels(6));
        var flat = calm.Map((x, y) =>
        {
            var colour = calm[x, y];
            // The floor keeps the division below from meeting zero on black.
            float light = Max(0.02f, Raster.Brightness(colour));
            float step = MathF.Floor(light * tones), within = light * tones - step;
            // With seven tones, 0.45 becomes 3.2 / 7 and 0.55 becomes 4.2 / 7, and the narrow ramp
            // between joins them without a jagged edge.
            float level = (step + 0.5f + Ramp(0.44f, 0.56f, within) - 0.5f + 0.2f) / tones;
            var hue = colour / light;
            var grey = new Vector3(Raster.Brightness(hue));
            return (grey + (hue - grey) * 1.16f) * level * new Vector3(1 + warmth, 1, 1 - warmth);
        });
        return flat.Calmed(Pixels(4)).ToBitmap();
    }
}
