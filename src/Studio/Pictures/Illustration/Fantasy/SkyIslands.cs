/*
 * Paints floating islands above a sea of cloud at sunset, two of them joined by a bridge, with an
 * airship passing. Draw goes from the sky to the nearest things. Island draws bare rock and turf
 * around the local origin, about 100 units to either side, and Waterfall uses the same
 * coordinates, so Draw sets place and size through e.At and then adds trees and houses. Bridge
 * instead takes points on the sheet, and Airship sets its own place.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Islands adrift above the clouds at sunset, and the airship that calls at them.</summary>
internal sealed class SkyIslands : Illustrated
{
    public override string Name => "fantasy_4";

    public override string Title => "Islands in the sky";

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Down(0, 900, 0x3058B8, 0x58A0E0, 0xF8C8B0, 0xFCB868));
        // Dividing x by 130 and y by 30 draws the noise out into long streaks, and the share of x
        // added to y tilts them.
        e.Retouch(Sheet, (p, under) =>
            under.To(Rgb.Along(p.Y / 700, 0xE8D0F8, 0xFFF0D8, 0xF87888),
            0.8f * Step(-0.25f, 0.7f, Clouds(new Vector2(p.X / 130, p.Y / 30 + p.X / 400), 6))));
        e.Sunbeams(110, 620, 900, 0xFFF0C0, 0.5f);
        e.Glow(110, 620, 240, 0xFFE090, 1.1f);
        foreach (var (x, y, scale) in (ReadOnlySpan<(float, float, float)>)
            [(640, 330, 1.2f), (1080, 300, 1.1f), (1440, 500, 1.2f), (330, 500, 1), (1420, 90, 0.9f), (1050, 700, 1.3f), (560, 720, 1.2f)])
        {
            using (e.At(x, y, scale))
            {
                e.Cloud(0xFFF0DC, 0xB890C8);
            }
        }

        // These islands come before the haze, which pales them and sets them back from the ones
        // painted later.
        foreach (var (x, y, scale) in (ReadOnlySpan<(float, float, float)>)[(480, 560, 0.5f), (1130, 130, 0.5f), (1430, 250, 0.65f), (70, 440, 0.5f)])
        {
            using var far = e.At(x, y, scale);
            Island(e);
            e.Plant(Oval(0, -4, 80, 12), 36, 0.7f, () => e.Fir(0x489078));
        }

        e.Haze(0xE8C8E0, 0.1f);
        e.Fill(Box(-60, 800, 1620, 400), Ink.Down(800, 1080, 0xD880A0, 0x6858A8).Mottled(0.3f, 30), Faint(1, 24));
        // Rows run from far to near, each 100 lower and larger, from scale 0.9 to 1.41. Dividing
        // by 3f takes the shadow colour evenly from 0 to 1; a whole-number division would hold it
        // at 0 until the last row.
        for (int row = 0; row < 4; row++)
        {
            e.Plant(Box(-60, 760 + row * 100, 1620, 110), 130, 0.9f + row * 0.17f, () =>
                e.Cloud(Rgb.Along(e.Between(0, 1), 0xFFF4E0, 0xFFC898, 0xF8B0B8), Rgb.Along(row / 3f, 0xD87098, 0x6050B0)));
        }

        using (e.At(820, 480, 2.9f))
        {
            Island(e);
            Waterfall(e, -46);
            e.Plant(Oval(-72, -6, 22, 7) + Oval(76, -6, 20, 7), 15, 0.4f, () => e.Tree(e.Pick<Rgb>([0xF8A0C0, 0x68B040, 0x48A058]), 5));
            using (e.At(6, 0, 0.98f))
            {
                e.Castle(0xFCECD8, 0xD04860);
            }

            e.FlowerBed(Oval(-20, 4, 17, 4) + Oval(44, 5, 27, 4) + Oval(-62, 5, 9, 3), 9, Palette.Blossoms);
        }

        // The ends lie on the turf of two islands: the large one reaches to about x 1119 and the
        // next begins near 1196. Moving an island means moving its end of the bridge.
        Bridge(e, new Vector2(1095, 490), new Vector2(1240, 660));
        using (e.At(1340, 670, 1.4f))
        {
            Island(e);
            Waterfall(e, 40);
            using (e.At(-6, 4, 0.85f))
            {
                e.Cottage(0xFBEBC8, 0x3878C0, 0xD04838);
            }
        }

        using (e.At(270, 800, 1.7f))
        {
            Island(e);
            using (e.At(0, 4, 1.3f))
            {
                e.Tree(0xF09828, 2.6f);
            }

            e.Plant(Oval(0, 8, 84, 9), 13, 0.16f, () => e.StemFlower(e.Pick(Palette.Blossoms)));
        }

        Airship(e);
        e.Plant(Oval(640, 110, 90, 70) + Oval(1090, 800, 70, 50), 46, 1, () =>
            e.BothSides(() => e.Fill(Taper([4, 5, 0], 0, 0, 9, -9, 22, -7), 0x403868)), 20);
        using (e.At(1270, 340, 0.48f))
        {
            e.Balloon(0x20A098, Palette.Cream, 0xF0B030);
        }
    }

    private static void Island(Easel e)
    {
        // Colour follows depth, and noise packed far more tightly in y than in x gives thin layers
        // with a slight wave.
        var strata = new Ink(p => Rgb.Along(p.Y / 130, 0xD89860, 0xA86850, 0x685080).Tone(0.2f * Noise(p.X / 40, p.Y / 2.5f + Noise(p.X / 14, 0))));
        // Fixed crags at -14, 0 and 14 fill the middle and those at -80 and 80 secure the ends, so
        // chance places only the other 19.
        foreach (float x in Enumerable.Range(0, 22).Select(i => i < 3 ? i * 14 - 14 : e.Spread(82)).Concat([-80, 80]))
        {
            // Rock gets shallower towards the sides, so the island narrows downwards: up to 135
            // deep in the middle, but only 26 to 43 at x 80.
            float depth = (135 - Abs(x) * 1.15f) * e.Between(0.6f, 1);
            // The lower points are drawn in towards the centre; at x 80 the tip lies at 64.
            var crag = Poly(x - 19, 0, x + 19, 0, x * 0.92f + 13, depth * 0.55f, x * 0.8f, depth, x * 0.92f - 14, depth * 0.5f);
            e.Fill(crag, strata, Soft.Lifted(2).Rough(0.5f, 6));
        }

        // Nine shallow waves keep the rim from being a plain ellipse. Scaled, the turf reaches
        // about 103 sideways and 19 up and down, enough to lie over the flat tops of the crags.
        var turf = Polar(a => 100 + 4 * Sin(a * 9)).Transformed(SKMatrix.CreateScale(1.03f, 0.19f));
        e.Fill(turf, Ink.Down(-18, 20, 0xC0DC60, 0x78B840, 0x388038).Mottled(0.2f, 10), Paper);
        e.Fur(turf, 2.6f, _ => 0, 0.15f, 0.9f);
        // Vines start along the front rim, at y 16 in the middle and about 5 near the ends. The
        // step must stay above zero for the loop to end.
        for (float x = -92; x < 96; x += e.Between(9, 26))
        {
            e.Vine(Curve(x, 16 - x * x / 800, x + 2, 26, x - 1, e.Between(30, 56)), 0x58A840, 7);
        }
    }

    private static void Waterfall(Easel e, float x)
    {
        using var lip = e.At(x, 8);
        // Blends into what is there instead of covering it. Noise divided by 1.6 in x and 26 in y
        // forms long upright threads, and from y 110 to 190 the water fades away, so its outline
        // has no hard lower edge.
        e.Retouch(Outline("M-3-8H9Q14 6 13 40L20 190H-20L-11 40Q-12 4-3-8z"), (p, under) =>
            under.To(Rgb.Along(0.55f + p.Y / 400 + 0.7f * Clouds(new Vector2(p.X / 1.6f, p.Y / 26), 2), 0x38A0E0, 0xA8E4F8, 0xFFFFFF),
                Step(190, 110, p.Y)), 0.5f);
    }

    private static void Bridge(Easel e, Vector2 from, Vector2 to)
    {
        // The middle point lies 26 below the straight line between the ends, so the deck sags.
        var deck = Curve(from.X, from.Y, (from.X + to.X) / 2 - 14, (from.Y + to.Y) / 2 + 26, to.X, to.Y);
        foreach (var (place, _, _) in deck.Walk(12))
        {
            e.Thread(place - new Vector2(13, 0), place + new Vector2(13, 0), 6, 0xB87C48);
            // The post rises 26 from the right end of its plank. The handrail is the deck moved by
            // the same 13 and -26, which makes it meet the tops of the posts.
            e.Dab(place + new Vector2(13, 0), place + new Vector2(13, -26), 1.4f, 1.4f, 0x5A3824);
        }

        e.Fill(deck.Moved(13, -26).Edge(2.6f), 0x5A3824);
    }

    private static void Airship(Easel e)
    {
        using var place = e.At(310, 170, 1, -4);
        // Ropes come first, so that the envelope hides their upper ends at y 50 and the hull their
        // lower ends at 150.
        for (int rope = -2; rope <= 2; rope++)
        {
            e.Dab(rope * 62, 50, rope * 36, 150, 2, 0x4A3020);
        }

        e.Fill(Poly(-150, -30, -236, -96, -226, 0, -236, 96, -150, 30), Ink.Stripes(12, 70, 0xF0B030, 0xD88820), Paper);
        e.Fill(Oval(0, 0, 205, 92), 0xD03838, Glossy with { Gloss = 0.25f, Lift = 0 }, () =>
        {
            // The ovals share one length while their half heights drop through 80, 58, 36 and 14,
            // which leaves stripes that meet at nose and tail.
            for (int gore = 0; gore < 4; gore++)
            {
                e.Fill(Oval(0, 0, 205, 80 - gore * 22), gore % 2 == 0 ? Palette.Cream : 0xD03838, Paper);
            }

            for (int rope = -2; rope <= 2; rope++)
            {
                // The bands bulge from 62 to 72 per step in the middle, as on a round body, and
                // return to the x where the ropes begin.
                e.Fill(Line(2.6f, rope * 62, -95, rope * 72, 0, rope * 62, 95), 0x6A4428);
            }
        });
        e.Fill(Outline("M-104 128H-60V146H80L124 132Q100 196 50 198H-66Q-98 180-104 128z"), Ink.Stripes(7, 0, 0xA86834, 0x885028), Cushion.Lifted(0));
        for (int port = -2; port <= 2; port++)
        {
            e.Dot(port * 32, 168, 9, Palette.Brass);
            e.Dot(port * 32, 168, 6, 0xFFF4B8);
        }
    }
}
