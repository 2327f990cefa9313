/*
 * Builds a picnic from the far trees to the flowers in the near corners. Draw paints in order of
 * depth: sky, trees, lawn and bunting, then the cloth, the bears, and the things set out in front
 * of them. The cloth's pattern is bent into perspective by hand, towards the same height of 420
 * that the sky is given as its horizon. Cup and Cake draw around the origin, and Put places and
 * scales them.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>The teddy bears have spread their cloth in a clearing.</summary>
internal sealed class TeddyPicnic() : DailyDrawing(4, "A picnic for bears")
{
    protected override void Draw(Easel e)
    {
        e.SummerSky(420);
        using (e.At(0, 32))
        {
            e.Plant(Box(-60, 410, 1620, 50), 105, 3.1f, () => e.Tree(e.Pick(Palette.Greens), 2.2f, e.Chance(0.4f) ? 0xE83030 : (Rgb?)null));
        }

        e.Lawn(Ridge(-60, 450, 500, 430, 1000, 450, 1560, 420), 44);
        e.Bunting(Curve(-20, 60, 380, 170, 760, 90), 62);
        // Starts at the point where the first string ends, (760, 90), so the two hang as one line.
        e.Bunting(Curve(760, 90, 1140, 170, 1520, 50), 62);
        var check = Ink.Checks(34, 0xD9382F, 0xFBF4E8).Woven();
        var cloth = Poly(225, 742, 1290, 734, 1470, 1046, 40, 1054);
        // Projects the flat check towards a vanishing point at (750, 420). A step of 34 in the
        // pattern covers about 20 across at a height of 742 and about 38 at 1054, so the squares
        // grow towards the viewer. The division needs Y to stay clear of 420; the cloth starts at
        // 734.
        e.Fill(cloth, new Ink(p => check.At(new Vector2((p.X - 750) * 560 / (p.Y - 420), 96000 / (p.Y - 420) * -1.9f))), Paper.Lifted(6));
        e.Rumple(cloth, 0.25f);
        // The order is the drawing order: the three at the back come first, so that the two at the
        // front can overlap them.
        foreach (var (x, y, scale, fur) in (ReadOnlySpan<(float, float, float, Rgb)>)
            [(740, 720, 3.9f, 0xC88844), (420, 740, 2.9f, 0xE8C898), (1070, 740, 3.1f, 0x8A5830), (200, 930, 2.5f, 0xA87858), (1310, 930, 2.3f, 0xF0B8B8)])
        {
            // Laid before the bear so that the bear covers most of it, and sized by the bear's
            // scale: at 3.9 it reaches about 164 to each side.
            e.Shade(Oval(x + 14, y - 4, scale * 42, scale * 6), 0.7f, 8);
            e.Put(x, y, scale, () => e.Teddy(fur), e.Spread(5));
        }

        e.Fill(Oval(500, 899, 42, 9), 0x2D7CC9, Enamel);
        e.Put(500, 900, 1.55f, () => e.Teapot(0x2D7CC9));
        e.Put(1010, 880, 1.3f, () => e.Jar(0xF5B020));
        e.Put(1125, 900, 1.05f, () => e.Jar(0xC82040));
        e.Put(760, 940, 1, () => Cake(e));
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(370, 1000), (560, 1015), (950, 1015), (1140, 1010)])
        {
            e.Put(x, y, 1.4f, () => Cup(e, e.Pick(Palette.Bright)));
        }

        // Both beds are centred on the side edges of the sheet, so only their inner halves show,
        // over the front corners of the cloth.
        e.FlowerBed(Oval(0, 1080, 170, 110) + Oval(1500, 1080, 170, 110), 62, Palette.Blossoms);
        e.Put(240, 330, 0.5f, () => e.Butterfly(0x2D7CC9, 0x9AD8F8, 2), -25);
        e.Put(1290, 340, 0.5f, () => e.Butterfly(0xF07F24, 0xFDE870, 4), 25);
    }

    /// <summary>A cup of tea on its saucer, seen from a little above like the cloth they stand on.</summary>
    private static void Cup(Easel e, Rgb colour)
    {
        var glazed = Glossy with { Gloss = 0.5f, Depth = 0.85f };
        e.Fill(Oval(0, -2, 48, 13), colour, Enamel.Lifted(5), () => e.Fill(Oval(0, -3, 39, 9.5f), Palette.Cream, Sunk(1.5f)));
        e.Shade(Oval(5, -2, 26, 6), 0.45f, 3);
        // The handle goes on before the body, which then hides the ends where they join.
        e.Fill(Outline("M29-38C52-44 52-16 22-15").Edge(5), colour, glazed.Lifted(3));
        e.Fill(Outline("M-32-46C-32-26-25-8-15-4Q0 2 15-4C25-8 32-26 32-46z"), e.Glaze(colour), glazed.Lifted(3));
        // The tea sits 2.5 lower than the rim and is smaller. Their front edges meet at -37, while
        // at the back the tea stops at -50 and the rim at -55, which shows the inside of the far
        // wall.
        e.Fill(Oval(0, -46, 32, 9), Palette.Cream, Enamel with { Rounding = 1.5f, Lift = 0 }, () =>
            e.Fill(Oval(0, -43.5f, 28, 6.5f), Ink.Across(-28, 28, 0x8C4414, 0xC87828), Sunk(2)));
    }

    private static void Cake(Easel e)
    {
        e.Fill(Oval(0, 0, 160, 40), 0xC8E8F0, Enamel.Lifted(8));
        // Adding X squared over 600 bows the layers to follow the rounded front. At the side,
        // where X is 124, a layer lies about 26 higher than in the middle.
        e.Fill(Box(-124, -110, 248, 100) + Oval(0, -10, 124, 30), new Ink(p =>
            Ink.Stripes(17, 0, 0xE8B060, 0xFFF4E0, 0xE8B060, 0xD83860).At(p with { Y = p.Y + p.X * p.X / 600 })), Soft with { Depth = 0.5f });
        e.Fill(Oval(0, -110, 125, 33), ((Ink)0xF8A8C4).Dotted(0xFFFFFF, 12, 1.6f), Cushion with { Rounding = 3, Depth = 0.5f, Lift = 1 });
        // Sorted from back to front, so that each dab of cream with its cherry overlaps the ones
        // behind it.
        foreach (var (place, _, _) in Oval(0, -116, 102, 23).Walk(38).OrderBy(step => step.Place.Y))
        {
            e.Ball(place.X, place.Y, 17, Palette.Cream, Soft);
            e.Ball(place.X, place.Y - 15, 10, 0xD81830);
        }
    }
}
