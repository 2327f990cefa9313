/*
 * Paints a woodland floor from far to near: dappled light and ferns, a haze over them, then the
 * ground with its grass, leaves and toadstools, berry vines, and four hedgehogs and a robin on
 * top. Hedgehog draws one animal around its own origin with the snout towards positive x, and Draw
 * places it at several scales. The colours passed to it decide how many apples ride on its back.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>Hedgehogs carry windfalls home through the leaves.</summary>
internal sealed class Hedgehogs() : DailyDrawing(46, "Hedgehogs bring the harvest in")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Down(0, 600, 0x285868, 0x88A868, 0xF0C868));
        e.Dapple(Box(0, 0, 1500, 600), 40, [0xFFE890, 0xF09038, 0x58A078, 0xFFF8D8]);
        e.Plant(Box(-20, 520, 1540, 60), 62, 3.3f, () => e.Frond(e.Pick<Rgb>([0x3F8A3C, 0xC89030, 0x78A040])), 26);
        // The haze comes before the floor, so it veils the distance and leaves the foreground at
        // full strength.
        e.Haze(0xC8C890, 0.2f);
        var floor = Ridge(-60, 560, 500, 530, 1000, 560, 1560, 530);
        e.Fill(floor, Ink.Wash(90, 0x385828, 0x6C9030, 0xA8B040));
        e.Grass(floor, 20);
        e.Strew(Box(-20, 600, 1540, 500), 62, 0.7f, () => e.MapleLeaf(e.Vary(e.Pick(Palette.Autumn))));
        foreach (var (x, y, scale, cap) in (ReadOnlySpan<(float, float, float, Rgb)>)[(170, 680, 4, 0xD92E26), (1360, 660, 3.2f, 0xC87828),
            (1170, 620, 1.8f, 0xD92E26), (390, 610, 1.6f, 0xE89028)])
        {
            e.Put(x, y, scale, () => e.Toadstool(cap), e.Spread(8));
        }

        for (int spray = 0; spray < 4; spray++)
        {
            var cane = Curve(spray * 420 - 100, -30, spray * 420 + 100, 130, spray * 420 + 340, 110 + spray % 2 * 90);
            e.Vine(cane, e.Pick(Palette.Autumn), 95);
            // Every 130 units along the cane a cluster is scattered in a circle centred 50 below
            // it, so the berries hang under the vine.
            foreach (var berry in cane.Walk(130).SelectMany(step => e.Scatter(Circle(step.Place + new Vector2(0, 50), 36), 19)))
            {
                e.Ball(berry.X, berry.Y, 13, spray % 2 == 0 ? 0xE02818 : 0x483898);
            }
        }

        e.Put(720, 790, 1.65f, () => Hedgehog(e, 0xD82020, 0xA8C830, 0xF0B020));
        e.Put(300, 1020, 1.05f, () => Hedgehog(e, 0xF0B020, 0xD82020));
        e.Put(1220, 1010, -1.15f, () => Hedgehog(e, 0xA8C830, 0xE85020));
        e.Put(750, 1040, 0.62f, () => Hedgehog(e, 0xD82020));
        e.Put(170, 300, 0.8f, () => e.Songbird(Plumage.Robin));
    }

    private static void Hedgehog(Easel e, params Rgb[] apples)
    {
        e.Shade(Oval(20, -2, 200, 22), 0.8f, 9);
        e.Fill(Oval(-80, -8, 30, 13) + Oval(70, -6, 30, 13), 0x6A4838, Soft);
        var face = Blob(-140, -40, 0, -150, 100, -146, 150, -96, 208, -78, 204, -54, 140, -30, 40, -12, -90, -14);
        e.Fill(face, Ink.Across(40, 210, 0xC8A070, 0xF0D8B0, 0xB88860), Soft);
        e.Fur(face, 11, _ => 255, 0.14f, 2);
        var coat = Blob(-165, -40, -150, -140, -50, -205, 60, -190, 116, -140, 70, -100, 40, -44, -60, -28);
        e.Fill(coat, 0x40281C, Soft);
        // Going from rump to head lets each spine lie over the roots of those behind it.
        foreach (var root in e.Scatter(coat, 5).OrderBy(root => root.X))
        {
            // Spines point away from (130, -40), near the face, so the coat fans up and backwards.
            var spine = Heading(Degrees(root - new Vector2(130, -40)) + e.Spread(14)) * e.Between(24, 38);
            // Light falls from the upper left: a root at (-50, -205) gets about 0.21, one at (40,
            // -44) about -0.18.
            float light = -(root.X + root.Y * 1.6f + 190) / 900;
            e.Dab(root, root + spine * 0.7f, 4, 2.6f, e.Vary(0x6A4428, 0.25f).Tone(light));
            // The pale tip starts at 0.6 of the spine while the brown runs to 0.7, so no gap
            // shows.
            e.Dab(root + spine * 0.6f, root + spine, 2.6f, 0.4f, Palette.Cream.Tone(light - 0.08f));
        }

        e.Fill(Oval(88, -112, 15, 18), 0xD8A088, Soft with { Depth = -0.6f, Lift = 2 });
        e.Ball(208, -68, 13, Palette.Soot);
        e.Eye(140, -86, 8, 0x3A2418, 0.8f);
        e.Fill(Line(2, 190, -50, 165, -46, 146, -54), 0x5A3828);
        foreach (var (index, skin) in apples.Index())
        {
            // Apples step back and down the curve of the back: (10, -222), (-64, -209), (-138,
            // -170), each turned 18 degrees further.
            using var apple = e.At(10 - index * 74, -222 + index * index * 13, 1, -index * 18);
            e.Dab(0, -24, 6, -52, 4, 0x5A3828);
            e.Fill(Leaf(36, 18).Moved(4, -42, 1, 65), 0x58A038, Soft.Lifted(2));
            e.Fill(Oval(-11, 0, 28, 35) + Oval(11, 0, 28, 35), ((Ink)skin).Streaked(0.25f, 4, 30), Glossy);
        }
    }
}
