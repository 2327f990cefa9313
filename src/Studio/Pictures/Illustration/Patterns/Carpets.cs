/*
 * Paints five rugs on a boarded floor in call order, so a later rug lies over an earlier one and
 * the last covers the middle. Rug sets up a frame centred on the rug, 960 by 660, and runs the
 * design it is handed inside the rug's own fill, so Knotted and Kilim work in those coordinates
 * and have to reach out to 480 and 330. The design goes down as plain colour first, and Rug then
 * works over it in small dots to give it a knotted surface.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Knotted carpets and flat-woven kilims spread over each other.</summary>
internal sealed class Carpets : Illustrated
{
    private static readonly Rgb Madder = 0xC02C30;
    private static readonly Rgb Indigo = 0x203C80;
    private static readonly Rgb Saffron = 0xF0AC38;
    private static readonly Rgb Ivory = 0xF8E8C4;
    private static readonly Rgb Turquoise = 0x28A0A0;

    public override string Name => "patterns_2";

    public override string Title => "The carpet market";

    protected override void Draw(Easel e)
    {
        e.Boards(Sheet, 0x6A4228, 120);
        Rug(e, new Vector2(1250, 900), 12, () => Knotted(e, Turquoise, Saffron, Madder));
        Rug(e, new Vector2(200, 150), -14, () => Knotted(e, Indigo, Ivory, Madder));
        Rug(e, new Vector2(1290, 170), 70, () => Kilim(e, [0xE86C28, Ivory, 0x782858, Saffron, Turquoise]));
        Rug(e, new Vector2(190, 960), 18, () => Kilim(e, [0x3C8850, Saffron, Madder, Ivory, Indigo]));
        Rug(e, new Vector2(740, 545), -8, () => Knotted(e, Madder, Indigo, Turquoise));
    }

    private static void Rug(Easel e, Vector2 middle, float degrees, Action design)
    {
        using var place = e.At(middle, 1, degrees);
        var shape = Box(-480, -330, 960, 660, 5);
        // The fringe goes down before the rug: its strands start at x = 478, just inside the edge
        // at 480, so the rug's fill covers their roots.
        e.BothSides(() =>
        {
            for (float y = -324; y < 330; y += 11)
            {
                float sway = e.Spread(9);
                for (int strand = 0; strand < 4; strand++)
                {
                    e.Thread(new Vector2(478, y), new Vector2(e.Between(520, 536), y + sway + e.Spread(7)), 2.6f, Ivory);
                }

                e.Ball(486, y, 4.5f, Ivory, Soft.Lifted(2));
            }
        });
        e.Fill(shape, Ivory, Cushion with { Rounding = 4, Lift = 16 }, () =>
        {
            design();
            // Has to follow the design, because it takes up the colours already painted. The noise
            // changes ten times faster along x than along y, so the shading falls in long streaks.
            e.WorkOver(shape.Bounds, new Vector2(3.6f), (knot, colour) =>
                e.Dot(knot, 2.1f, colour.Tone(e.Spread(0.08f) + 0.08f * Noise(knot.X / 30, knot.Y / 300))));
            e.Rumple(shape, 0.25f);
        });
    }

    private static void Knotted(Easel e, Rgb field, Rgb border, Rgb accent)
    {
        Rgb[] wools = [Ivory, accent, Saffron, border.Dark(0.3f), 0xE88878];
        e.Fill(Box(-480, -330, 960, 660), border);
        e.Fill(Box(-376, -226, 752, 452), field, Flat, () =>
        {
            // Spots are packed into one quarter of the field. Mirroring makes a pair and the half
            // turn repeats it, so a sprig at (100, 50) also appears at (-100, 50), (-100, -50) and
            // (100, -50), all in one wool.
            foreach (var (spot, radius) in e.Pack(Box(14, 14, 360, 210), 26, 11, 500))
            {
                var wool = e.Pick(wools);
                var sprig = radius > 15 ? Polar(a => radius * (0.6f + 0.35f * Abs(Cos(a * 3))), 48) - Circle(0, 0, radius * 0.25f)
                    : Leaf(radius * 2, radius).Moved(0, radius);
                var pair = sprig.Moved(spot.X, spot.Y, 1, e.Spread(180)).Mirrored();
                e.Around(2, _ => e.Fill(pair, wool));
            }

            foreach (var (x, y, scale) in (ReadOnlySpan<(float, float, float)>)
                [(-376, -226, 0.8f), (376, -226, 0.8f), (-376, 226, 0.8f), (376, 226, 0.8f), (-215, 0, 0.36f), (215, 0, 0.36f), (0, 0, 1.1f)])
            {
                using var place = e.At(x, y, scale);
                var medallion = Polar(a => 146 + 16 * Abs(Cos(a * 8)));
                e.Fill(medallion, border);
                e.Fill(medallion.Edge(9), Ivory);
                e.FolkRosette(138, [Saffron, accent, Ivory, field], Flat, 4);
            }
        });
        // This path runs midway between the field's edge and the rug's: (376 + 480) / 2 = 428 and
        // (226 + 330) / 2 = 278. Its length of 2824 holds about 56 steps of 50.4, an even number,
        // which the alternation needs to close round the loop.
        foreach (var (index, (spot, degrees, _)) in Box(-428, -278, 856, 556).Walk(50.4f).Index())
        {
            using var place = e.At(spot, 1, degrees);
            if (index % 2 == 0)
            {
                e.FolkRosette(31, [Saffron, field, accent], Flat, 2);
            }
            else
            {
                e.Around(4, _ => e.Fill(Leaf(28, 13), accent), 0.5f);
            }
        }

        foreach (var guard in (Shape[])[Box(-384, -234, 768, 468), Box(-470, -320, 940, 640)])
        {
            e.Fill(guard.Edge(19), Saffron);
            foreach (var (spot, _, _) in guard.Walk(18))
            {
                e.Fill(Star(4, 8, 4).Moved(spot.X, spot.Y), Madder.Dark(0.4f));
            }
        }
    }

    private static void Kilim(Easel e, Rgb[] wools) => e.Fill(Box(-480, -330, 960, 660), new Ink(p =>
    {
        // For x from -480 to 480 the floor runs from -3 to 3; adding 10 keeps the band positive,
        // so the remainders below are valid indexes.
        int band = (int)Floor(p.X / 160) + 10;
        float across = Abs(Fraction(p.X / 160) - 0.5f) * 160;
        // Distance from the band's centre line runs from 0 to 80, so this takes an 18-wide strip
        // on both sides of a seam. The y term adds 0 to 11 and bends the stripes into zigzags.
        if (across > 62)
        {
            return wools[(int)((across + Abs(Fraction(p.Y / 28) - 0.5f) * 22) / 10) % wools.Length];
        }

        // Half a period of shift sets the diamonds of neighbouring bands in staggered rows. Whole
        // steps of 7.2 give them stepped edges: at (80, 66) the index is 20 % 5 = 0, and at (100,
        // 66) two steps out make it 21 % 5 = 1.
        float along = Abs(Fraction(p.Y / 132 + band * 0.5f) - 0.5f) * 132;
        return wools[(band * 2 + ((int)(across / 7.2f) + (int)(along / 7.2f)) / (2 + band % 2)) % wools.Length];
    }));
}
