/*
 * Adds the small marks of the easel, nearly all built on Dab, which blends straight into the
 * pixels without the stencil, lighting or shadow of Fill. Ball is the exception and goes through
 * Fill with a slope of its own. Places and widths are in the units of the current origin, and Dab
 * keeps within the current clip, so marks drawn inside a Fill stay in its area. Later marks cover
 * earlier ones, which fixes the order of steps in Thread and Sparkle.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

internal sealed partial class Easel
{
    /// <summary>A true sphere, rounder than a filled circle can be.</summary>
    public void Ball(float x, float y, float radius, Ink? ink, Finish? finish = null, Action? inside = null) =>
        Fill(Circle(x, y, radius), ink, (finish ?? Glossy) with { Rounding = 0, Slope = p => (p - new Vector2(x, y)) / radius }, inside);

    /// <summary>A quick straight stroke with round ends, for the marks that come by the thousand.</summary>
    public void Dab(Vector2 from, Vector2 to, float width, float endWidth, Rgb colour, float opacity = 1)
    {
        var start = Vector2.Transform(from, matrix);
        var run = Vector2.Transform(to, matrix) - start;
        // Widths scale by Zoom alone, so a squashed origin moves the ends but does not flatten the
        // stroke.
        float first = width * Zoom / 2;
        float last = endWidth * Zoom / 2;
        // The extra pixel leaves room for the soft rim.
        var reach = new Vector2(Max(first, last) + 1);
        var least = Vector2.Min(start, start + run) - reach;
        var most = Vector2.Max(start, start + run) + reach;
        for (int y = Math.Max(clip.Top, (int)least.Y); y < Min(clip.Bottom, most.Y); y++)
        {
            for (int x = Math.Max(clip.Left, (int)least.X); x < Min(clip.Right, most.X); x++)
            {
                var offset = new Vector2(x + 0.5f, y + 0.5f) - start;
                // Clamping to the two ends is what makes them round. The tiny addend avoids
                // dividing zero by zero when both ends coincide, as in Dot.
                float share = Math.Clamp(Vector2.Dot(offset, run) / (run.LengthSquared() + 1e-6f), 0, 1);
                float radius = Mix(first, last, share);
                // Fades over one pixel across the rim: with radius 3, cover is 1 at distance 2.5
                // and 0 at 3.5. A stroke thinner than a pixel turns faint instead of breaking up;
                // radius 0.2 covers at most 0.4.
                float cover = Min(Min(1, radius * 2), radius + 0.5f - (offset - run * share).Length());
                if (cover > 0)
                {
                    pixels[y * Columns + x] = pixels[y * Columns + x].To(colour, cover * opacity);
                }
            }
        }
    }

    public void Dab(float x, float y, float toX, float toY, float width, Rgb colour, float opacity = 1) =>
        Dab(new Vector2(x, y), new Vector2(toX, toY), width, width, colour, opacity);

    /// <summary>
    /// A stroke of no length is a disc; Dab halves the width again.
    /// </summary>
    public void Dot(Vector2 place, float radius, Rgb colour, float opacity = 1) => Dab(place, place, radius * 2, radius * 2, colour, opacity);

    public void Dot(float x, float y, float radius, Rgb colour, float opacity = 1) => Dot(new Vector2(x, y), radius, colour, opacity);

    /// <summary>A short length of thread or wool, with its shadow and its sheen.</summary>
    public void Thread(Vector2 from, Vector2 to, float width, Rgb colour)
    {
        // Turns the picture's shadow direction into local units, with Zoom cancelling the scale,
        // so the shadow falls the same way however the thread is turned.
        var shift = Vector2.TransformNormal(ShadowDirection, Inverse()) * Zoom * width;
        Dab(from + shift * 0.3f, to + shift * 0.3f, width * 1.3f, width * 1.3f, colour.Dark(1) * 0.6f, 0.55f);
        Dab(from, to, width, width, colour.Dark(0.16f));
        // Shifted against the shadow and kept short of both ends, so the sheen sits on the lit
        // side.
        Dab(Vector2.Lerp(from, to, 0.15f) - shift * 0.14f, Vector2.Lerp(from, to, 0.8f) - shift * 0.14f, width * 0.55f, width * 0.35f,
            colour.Tone(0.16f), 0.9f);
    }

    /// <summary>A running stitch along an outline.</summary>
    public void Stitch(Shape along, Rgb colour, float length = 9, float width = 1.8f)
    {
        foreach (var (place, degrees, _) in along.Walk(length))
        {
            // Covers 0.56 of each step, about 5 units of the default 9, and leaves the rest as the
            // gap.
            Thread(place - Heading(degrees) * length * 0.28f, place + Heading(degrees) * length * 0.28f, width, colour);
        }
    }

    /// <summary>Combs what is painted within a shape into hairs, each taking the colour at its root.</summary>
    public void Fur(Shape within, float length, Func<Vector2, float> degrees, float contrast = 0.12f, float spacing = 2.6f)
    {
        // The list is built in full before any hair is drawn; read lazily, later roots would pick
        // up the colour of hairs already combed over them.
        var hairs = Scatter(within, spacing).Select(root => (Root: root, Colour: ColourAt(root))).ToList();
        foreach (var (root, colour) in hairs)
        {
            var tuft = root / length;
            // Noise leans neighbouring hairs together, in clumps that widen with the hair length,
            // and Spread sets each one slightly apart.
            var direction = Heading(degrees(root) + 13 * Noise(tuft.X, tuft.Y) + Spread(9));
            float tone = contrast * (Spread(1) + 0.5f * Noise(tuft.X * 2 + 9, tuft.Y * 2));
            // Only roots are held to the shape; tips may pass its outline by up to 1.2 lengths.
            Dab(root, root + direction * length * Between(0.5f, 1.2f), spacing * 0.7f, 0.2f, colour.Tone(tone), 0.85f);
        }
    }

    /// <summary>A point of light with four rays.</summary>
    public void Sparkle(float x, float y, float size, Rgb colour)
    {
        Glow(x, y, size * 1.4f, colour, 0.7f);
        for (int ray = 0; ray < 4; ray++)
        {
            // Drawn over the glow and narrowed to nothing at the tip.
            Dab(new Vector2(x, y), new Vector2(x, y) + Heading(ray * 90) * size, size * 0.16f, 0, colour.Pale(0.8f) * 1.1f);
        }
    }
}
