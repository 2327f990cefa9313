/*
 * Packs the sheet with circles of many sizes and grows one plant in each, over a ground of
 * pebbles. Draw sets up a scaled and turned frame for every circle, adds a pot if the circle is
 * big enough, and hands over to Cactus or Houseleek. Both draw around the origin at a size meant
 * for a radius of 100, so they need that frame to be in place.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>Houseleeks and cacti in their pots, seen from above.</summary>
internal sealed class Succulents() : DailyDrawing(12, "Rosettes and prickles")
{
    private static readonly (Rgb Tip, Rgb Root)[] Kinds =
        [(0xF0789C, 0x78C0A8), (0xD83848, 0x88C048), (0xD8B8F0, 0x7868A8), (0xC8F0E0, 0x389098), (0xF89838, 0xB8C848), (0x902858, 0x58A058),
            (0xF8D0C8, 0xC87898)];

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, 0x483830);
        e.Strew(Sheet, 21, 0.3f, () => e.Pebble(e.Vary(e.Pick<Rgb>([0xD8C8B0, 0x988878, 0xC09068, 0x787880])), Soft.Lifted(10)));
        // Drawn in reverse, so that circles packed earlier lie over later ones where plants
        // overlap. AsEnumerable makes this the Reverse that returns a sequence.
        foreach (var (place, radius) in e.Pack(Sheet, 200, 26, 5000).AsEnumerable().Reverse())
        {
            using var pot = e.At(place, radius / 100, e.Spread(180));
            if (radius > 55)
            {
                e.Fill(Circle(0, 0, 94), ((Ink)0x40281C).Gritty(0.5f), Flat.Lifted(12));
                e.Fill(Ring(0, 0, 93, 14), e.Chance(0.55f) ? ((Ink)0xD8743C).Mottled(0.2f, 12) : e.Glaze(e.Pick(Palette.Bright)), Enamel);
            }

            if (e.Chance(0.22f))
            {
                Cactus(e);
            }
            else
            {
                // Without a pot the rosette is larger for its circle, 122 against 106, and spreads
                // over the pebbles around it.
                Houseleek(e, radius > 55 ? 106 : 122);
            }
        }
    }

    private static void Houseleek(Easel e, float radius)
    {
        var (tip, root) = e.Pick(Kinds);
        float fullness = e.Between(0.4f, 0.7f);
        bool round = e.Chance(0.3f);
        // Runs from the outermost leaf inwards, so that shorter leaves lie on longer ones. At a
        // radius of 106, leaf 54 is 106 long, leaf 27 about 64 and leaf 1 about 6.
        for (int leaf = 54; leaf > 0; leaf--)
        {
            float length = radius * Pow(leaf / 54f, 0.72f);
            var shape = round ? Petal(length, length * 0.5f) : Leaf(length, length * fullness);
            // The golden angle of 137.5 degrees keeps successive leaves from lining up. The ink is
            // centred on the plant and scaled to the leaf's length, so each leaf has its own tip
            // colour at its end.
            e.Fill(shape.Moved(0, 0, 1, leaf * 137.5f), Ink.Around(0, 0, length, root.Dark(0.6f), root.Dark(0.2f), root, root.Pale(0.2f), tip),
                Soft with { Depth = 0.6f, Lift = 4 });
        }
    }

    private static void Cactus(Easel e)
    {
        var green = e.Pick(Palette.Greens);
        // The 14 waves of light and dark match the 14 rows of prickles below; change both numbers
        // together.
        e.Ball(0, 0, 78, new Ink(p => green.Tone(0.25f * Cos(Degrees(p) * PI / 180 * 14))), Soft.Lifted(9));
        e.Around(14, _ =>
        {
            // Gives five tufts a row, at -24, -37, -50, -63 and -76, all within the ball's radius
            // of 78.
            for (float y = -24; y > -80; y -= 13)
            {
                e.Put(0, y, 1, () => e.Around(7, _ => e.Dab(Vector2.Zero, new Vector2(0, -8), 1.3f, 0.2f, 0xFFF0C0)));
            }
        });
        var bloom = e.Pick<Rgb>([0xF83878, 0xFFC828, 0xF86028]);
        e.Put(6, -4, 0.55f, () => e.Rosette(bloom.Pale(0.3f), bloom));
    }
}
