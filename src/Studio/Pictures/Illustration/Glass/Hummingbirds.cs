/*
 * Composes a stained-glass window by laying panes over each other: background, ring of rays, leafy
 * stems, flowers, two birds, then the border. Draw places the parts and gives each bird its three
 * colours. Bird paints one in its own coordinates, with the beak pointing right, and calls its
 * local Wing function twice. Bloom runs last, when the border is already in place.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Hummingbirds at great red flowers, in leaded glass.</summary>
internal sealed class Hummingbirds() : Drawing("glass_7", "The hummingbird window")
{
    protected override void Draw(Easel e)
    {
        e.Pane(Sheet, Ink.Around(750, 520, 900, 0xFFF8C8, 0xA8E8E8, 0x48A0E8, 0x3858C8), 4, 84);
        // Twenty-four sectors of 15 degrees close the full circle, so the count and the angle must
        // change together.
        e.Put(750, 520, 1, () => e.Around(24, i => e.Pane(Sector(400, 440, 0, 15), i % 2 == 0 ? 0xFCC840 : 0xF89038)));
        foreach (var stem in (Shape[])[Curve(60, 1060, 260, 860, 130, 560, 180, 260, 420, 90), Curve(1440, 20, 1260, 200, 1380, 520, 1300, 840, 1020, 1000, 500, 990)])
        {
            e.Pane(stem.Edge(18), 0x689030, 4, 50);
            // The coordinates are local to a point on the stem, so the leaf pairs follow its
            // course. Leaf size, tilt and green are drawn anew inside the action.
            e.Along(stem, 105, _ => e.BothSides(() => e.Put(0, 0, e.Between(0.8f, 1.15f), e.Between(40, 70), () =>
            {
                var green = e.Pick<Rgb>([0x38A848, 0x80C838, 0x108058]);
                e.Pane(Leaf(150, 76), green);
                // The box starts at x 0, so the intersection keeps just one half of the leaf and
                // tones it differently along the midrib.
                e.Pane(Leaf(150, 76) & Box(0, -160, 80, 170), green.Tone(0.25f), 3.5f);
            })));
        }

        (float X, float Y, float Scale, Rgb Colour)[] flowers =
            [(200, 870, 1.5f, 0xF03040), (160, 520, 1, 0xF868B0), (230, 180, 1.15f, 0xFC8828), (1280, 220, 1.45f, 0xE82858), (1350, 600, 1, 0xB058E0),
                (1210, 900, 1.25f, 0xF85830), (720, 950, 0.95f, 0xF868B0)];
        foreach (var (x, y, scale, colour) in flowers)
        {
            e.Put(x, y, scale, e.Spread(40), () =>
        {
            e.Around(5, _ => e.Pane(Petal(105, 108), Ink.Around(0, 0, 105, colour.Dark(0.3f), colour, colour.Pale(0.5f)), 3.2f, 40));
            e.Around(5, _ => e.Pane(Leaf(46, 24), 0xFCE060, 2.6f));
            e.Jewel(0, 0, 13, 0xF8A020);
        });
        }

        e.Put(860, 400, 1.3f, -8, () => Bird(e, 0x18B068, 0xE82060, 0x8848D8));
        e.Put(600, 690, -1.15f, -24, () => Bird(e, 0x1890D8, 0xFCA020, 0x18B0A0));
        e.GlassBorder(0xD83048, 0xFCC840, 0x2878D0, 0x38A848);
        e.Bloom(0.3f, 9);
    }

    private static void Bird(Easel e, Rgb back, Rgb throat, Rgb wing)
    {
        for (int i = 0; i < 5; i++)
        {
            // The outer feathers are the longest, 155 against 135 in the middle, which gives the
            // tail a fork.
            e.Pane(Leaf(135 + Abs(i - 2) * 10, 30).Moved(-50, 60, 1, 195 + i * 14), i % 2 == 0 ? wing : throat, 3.5f);
        }

        // The far wing is smaller and goes under the body; the near one follows after the body and
        // its patches.
        Wing(22, 0.8f);
        e.Pane(Taper([15, 8, 3], 96, -66, 160, -72, 232, -66), 0x584058, 3);
        var body = Blob(-70, 84, -70, 84, -40, 0, 14, -48, 44, -90, 86, -92, 106, -62, 84, -14, 54, 44, 0, 74);
        e.Pane(body, back, 4, 24);
        // Intersecting with the body keeps the belly and throat patches inside its outline.
        e.Pane(body & Oval(46, 48, 74, 52), 0xF8F4D8, 3.5f, 26);
        e.Pane(body & Oval(88, -22, 46, 32), throat, 3.5f, 16);
        Wing(-30, 1);
        e.Jewel(76, -68, 6, 0x201828);

        void Wing(float degrees, float scale) => e.Put(6, -16, scale, degrees, () =>
        {
            // Counting down paints the longest feather, 220 at i = 0, last and on top. The
            // shortest, 118, is turned furthest, by -66 degrees.
            for (int i = 6; i >= 0; i--)
            {
                e.Pane(Leaf(220 - i * 17, 40).Moved(0, 0, 1, -i * 11), Ink.Around(0, 0, 220, wing, wing.Pale(i % 2 * 0.35f), throat.Pale(0.4f)), 3.5f);
            }

            for (int i = 4; i >= 0; i--)
            {
                // Shorter feathers in the back colour cover the roots of the long ones, so this
                // loop has to come second.
                e.Pane(Petal(84 - i * 5, 30).Moved(0, 0, 1, -i * 16), back.Tone(0.2f), 3.2f);
            }
        });
    }
}
