/*
 * Paints a toy shop in layers: three cases of toys, the bunting, rug and balloons, then the teddy
 * and the train in front, and the lighting over it all. A single counter runs through the cases to
 * vary the toys.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Shelves of toys, a great teddy and a wooden train.</summary>
internal sealed class ToyShop : Illustrated
{
    public override string Name => "interiors_4";

    public override string Title => "The toy shop";

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Stripes(30, 90, 0xF8E8C8, 0xF0B8A8));
        e.Floor(840, 0xD09C5C);
        // Carried on across the cases. Each toy adds 1, or 2 about one time in five, before it is
        // drawn, so two toys in a row never get the same number.
        int kind = 0;
        Rgb[] backs = [0x2C6CA8, 0xE8B040, 0x3C9C88];
        for (int i = 0; i < 3; i++)
        {
            var paper = ((Ink)backs[i]).Dotted(backs[i].Pale(0.35f), 34, 8, 5);
            e.Shelves(SKRect.Create(14 + i * 494, 70, 484, 790), 4, 0xF4E8D0, paper, (_, width) =>
                e.Row(width, 150, 1.48f, _ => e.Toy(kind += e.Chance(0.8f) ? 1 : 2)));
        }

        e.Bunting(Curve(-20, 0, 370, 46, 750, 0), 62);
        e.Bunting(Curve(750, 0, 1130, 46, 1520, 0), 62);
        e.RagRug(750, 995, 720, 100, 0x2D7CC9, 0xF8EDD4, 0xD9382F, 0xF5C033, 0x1E9E94);
        foreach (var (x, y, colour) in (ReadOnlySpan<(float, float, Rgb)>)[(90, 470, 0xE23B44), (200, 400, 0xF5C033), (170, 540, 0x2D9CD9)])
        {
            // The strings all end at 150, 900, and each is painted before its own balloon, which
            // hides the knot.
            e.Fill(Line(2, x, y + 70, (x + 150) / 2, 700, 150, 900), 0xFFFFFF, Paper);
            e.Fill(Petal(150, 128).Moved(x, y + 80), colour, Glossy.Lifted(22));
        }

        e.Shade(Oval(320, 1020, 190, 22), 0.8f, 9);
        using (e.At(290, 1025, 4.2f))
        {
            e.Teddy(0xC8843C);
        }

        e.Shade(Box(560, 1016, 780, 18), 0.8f, 7);
        for (int i = 0; i < 2; i++)
        {
            using (e.At(660 + i * 235, 1026, 2))
            {
                // Takes palette entry 5 for the first wagon and 1 for the second; a third would
                // fall below zero.
                e.Wagon(Palette.Bright[5 - i * 4]);
            }
        }

        using (e.At(1150, 1026, 2.2f))
        {
            e.Locomotive();
        }

        using (e.At(1410, 1050, 1.7f))
        {
            e.Blocks();
        }

        e.Illuminate(new Rgb(0.92f, 0.88f, 0.88f), (650, 400, 700, new Rgb(0.2f, 0.19f, 0.1f)));
    }
}
