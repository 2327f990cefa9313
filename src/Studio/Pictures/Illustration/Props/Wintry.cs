/*
 * Scatters snow and fir sprigs over a shape, and builds a snow crystal as a plain outline for the
 * caller to fill. Lengths, angles and tones are drawn anew within set ranges, so no two calls need
 * look alike.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Snow and evergreens.</summary>
internal static class Wintry
{
    public static void Snowfall(this Easel e, Shape within, float spacing) =>
        e.Strew(within, spacing, 1, () => e.Dot(e.InDisc(spacing / 2), e.Between(1, 3.2f), 0xFFFFFF, 0.9f));

    /// <summary>The lines of a snow crystal 50 units in radius, different every time.</summary>
    public static Shape Snowflake(this Easel e, float width)
    {
        var arm = Line(width, 0, 0, 0, -50);
        for (float y = -e.Between(13, 19); y > -44; y -= e.Between(11, 15))
        {
            // Twigs grow away from the centre and shrink again near the tip: at y = -20 the first
            // limit gives 9, at y = -43 the second gives 7.15. The loop stops at -44, which keeps
            // the reach positive.
            float reach = Min(-y * 0.45f, (56 + y) * 0.55f);
            arm += Line(width, -reach, y - reach * 0.7f, 0, y, 0, y, reach, y - reach * 0.7f);
        }

        return Enumerable.Range(1, 5).Aggregate(arm, (flake, i) => flake + arm.Moved(0, 0, 1, i * 60));
    }

    /// <summary>Sprigs of fir all over a shape, with red berries among them.</summary>
    public static void Evergreens(this Easel e, Shape within)
    {
        e.Fill(within, 0x14382C, Faint(0.9f, 10));
        e.Strew(within, 27, 1, () =>
        {
            var green = e.Vary(e.Pick<Rgb>([0x2C8048, 0x48A050, 0x207058]), 0.16f);
            for (int i = 0; i < 40; i++)
            {
                var root = new Vector2(0, i * -1.9f);
                // Needles alternate sides along the stem and lighten by 0.012 each, from -0.2 at
                // the first.
                e.Dab(root, root + Heading((i % 2 * 2 - 1) * e.Between(25, 55)) * 24, 3, 1, green.Tone(i * 0.012f - 0.2f + e.Spread(0.1f)));
            }
        });
        e.Strew(within, 120, 1, () => e.Around(3, _ => e.Ball(0, -10, 10, 0xE82028)));
    }
}
