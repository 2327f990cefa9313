/*
 * Paints a spring landscape from back to front, then a pole with eight cloth fish and a pinwheel
 * over it. Draw places everything, and Carp paints one fish in its own frame, with the mouth at
 * the origin and the tail some 516 units to the right. Place, size and tilt therefore come from
 * the Put around each call. Later fills cover earlier ones, so the order of statements is the
 * order of depth.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Cloth carp flying from a pole over tiled roofs and blossom.</summary>
internal sealed class CarpStreamers() : Drawing("eastern_6", "Carp in the spring wind")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Down(0, 850, 0x2478D0, 0x70BCEC, 0xFCECD0).Streaked(0.16f, 160, 22));
        e.Plant(Box(0, 90, 1560, 700), 230, 1.35f, () => e.Cloud(0xFFFDF6, 0xA8C0E8));
        e.Put(1080, 950, 4.2f, () => e.Mountain(0x5878C0, 0.55f));
        e.Fill(Ridge(-60, 860, 400, 890, 900, 915, 1560, 890), Ink.Wash(40, 0x3C8040, 0x90C050).Gritty(0.15f));
        e.Plant(Box(-20, 900, 1540, 130), 62, 1.2f, () => e.Tree(e.Pick<Rgb>([0xF8A8C4, 0x6CB044, 0xFCC8D8])));
        e.Fill(Line(3, 1520, 330, 1200, 470, 930, 620, 760, 900, 720, 1010), Palette.Cream);
        e.Plant(Box(0, 985, 1560, 100), 150, 1, () =>
        {
            e.Boards(Box(-84, -50, 168, 120), 0xB07840, 21, true);
            e.Casement(Box(-50, -30, 100, 50), 0xFCE8B0, 0x54301C, 5);
            e.Roof(Outline("M-124-50Q-80-60-62-118H62Q80-60 124-50Q0-26-124-50z"), e.Pick<Rgb>([0x3C5C88, 0x388078, 0xA84830]), 15);
            e.Fill(Line(9, -72, -126, -50, -118, 50, -118, 72, -126), 0x303848, Soft);
        });
        e.Plant(Box(-20, 1110, 1540, 30), 190, 1.5f, () => e.Tree(0xFAB4CC, 2.4f));
        e.Fill(Box(92, 60, 26, 1040), Ink.Stripes(60, 0, 0xB8B050, 0x98A040), Soft);
        foreach (var (y, scale, colour) in (ReadOnlySpan<(float, float, Rgb)>)[(200, 2.05f, 0x283060), (440, 1.75f, 0xE03028), (640, 1.4f, 0x1888D0),
            (805, 1.05f, 0x38A048)])
        {
            // Both cords go on before their fish, so that its mouth covers their ends. At scale
            // 2.05 they end 61.5 above and 53.3 below y, within a mouth that reaches 69.7 either
            // way.
            e.Dab(105, y, 190, y - 30 * scale, 2.5f, Palette.Cream);
            e.Dab(105, y, 190, y + 26 * scale, 2.5f, Palette.Cream);
            e.Put(185, y, scale, -3, () => Carp(e, colour));
        }

        foreach (var (x, y, colour) in (ReadOnlySpan<(float, float, Rgb)>)[(1230, 455, 0xF08020), (1060, 545, 0xE860A0), (915, 640, 0xF0B820), (825, 760, 0x8850C0)])
        {
            e.Put(x, y, 0.62f, 10, () => Carp(e, colour));
        }

        // Twelve blades share eight colours, so blades 8 to 11 repeat the first four.
        e.Put(105, 70, 1, () => e.Around(12, i => e.Fill(Leaf(66, 20), Palette.Bright[i % 8], Enamel)));
        e.Ball(105, 70, 16, Palette.Brass, Metal);
    }

    private static void Carp(Easel e, Rgb colour)
    {
        float phase = e.Between(0, 6);
        // The slope repeats about every 119 units along x (19 times two pi). Tail, fin and body
        // share this finish, so the folds run on from one to the next, while the random phase sets
        // each fish apart.
        var billow = Soft with { Lift = 0, Depth = 0.6f, Slope = p => new Vector2(0.26f * Sin(p.X / 19 + p.Y / 30 + phase), 0) };
        // Sin takes radians but the angle about (330, 0) is in degrees, so a ray comes round about
        // every 7 degrees (two pi over 0.9).
        var rays = new Ink(p => colour.To(Palette.Cream, Step(0.3f, 0.8f, Sin(Degrees(p - new Vector2(330, 0)) * 0.9f))));
        e.Fill(Outline("M390-22Q450-36 520-72Q490-10 480 0Q496 20 516 62Q450 30 390 20z") + Outline("M180-46Q240-86 300-66L310-30z"), rays, billow);
        e.Fill(Taper([66, 108, 108, 88, 62, 38], 0, 0, 110, -2, 220, 6, 320, -4, 410, 0), colour, billow, () =>
        {
            // Turned by a quarter, the box lies along x from 0 to 420 and so covers the body's
            // length of 410.
            e.Put(0, 0, 1, 90, () =>
                e.Fill(Box(-70, -420, 140, 420), Prints.Scales(17, colour.Dark(0.5f), colour, colour, colour.Pale(0.4f), colour.Pale(0.6f), 0xFCE088)));
            e.Fill(Oval(200, 66, 230, 26), Palette.Cream, Faint(1, 3));
            // Each circle is smaller and further left than the last, which leaves two rims 8 wide
            // behind the head: the right edges lie at 112, 104 and 96.
            e.Fill(Circle(30, 0, 82), Palette.Cream);
            e.Fill(Circle(24, 0, 80), 0xF4C048);
            e.Fill(Circle(18, 0, 78), colour);
            e.Dot(52, -10, 25, 0xFFFFFF);
            e.Eye(52, -10, 16, 0xF4C048, 0.7f);
        });
        e.Put(112, 22, 1, 112, () => e.Fill(Petal(66, 44), Ink.Stripes(5, 90, colour, Palette.Cream), Paper));
        e.Fill(Oval(0, 0, 9, 34), colour.Dark(0.8f));
        e.Fill(Oval(0, 0, 9, 34).Edge(6), Palette.Cream, Soft.Lifted(0));
    }
}
