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
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(290, 220), (620, 170), (960, 200)])
        {
            e.Fill((Box(-100, -14, 200, 44, 22) + Circle(-30, -22, 38) + Circle(28, -16, 30)).Moved(x, y), 0xFFFFFF);
        }

        e.Fill(Ridge(-60, 640, 300, 580, 800, 640, 1200, 570, 1560, 620), Ink.Down(580, 980, 0xB0D858, 0x48A048));
        e.Fill(Taper([70, 110, 190], 750, 740, 700, 860, 780, 1000), 0xE8C890);
        foreach (float x in (float[])[250, 1250])
        {
            e.Fill(Box(x - 20, 560, 40, 190), 0x784020);
            e.Fill(Polar(a => 128 + 10 * Cos(a * 9)).Moved(x, 490), Ink.Around(x - 40, 450, 180, 0x68B848, 0x187040));
            foreach (var apple in e.Scatter(Circle(x, 490, 108), 58))
            {
                e.Dot(apple, 16, 0xE82030);
            }
        }

        e.Fill(Box(880, 270, 50, 110), 0x984030);
        e.Fill(Box(480, 480, 540, 270), 0xFCF0D0);
        e.Fill(Poly(430, 490, 550, 320, 950, 320, 1070, 490), Ink.Stripes(20, 0, 0xD83828, 0xA02028));
        e.Fill(Arch(700, 570, 100, 180), 0x2060B8);
        e.Fill(Heart(44).Moved(750, 405), 0xFFF0D0);
        foreach (float x in (float[])[540, 860])
        {
            e.Fill(Box(x - 30, 550, 160, 110), 0x208868);
            e.Fill(Box(x, 550, 100, 110), 0xFFFFFF);
            e.Fill(Box(x + 10, 560, 80, 90) - Box(x + 44, 540, 12, 130) - Box(x, 600, 100, 10), 0x4898D8);
        }

        e.Plant(Box(120, 830, 480, 150) + Box(900, 830, 480, 150), 84, 1, () =>
        {
            var colour = e.Pick<Rgb>([0xE82848, 0xFFFFFF, 0xFCD030, 0x8850D0, 0xF888B8]);
            e.Fill(Box(-5, -50, 10, 50), 0x105830);
            e.Put(0, -60, 1, () => e.Around(5, _ => e.Fill(Circle(0, -20, 16), colour)));
            e.Dot(0, -60, 11, 0xE87818);
        });
        e.Fill(Box(50, 50, 1400, 980).Edge(104), 0xF8ECD0);
        e.Fill(Box(100, 100, 1300, 880).Edge(20), 0x203878);
        foreach (var (index, (place, _, _)) in Box(46, 46, 1408, 988).Walk(100).Index())
        {
            e.Fill((index % 2 == 0 ? Heart(40) : Star(4, 42, 20)).Moved(place.X, place.Y), index % 2 == 0 ? 0xD82838 : Palette.Bright[2 + index / 2 % 5]);
        }

        e.WorkOver(SKRect.Create(0, 0, 1500, 1080), new Vector2(10), (place, colour) =>
        {
            e.Thread(place + new Vector2(-3.2f, -3.2f), place + new Vector2(3.2f, 3.2f), 4.2f, colour);
            e.Thread(place + new Vector2(-3.2f, 3.2f), place + new Vector2(3.2f, -3.2f), 4.2f, e.Vary(colour, 0.05f));
        });
        e.Rumple(Sheet, 0.18f);
        e.Retouch(Sheet, (_, under) => under * 1.2f);
    }
}
