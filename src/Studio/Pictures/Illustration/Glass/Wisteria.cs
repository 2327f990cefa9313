/*
 * Builds a stained-glass scene out of panes from back to front: sun and rays, hills, lake, lilies,
 * irises, then a branch hung with racemes, and last the border and bloom. Draw fixes that order,
 * which is also the depth order, since later panes lie over earlier ones. It calls Iris and Raceme
 * for single plants, which vary through the easel's random helpers.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A landscape window: sunrise over a lake, between wisteria and irises.</summary>
internal sealed class Wisteria : Illustrated
{
    public override string Name => "glass_3";

    public override string Title => "Wisteria at sunrise";

    protected override void Draw(Easel e)
    {
        using (e.At(780, 500))
        {
            // Thirty sectors of 12 degrees make the full 360, and the even count lets the two
            // tints alternate without equal neighbours where the circle closes.
            e.Around(30, i => e.Pane(Sector(0, 1000, -6, 6),
                Ink.Around(0, 0, 820, 0xFFF8B0, i % 2 == 0 ? 0xFCD050 : 0xFCE8A0, i % 2 == 0 ? 0xF89060 : 0xF8C0A0, 0x68B8E8), 4, 120));
            e.Pane(Circle(0, 0, 135), 0xFCA828);
            e.Pane(Circle(0, 0, 100), 0xFFF4B8);
        }

        e.Pane(Poly(0, 640, 0, 470, 200, 370, 330, 450, 450, 400, 760, 600, 1050, 430, 1160, 480, 1330, 380, 1500, 480, 1500, 640),
            Ink.Down(380, 600, 0xC8B0F0, 0x6858C0), 5, 56);
        // The golden reflection fades out between 50 and 130 units either side of the sun's x of
        // 780, and the 0.15 widens it downwards: at y = 1000 both limits are 60 larger.
        e.Pane(Box(0, 600, 1500, 500),
            new Ink(p => Rgb.Along((p.Y - 600) / 420, 0x68D0E8, 0x2088D8, 0x1850B0)
            .To(0xFFD870, Step(130, 50, Abs(p.X - 780) - (p.Y - 600) * 0.15f))), 4, 26, 5);
        e.Pane(Blob(-60, 540, 200, 545, 420, 600, 590, 660, 300, 700, -60, 760), Ink.Down(540, 740, 0x98D048, 0x188058), 5, 44, 1.8f);
        e.Pane(Blob(1560, 530, 1300, 550, 1100, 610, 980, 670, 1240, 710, 1560, 770), Ink.Down(540, 740, 0x70C058, 0x107060), 5, 44, 1.8f);
        foreach (var (x, y, height) in (ReadOnlySpan<(float, float, float)>)
            [(1180, 640, 170), (1240, 650, 220), (1300, 630, 150), (330, 640, 160), (270, 630, 120)])
        {
            e.Pane(Leaf(height, height * 0.36f).Moved(x, y), 0x107848, 4, 28);
        }

        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(640, 900), (900, 980), (700, 1010)])
        {
            e.Pane(Oval(x, y, 92, 28), 0x48B050, 4, 50);
            foreach (int degrees in (int[])[-78, 78, -50, 50, -24, 24, 0])
            {
                // The leaf is moved and not the easel, so the gradient needs scene coordinates
                // too: 832 to 900 for the first lily.
                e.Pane(Leaf(68, 30).Moved(x, y, 1, degrees), Ink.Down(y - 68, y, 0xF868A0, 0xFFF4F0), 3.5f);
            }
        }

        e.Plant(Box(40, 1040, 480, 90) + Box(1030, 1040, 440, 90), 72, 1, () => Iris(e), 12);
        e.Pane(Taper([60, 44, 26, 12], 40, 520, 90, 240, 300, 90, 800, 70, 1460, 110), 0x905028, 5, 50);
        e.Strew(Box(30, 30, 1440, 130), 46, 1, () => e.Pane(Leaf(74, 32), e.Pick<Rgb>([0x58B838, 0x98D040, 0x209058]), 3.5f));
        for (float x = 110; x < 1450; x += 106)
        {
            // Length grows with the distance from the sun, which keeps the view open there: about
            // 132 at x = 746 but 361 at x = 110, before the spread.
            Raceme(e, x, 100 + e.Spread(30), 120 + Abs(x - 780) * 0.36f + e.Spread(40));
        }

        e.GlassBorder(0xE89828, 0x288858, 0xFCD880, 0x7838B0);
        e.Bloom(0.35f, 9);
    }

    private static void Raceme(Easel e, float x, float top, float length)
    {
        var colour = e.Pick<Rgb>([0x8848E0, 0x6860E8, 0xB058D8]);
        // Lowest petals go first so that higher ones overlap them.
        foreach (var place in e.Scatter(Poly(x - 50, top, x + 50, top, x, top + length), 19).OrderByDescending(place => place.Y))
        {
            // Runs from 0 at the top to 1 at the tip, so petals shrink from 38 by 32 to 26 by 20
            // and the paling dies away downwards.
            float share = (place.Y - top) / length;
            e.Pane(Petal(38 - share * 12, 32 - share * 12).Moved(place.X, place.Y, 1, 180 + e.Spread(45)),
                colour.Pale(e.Between(0, 0.85f) * (1 - share)), 3);
        }
    }

    private static void Iris(Easel e)
    {
        float height = e.Between(170, 330);
        var colour = e.Pick<Rgb>([0x5838D8, 0x9040D0, 0x3868E8, 0xFCC830]);
        e.Pane(Box(-5, -height, 10, height), 0x58B040, 3.5f);
        for (int i = 0; i < 3; i++)
        {
            e.Pane(Leaf(e.Between(160, 260), 36, e.Spread(40)).Moved(0, 0, 1, e.Spread(20)), e.Pick<Rgb>([0x38A848, 0x80C838, 0x108058]), 4);
        }

        // The origin stays at the top of the stem until the method returns, so whatever starts at
        // the ground has to be drawn before this.
        using var bloom = e.At(0, -height);
        foreach (int degrees in (int[])[-32, 32, 0])
        {
            e.Pane(Leaf(68, 40).Moved(0, 0, 1, degrees), colour.Pale(0.5f), 3.5f);
        }

        foreach (int degrees in (int[])[-112, 112, 180])
        {
            e.Pane(Petal(64, 48).Moved(0, 0, 1, degrees), colour, 3.5f);
            e.Pane(Leaf(34, 14).Moved(0, 0, 1, degrees), 0xFCE050, 2.5f);
        }
    }
}
