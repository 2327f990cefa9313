/*
 * Paints a farmyard sunrise in bold shapes and then hands the easel to Mosaic.Lay, which has to
 * come last because it works on the finished picture. The cockerel is built from back to front:
 * tail and legs first, then comb and beak, body, neck feathers, head and wing. Each later shape
 * hides the roots of earlier ones, so moving a step would expose loose ends.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>A mosaic of a cockerel greeting the sun.</summary>
internal sealed class MosaicCockerel() : DailyDrawing(30, "The cockerel in tiles")
{
    protected override void Draw(Easel e)
    {
        e.Put(1260, 240, 1, () =>
        {
            // Forty rays stand 9 degrees apart but are 9.2 wide, and the slight overlap closes the
            // seams.
            e.Around(40, i => e.Fill(Sector(0, 1800, 0, 9.2f), i % 2 == 0 ? Ink.Around(0, 0, 1300, 0xFCF0B8, 0x80D0F0, 0x2C88D0)
                : Ink.Around(0, 0, 1300, 0xFCD060, 0xFCE8A0, 0xF8D078)));
            e.Fill(Circle(0, 0, 135), 0xF07020);
            e.Fill(Circle(0, 0, 108), 0xFCC828);
        });
        e.Fill(Ridge(-60, 800, 300, 740, 800, 820, 1200, 700, 1560, 740), 0xA8C848);
        e.Fill(Ridge(-60, 900, 400, 920, 900, 870, 1560, 880), 0x489848);
        e.Fill(Box(1150, 600, 210, 130), 0xD83828);
        e.Fill(Poly(1120, 610, 1180, 520, 1330, 520, 1390, 610), 0x184878);
        e.Fill(Box(1225, 640, 60, 90) + Box(1170, 640, 34, 40) + Box(1306, 640, 34, 40), 0xFFF0C0);
        for (int plume = 0; plume < 9; plume++)
        {
            float reach = 470 - plume * 26;
            // The tip is turned further than the bend, by 38 degrees on the first plume and 26 on
            // the last, which makes the feathers arch over. Reach shrinks from 470 to 262 across
            // the nine.
            var (bend, tip) = (new Vector2(600, 640) + Heading(-14 - plume * 11) * reach, new Vector2(600, 640) + Heading(-52 - plume * 9.5f) * (reach + 60));
            e.Fill(Taper([50, 76, 70, 6], 600, 640, Mix(600, bend.X, 0.45f) + 14, Mix(640, bend.Y, 0.6f), bend.X, bend.Y, tip.X, tip.Y),
                ((Rgb[])[0x183888, 0x18A098, 0x7838A8, 0x2880D8, 0x106848])[plume % 5]);
        }

        e.Fill(Line(22, 720, 800, 710, 960) + Line(22, 820, 800, 840, 960) + Line(18, 660, 975, 710, 960, 775, 975) + Line(18, 790, 975, 840, 960, 905, 975),
            0xF8B020);
        e.Fill(Circle(880, 180, 42) + Circle(935, 150, 46) + Circle(990, 175, 38) + Circle(850, 230, 34) + Oval(1010, 370, 32, 56), 0xE01828);
        e.Fill(Poly(1010, 250, 1110, 275, 1030, 295, 1090, 320, 1005, 320), 0xF89018);
        e.Fill(Blob(520, 580, 680, 540, 820, 470, 1000, 470, 1020, 620, 920, 790, 760, 850, 590, 760), Ink.Across(520, 1020, 0x701828, 0xC03020, 0xE85820));
        for (int hackle = 0; hackle < 6; hackle++)
        {
            // Tips spread from x 750 to 1020, and the sine lowers the middle ones by up to 26,
            // giving the collar a rounded hem.
            e.Fill(Taper([70, 76, 0], 900 + hackle * 12, 280, 850 + hackle * 28, 430, 750 + hackle * 54, 560 + 26 * Sin(hackle * 0.6f)),
                hackle % 2 == 0 ? 0xFCC830 : 0xF88820);
        }

        e.Fill(Circle(945, 270, 80), 0xFCE090);
        e.Fill(Circle(965, 262, 32), 0xFFFFFF);
        e.Fill(Circle(968, 262, 19), 0x181020);
        for (int feather = 0; feather < 5; feather++)
        {
            // Each feather is 22 shorter and turned 10 degrees from the last, so the longer ones
            // still show beneath.
            e.Fill(Leaf(300 - feather * 22, 80).Moved(860, 650, 1, -122 + feather * 10), feather % 2 == 0 ? 0x108888 : 0xF8E0A0);
        }

        // The sign in way flips head, eye and beak, so the chicks face each other; the legs are
        // symmetric and don't need it.
        foreach (var (x, y, way) in (ReadOnlySpan<(float, float, float)>)[(560, 985, 1), (1040, 985, -1)])
        {
            e.Fill(Line(9, x - 12, y, x - 12, y + 52) + Line(9, x + 12, y, x + 12, y + 52) + Oval(x + way * 76, y - 44, 17, 9), 0xF07018);
            e.Fill(Oval(x, y, 56, 40) + Circle(x + way * 40, y - 44, 30), 0xFCD830);
            e.Fill(Circle(x + way * 46, y - 50, 8), 0x181020);
        }

        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(130, 930), (330, 960), (1130, 850), (1400, 800), (1270, 950)])
        {
            e.Fill(Line(16, x, y, x + 10, 1100), 0x185830);
            // Picked once outside the loop so that all six petals of a flower share a colour.
            var petals = e.Pick<Rgb>([0xE82838, 0xFFFFFF, 0xF870A8]);
            e.Put(x, y, 1, () => e.Around(6, _ => e.Fill(Petal(88, 62), petals)));
            e.Fill(Circle(x, y, 26), 0xF8B818);
        }

        e.Fill(Box(10, 10, 1480, 1060).Edge(50), Ink.Stripes(36, 45, 0x183888, 0xF8E8C0, 0xC83020, 0xF8E8C0));
        Mosaic.Lay(e, 11, 0x584C48);
    }
}
