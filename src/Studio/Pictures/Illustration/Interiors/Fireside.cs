/*
 * Paints a winter room from the wall forwards: window, floor, hearth, rug and chair, then the tree
 * and the presents before it. Window, Hearth and Tree each paint one part directly on the sheet's
 * coordinates, and Sprig draws the needles for both the mantel garland and the tree. Illuminate
 * and Bloom work over what is already painted, so they have to stay at the end of Draw.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A hearth hung with stockings, a decorated tree and snow outside.</summary>
internal sealed class Fireside : Illustrated
{
    /// <summary>
    /// Hearth reads entries 1 to 4 by index for the stockings, so the list needs at least five. Red
    /// stands in it twice, which weights the picks made from it.
    /// </summary>
    private static readonly Rgb[] Festive = [0xD42C30, 0xF0B838, 0x2C78C0, 0xD42C30, 0x2C9460];

    public override string Name => "interiors_6";

    public override string Title => "A winter evening";

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Stripes(34, 90, 0x9C3038, 0x882830).Dotted(0xD89860, 68, 13, 6));
        e.Boards(Box(-20, 620, 1540, 240), 0xD8C098, 60, true);
        // Covers the seam where the boards begin at 620.
        e.Fill(Box(-20, 606, 1540, 20), Ink.Wood(0xE8D4B0), Plank);
        Window(e);
        e.Floor(860, 0xA86C3C);
        Hearth(e);
        e.RagRug(660, 1005, 470, 80, 0x27797A, 0xE9DABA, 0xB5382F, 0xE0AE45);
        using (e.At(680, 1020, 1.1f))
        {
            e.SleepingCat(0xB0B0B8, 0x585C68);
        }

        using (e.At(150, 1040, 0.95f))
        {
            e.Armchair(0x2C7C5C);
            // This offset is measured in the chair's frame, so the teddy keeps its seat when the
            // chair moves: 140 up at scale 0.95 is 133 on the sheet, which puts it at y = 907.
            using (e.At(0, -140, 2))
            {
                e.Teddy(0xD09850);
            }
        }

        Tree(e);
        // Listed from the back to the front by y, so nearer parcels cover farther ones. Keep that
        // order when adding one.
        foreach (var (x, y, width, height) in (ReadOnlySpan<(float, float, float, float)>)
            [(1400, 1000, 130, 130), (1070, 1000, 110, 110), (1240, 1040, 160, 84), (1120, 1062, 90, 56), (1410, 1066, 110, 60)])
        {
            using (e.At(x, y))
            {
                e.Present(width, height, e.Pick(Festive));
            }
        }

        // The first colour dims the whole room, with blue held back least; the three lights then
        // sit on the fire, the tree and the picture above the mantel, and must follow those if
        // they move.
        e.Illuminate(new Rgb(0.76f, 0.72f, 0.8f), (680, 780, 460, new Rgb(0.55f, 0.36f, 0.06f)), (1240, 500, 400, new Rgb(0.36f, 0.33f, 0.15f)),
            (680, 250, 300, new Rgb(0.3f, 0.25f, 0.1f)));
        e.Bloom(0.6f, 14, 0.85f);
    }

    private static void Window(Easel e)
    {
        var opening = Box(50, 90, 270, 420);
        e.Fill(opening, Ink.Down(90, 400, 0x2448A8, 0x88B0F0), Sunk(8), () =>
        {
            e.Fill(Ridge(0, 390, 160, 370, 360, 400), Ink.Down(370, 520, 0xFFFFFF, 0xB8D0FF));
            e.Plant(Box(50, 385, 270, 30), 44, 1.2f, () => e.Fir(0x4888A0));
            using (e.At(190, 470, 1.05f))
            {
                e.Cottage(0xE8B868, 0xF0F4FF, 0xB5382F);
            }

            // The snow comes last inside the opening, so it falls in front of the cottage and the
            // firs.
            e.Strew(opening, 17, 1, () => e.Dot(0, 0, 2.2f, 0xFFFFFF));
        });
        // The frame and bars follow the view, which hides its cut edge. The upright bar is centred
        // on 185, half way across the opening.
        e.Fill(opening.Edge(22) + Box(180, 90, 10, 420) + Box(50, 270, 270, 10), Ink.Wood(Palette.Cream), Plank);
    }

    private static void Hearth(Easel e)
    {
        e.Bricks(Box(400, -20, 560, 900), 0xC07850, 34);
        e.Shade(Box(960, -20, 24, 890), 0.6f, 10);
        e.Fill(Box(380, 430, 600, 450), Houses.Stonework(0xD8C4A4, 46), Plank.Lifted(12));
        e.Fill(Outline("M510 880V660Q520 570 680 566Q840 570 850 660V880z"), 0x24120C, Sunk(16), () =>
        {
            e.Bricks(Box(500, 560, 360, 330), 0x582818, 26);
            e.Glow(680, 800, 260, 0xFF7820, 1);
            // Blends flames into what is already there, so it must come after the bricks and the
            // glow, and before the logs that stand in front of it.
            e.Retouch(Box(510, 570, 340, 300), (p, under) =>
            {
                // Heat grows towards the floor, falls off with the square of the distance from x =
                // 680, and is broken up by noise stretched upwards into tongues. Before the noise,
                // the floor gives 1.25 in the middle and 1.25 - 0.7 = 0.55 at 150 units to the
                // side.
                float heat = Step(560, 880, p.Y) * 1.25f - Pow(Abs(p.X - 680) / 150, 2) * 0.7f + 0.55f * Clouds(new Vector2(p.X / 24, p.Y / 70), 3);
                // Below a heat of 0.22 the bricks stay as they were, above 0.36 the flame covers
                // them, and between the two it fades in.
                return under.To(Rgb.Along(heat - 0.25f, 0xE83810, 0xFF9820, 0xFFE070, 0xFFFCD8) * 1.1f, Step(0.22f, 0.36f, heat));
            });
            e.Bough([34, 30], 570, 860, 760, 822);
            e.Bough([30, 36], 620, 826, 800, 864);
        });
        e.Fill(Poly(380, 872, 980, 872, 1010, 912, 350, 912), Houses.Stonework(0x988878, 30), Plank);
        using (e.At(680, 150, 1.75f))
        {
            e.Framed(2, 84, 58);
        }

        using (e.At(390, 404))
        {
            // Place 2 gets the clock, other even places a candle, odd places a doll. The branches
            // only choose an action; the empty brackets at the end run it.
            e.Row(580, 116, 1.15f, i =>
                (i == 2 ? () => e.Clock(0x6A3420) : i % 2 == 0 ? e.Candle : (Action)(() => e.NestingDoll(e.Pick(Festive))))());
        }

        // Painted after the ornaments, whose feet at 404 lie two units below the shelf's top edge,
        // so they seem to stand on it.
        e.Fill(Box(350, 402, 660, 40, 6), Ink.Wood(0x7A4424), Plank.Lifted(14));
        foreach (var (i, x) in ((float[])[430, 545, 790, 905]).Index())
        {
            // Each stocking hangs from its own origin and is turned by a few degrees, so that the
            // four do not look stamped.
            using var hook = e.At(x, 470, 1, e.Spread(5));
            e.Fill(Line(56, 0, 20, 0, 90, 8, 124, 42, 140), e.Glaze(Festive[i + 1]).Woven(0.15f), Soft.Lifted(10));
            e.Fill(Box(-34, -6, 68, 34, 10), 0xFBF4E8, Soft);
            e.Fur(Box(-34, -6, 68, 34, 10), 6, _ => 180, 0.1f, 2);
        }

        // One curve is walked twice, closely for the greenery and then widely for the balls, so
        // both follow the same sag and the balls lie on top.
        var swag = Curve(350, 430, 510, 456, 680, 432, 850, 456, 1010, 430);
        foreach (var (place, degrees, _) in swag.Walk(5))
        {
            Sprig(e, place, degrees + e.Spread(90), 34, e.Vary(0x2C7C44, 0.25f));
        }

        foreach (var (place, _, _) in swag.Walk(44))
        {
            e.Ball(place.X, place.Y + e.Spread(10), 9, e.Pick(Festive));
        }
    }

    private static void Tree(Easel e)
    {
        var cone = Poly(1250, 130, 1480, 880, 1020, 880);
        e.Fill(cone + Box(1230, 860, 40, 110), 0x123420, Flat.Lifted(26));
        // Works from the bottom up, so that higher branches overlap the lower ones as on a real
        // fir.
        foreach (var place in e.Scatter(cone, 15).OrderByDescending(place => place.Y))
        {
            // Gives the place across the tree, from 0 on the middle line to about 0.94 at the edge
            // near the foot, where 230 / 780 * 3.2. The cone starts at y = 130, so the divisor
            // stays at 30 or more; lifting the tip to 100 would break that.
            float side = (place.X - 1250) / (place.Y - 100) * 3.2f;
            // Sprigs fan outwards from 180 degrees in the middle to about 122 at the right edge
            // and 238 at the left, before the random turn. The sine makes bands of lighter and
            // darker green, and the tone drops towards the right.
            Sprig(e, place, 180 - side * 62 + e.Spread(22), 58, e.Vary(((Rgb)0x2C8448).Tone(0.18f * Sin(place.Y / 17) - side * 0.15f), 0.12f));
        }

        for (float y = 260; y < 860; y += 120)
        {
            // The strings of lights widen with the tree: 53 units to the left at y = 260 and 211
            // at y = 740, the last of the five.
            float reach = (y - 100) * 0.33f;
            foreach (var (place, _, _) in Curve(1250 - reach, y - 30, 1250, y + 30, 1262 + reach, y + 24).Walk(10))
            {
                e.Ball(place.X, place.Y, 5, 0xF8D070, Glossy.Lifted(2));
            }
        }

        foreach (var place in e.Scatter(cone.Moved(0, 24), 62))
        {
            e.Ball(place.X, place.Y, e.Between(15, 23), e.Pick(Festive), Metal with { Mirror = 0.5f, Lift = 8 });
        }

        foreach (var place in e.Scatter(cone, 48))
        {
            e.Sparkle(place.X, place.Y, 13, 0xFFD070);
        }

        e.Glow(1250, 110, 150, Palette.Candlelight, 1);
        // The star shares its centre with the glow painted before it, just above the tip of the
        // cone.
        e.Fill(Star(5, 58, 25).Moved(1250, 110), 0xFCD050, Metal);
    }

    /// <summary>
    /// Sets a pair of needles every 4 units along a heading, 40 degrees to either side. Length 58
    /// gives 15 pairs and length 34 gives 9; zero or less draws nothing, so the division by length
    /// never meets zero. The tone climbs from -0.6 at the root towards 0.2 at the tip, which gives
    /// the branch its depth.
    /// </summary>
    private static void Sprig(Easel e, Vector2 root, float degrees, float length, Rgb colour)
    {
        for (float along = 0; along < length; along += 4)
        {
            var place = root + Heading(degrees) * along;
            foreach (int side in (int[])[-40, 40])
            {
                e.Dab(place, place + Heading(degrees + side) * 13, 1.9f, 0.6f, colour.Tone(along / length * 0.8f - 0.6f + e.Spread(0.15f)));
            }
        }
    }
}
