/*
 * Draws single leaves and small plants at the origin, growing towards negative y, so that a caller
 * places, turns and scales them through the easel. Vine reuses VeinedLeaf along a curve, while the
 * other plants are built straight from shapes and inks. Random bend, lean and colour come from the
 * easel, so two calls with the same arguments can differ. Within a plant the order of strokes
 * decides what covers what.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Leaves, stems and undergrowth. Each grows up from the origin and is about 100 units long.</summary>
internal static class Plants
{
    public static void VeinedLeaf(this Easel e, Rgb colour, float width = 46, float lift = 6)
    {
        float bend = e.Spread(14);
        // Tone rises from -0.12 at the foot to about 0.12 at the tip, with 0.13 more to the left
        // of the midrib. The dividing line uses the same bend as the outline, so the two must
        // change together. The exponent has to stay a whole number, because p.Y is negative and a
        // fractional power of it is not a number.
        var ink = new Ink(p => colour.Tone(-p.Y / 420 - 0.12f + 0.13f * Step(1, -1, p.X - bend * Pow(p.Y / 100, 4))));
        e.Fill(Leaf(100, width, bend), ink, Soft with { Depth = 0.5f, Lift = lift }, () =>
        {
            var vein = colour.Pale(0.4f);
            e.Dab(Vector2.Zero, new Vector2(bend * 0.2f, -84), 2.4f, 0.5f, vein, 0.8f);
            for (float y = -10; y > -78; y -= 13)
            {
                e.Dab(new Vector2(0, y), new Vector2(width * 0.45f, y - 20), 1.2f, 0.3f, vein, 0.55f);
                e.Dab(new Vector2(0, y), new Vector2(-width * 0.45f, y - 20), 1.2f, 0.3f, vein, 0.55f);
            }
        });
    }

    public static void MapleLeaf(this Easel e, Rgb colour)
    {
        // Right half only. It reaches to x = -1, so the two halves overlap by a narrow strip when
        // mirrored and leave no seam down the middle.
        var half = Poly(-1, -8, 14, -3, 34, -6, 28, -17, 52, -36, 44, -42, 52, -66, 35, -60, 31, -69, 17, -53, 21, -86, 10, -81, 0, -104, -1, -100);
        e.Dab(0, 14, 0, -10, 2.6f, colour.Dark(0.5f));
        e.Fill(half.Mirrored(), Ink.Around(0, -20, 80, colour.To(0xF7CE45, 0.55f), colour, colour.Dark(0.2f)), Soft with { Depth = 0.45f }, () =>
        {
            foreach (int degrees in (int[])[-80, -42, 0, 42, 80])
            {
                e.Dab(new Vector2(0, -10), new Vector2(0, -10) + Heading(degrees) * (86 - Abs(degrees) * 0.6f), 2, 0.4f, colour.Dark(0.5f), 0.7f);
            }
        });
    }

    /// <summary>A fern or a palm frond, according to the length of its leaflets.</summary>
    public static void Frond(this Easel e, Rgb colour, float leaflet = 24, float spacing = 5.5f)
    {
        float bend = e.Spread(34);
        var stem = Curve(0, 0, bend * 0.1f, -36, bend * 0.45f, -72, bend, -100);
        foreach (var (place, degrees, share) in stem.Walk(spacing).Where(step => step.Share > 0.1f))
        {
            // The sine makes leaflets longest about two fifths of the way up. With a leaflet of 24
            // they go from about 17 near the foot through 24 to about 3 at the tip.
            float length = leaflet * Sin(0.55f + share * 2.45f);
            using (e.At(place, 1, degrees))
            {
                e.BothSides(() => e.Fill(Leaf(length, spacing * 1.05f, -2).Moved(0, 0, 1, 78 - share * 36),
                    e.Vary(colour.Tone(share * 0.25f - 0.08f), 0.06f), Soft with { Lift = 2, Depth = 0.5f }));
            }
        }

        // The stem goes on last to cover the roots of the leaflets.
        e.Fill(stem.Edge(1.1f), colour.Pale(0.25f));
    }

    /// <summary>A stem along a curve with leaves to either side.</summary>
    public static void Vine(this Easel e, Shape along, Rgb colour, float leaf)
    {
        e.Fill(along.Edge(leaf * 0.07f), colour.Dark(0.35f), Paper);
        // Steps are shorter than the leaves, so neighbours overlap: for a leaf of 50 the step is
        // 21 and the leaves are about 37 to 57 long. Even and odd steps turn to opposite sides.
        foreach (var (index, (place, degrees, _)) in along.Walk(leaf * 0.42f).Index())
        {
            using (e.At(place, leaf / 100 * e.Between(0.75f, 1.15f), degrees + (index % 2 == 0 ? 55 : -55) + e.Spread(20)))
            {
                e.VeinedLeaf(e.Vary(colour, 0.16f), 62, 10);
            }
        }
    }

    public static void Tuft(this Easel e, Rgb colour, int blades = 7)
    {
        for (int i = 0; i < blades; i++)
        {
            float lean = e.Spread(42);
            float height = e.Between(55, 105);
            var tip = e.Vary(colour, 0.15f).Tone(0.2f);
            e.Fill(Taper([6, 5, 0], lean * 0.2f, 0, lean * 0.45f, -height * 0.55f, lean, -height), Ink.Down(-height, 0, tip, colour.Dark(0.35f)));
        }
    }

    /// <summary>Fine blades all over a shape, each in the colour of the ground it grows from.</summary>
    public static void Grass(this Easel e, Shape within, float height) => e.Fur(within, height, _ => 4, 0.17f, height * 0.26f);

    public static void Toadstool(this Easel e, Rgb cap)
    {
        // Stem, gills, then cap: the stem rises to 62 and the cap starts at 58, so the later
        // strokes hide its top.
        e.Fill(Turned(13, 0, 16, 10, 11, 35, 9, 62), Ink.Down(-62, -20, 0xB89B78, Palette.Cream).Streaked(0.1f, 2, 20), Soft);
        e.Fill(Oval(0, -56, 44, 9), Ink.Stripes(3, 90, 0xE3CBA2, 0xB89870), Paper);
        e.Fill(Outline("M-48-58C-46-112 46-112 48-58Q0-68-48-58z"), Ink.Down(-100, -58, cap, cap.To(0xF5A030, 0.3f)),
            Glossy with { Gloss = 0.35f, Lift = 2 }, () =>
        {
            foreach (var spot in e.Scatter(Box(-48, -102, 96, 40), 17))
            {
                e.Fill(Oval(spot.X, spot.Y, e.Between(3, 6), 3.2f), Palette.Cream, Paper.Lifted(1));
            }
        });
    }
}
