/*
 * Paints glass as an ink that works out each point's colour, then draws the lead over it. Pane is
 * the base, giving one sheet or a mosaic, and takes its streaks from Glass; Jewel adds round
 * stones. GlassBorder frames the picture with both, turning the easel by a quarter for each side.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Coloured glass held in lead, with daylight behind it.</summary>
internal static class StainedGlass
{
    private static readonly Rgb Lead = 0x221C24;

    /// <summary>One piece of glass, or with a size for them, many irregular pieces.</summary>
    public static void Pane(this Easel e, Shape shape, Ink colour, float lead = 4.5f, float pieces = 0, float stretch = 1)
    {
        // The seed and tone are drawn once, outside the ink, so all points of a pane agree on
        // them; drawn inside, they would change from point to point.
        var seed = e.InDisc(50);
        float tone = e.Spread(0.13f);
        var size = new Vector2(pieces * stretch, pieces);
        e.Fill(shape, new Ink(p =>
        {
            // Returning here also keeps a size of zero from reaching the division below.
            if (pieces == 0)
            {
                return Glass(colour.At(p), p, seed, tone);
            }

            var (middle, luck, border, outward) = Cell(p / size + seed);
            // Turns the distance to the border from cell units into picture units, so the lead
            // stays equally wide when cells are stretched. With cells of 40 by 40 and an outward
            // of length 1, a border of 0.1 becomes 4.
            float distance = border / (outward / size).Length();
            // The colour is read at the middle of the piece, mapped back to the picture, so one
            // piece has one base colour. It darkens towards the lead, starting 9.9 units away for
            // a lead of 4.5.
            var glass = Glass(colour.At((middle - seed) * size), p, middle * 7, luck * 0.4f - 0.17f).Dark(0.3f * Step(lead * 2.2f, 0, distance));
            return glass.To(Lead, Step(0.5f, -0.5f, distance - lead * 0.42f));
        }), Flat with { Rounding = 5, Depth = 0.4f });
        e.Fill(shape.Edge(lead), Lead, Glossy with { Gloss = 0.16f, Lift = 0 });
    }

    public static void Jewel(this Easel e, float x, float y, float radius, Rgb colour)
    {
        e.Dot(x, y, radius + 3, Lead);
        e.Ball(x, y, radius, Ink.Around(x + radius / 4, y + radius / 3, radius * 1.2f, colour.Pale(0.6f) * 1.15f, colour, colour.Dark(0.3f)),
            Glossy.Lifted(0));
    }

    /// <summary>A border of small oblongs and jewels round the whole picture.</summary>
    public static void GlassBorder(this Easel e, params Rgb[] colours)
    {
        int count = 0;
        for (int side = 0; side < 4; side++)
        {
            // A side draws only its first corner, and the next side supplies the other. Corners
            // and panes are 52 deep and end at 48, where the inner lead frame runs.
            var (reach, rise, panes) = side % 2 == 0 ? (728, 518, 17) : (518, 728, 12);
            using var edge = e.At(750, 540, 1, side * 90);
            e.Put(-reach, -rise, 1, () =>
            {
                e.Pane(Box(-26, -26, 52, 52), colours[count % colours.Length]);
                // The count rises once for a corner and once for a pane, so colours continue round
                // the frame. At least one colour is needed; with three or more, the jewel differs
                // from its surround.
                e.Jewel(0, 0, 12, colours[(count++ + 2) % colours.Length]);
            });
            float length = (reach - 26) * 2f / panes;
            for (int i = 0; i < panes; i++, count++)
            {
                using var placement = e.At(26 - reach + (i + 0.5f) * length, -rise);
                e.Pane(Box(-length / 2, -26, length, 52), colours[count % colours.Length]);
                e.Pane(Poly(-30, 0, 0, -17, 30, 0, 0, 17), colours[(count + 2) % colours.Length].Pale(0.3f), 3.5f);
            }
        }

        e.Fill(Box(48, 48, 1404, 984).Edge(9), Lead, Glossy with { Gloss = 0.2f, Lift = 0 });
    }

    private static Rgb Glass(Rgb colour, Vector2 p, Vector2 seed, float tone)
    {
        var flow = Heading(seed.X * 57);
        // Measures the point along and across a direction taken from the seed; dividing by 70 and
        // 16 makes streaks over four times as long as they are wide.
        float streaks = Clouds(new Vector2(Vector2.Dot(p, flow) / 70, (p.X * flow.Y - p.Y * flow.X) / 16) + seed, 3);
        return colour.Tone(tone + 0.06f + 0.24f * streaks + 0.05f * Noise(p.X / 2.4f, p.Y / 2.4f));
    }
}
