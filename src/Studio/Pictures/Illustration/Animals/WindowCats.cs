/*
 * Paints the scene from back to front, so the order of calls decides what covers what: wall,
 * window, sill, then cats, pots and flowers. Window works in the same sheet coordinates as Draw,
 * which lets the sill and cats line up with the opening. Figures are drawn around their own
 * origin, which At sets until its using block ends.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A family of cats on the sill of a blue-shuttered window.</summary>
internal sealed class WindowCats : Illustrated
{
    public override string Name => "animals_5";

    public override string Title => "Cats at the window";

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Houses.Stonework(0xE8C48C, 62), Flat.Rough(0.12f, 8));
        Window(e);
        // The sill's top at 742 overlaps the opening, which ends at 90 + 660 = 750, so no gap
        // shows between them.
        e.Fill(Box(170, 742, 1160, 44, 8), ((Ink)0xEFE4CE).Mottled(0.12f, 16), Plank with { Rounding = 5, Lift = 22 });
        using (e.At(545, 750, -1.62f))
        {
            e.Cat(0xF0A04C, 0xC4601E, 0xFFF4E0, 0x8CC044);
        }

        using (e.At(945, 750, 1.5f))
        {
            e.Cat(0x9CA0AC, 0x4C505E, 0xF8F4EC, 0xF0B428);
        }

        // The smallest cat comes last and stands 6 lower than the other two, which puts it in
        // front.
        using (e.At(750, 756, 0.88f))
        {
            e.Cat(0x3A3640, 0x2E2A34, 0xFBF6EC, 0x6CC8E0);
        }

        foreach (var (x, kind) in (ReadOnlySpan<(float, int)>)[(245, 0), (1262, 2)])
        {
            using (e.At(x, 746, 1.6f))
            {
                e.PottedPlant(kind);
            }
        }

        e.Vine(Curve(40, 1100, 80, 700, 30, 400, 110, 120, 400, 30, 800, 20), 0x4C9440, 76);
        e.Vine(Curve(1470, 1100, 1420, 760, 1470, 420, 1400, 110, 1100, 30, 800, 20), 0x3C8848, 76);
        e.FlowerBed(Oval(110, 70, 300, 130) + Oval(1400, 60, 280, 140) + Box(0, -20, 1500, 60) + Oval(20, 380, 70, 200)
            + Oval(1490, 420, 70, 200), 74, [0xE23B5C, 0xF2789F, 0xF9B8CC]);
        e.Plant(Box(-20, 1010, 440, 60) + Box(1100, 1010, 420, 60), 44, 2.3f, () => e.Spire(e.Pick<Rgb>([0x7A55D0, 0x4F78E0])), 10);
        e.FlowerBed(Box(-20, 960, 1540, 140), 76, [0xFFC93C, 0xFBF4E8, 0xF2763A, 0xE23B44]);
        e.Boards(Box(480, 985, 540, 110), 0xB07C48, 36);
        using (e.At(760, 985, 1.45f))
        {
            e.SleepingCat(0xF2E0C4, 0xC89860);
        }

        using (e.At(1210, 360, 0.62f, -30))
        {
            e.Butterfly(0xF0A01E, 0xFDE870, 4);
        }
    }

    private static void Window(Easel e)
    {
        var opening = Box(380, 90, 740, 660);
        e.Fill(opening, ((Ink)0x2C4C54).Dotted(0x4C7C78, 56, 20, 6), Sunk(40), () =>
        {
            e.Glow(750, 240, 380, Palette.Candlelight, 0.9f);
            // The cord ends at 200, just below the shade's top at 265 - 75 = 190, and the bulb
            // spans 248 to 288. The shade is filled after both, so it hides the cord's end and the
            // bulb down to 265.
            e.Dab(750, 90, 750, 200, 4, Palette.Soot);
            e.Ball(750, 268, 20, (Rgb)0xFFF4C8 * 1.3f, Flat);
            e.Fill(Outline("M670 265a80 75 0 0 1 160 0z"), Ink.Stripes(16, 90, 0xF7C85C, 0xE8883C), Glossy.Lifted(0));
            using (e.At(750, 90))
            {
                e.BothSides(() =>
                {
                    e.Curtain(Outline("M130 0H380V660H290Q280 520 330 400Q160 280 130 0z"), Ink.Checks(15, 0xD9483F, 0xFBF0DC),
                        new Vector2(400, 520));
                    e.Fill(Line(17, 326, 394, 350, 406, 390, 404), 0xC83830, Soft);
                });
            }
        });
        e.Fill(opening.Edge(28), Ink.Wood(0xFBF4E4), Plank.Lifted(10));
        foreach (float x in (float[])[160, 1140])
        {
            e.Fill(Box(x, 80, 200, 660, 4), Ink.Wood(0x2E8CB8, true), Plank.Lifted(14));
            e.Fill(Box(x + 26, 108, 148, 286) + Box(x + 26, 424, 148, 286), 0x143C58, Sunk(5), () =>
            {
                // Slats run from 700 up to 102 in steps of 26 and are 21 high, leaving gaps of 5.
                // They span the shutter's full 200 and depend on the enclosing panels to cut them
                // to 148.
                for (float y = 700; y > 90; y -= 26)
                {
                    e.Fill(Box(x, y, 200, 21), Ink.Wood(e.Vary(0x3C9CC8, 0.06f)), Plank.Lifted(4));
                }
            });
        }
    }
}
