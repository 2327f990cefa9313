/*
 * Covers a shape with boards or bricks, and roughens an ink with two layers of noise. Both
 * coverings first fill the shape with a toned base and then, in the callback of that fill, lay
 * pieces across its bounding box, with gaps where the base shows through as joints.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Grounds for things to lie on or stand before.</summary>
internal static class Surfaces
{
    public static void Boards(this Easel e, Shape within, Rgb colour, float width, bool upright = false) =>
        e.Fill(within, colour.Dark(0.9f), Flat, () =>
    {
        var bounds = within.Bounds;
        // The step is the full width while a board is 2 units narrower, so width must be above 2;
        // at zero the loop would never end.
        for (float place = upright ? bounds.Left : bounds.Top; place < (upright ? bounds.Right : bounds.Bottom); place += width)
        {
            var board = upright ? Box(place, bounds.Top - 9, width - 2, bounds.Height + 18)
                : Box(bounds.Left - 9, place, bounds.Width + 18, width - 2);
            e.Fill(board, Ink.Wood(e.Vary(colour, 0.08f), upright, place), Plank.Lifted(0));
        }
    });

    public static void Bricks(this Easel e, Shape within, Rgb colour, float height) => e.Fill(within, colour.Pale(0.4f).Dark(0.4f), Flat, () =>
    {
        var bounds = within.Bounds;
        for (int row = 0; row * height < bounds.Height; row++)
        {
            // Odd rows start half a brick further left: at height 22 bricks come every 52.8 units
            // and the shift is 26.4.
            for (float x = bounds.Left - row % 2 * height * 1.2f; x < bounds.Right; x += height * 2.4f)
            {
                e.Fill(Box(x, bounds.Top + row * height, height * 2.28f, height * 0.87f, 3), ((Ink)e.Vary(colour, 0.16f)).Mottled(0.16f, 9),
                    Plank.Lifted(2));
            }
        }
    });

    /// <summary>Fine ripples of sand or the grain of a stone.</summary>
    public static Ink Gritty(this Ink ink, float amount) =>
        new(p => ink.At(p).Tone(amount * (Noise(p.X * 0.8f, p.Y * 0.8f) + 0.5f * Noise(p.Y * 0.33f, p.X * 0.33f))));
}
