/*
 * Paints a flat scene of sky, hills, cottage, trees, sheep and flowers, frames it, and then turns
 * the finished picture into stitches. Draw works from back to front, so a later fill covers an
 * earlier one and the order of the calls sets the depth of the scene. The margin and border follow
 * the scene because they also hide what runs out past the central panel. WorkOver comes after all
 * the motifs, so that they too are stitched, and only the creasing and brightening come later.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>A sampler in cross stitch: a cottage between apple trees, in a border of hearts.</summary>
internal sealed class Sampler() : DailyDrawing(32, "The cross-stitch sampler")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Down(100, 650, 0x68B8E8, 0xE0F4F0));
        e.Put(1230, 230, 1, () =>
        {
            e.Fill(Star(12, 115, 66), 0xF89020);
            e.Fill(Circle(0, 0, 62), 0xFCD838);
        });
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(290, 200), (640, 260), (980, 190)])
        {
            e.Fill((Box(-100, -14, 200, 44, 22) + Circle(-30, -22, 38) + Circle(28, -16, 30)).Moved(x, y), 0xFFFFFF);
        }

        e.Fill(Circle(460, 210, 62) + Poly(414, 250, 440, 296, 480, 296, 506, 250), Ink.Stripes(20, 90, 0xE82848, 0xFCD030, 0xF07F24));
        e.Fill(Box(440, 312, 40, 30), 0x985020);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(800, 160), (1090, 370), (330, 330), (870, 210)])
        {
            e.Put(x, y, 1, () => e.Fill(Line(14, -46, -24, -22, -20, 0, 6, 22, -20, 46, -24), 0x2860C0));
        }

        e.Fill(Ridge(-60, 560, 250, 500, 600, 560, 900, 500, 1250, 560, 1560, 480), Ink.Stripes(30, 60, 0x58A860, 0x88C870, 0xF0D060));
        e.Fill(Ridge(-60, 640, 300, 580, 800, 640, 1200, 570, 1560, 620), Ink.Down(580, 980, 0xB0D858, 0x48A048));
        foreach (float x in (float[])[390, 440, 1060, 1110])
        {
            e.Fill(Poly(x - 32, 640, x, 530, x + 32, 640) + Box(x - 5, 640, 10, 20), 0x186848);
        }

        e.Fill(Box(110, 690, 1280, 10) + Box(110, 730, 1280, 10), 0xFFFFFF);
        // The last picket starts at 1360 and ends at 1380, just inside the rails, which end at
        // 1390. A new step or limit should keep that fit.
        for (float x = 120; x < 1390; x += 40)
        {
            e.Fill(Box(x, 670, 20, 90), 0xFFFFFF);
        }

        // The three widths belong to the three points that follow, so the path grows from 70 to
        // 190 as it nears the viewer. It starts at 740, and the cottage wall, drawn later down to
        // 750, hides that end.
        e.Fill(Taper([70, 110, 190], 750, 740, 700, 860, 780, 1000), Ink.Checks(30, 0xE8C890, 0xC89860));
        foreach (float x in (float[])[250, 1250])
        {
            e.Fill(Box(x - 20, 560, 40, 190), 0x784020);
            e.Fill(Polar(a => 128 + 10 * Cos(a * 9)).Moved(x, 490), Ink.Around(x - 40, 450, 180, 0x68B848, 0x187040));
            // Apple centres keep within 108 of the middle of the crown, while its wavy edge runs
            // between 118 and 138, so every apple is centred on leaves.
            foreach (var apple in e.Scatter(Circle(x, 490, 108), 58))
            {
                e.Dot(apple, 16, 0xE82030);
            }
        }

        e.Fill(Box(880, 270, 50, 110), 0x984030);
        e.Fill(Circle(915, 240, 16) + Circle(945, 205, 22) + Circle(990, 180, 26), 0xD8E0F0);
        e.Fill(Box(480, 480, 540, 270), 0xFCF0D0);
        e.Fill(Poly(430, 490, 550, 320, 950, 320, 1070, 490), Ink.Stripes(20, 0, 0xD83828, 0xA02028));
        e.Fill(Arch(700, 570, 100, 180), 0x2060B8);
        e.Fill(Heart(44).Moved(750, 405), 0xFFF0D0);
        e.Dot(780, 670, 8, 0xFCD030);
        foreach (float x in (float[])[490, 1010])
        {
            e.Fill(Line(26, x, 750, x, 500), 0x288048);
            e.Strew(Box(x - 24, 490, 48, 250), 44, 1, () => e.Dot(0, 0, 14, e.Pick<Rgb>([0xF85888, 0xE82848])));
        }

        foreach (float x in (float[])[540, 860])
        {
            e.Fill(Box(x - 30, 550, 160, 110), 0x208868);
            e.Fill(Box(x, 550, 100, 110), 0xFFFFFF);
            // Taking the two bars out of the glass lets the white frame below show through as
            // glazing bars. What remains is four panes, each 34 wide and 40 high.
            e.Fill(Box(x + 10, 560, 80, 90) - Box(x + 44, 540, 12, 130) - Box(x, 600, 100, 10), 0x4898D8);
            e.Fill(Box(x - 10, 670, 120, 24), 0x985020);
            for (int bloom = 0; bloom < 4; bloom++)
            {
                e.Dot(x + 5 + bloom * 30, 660, 14, bloom % 2 == 0 ? 0xF85888 : 0xFCD030);
            }
        }

        // The third value is the side the head is on: 1 puts it 46 to the right of the body, -1 to
        // the left. The legs go first so that the body covers their tops.
        foreach (var (x, y, way) in (ReadOnlySpan<(float, float, float)>)[(390, 800, 1), (1120, 805, -1), (1010, 850, 1)])
        {
            e.Fill(Box(x - 24, y, 10, 44) + Box(x + 16, y, 10, 44), 0x382830);
            e.Fill(Oval(x, y, 44, 28), 0xFFFFFF);
            e.Fill(Oval(x + way * 46, y - 14, 18, 16), 0x382830);
        }

        e.Plant(Box(120, 880, 520, 100) + Box(880, 880, 500, 100) + Box(120, 800, 200, 80) + Box(1200, 800, 180, 80), 72, 1, () =>
        {
            // Picked once per flower, outside the ring of petals, so that all five petals match.
            var colour = e.Pick<Rgb>([0xE82848, 0xFFFFFF, 0xFCD030, 0x8850D0, 0xF888B8]);
            e.Fill(Box(-5, -50, 10, 50), 0x105830);
            e.Put(0, -60, 1, () => e.Around(5, _ => e.Fill(Circle(0, -20, 16), colour)));
            e.Dot(0, -60, 11, 0xE87818);
        });
        // Covers everything outside the panel, such as the ends of the hills. The frame on the
        // next line follows the same box, so the two must change together.
        e.Fill(Sheet - Box(100, 100, 1300, 880), 0xF8ECD0);
        e.Fill(Box(100, 100, 1300, 880).Edge(20), 0x203878);
        e.Grid(SKRect.Create(0, -10, 1500, 1100), 15, 10, i =>
        {
            // Keeps the outer ring of a grid of 15 columns and 10 rows: the remainder is the
            // column, the quotient the row. Number 29 is column 14 of row 1 and is drawn; 16 is
            // column 1 of row 1 and is left out.
            if (i % 15 is 0 or 14 || i / 15 is 0 or 9)
            {
                // With an odd number of columns, hearts and stars alternate down the sides as well
                // as along the rows. The star colours use places 2 to 6 of the palette; number 13
                // gives 2 + 6 % 5 = 3.
                e.Fill(i % 2 == 0 ? Heart(40) : Star(4, 42, 20), i % 2 == 0 ? 0xD82838 : Palette.Bright[2 + i / 2 % 5]);
            }
        });

        e.WorkOver(SKRect.Create(0, 0, 1500, 1080), new Vector2(10), (place, colour) =>
        {
            e.Thread(place + new Vector2(-3.2f, -3.2f), place + new Vector2(3.2f, 3.2f), 4.2f, colour);
            // The second arm crosses over the first and varies slightly in colour, which keeps the
            // two threads of a cross apart to the eye.
            e.Thread(place + new Vector2(-3.2f, 3.2f), place + new Vector2(3.2f, -3.2f), 4.2f, e.Vary(colour, 0.05f));
        });
        e.Rumple(Sheet, 0.18f);
        e.Retouch(Sheet, (_, under) => under * 1.2f);
    }
}
