/*
 * Paints a sky split into day and night above a row of houses and the sea, then covers it with
 * tiles. Draw lays the day sky over the whole sheet, cuts the night into it, and adds sun, moon,
 * stars, hill, houses and waves in that order. Sun and House draw in local coordinates under a
 * placement that ends when they return. Each stage may cover the one before, and Mosaic.Lay closes
 * the sequence because it needs the finished picture.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A mosaic of day and night over a hill town.</summary>
internal sealed class SunAndMoon : Illustrated
{
    public override string Name => "glass_4";

    public override string Title => "Day and night in tiles";

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Around(400, 350, 620, 0xFCF0C0, 0xC8ECE8, 0x58C0E0, 0x2890D0));
        for (int ring = 0; ring < 4; ring++)
        {
            e.Fill(Ring(390, 340, 270 + ring * 96, 24), Rgb.Along(ring / 3f, 0xFFFFF0, 0xC8F0F0, 0x1880C8), Faint(0.75f));
        }

        e.Fill(Outline("M860-20C640 250 980 480 740 800V1100H1520V-20z"), Ink.Around(1170, 300, 520, 0x5888E0, 0x2848B0, 0x281C70));
        foreach (var (x, y, colour) in (ReadOnlySpan<(float, float, Rgb)>)
            [(930, 300, 0x48B8E0), (1420, 290, 0x9868E0), (1080, 560, 0x8858D0), (1340, 610, 0x38A0D8), (1070, 60, 0x7870E8)])
        {
            // Each swirl is a spiral of 80 points, 9 degrees apart, or almost two turns, while the
            // radius grows from 6 to about 105. Adding x to the angle starts each at a different
            // heading.
            e.Fill(Poly(Enumerable.Range(0, 80).Select(i => new Vector2(x, y) + Heading(i * 9 + x) * (6 + i * 1.25f)), false).Edge(23), colour);
        }

        // Repeats the curve that begins the night shape, so the gold band lies on the seam. Change
        // both paths together.
        e.Fill(Outline("M860-20C640 250 980 480 740 800").Edge(24), 0xF0C050);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(90, 640), (690, 620), (60, 90), (700, 90)])
        {
            e.Fill((Box(-100, -20, 200, 50, 25) + Circle(-30, -26, 42) + Circle(30, -20, 32)).Moved(x, y), 0xFFFCF4);
        }

        Sun(e);
        // Subtracting a smaller, shifted circle leaves the crescent.
        e.Fill(Circle(1170, 300, 175) - Circle(1100, 255, 150), 0xFCF4D0);
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)
            [(1080, 250, 70), (920, 110, 48), (1410, 90, 52), (1430, 470, 48), (960, 480, 50), (1230, 560, 40), (1220, 56, 36)])
        {
            e.Fill(Star(5, size, size * 0.5f).Moved(x, y, 1, e.Spread(30)), 0xFCD040);
        }

        e.Fill(Ridge(-60, 740, 200, 680, 520, 730, 800, 690, 1150, 660, 1560, 720), Ink.Across(300, 1200, 0x98C840, 0x48A050, 0x186860));
        // Twelve houses stand 132 apart. The sixth starts at x 680 and the seventh at 812, so the
        // limit of 740 gives six by day and six by night.
        for (float x = 20; x < 1500; x += 132)
        {
            House(e, x + 60, 900 + e.Spread(16), x > 740);
        }

        for (int row = 0; row < 3; row++)
        {
            // Abs makes rounded crests that meet in sharp troughs. The two added points close the
            // shape below the sheet, so a wave is solid and hides the house feet and the row
            // behind it.
            var wave = Poly(Enumerable.Range(-2, 160).Select(i => new Vector2(i * 10, 935 + row * 56 - 36 * Abs(Sin(i * 0.19f + row * 1.5f))))
                .Concat([new(1580, 1200), new(-20, 1200)]));
            e.Fill(wave, Rgb.Along(row / 2f, 0x30B8C8, 0x1878C0, 0x184090));
            e.Fill(wave.Edge(12), 0xF0F8F0);
        }

        Mosaic.Lay(e, 12, 0x584C48);
    }

    private static void Sun(Easel e)
    {
        using var middle = e.At(390, 340);
        // The curved rays are turned by half a step to show between the straight ones. Both start
        // inside radius 176, so the disc hides their bases.
        e.Around(12, _ => e.Fill(Taper([70, 50, 0], 0, -140, 16, -210, -12, -265, 8, -330), Ink.Down(-320, -150, 0xD82820, 0xF06820)), 0.5f);
        e.Around(12, _ => e.Fill(Poly(-42, -150, 0, -300, 42, -150), 0xF8A820));
        e.Fill(Circle(0, 0, 176), 0xC83818);
        // A radius 13 smaller than the disc beneath leaves a dark rim.
        e.Fill(Circle(0, 0, 163), Ink.Around(0, 0, 163, 0xFFF090, 0xFCD840, 0xF8B828));
        e.BothSides(() =>
        {
            e.Fill(Circle(94, 36, 30), 0xF47848);
            e.Fill(Line(13, 32, -30, 64, -12, 98, -32), 0x682810);
            e.Fill(Line(12, 30, -74, 64, -88, 100, -72), 0xE08018);
        });
        e.Fill(Line(12, -14, 32, 0, 38, 14, 32), 0xE08018);
        e.Fill(Taper([10, 22, 10], -56, 76, 0, 104, 56, 76), 0xC02020);
    }

    private static void House(Easel e, float x, float y, bool night)
    {
        using var foot = e.At(x, y);
        float height = e.Between(110, 200);
        var wall = e.Pick<Rgb>([0xFCF0D8, 0xF8C060, 0xF09888, 0xFCF0D8, 0xE87840]);
        e.Fill(Box(-60, -height, 120, height + 60), night ? wall.To(0x6858B8, 0.6f) : wall);
        e.Fill(e.Chance(0.3f) ? Arch(-54, -height - 60, 108, 60) : Poly(-72, -height, 0, -height - 70, 72, -height),
            e.Pick<Rgb>([0xC83020, 0xA02838, 0xE05820]));
        // Rows start 24 below the eaves and stop while a window of height 37 still fits above the
        // ground. A height of 110 gives one row, at -86; 200 gives three, at -176, -116 and -56.
        for (float top = 24 - height; top < -36; top += 60)
        {
            e.BothSides(() => e.Fill(Box(12, top, 25, 37), night ? 0xFFE050 : 0x205898));
        }
    }
}
