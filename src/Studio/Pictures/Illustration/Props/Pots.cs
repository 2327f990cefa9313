/*
 * Draws a pot, and potted plants chosen by number. PottedPlant picks its colours, draws the plant
 * from a point just inside the rim, then calls Pot, so the pot covers the foot of the plant. Fan
 * spreads repeated stems for most kinds, and Cactus builds its own body.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Flowerpots and what grows in them. A pot stands on the origin and is 60 units high.</summary>
internal static class Pots
{
    public static void Pot(this Easel e)
    {
        Ink clay = e.Chance(0.5f) ? ((Ink)e.Vary(0xCC6C3C)).Mottled(0.18f, 12) : e.Glaze(e.Pick(Palette.Mellow));
        e.Shade(Oval(8, -1, 32, 4), 0.8f, 2);
        e.Fill(Outline("M-31-52H31L23-2Q0 3-23-2z"), clay, Glossy with { Gloss = 0.15f });
        e.Fill(Box(-35, -62, 70, 14, 3), clay, Plank with { Lift = 3, Slope = p => new Vector2(p.X / 48, 0) });
    }

    public static void PottedPlant(this Easel e, int kind)
    {
        var green = e.Vary(e.Pick(Palette.Greens));
        var bloom = e.Pick(Palette.Blossoms);
        using (e.At(0, -56))
        {
            // The remainder lets any number choose a plant: 7 gives the fronds of case 1. A
            // negative remainder, as from -1, falls to the default.
            switch (kind % 6)
            {
                case 0:
                    e.FlowerBed(Oval(0, -32, 40, 34), 34, [bloom, bloom.Pale(0.3f)]);
                    break;
                case 1:
                    Fan(e, 11, 68, 0.95f, () => e.Frond(green));
                    break;
                case 2:
                    Fan(e, 9, 26, 1, () => e.Spire(0x8460D0));
                    Fan(e, 5, 50, 0.5f, () => e.Tuft(green));
                    break;
                case 3:
                    Cactus(e, green, bloom);
                    break;
                case 4:
                    Fan(e, 10, 62, 0.85f, () => e.VeinedLeaf(e.Vary(green, 0.2f), 34));
                    break;
                default:
                    Fan(e, 6, 30, 1, () => e.StemFlower(bloom));
                    break;
            }
        }

        e.Pot();
    }

    private static void Fan(Easel e, int count, float reach, float scale, Action draw)
    {
        for (int i = 0; i < count; i++)
        {
            // Steps of 0.618 scatter the sides evenly without a left-to-right sweep: -1, 0.24,
            // -0.53, 0.71 and so on. The side sets both the shift and the lean. Scale falls from
            // 1.1 towards 0.75 of the given one, so the later stems, drawn in front, are shorter.
            float side = Fraction(i * 0.618f) * 2 - 1;
            using (e.At(side * 14, 0, scale * (1.1f - 0.35f * i / count), side * reach))
            {
                draw();
            }
        }
    }

    private static void Cactus(Easel e, Rgb green, Rgb bloom)
    {
        // The arms come first so that the trunk covers their inner ends. The trunk runs 12 units
        // below the origin, down behind the pot.
        foreach (var body in (Shape[])[Line(17, -8, -26, -29, -34, -32, -60), Line(15, 8, -18, 29, -26, 31, -46), Box(-17, -88, 34, 100, 17)])
        {
            e.Fill(body, Ink.Stripes(4.2f, 90, green, green.Dark(0.3f)).Dotted(Palette.Cream, 8.4f, 0.8f), Soft);
        }

        using (e.At(4, -88, 0.27f))
        {
            e.Rosette(bloom.Pale(0.3f), bloom);
        }
    }
}
