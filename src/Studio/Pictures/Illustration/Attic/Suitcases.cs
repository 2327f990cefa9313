/*
 * Builds three piles of five suitcases from the floor up and sets a toy and some books on each.
 * Draw tracks the top of the pile in y and numbers the cases across piles, and Case derives
 * leather, trim and pattern from that number. Case works from half sizes around its centre and
 * calls Label twice for the travel stickers.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Piles of old suitcases, covered with the labels of their journeys.</summary>
internal sealed class Suitcases() : Drawing("attic_3", "Well travelled")
{
    private static readonly Rgb[] Leathers = [0xC83830, 0x289890, 0xE0A030, 0x8C5028, 0x3060A8, 0xE88878, 0x689840, 0xE8D4A8, 0x784888];

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Stripes(26, 90, 0x88B0A8, 0xE8DCB8).Dotted(0xC86860, 104, 14, 5).Mottled(0.12f, 40));
        e.Floor(985, 0xA87040);
        int count = 0;
        foreach (var (x, width, top) in (ReadOnlySpan<(float, float, int)>)[(1260, 480, 1), (245, 490, 0), (750, 530, 2)])
        {
            float y = 1050;
            for (int level = 0; level < 5; level++)
            {
                float height = e.Between(160, 200) - level * 4;
                e.Put(x + e.Spread(18), y - height / 2, 1, e.Spread(1), () => Case(e, width / 2 - level * e.Between(8, 17), height / 2, count++));
                // Moves to the top of this case plus a gap of 2. After five levels y lies between
                // about 80 and 280, and that is where the toy stands.
                y -= height + 2;
            }

            Action[] things = [e.Globe, () => e.Teddy(0xC8843C), () => e.Ship(0xD9382F)];
            e.Put(x - 70, y, 1.7f, things[top]);
            e.Put(x + 90, y, 1.1f, () => e.BookPile(4, 110));
        }
    }

    private static void Case(Easel e, float across, float down, int kind)
    {
        // Stepping by 4 through nine leathers gives nine different colours before any repeats.
        var colour = Leathers[kind * 4 % 9];
        Rgb trim = kind % 2 == 0 ? 0x5C3420 : 0xC89458;
        // Piles hold five cases, so this checked pattern falls on the fourth level of each one.
        var hide = kind % 5 == 3 ? Ink.Checks(13, colour, colour.Dark(0.5f), colour, Palette.Cream) : ((Ink)colour).Mottled(0.16f, 26).Gritty(0.07f);
        var box = Arranging.Slab(across, down, 20);
        e.Fill(box, hide, Cushion with { Rounding = 9, Gloss = 0.2f, Lift = 16 }, () =>
        {
            e.Fill(Box(-across, -down * 0.45f, across * 2, 8), trim, Plank.Lifted(4));
            e.Stitch(Arranging.Slab(across - 10, down - 10, 14), Palette.Cream);
            // Mirroring covers left and right only, so the top and bottom corners are both written
            // out.
            e.BothSides(() =>
            {
                e.Fill(Circle(across, down, 46) + Circle(across, -down, 46), trim, Plank.Lifted(3));
                e.Ball(across - 18, down - 18, 5, Palette.Brass, Metal.Lifted(1));
                e.Ball(across - 18, 18 - down, 5, Palette.Brass, Metal.Lifted(1));
                e.Fill(Box(74, -down, 24, down * 2), trim, Plank.Lifted(4));
                // The stitching runs 9 past the case at top and bottom, so its short sides fall
                // outside and just the two long seams show on the strap.
                e.Stitch(Box(78, -down - 9, 16, down * 2 + 18), Palette.Cream, 8, 1.3f);
                e.Fill(Box(70, -down * 0.45f - 10, 32, 34, 5).Edge(6) + Box(84, -down * 0.45f - 10, 4, 24), Palette.Brass, Metal);
            });
            foreach (int side in (int[])[-1, 1])
            {
                // Centres a label between the strap's outer edge at 98 and the case's side; a half
                // width of 245 gives 171.5.
                e.Put(side * (across + 98) / 2, 20 + e.Spread(10), 1, e.Spread(18), () => Label(e));
            }
        });
        e.Fill(Line(15, -44, -8, -36, 24, 0, 30, 36, 24, 44, -8), trim.Dark(0.2f), Glossy with { Gloss = 0.3f, Lift = 9 });
        // Painted after the handle so that the brass covers its ends at 44.
        e.BothSides(() => e.Fill(Box(33, -20, 22, 20, 5), Palette.Brass, Metal));
    }

    private static void Label(Easel e)
    {
        var paper = e.Pick([Circle(0, 0, 48), Arranging.Slab(50, 42, 5), Arch(-42, -50, 84, 96), Oval(0, 0, 54, 42)]);
        e.Fill(paper, null, Paper.Lifted(1.5f), () =>
        {
            e.Put(0, 0, 0.66f, () => e.Vignette(e.Roll(6)));
            // The narrower cream edge goes over this one, leaving the colour as an inner band.
            // Both cover the rim of the picture.
            e.Fill(paper.Edge(15), e.Pick(Palette.Bright));
            e.Fill(paper.Edge(8), Palette.Cream);
        });
    }
}
