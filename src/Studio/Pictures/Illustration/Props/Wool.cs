/*
 * Draws yarn as a dark cord with short bright threads laid slantwise over it. YarnBall covers a
 * dark ball with many such strands in four turned bands, and then adds fuzz round the rim.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Yarn, loose and wound.</summary>
internal static class Wool
{
    /// <summary>A twisted strand along a curve.</summary>
    public static void Strand(this Easel e, Shape along, float width, Rgb colour)
    {
        e.Fill(along.Edge(width), colour.Dark(0.3f), Flat.Lifted(width * 0.55f));
        foreach (var (place, degrees, _) in along.Walk(width * 0.8f))
        {
            // Each thread is 1.2 widths long but the next starts 0.8 further on, so they overlap
            // into a twist.
            var ply = Heading(degrees + 28) * width * 0.6f;
            e.Thread(place - ply, place + ply, width * 0.52f, colour.Tone(e.Spread(0.07f)));
        }
    }

    /// <summary>A ball 100 units in radius, wound in bands that cross each other.</summary>
    public static void YarnBall(this Easel e, Rgb colour, Rgb second, float strand = 8)
    {
        e.Ball(0, 0, 100, colour.Dark(0.6f), Soft.Lifted(22), () =>
        {
            float turn = e.Spread(180);
            foreach (var (from, to) in (ReadOnlySpan<(float, float)>)[(-104, 104), (-66, 70), (-58, 22), (-4, 46)])
            {
                // The turn adds up, so each band lies 50 to 80 degrees beyond the last and crosses
                // it.
                using var band = e.At(0, 0, 1, turn += e.Between(50, 80));
                // The strand width is also the step and must be above zero for the loop to end.
                for (float x = from; x < to; x += strand)
                {
                    var meridian = Curve(x * 0.6f - 10, -104, x * 0.9f + 5, -55, x + 12, 0, x * 0.9f + 5, 55, x * 0.6f - 10, 104);
                    e.Strand(meridian, strand, colour.To(second, 0.5f + 0.5f * Sin(x / 14 + turn)));
                }
            }
        });
        e.Fur(Ring(0, 0, 96, 6), 9, p => Degrees(p) + 75, 0.1f, 1.8f);
    }
}
