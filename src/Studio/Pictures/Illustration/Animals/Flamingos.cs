/*
 * Builds a scene balanced about the line x = 750: sky and sun, far palms, water, birds, lily pads,
 * then leaves framing both sides. Flamingo and Palm draw from an origin at the foot, upwards into
 * negative y, and the caller's e.Put sets place, scale and facing. The water is painted after the
 * palms and before the birds, so it hides the palms' feet while the birds stand in it.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Two flamingos whose necks make a heart, in a lagoon framed by palms.</summary>
internal sealed class Flamingos() : Drawing("animals_7", "Flamingos at sunset")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Down(0, 560, 0x4868C0, 0x78B0D8, 0xF8C088, 0xF88848).Streaked(0.2f, 170, 14));
        e.Glow(750, 400, 420, 0xFFB860, 0.45f);
        e.Fill(Circle(750, 440, 84), Ink.Down(360, 520, 0xFFF8D0, 0xFFD060));
        e.Plant(Box(0, 150, 560, 300) + Box(960, 150, 560, 300), 200, 1, () => e.Cloud(0xFFE8C8, 0xD898B8));
        e.Plant(Box(-20, 545, 520, 22) + Box(1020, 545, 500, 22), 30, 1.5f, e.Palm);
        e.Apart(7, () =>
        {
            foreach (var (x, y, scale) in (ReadOnlySpan<(float, float, float)>)[(60, 560, 2.7f), (190, 565, 3.3f), (330, 560, 2.5f), (1150, 560, 2.6f), (1300, 566, 3.4f), (1430, 560, 2.8f)])
            {
                e.Put(x, y, scale, () => Palm(e));
            }
        });
        // The sun's path is strongest at x 750: with the noise at 0 the value there is 0.7, full
        // glare, and at 1010 it is -0.3, none. The noise is stretched sideways, which breaks the
        // edge into flat glints.
        e.Fill(Box(-20, 560, 1540, 540), new Ink(p => Rgb.Along((p.Y - 560) / 520, 0x58C8C0, 0x189CB0, 0x106890)
            .To(0xFCD890, Step(0.1f, 0.5f, Noise(p.X / 60, p.Y / 5) + 0.7f - Abs(p.X - 750) / 260))).Streaked(0.4f, 70, 5));
        // Small far birds come first. The last two mirror each other about 750: the beak's curve
        // reaches 152 in the bird's own units, so the beaks come to about 736 and 764 and the
        // necks close the heart.
        foreach (var (x, y, scale) in (ReadOnlySpan<(float, float, float)>)[(120, 680, 0.42f), (300, 650, -0.34f), (1200, 655, 0.36f), (1390, 690, -0.45f),
            (520, 960, 1.42f), (980, 960, -1.42f)])
        {
            e.Put(x, y, scale, () => Flamingo(e));
        }

        e.Plant(Box(0, 1000, 1500, 90), 130, 1, () =>
        {
            using (e.At(0, 0, 1, 0, 0.4f))
            {
                e.Fill(Sector(0, 76, 15, 350), new Ink(p => ((Rgb)0x48A848).Tone(0.12f * Sin(Degrees(p) / 3))), Paper);
            }

            using (e.At(0, -10, 0.9f, 0, 0.7f))
            {
                e.Rosette(0xFFFFFF, e.Pick<Rgb>([0xF8C838, 0xF880B0]));
            }
        });
        foreach (int side in (int[])[-1, 1])
        {
            // A scale of -1 reflects about 750, so x 780 lands at -30 on the left and 1530 on the
            // right.
            using var edge = e.At(750, 0, side);
            for (int i = 0; i < 6; i++)
            {
                e.Put(780, -30, 4.2f, 185 + i * 17, () => e.Frond(e.Pick(Palette.Greens), 20, 4.5f));
            }

            for (int i = 0; i < 9; i++)
            {
                e.Put(760, 1110, e.Between(2.4f, 3.6f), -i * 10, () => e.VeinedLeaf(e.Pick<Rgb>([0x208058, 0x48A040, 0x106860]), 34));
            }

            e.Plant(Oval(660, 970, 90, 110), 100, 1.25f, () => e.Blossom(e.Pick<Rgb>([0xF03838, 0xFCB828]), 0x901038), 90);
        }
    }

    /// <summary>A tall palm whose fronds spring up and hang down all round.</summary>
    private static void Palm(Easel e)
    {
        float lean = e.Spread(22);
        e.Fill(Taper([10, 6, 5], 0, 0, lean * 0.15f, -46, lean, -96), Ink.Stripes(3, 0, 0x8A5C34, 0x5C3C24), Soft.Lifted(0));
        // Fronds 0 to 3 go left and 4 to 7 right; rise, from 0 to 3, lowers the tip from -104 to
        // -44 and darkens the green. The order alternates sides so that neither covers the other
        // as a whole.
        foreach (int frond in (int[])[0, 7, 1, 6, 2, 5, 3, 4])
        {
            float side = frond < 4 ? -1 : 1, rise = frond % 4;
            var rib = Curve(lean, -96, lean + side * (16 + rise * 5), -112 + rise * 9 - (rise == 0 ? 14 : 0), lean + side * (34 + rise * 3), -104 + rise * 20);
            var green = e.Pick(Palette.Greens).Tone(0.12f - rise * 0.08f);
            foreach (var (place, degrees, share) in rib.Walk(2.6f))
            {
                using var leaflet = e.At(place, 1, degrees);
                e.BothSides(() => e.Dab(0, 0, 4 + 7 * Sin(0.5f + share * 2.4f), -6, 1.5f, green.Tone(share * 0.2f)));
            }

            e.Fill(rib.Edge(1.4f), green.Pale(0.2f));
        }
    }

    private static void Flamingo(Easel e)
    {
        Rgb pink = 0xF87890;
        for (int ring = 1; ring < 4; ring++)
        {
            e.Fill(Oval(-26, 0, ring * 28, ring * 5).Edge(2), 0xE8FCFF, Faint(0.9f - ring * 0.2f));
        }

        // The legs are drawn before the body, which covers their tops: one runs straight to the
        // water, the other bends at (-100, -150) with its foot tucked up.
        e.Fill(Line(7, -26, -240, -30, -120, -26, 0) + Circle(-30, -120, 7) + Line(7, -10, -240, -100, -150, -100, -150, -6, -124)
            + Outline("M-12-130L16-98Q6-100 2-90Q-4-96-10-84Q-14-94-22-92z"), 0xE05868, Soft.Lifted(0));
        var body = Blob(-170, -250, -170, -250, -100, -330, -10, -345, 62, -305, 56, -245, -10, -218, -90, -228)
            + Taper([56, 34, 26, 24, 26, 30], 30, -280, 76, -330, 50, -410, 24, -480, 48, -540, 100, -546, 124, -514) + Oval(120, -516, 25, 23);
        e.Fill(body, Ink.Down(-560, -230, pink.Pale(0.2f), 0xF86878, pink.Pale(0.3f)), Soft with { Depth = 0.7f, Lift = 0 });
        e.Fur(body, 7, p => p.Y < -340 ? 180 : 255, 0.07f, 1.7f);
        // The wing lies folded within the body, its longest feathers towards the tail.
        e.Put(14, -310, 1.36f, 84, () => e.FoldedWing(0xE04060, pink, pink.Pale(0.15f), 0xFCB8C0));
        // The colours change within 8 units, from -478 to -470, which gives the beak a sharp dark
        // tip.
        e.Fill(Taper([27, 26, 17, 2], 132, -510, 150, -488, 152, -462, 140, -442), Ink.Down(-478, -470, 0xFCE4D8, 0x282030), Glossy with { Gloss = 0.3f, Lift = 0 });
        e.Eye(124, -520, 5, 0xFCE060);
    }
}
